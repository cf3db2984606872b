#pragma once

// The jackpot's coins: bets earn them, draws and the exchange take them.

#include "platform/Platform.h"

namespace Coins {

inline constexpr char kName[] = "Aurum Coins";
// The money that one coin is worth.
inline const Decimal kRate = 0.5_m;

Decimal EarnedBy(const QString& gameId, const Decimal& stake);
// Describes for each category of games how many coins a bet earns.
JsonValue EarningRules();

// Adds coins to the player's or takes some, and pushes the new number. Refuses to take more than he has.
void Change(Platform& platform, Account& player, const Decimal& change);
// Reads a number of coins from the request's field. Refuses one below 0.01 or with more than two decimal
// places.
Decimal Named(const HttpRequest& request, const char* field);

}  // namespace Coins
