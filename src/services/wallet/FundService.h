#pragma once

// Rewards that the site grants by hand, and the outside "hob" wallet.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/wallet/FundModels.h"

namespace FundService {

// An unreadable reply gives an envelope without a code.
Task<ApiReply<std::vector<PlayerWalletManualRewardInfoResult>>> RewardInfo();
Task<ApiReply<JsonValue>> RewardAsync(const QString& recordId);
// Nothing in the client calls it.
Task<ApiReply<JsonValue>> RewardCancel(const QString& recordId);

// The account type is "DEPOSIT" or "WITHDRAW"; the API type is "verification", "balance" or "register".
Task<ApiReply<HobCheckEmailBindingResult>> GetHobCheckEmailBinding(const QString& accountId,
                                                                   const QString& accountType);
Task<ApiReply<HobInfoResult>> GetHobInfo(const QString& accountId, const QString& accountType,
                                         const QString& apiType);
Task<ApiReply<HobWithdrawAccountResult>> GetHobWithdrawAccount();

}  // namespace FundService
