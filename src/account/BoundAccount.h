#pragma once

#include <algorithm>

#include "core/common/Ref.h"
#include "services/wallet/WithdrawModels.h"

// Whether the player has an account to withdraw to, on any channel.
inline bool HasBoundAccount(const Ref<FundAccountInfoData>& accounts) {
  return accounts && (std::ranges::any_of(accounts->CryptoDatas, &MonetaryInfoData::HasAccount) ||
                      std::ranges::any_of(accounts->FiatDatas, &MonetaryInfoData::HasAccount));
}

// Null when there is none of that id.
inline const MonetaryInfoData* FindChannel(const FundAccountInfoData& accounts, const QString& channelId) {
  for (const auto* channels : {&accounts.FiatDatas, &accounts.CryptoDatas}) {
    const auto found = std::ranges::find(*channels, channelId, &MonetaryInfoData::ChannelId);
    if (found != channels->end()) return &*found;
  }
  return nullptr;
}
