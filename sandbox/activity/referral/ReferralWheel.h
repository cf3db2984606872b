#pragma once

// The referral wheel: its result is a share of the player's next deposit, paid as a bonus.

#include "platform/Platform.h"

namespace ReferralWheel {

// The "recommendWallet" of the player's balances: what the wheel has paid him, and the share that waits for a
// deposit.
JsonValue Wallet(Platform& platform, Account& player);

}  // namespace ReferralWheel
