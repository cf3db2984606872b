// The offer for an empty wallet: once a day a percentage is drawn, which one deposit gets on top.
#pragma once

#include "platform/Platform.h"

namespace Offers::Relief {

// Uses the player's draw up and gives the deposit's bonus. Refuses what wasn't drawn.
Decimal Redeem(Platform& platform, Account& player, const JsonValue& messageId, const Decimal& percent,
               const Decimal& deposit);

}  // namespace Offers::Relief
