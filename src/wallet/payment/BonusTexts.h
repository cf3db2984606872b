#pragma once

// The texts by which deposits and withdrawals tell of a bonus that an amount earns.

#include "services/wallet/QuickAmountModels.h"

// The tag on the corner of a quick amount: "+₹ 1.5K". Empty without a bonus.
QString BonusTag(const Decimal& bonus);
// The title of the rebate's line: "SwiftPay rebate 2%", or "SwiftPay rebate" where the rebate is a fixed
// amount.
QString RebateTitle(const QuickAmountBonusData& rebate, const QString& channelName);
