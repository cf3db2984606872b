#pragma once

// The rewards that wait to be claimed, summed up for a floating button.

#include <QString>

#include "core/numbers/Decimal.h"

struct WaitingRewards {
  // From the activity store and the ids that the events-and-rewards popup has kept.
  static WaitingRewards Now();

  int Count = 0;
  Decimal Wallet;
  Decimal Jackpot;
  bool HasUnseen = false;

  // "₹ 50 300Coins", without a sum that is 0.
  QString Text() const;
};
