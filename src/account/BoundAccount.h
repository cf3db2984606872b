#pragma once

#include <algorithm>

#include "services/wallet/WithdrawModels.h"

// Whether the player has an account to withdraw to, on any channel.
inline bool HasBoundAccount(const Ref<FundAccountInfoData>& accounts) {
  return accounts && (std::ranges::any_of(accounts->CryptoDatas, &MonetaryInfoData::HasAccount) ||
                      std::ranges::any_of(accounts->FiatDatas, &MonetaryInfoData::HasAccount));
}
