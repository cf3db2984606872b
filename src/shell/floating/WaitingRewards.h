#pragma once

// The rewards that wait to be claimed, summed up for a floating button.

#include <QStringList>

#include "core/numbers/Decimal.h"

struct BonusMessage;

struct WaitingRewards {
  // Sums up the rewards of the activity store. The ids that the events-and-rewards popup has kept tell which
  // are unseen.
  static WaitingRewards Now();

  int Count = 0;
  Decimal Wallet;
  Decimal Jackpot;
  bool HasUnseen = false;

  // The sums as a text, each on a line of its own. A sum of 0 is left out.
  QString Text() const;

  // The ids of the reward's records, or of its offer where the server names no record.
  static QStringList IdsOf(const BonusMessage& message);
  // The next three find the rewards that were claimed on this device, which the server may go on to list for
  // a while. A reward without a record can't be told from the next of its offer, so it never counts as
  // claimed.
  static QStringList RecordsOf(const BonusMessage& message);
  static QStringList ClaimedIds(const QString& key);
  static bool IsClaimed(const QStringList& ids, const QStringList& claimedIds);
};
