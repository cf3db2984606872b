#pragma once

// AppsflyerUserTracker reports through AppsFlyer's library, in the name of the current player.

#include <memory>

#include "app/tracking/TrackingLibraries.h"
#include "app/tracking/UserTrackerEvent.h"

class AppsflyerUserTracker : public UserTrackerEvent {
 public:
  explicit AppsflyerUserTracker(std::shared_ptr<AppsflyerLibrary> library) : library_(std::move(library)) {}
  // Never fails.
  void Init(const QString& devKey, const QString& appID, bool isTest);

  void UserLogin() override;
  void UserRegistrationComplete() override;
  void FirstDeposit(const Decimal& amount, const QString& currency) override;
  void FirstDepositSuccess(const Decimal& amount, const QString& currency) override;
  void Deposit(const Decimal& amount, const QString& currency) override;
  void DepositSuccess(const Decimal& amount, const QString& currency) override;

 private:
  void ReportAmount(const QString& name, const Decimal& amount, const QString& currency);

  std::shared_ptr<AppsflyerLibrary> library_;
};
