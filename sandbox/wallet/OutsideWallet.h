#pragma once

// A player's account with Wunzo, the wallet outside the platform.

#include "platform/Platform.h"

struct OutsideWallet {
  explicit OutsideWallet(Account& account)
      : IsBound(account.IsDemo), IsVerified(account.IsDemo), Balance(account.IsDemo ? 12500 : 0) {}

  bool IsBound;
  // A new binding must be confirmed once.
  bool IsVerified;
  Decimal Balance;
  // Opens its page.
  QString Token = RandomKey(24);
};
