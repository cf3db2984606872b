#pragma once

// UserTracking tells the site's trackers of events such as a login or a deposit. None of its functions fails,
// and an event that finds no tracker is lost.

#include <functional>
#include <memory>
#include <vector>

#include "app/tracking/UserTrackerEvent.h"
#include "core/common/Singleton.h"

class UserTracking : public Singleton<UserTracking> {
 public:
  std::vector<std::shared_ptr<UserTrackerEvent>> UserTrackerList;

  void AddTrackerToList(std::shared_ptr<UserTrackerEvent> tracker);

  void Install();
  void UserLogin();
  void UserRegistrationComplete();
  // A deposit is told of when its order is submitted, and once more (Success) when its money has arrived.
  void FirstDeposit(const Decimal& amount, const QString& currency);
  void FirstDepositSuccess(const Decimal& amount, const QString& currency);
  void Deposit(const Decimal& amount, const QString& currency);
  void DepositSuccess(const Decimal& amount, const QString& currency);

 private:
  void Tell(const char* name, const std::function<void(UserTrackerEvent&)>& event) const;
};
