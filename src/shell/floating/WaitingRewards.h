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

  // Of its records, or of its offer where the server names no record.
  static QStringList IdsOf(const BonusMessage& message);
  // The rewards that were claimed on this device, which the server may go on to list for a while. One without
  // a record can't be told from the next of its offer, and is never among them.
  static QStringList RecordsOf(const BonusMessage& message);
  static QStringList ClaimedIds(const QString& key);
  static bool IsClaimed(const QStringList& ids, const QStringList& claimedIds);
};
