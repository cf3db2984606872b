#pragma once

// The events that every tracker is told of.

#include <QString>

#include "core/numbers/Decimal.h"

class UserTrackerEvent {
 public:
  virtual ~UserTrackerEvent() = default;

  virtual void UserLogin() = 0;
  virtual void UserRegistrationComplete() = 0;
  virtual void FirstDeposit(const Decimal& amount, const QString& currency) = 0;
  virtual void FirstDepositSuccess(const Decimal& amount, const QString& currency) = 0;
  virtual void Deposit(const Decimal& amount, const QString& currency) = 0;
  virtual void DepositSuccess(const Decimal& amount, const QString& currency) = 0;
  // Few services have an event for the first launch.
  virtual void Install() {}
};
