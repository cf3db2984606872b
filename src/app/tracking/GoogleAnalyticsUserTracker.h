/*
 * Maps the tracker events to fixed event names and passes them to the analytics library in the
 * same call; amounts and currencies are ignored.
 */
#pragma once

// GoogleAnalyticsUserTracker reports to Firebase Analytics, which learns the names of the events and nothing
// else.

#include <memory>

#include "app/tracking/TrackingLibraries.h"
#include "app/tracking/UserTrackerEvent.h"

class GoogleAnalyticsUserTracker : public UserTrackerEvent {
 public:
  explicit GoogleAnalyticsUserTracker(std::shared_ptr<AnalyticsLibrary> library)
      : library_(std::move(library)) {}

  void UserLogin() override { library_->LogEvent("login"); }
  void UserRegistrationComplete() override { library_->LogEvent("sign_up"); }
  // A first deposit and a later one share the name "begin_checkout", so the two can't be told
  // apart in the reports.
  void FirstDeposit(const Decimal&, const QString&) override { library_->LogEvent("begin_checkout"); }
  void FirstDepositSuccess(const Decimal&, const QString&) override { library_->LogEvent("purchase"); }
  void Deposit(const Decimal&, const QString&) override { library_->LogEvent("begin_checkout"); }
  // Sends nothing, so "purchase" counts first deposits only.
  void DepositSuccess(const Decimal&, const QString&) override {}

 private:
  // Called without a test for null, so the constructor needs a real library.
  std::shared_ptr<AnalyticsLibrary> library_;
};
