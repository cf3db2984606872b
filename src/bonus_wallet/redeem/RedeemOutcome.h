#pragma once

// What a spend has achieved, read from the server's reply.

#include "bonus_wallet/redeem/RedeemAmount.h"

struct RedeemOutcome {
  bool IsComplete = false;
  // Where the goal's figure is now.
  Decimal Target;
  // What the player is told: of a card the bonus that he has got, 0 for none yet; of a row what he can
  // withdraw now, or what he saves until then.
  Decimal Bonus;
  // A frozen card's bonus comes to the balance now; all else was there, and can only now be withdrawn.
  bool WasInBalance = true;

  static RedeemOutcome OfCard(const RedeemAmount& spent, const BonusCardData& reply);
  static RedeemOutcome OfRow(const RedeemAmount& spent, const UnauditedData& row, const BonusCardData& reply);
};
