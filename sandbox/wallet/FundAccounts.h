#pragma once

// The bank accounts and wallets to which a player's withdrawals go.

#include "platform/Platform.h"
#include "wallet/Channels.h"

struct FundAccounts {
  explicit FundAccounts(Account& account);

  bool HasAny() const { return !Bound.empty(); }
  // The account that is bound for the channel, or an empty form.
  FormValues Of(const WithdrawChannel& channel) const;

  // The bound accounts by the channel's id.
  std::map<QString, FormValues> Bound;
};
