#pragma once

// What the server promises for amounts. The pages do without it when it can't be had.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/wallet/QuickAmountModels.h"

Task<std::vector<QuickAmountBonusData>> AmountBonusesOf(
    const std::function<Task<ApiReply<QuickAmountBonus>>()>& ask);
