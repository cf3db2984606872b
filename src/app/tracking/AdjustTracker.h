#pragma once

// AdjustTracker reports through Adjust's library, which knows each event by a token of the site's.

#include <memory>

#include "app/tracking/TrackingLibraries.h"
#include "app/tracking/UserTrackerEvent.h"

class AdjustTracker : public UserTrackerEvent {
 public:
  struct EventTokens {
    QString ADJUST_EVENT_TOKEN_INSTALL;
    QString ADJUST_EVENT_TOKEN_LOGIN;
    QString ADJUST_EVENT_TOKEN_REGISTER;
    QString ADJUST_EVENT_TOKEN_RECHARGE_CLICK;
    QString ADJUST_EVENT_TOKEN_FIRST_RECHARGE_SUCCEED;
    QString ADJUST_EVENT_TOKEN_RECHARGE_SUCCEED;
  };

  AdjustTracker(std::shared_ptr<AdjustLibrary> library, EventTokens tokens)
      : library_(std::move(library)), tokens_(std::move(tokens)) {}
  void Init(const QString& token, bool isTest);

  void Install() override;
  void UserLogin() override;
  void UserRegistrationComplete() override;
  void FirstDeposit(const Decimal& amount, const QString& currency) override;
  void FirstDepositSuccess(const Decimal& amount, const QString& currency) override;
  void Deposit(const Decimal& amount, const QString& currency) override;
  void DepositSuccess(const Decimal& amount, const QString& currency) override;

 private:
  void Report(const char* operation, const QString& token,
              const std::optional<AdjustLibrary::Revenue>& revenue = {});

  std::shared_ptr<AdjustLibrary> library_;
  EventTokens tokens_;
};
