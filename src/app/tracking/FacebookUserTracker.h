#pragma once

// FacebookUserTracker posts events to Facebook's conversions API: deposits at once, logins one after the
// other, and a registration ahead of the login that follows it. An event that fails is lost.

#include <deque>

#include "app/tracking/ConversionsApi.h"
#include "app/tracking/UserTrackerEvent.h"

class FacebookUserTracker : public UserTrackerEvent,
                            public std::enable_shared_from_this<FacebookUserTracker> {
 public:
  explicit FacebookUserTracker(TrackingAddresses addresses) : addresses_(std::move(addresses)) {}
  // Sets where the events go. Only the first call with all values counts.
  void SetPixelInfo(const QString& id, const QString& token, const QString& version);

  void UserLogin() override;
  void UserRegistrationComplete() override;
  void FirstDeposit(const Decimal& amount, const QString& currency) override;
  void FirstDepositSuccess(const Decimal& amount, const QString& currency) override;
  void Deposit(const Decimal& amount, const QString& currency) override;
  void DepositSuccess(const Decimal& amount, const QString& currency) override;

  // Finds out the device's public address, which later events carry.
  Task<> GetPublicIPAddress();

 private:
  enum class Queued { Pixel_loginQueue, BindAndGetTrackingIDQueue };

  void AddSendToFacebookQueue(Queued entry);
  Task<> SendToFbProcess();
  Task<> FacebookQueueParse(Queued entry);
  static Task<> BindAndGetTrackingID();
  Task<> GetTrackingApiUrl();

  void ReportDeposit(const QString& eventName, const Decimal& amount, const QString& currency);
  QString GetUserEmail() const;
  QByteArray FBEventDataBuilder(const QString& eventName,
                                const ConversionsApi::Parameters& parameters = {}) const;
  Task<> SendFBEventData(QByteArray eventData);

  TrackingAddresses addresses_;
  QUrl apiUrl_;  // holds the token
  QString clientIP_ = QStringLiteral("");
  std::deque<Queued> sendToFacebookQueue_;
  bool isRegistrationComplete_ = false;
  bool isSendFbProcessing_ = false;
};
