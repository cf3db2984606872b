#pragma once

// What a spend of points or coins has achieved, read from the server's reply.

#include "bonus_wallet/redeem/RedeemAmount.h"

struct RedeemOutcome {
  bool IsComplete = false;
  // The goal's figure after the spend: see TurnoverGoal::Figure.
  Decimal Target;
  // The amount that the player is told. For a card it is the bonus that he has got, or 0 for none yet; for an
  // open audit, what he can withdraw now, or what he saves until then.
  Decimal Bonus;
  // False for a frozen card, whose bonus comes to the balance only now. All else was there before, and can
  // now be withdrawn.
  bool WasInBalance = true;

  static RedeemOutcome OfCard(const RedeemAmount& spent, const BonusCardData& reply);
  static RedeemOutcome OfRow(const RedeemAmount& spent, const UnauditedData& row, const BonusCardData& reply);
};
