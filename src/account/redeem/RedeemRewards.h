#pragma once

// Turns a reward of a redeemed code into a line of the reward popup.

#include "services/account/RedeemCodes.h"

namespace RedeemRewards {

ActivityBonusData LineOf(const RedeemCodeData& reward);

}  // namespace RedeemRewards
