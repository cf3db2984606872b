#pragma once

#include <algorithm>

#include "core/common/Ref.h"
#include "data/AnswerOf.h"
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

// Binds an account to a channel, or changes the one that is bound there.
Task<Answer<bool>> BindAccount(QString playerId, QString channelId, AccountParameters values);

// The channels, with the account that is bound to each. None for want of an answer, of which the player is
// told if he waits for it.
Task<Ref<FundAccountInfoData>> BoundAccounts();

// The network that the player chose last for an account: not every server keeps it there. Empty when he has
// chosen none.
QString ChosenNetwork(const QString& channelId, const AccountParameters& account);
void SetChosenNetwork(const QString& channelId, const AccountParameters& account, const QString& network);

// The server may still tell the old account for some seconds: puts in the new one, as BoundAccounts does.
void PutInNewAccount(const QString& channelId, std::vector<TransferFieldData>& fields);
