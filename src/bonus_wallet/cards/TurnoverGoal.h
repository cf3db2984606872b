#pragma once

// What a bonus card and an open audit of a withdrawal have in common: an amount that is held back until
// enough turnover is made. Bet points add to the turnover made; a coin frees one unit of the amount, and so
// takes its share off the turnover needed.

#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/wallet/WithdrawAuditModels.h"

struct TurnoverGoal {
  // The bonus, or the fee for withdrawing a deposit early.
  Decimal Amount;
  Decimal Made;
  Decimal Needed;

  static TurnoverGoal Of(const BonusCardData& card);
  // All 0 for a row that is neither a deposit nor a bonus.
  static TurnoverGoal Of(const UnauditedData& row);

  Decimal Left() const { return std::max(Decimal(), Needed - Made); }
  bool IsReached() const { return Made >= Needed; }
  // The points or coins that finish it, to two decimals.
  Decimal Need(AuditBonusType type) const;
  bool IsFinishedBy(AuditBonusType type, const Decimal& spent) const;

  // The figure that a spend moves: the turnover made for points, the turnover needed for coins.
  Decimal Figure(AuditBonusType type) const { return type == AuditBonusType::Bet ? Made : Needed; }
  Decimal FigureAfter(AuditBonusType type, const Decimal& spent) const;
  // The same goal with another figure, which is kept between the turnover made and needed.
  TurnoverGoal With(AuditBonusType type, const Decimal& figure) const;
};
