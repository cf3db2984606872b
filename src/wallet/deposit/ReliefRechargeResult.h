#pragma once

// The relief rate: the extra percentage on one deposit that the player has won in the relief draw.

#include <QStringList>

#include "core/numbers/Decimal.h"
#include "services/PlayerSession.h"

struct ReliefRechargeResult {
  QString MessageId;
  Decimal Favorable;         // in percent
  QStringList RechargeWays;  // the codes of the channels that take part
  PlayerSession::Owner WonBy;

  bool IsAnothers() const { return MayBeAnother(WonBy.Now()); }

  Decimal PercentFor(const QString& channelCode) const {
    return RechargeWays.contains(channelCode) ? Favorable : Decimal();
  }
};
