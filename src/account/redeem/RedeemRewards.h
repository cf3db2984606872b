#pragma once

// What a redeemed code has paid, as the reward popup shows it.

#include "services/account/RedeemCodes.h"

namespace RedeemRewards {

ActivityBonusData LineOf(const RedeemCodeData& reward);

}  // namespace RedeemRewards
