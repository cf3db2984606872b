#pragma once

// The bonuses that the server promises for amounts, fetched by `ask`. Absent when they couldn't be had: the
// page then leaves the bonuses that it shows.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/wallet/QuickAmountModels.h"

Task<std::optional<std::vector<QuickAmountBonusData>>> AmountBonusesOf(
    const std::function<Task<ApiReply<QuickAmountBonus>>()>& ask);
