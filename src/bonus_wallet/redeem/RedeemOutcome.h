#pragma once

// What a spend has achieved, read from the server's reply.

#include "bonus_wallet/redeem/RedeemAmount.h"
#include "services/rewards/ActivityBonus.h"

struct RedeemOutcome {
  bool IsComplete = false;
  // Where the goal's figure is now.
  Decimal Target;
  // What the player is told he has got; 0 for nothing yet.
  Decimal Bonus;
  ::PopupType PopupType = ::PopupType::WITHDRAWN_BONUS;

  static RedeemOutcome OfCard(const RedeemAmount& spent, const BonusCardData& reply);
  static RedeemOutcome OfRow(const RedeemAmount& spent, const UnauditedData& row, const BonusCardData& reply);
};
