#pragma once

// What it takes to offer the binding of a withdrawal account.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/wallet/PayFormModels.h"
#include "services/wallet/WithdrawModels.h"

struct BindingData {
  // Only the channels that have a form. None for a visitor, and when they can't be had.
  Ref<FundAccountInfoData> AccountInfoData;
  std::vector<BankListData> BankDatas;

  // Never fails; a refusal is told.
  static Task<BindingData> Load();
};
