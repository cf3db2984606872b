#pragma once

// What a redeemed code has paid, as the reward popup shows it.

#include "services/account/RedeemCodes.h"
#include "services/site/PublicConfig.h"

namespace RedeemRewards {

bool HasAudit(const std::vector<RedeemCodeData>& rewards, WithdrawAuditModel model);
ActivityBonusData LineOf(const RedeemCodeData& reward);

}  // namespace RedeemRewards
