/*
 * Brings bonus cards and audit rows into one form and works out what points or coins do to it. The
 * methods leave the goal itself unchanged and return figures or a copy. Points raise Made towards
 * Needed, coins lower Needed towards Made, and the goal is reached when they meet.
 */
#include "bonus_wallet/cards/TurnoverGoal.h"

TurnoverGoal TurnoverGoal::Of(const BonusCardData& card) {
  return {card.Favorable, card.EffectiveNow, card.AuditPoint};
}

TurnoverGoal TurnoverGoal::Of(const UnauditedData& row) {
  if (row.TransactionType == TransactionType::Deposit)
    return {row.AdministrativeFee, row.RechargeAuditPoint, row.RechargeAuditPointsTotal};
  if (row.TransactionType == TransactionType::Favorable)
    return {row.FavorableAmount, row.FavorableAuditPoint, row.FavorableAuditPointsTotal};
  return {};
}

Decimal TurnoverGoal::Need(AuditBonusType type) const {
  if (type == AuditBonusType::Bet) return Left().Round(2);
  // With Amount 50, Needed 200 and Made 80, the 120 left take 50 * 120 / 200 = 30 coins. The test
  // also keeps Needed from being a zero divisor.
  return Needed > 0 && Amount > 0 ? (Amount * Left() / Needed).Round(2) : Decimal();
}

bool TurnoverGoal::IsFinishedBy(AuditBonusType type, const Decimal& spent) const {
  return spent > 0 && spent >= Need(type);
}

Decimal TurnoverGoal::FigureAfter(AuditBonusType type, const Decimal& spent) const {
  if (spent <= 0) return Figure(type);
  if (type == AuditBonusType::Bet) return IsFinishedBy(type, spent) ? Needed : Made + spent;
  // On that goal 10 coins lower Needed to 200 - 200 * 10 / 50 = 160. An Amount of 0 isn't divided
  // by: Need is then 0, so any spend finishes the goal.
  return IsFinishedBy(type, spent) ? Made : Needed - Needed * spent / Amount;
}

TurnoverGoal TurnoverGoal::With(AuditBonusType type, const Decimal& figure) const {
  // Made may exceed Needed here, and std::clamp requires bounds in order.
  if (IsReached()) return *this;
  const Decimal kept = std::clamp(figure, Made, Needed);
  return type == AuditBonusType::Bet ? TurnoverGoal{Amount, kept, Needed} : TurnoverGoal{Amount, Made, kept};
}
