/*
 * Holds the host from construction and receives the id and token through SetPixelInfo; the event
 * methods then all go through Report, which builds the body and starts the request.
 */
#pragma once

// TikTokUserTracker posts each event at once to TikTok's events API. An event that fails is lost.

#include "app/tracking/ConversionsApi.h"
#include "app/tracking/UserTrackerEvent.h"

class TikTokUserTracker : public UserTrackerEvent {
 public:
  explicit TikTokUserTracker(const TrackingAddresses& addresses) : host_(addresses.TikTokApi) {}
  void SetPixelInfo(const QString& id, const QString& token);

  void UserLogin() override;
  void UserRegistrationComplete() override;
  void FirstDeposit(const Decimal& amount, const QString& currency) override;
  void FirstDepositSuccess(const Decimal& amount, const QString& currency) override;
  void Deposit(const Decimal& amount, const QString& currency) override;
  void DepositSuccess(const Decimal& amount, const QString& currency) override;

 private:
  void Report(const QString& tag, const QString& eventName,
              const ConversionsApi::Parameters& parameters = {});
  QByteArray TikTokEventDataBuilder(const QString& eventName,
                                    const ConversionsApi::Parameters& parameters) const;
  Task<> SendTikTokEventData(QByteArray eventData) const;

  // Report sends only if these three are filled. The host is fixed at construction, and the other
  // two are empty until SetPixelInfo is called, so that call belongs before the first event.
  QString host_;
  QString sourceID_;
  QString accessToken_;
};
