/*
 * Passes each event to the registered trackers one after the other, in the order they were added.
 * The public methods only choose the call; Tell does the logging, the loop and the handling of
 * errors.
 */
#include "app/tracking/UserTracking.h"

#include "engine/Guard.h"

// The pointer must not be null, because Tell dereferences it untested. A tracker added twice is
// told twice.
void UserTracking::AddTrackerToList(std::shared_ptr<UserTrackerEvent> tracker) {
  UserTrackerList.push_back(std::move(tracker));
}

void UserTracking::Install() {
  Tell("Install", &UserTrackerEvent::Install);
}

void UserTracking::UserLogin() {
  Tell("UserLogin", &UserTrackerEvent::UserLogin);
}

void UserTracking::UserRegistrationComplete() {
  Tell("UserRegistrationComplete", &UserTrackerEvent::UserRegistrationComplete);
}

void UserTracking::FirstDeposit(const Decimal& amount, const QString& currency) {
  // Capturing by reference is enough, because Tell runs the function before it returns.
  Tell("FirstDeposit", [&](UserTrackerEvent& tracker) { tracker.FirstDeposit(amount, currency); });
}

void UserTracking::FirstDepositSuccess(const Decimal& amount, const QString& currency) {
  Tell("FirstDepositSuccess",
       [&](UserTrackerEvent& tracker) { tracker.FirstDepositSuccess(amount, currency); });
}

void UserTracking::Deposit(const Decimal& amount, const QString& currency) {
  Tell("Deposit", [&](UserTrackerEvent& tracker) { tracker.Deposit(amount, currency); });
}

void UserTracking::DepositSuccess(const Decimal& amount, const QString& currency) {
  Tell("DepositSuccess", [&](UserTrackerEvent& tracker) { tracker.DepositSuccess(amount, currency); });
}

void UserTracking::Tell(const char* name, const std::function<void(UserTrackerEvent&)>& event) const {
  Console::Warning(QStringLiteral("UserTracking - ") + QLatin1String(name));
  for (const auto& tracker : UserTrackerList) {
    // The try is inside the loop, so a tracker that throws doesn't keep the event from those after
    // it.
    try {
      event(*tracker);
    } catch (...) {
      LogError("a tracker", std::current_exception());
    }
  }
}
