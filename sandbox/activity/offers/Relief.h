#pragma once

// The offer for an empty wallet: once a day a percentage is drawn, which one deposit gets on top.

#include "platform/Platform.h"
#include "wallet/Channels.h"

namespace Offers::Relief {

// Refuses what wasn't drawn.
OrderBonus BonusOn(Platform& platform, Account& player, const JsonValue& messageId, const Decimal& percent,
                   const Decimal& deposit);

}  // namespace Offers::Relief
