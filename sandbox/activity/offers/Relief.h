#pragma once

// The offer for a nearly empty wallet: once a day the player draws a percentage, which one deposit gets on
// top.

#include "platform/Platform.h"
#include "wallet/Channels.h"

namespace Offers::Relief {

// The bonus that the drawn percentage adds to the deposit. Refuses a percentage that wasn't drawn today.
OrderBonus BonusOn(Platform& platform, Account& player, const JsonValue& messageId, const Decimal& percent,
                   const Decimal& deposit);

}  // namespace Offers::Relief
