/*
 * Holds a range that includes both ends, to test an amount or move it to the nearest allowed one.
 */
#pragma once

// The smallest and the largest deposit of a pay account.

#include "services/wallet/Amounts.h"

class DepositLimits {
 public:
  DepositLimits() = default;
  // In either order.
  DepositLimits(const Decimal& one, const Decimal& other)
      : MinMoney(std::min(one, other)), MaxMoney(std::max(one, other)) {}

  // The extreme values stand for no limit.
  Decimal MinMoney = -Amounts::Largest();
  Decimal MaxMoney = Amounts::Largest();

  bool HasMinimum() const { return MinMoney > -Amounts::Largest(); }
  bool HasMaximum() const { return MaxMoney < Amounts::Largest(); }
  bool IsMoneyAlive(const Decimal& money) const { return MinMoney <= money && money <= MaxMoney; }
  // With limits given as 500 and 10, 3 becomes 10 and 700 becomes 500.
  Decimal Nearest(const Decimal& money) const { return std::clamp(money, MinMoney, MaxMoney); }
};
