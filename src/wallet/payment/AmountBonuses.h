#pragma once

// What the server promises for amounts. Absent when it can't be had: the pages do without it, and leave what
// they show.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/wallet/QuickAmountModels.h"

Task<std::optional<std::vector<QuickAmountBonusData>>> AmountBonusesOf(
    const std::function<Task<ApiReply<QuickAmountBonus>>()>& ask);
