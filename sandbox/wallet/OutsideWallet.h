#pragma once

// A player's account with Wunzo, the wallet outside the platform.

#include "platform/Platform.h"

struct OutsideWallet {
  explicit OutsideWallet(Account& account)
      : IsBound(account.IsDemo), IsVerified(account.IsDemo), Balance(account.IsDemo ? 12500 : 0) {}

  bool IsBound;
  // False until the client has confirmed a new binding once.
  bool IsVerified;
  Decimal Balance;
  // The token in the link to the player's page at Wunzo.
  QString Token = RandomKey(24);
};
