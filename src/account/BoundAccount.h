#pragma once

#include <algorithm>

#include "core/common/Ref.h"
#include "data/AnswerOf.h"
#include "services/wallet/WithdrawModels.h"

// Stands for a network that the player has yet to choose, even where there is only one.
inline const QString kNoNetwork = QStringLiteral("none");

// Whether the player has an account to withdraw to, on any channel.
inline bool HasBoundAccount(const Ref<FundAccountInfoData>& accounts) {
  return accounts && (std::ranges::any_of(accounts->CryptoDatas, &MonetaryInfoData::HasAccount) ||
                      std::ranges::any_of(accounts->FiatDatas, &MonetaryInfoData::HasAccount));
}

// The withdrawal channel of that id, or null.
inline const MonetaryInfoData* FindChannel(const FundAccountInfoData& accounts, const QString& channelId) {
  for (const auto* channels : {&accounts.FiatDatas, &accounts.CryptoDatas}) {
    const auto found = std::ranges::find(*channels, channelId, &MonetaryInfoData::ChannelId);
    if (found != channels->end()) return &*found;
  }
  return nullptr;
}

// Binds an account to a channel, or changes the one that is bound there. Unless it is refused, the network is
// remembered as the one that was chosen for it; empty leaves what is remembered.
Task<Answer<bool>> BindAccount(QString playerId, QString channelId, AccountParameters values,
                               QString network);
// Waits until a binding that is on its way has been answered. Before that nobody knows which account is on
// file.
Task<> UntilAccountIsBound();

// The withdrawal channels, each with the account that is bound to it. Null when no answer came, of which the
// player is told if he waits for it.
Task<Ref<FundAccountInfoData>> BoundAccounts();

// The network that the player chose last for a withdrawal account. The device keeps it, because not every
// server stores it with the account. Empty when he has chosen none.
QString ChosenNetwork(const QString& channelId, const AccountParameters& account);
// The network with which the form of a bound account begins, given the one that the server has on file. If
// the player last chose another, only he knows which is right, and has to choose again.
QString NetworkBeside(const QString& channelId, const AccountParameters& account, const QString& onFile);
void SetChosenNetwork(const QString& channelId, const AccountParameters& account, const QString& network);

// Puts the account that was just bound into a form's fields, because the server may still send the former one
// for some seconds. BoundAccounts does the same.
void PutInNewAccount(const QString& channelId, std::vector<TransferFieldData>& fields);
