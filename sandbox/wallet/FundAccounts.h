#pragma once

// Where a player's withdrawals go.

#include "platform/Platform.h"
#include "wallet/Channels.h"

struct FundAccounts {
  explicit FundAccounts(Account& account);

  bool HasAny() const { return !Bound.empty(); }
  // Empty while nothing is bound.
  FormValues Of(const WithdrawChannel& channel) const;

  // By the channel's id.
  std::map<QString, FormValues> Bound;
};
