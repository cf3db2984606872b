#pragma once

// The rewards that wait to be claimed, summed up for a floating button.

#include <QStringList>

#include "core/numbers/Decimal.h"

struct BonusMessage;

struct WaitingRewards {
  // From the activity store and the ids that the events-and-rewards popup has kept.
  static WaitingRewards Now();

  int Count = 0;
  Decimal Wallet;
  Decimal Jackpot;
  bool HasUnseen = false;

  // "₹ 50 300Coins", without a sum that is 0.
  QString Text() const;

  // The rewards that were claimed on this device, which the server may go on to list for a while.
  static QStringList IdsOf(const BonusMessage& message);
  static QStringList ClaimedIds(const QString& key);
  static bool IsClaimed(const QStringList& ids, const QStringList& claimedIds);
};
