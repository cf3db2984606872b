/*
 * Compares the goal as it stood before a spend with the server's reply, to tell whether the goal
 * is finished, which figure to show and what amount to name to the player.
 */
#include "bonus_wallet/redeem/RedeemOutcome.h"

RedeemOutcome RedeemOutcome::OfCard(const RedeemAmount& spent, const BonusCardData& reply) {
  const TurnoverGoal& before = spent.Goal();
  const TurnoverGoal after = TurnoverGoal::Of(reply);
  const bool isInPoints = spent.Type() == AuditBonusType::Bet;

  RedeemOutcome outcome{.IsComplete = after.IsReached(),
                        .Target = after.Figure(spent.Type()),
                        .WasInBalance = reply.BonusSendWay != AuditBonusSendWay::Freeze};
  if (outcome.IsComplete) {
    // Once finished, the figure and the bonus come from the goal before the spend, not from the
    // reply.
    outcome.Target = isInPoints ? before.Needed : before.Made;
    outcome.Bonus = before.Amount;
  } else if (!isInPoints) {
    // If the amount was 10 before and the reply has 6, the player is told 4. A larger amount in
    // the reply gives 0, not a negative bonus.
    outcome.Bonus = std::max(Decimal(), before.Amount - after.Amount);
  }
  return outcome;
}

// A server may tell of a finished row by raising the turnover made or by lowering the turnover needed.
RedeemOutcome RedeemOutcome::OfRow(const RedeemAmount& spent, const UnauditedData& row,
                                   const BonusCardData& reply) {
  const bool isDeposit = row.TransactionType == TransactionType::Deposit;
  // A reached goal in the reply counts only if the spend was enough by our own reckoning; reaching
  // the old need counts regardless.
  const bool isComplete =
      reply.EffectiveNow >= spent.Goal().Needed || (spent.Finishes() && TurnoverGoal::Of(reply).IsReached());
  const Decimal whole = isDeposit ? row.RechargeAmount : row.FavorableAmount;
  return {.IsComplete = isComplete,
          .Target = isComplete ? spent.Goal().Made : reply.AuditPoint,
          .Bonus = isComplete ? whole : spent.AddValue()};
}
