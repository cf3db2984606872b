#pragma once

// The relief rate: the extra percentage on one deposit that the player has won in the relief draw.

#include <QStringList>

#include "core/numbers/Decimal.h"

struct ReliefRechargeResult {
  QString MessageId;
  Decimal Favorable;         // in percent
  QStringList RechargeWays;  // the codes of the channels that take part

  Decimal PercentFor(const QString& channelCode) const {
    return RechargeWays.contains(channelCode) ? Favorable : Decimal();
  }
};
