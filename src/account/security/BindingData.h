#pragma once

// The data that a screen needs to offer the binding of a withdrawal account.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/wallet/PayFormModels.h"
#include "services/wallet/WithdrawModels.h"

struct BindingData {
  // The withdrawal channels that have a form. Null for a visitor, and when they can't be had.
  Ref<FundAccountInfoData> AccountInfoData;
  std::vector<BankListData> BankDatas;

  // Never fails. The player is told when the channels can't be had.
  static Task<BindingData> Load();
};
