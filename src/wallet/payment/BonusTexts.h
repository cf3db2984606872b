#pragma once

// How deposits and withdrawals tell of a bonus that an amount earns.

#include "services/wallet/QuickAmountModels.h"

// On the corner of the amount: "+₹ 1.5K". Empty without a bonus.
QString BonusTag(const Decimal& bonus);
// "SwiftPay rebate 2%", or without a rate "SwiftPay rebate".
QString RebateTitle(const QuickAmountBonusData& rebate, const QString& channelName);
