#pragma once

// The smallest and the largest amount of a deposit or a withdrawal.

#include "services/wallet/Amounts.h"
#include "ui/text/Money.h"

class AmountLimits {
 public:
  AmountLimits() = default;
  // The two may come in either order. A maximum of 0 means that there is none.
  AmountLimits(const Decimal& minimum, const Decimal& maximum)
      : MinMoney(maximum.IsZero() ? minimum : std::min(minimum, maximum)),
        MaxMoney(maximum.IsZero() ? Amounts::Largest() : std::max(minimum, maximum)) {}

  Decimal MinMoney = -Amounts::Largest();
  Decimal MaxMoney = Amounts::Largest();

  bool HasMinimum() const { return MinMoney > -Amounts::Largest(); }
  bool HasMaximum() const { return MaxMoney < Amounts::Largest(); }
  bool IsMoneyAlive(const Decimal& money) const { return MinMoney <= money && money <= MaxMoney; }
  Decimal Nearest(const Decimal& money) const { return std::clamp(money, MinMoney, MaxMoney); }
  bool operator==(const AmountLimits&) const = default;
  // The limits as the player reads them: "₹ 100 ~ 5,000", "Minimum ₹ 100" or "Enter an amount". Pass an empty
  // sign where the currency's sign stands beside the text already.
  QString Text(const QString& sign = Money::Sign()) const;
};
