#pragma once

// The jackpot's coins: bets earn them, draws and the exchange take them.

#include "platform/Platform.h"

namespace Coins {

inline constexpr char kName[] = "Aurum Coins";
// Money for one coin.
inline const Decimal kRate = 0.5_m;

Decimal EarnedBy(const QString& gameId, const Decimal& stake);
// One line for each category of games.
JsonValue EarningRules();

// Refuses what the player doesn't have, and pushes what he has now.
void Change(Platform& platform, Account& player, const Decimal& change);
// The request's field as coins: above 0, with two decimal places at most.
Decimal Named(const HttpRequest& request, const char* field);

}  // namespace Coins
