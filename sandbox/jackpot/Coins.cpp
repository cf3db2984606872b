/*
 * Gives players coins for their booked bets, and lets the rest of the jackpot change a balance or
 * read an amount. A booked bet goes through EarnedBy, which weighs the stake by the game's
 * category, to Change, which stores and pushes the new balance. Sums over a period are worked out
 * again from the stored bets with the same EarnedBy.
 */
#include "jackpot/Coins.h"

#include "game/Games.h"
#include "platform/Area.h"

namespace {

constexpr int kStakeOfRule = 100;

Decimal CoinsOfRule(const QString& category) {
  return category == "slots" ? Decimal(1) : category == "live" || category == "sports" ? 0.25_m : 0.5_m;
}

}  // namespace

Decimal Coins::EarnedBy(const QString& gameId, const Decimal& stake) {
  const Game* game = FindGame(gameId);
  // A stake of 250 on slots earns 250 * 1 / 100 = 2.5 coins. A stake of 3 on a live game gives
  // 0.0075, which is cut to 0.
  return game ? (stake * CoinsOfRule(game->Kind) / kStakeOfRule).Truncate(2) : Decimal();
}

JsonValue Coins::EarningRules() {
  JsonValue rules = JsonValue::Array();
  for (const GameCategory& category : GameCategories())
    rules.Append(JsonValue::Object({{"apiTypeId", category.Id},
                                    {"apiTypeName", category.Name},
                                    {"betcount", kStakeOfRule},
                                    {"bond", CoinsOfRule(category.Id)}}));
  return rules;
}

void Coins::Change(Platform& platform, Account& player, const Decimal& change) {
  // Throws before anything is written, so callers must do their own writing after this call.
  if (player.Coins + change < 0) throw Refused("You don't have that many coins");
  player.Coins += change;
  platform.Push(player, "jackpot_wallet_change", player.Coins);
}

Decimal Coins::Named(const HttpRequest& request, const char* field) {
  const Decimal coins = request.Needed(field).ToDecimal();
  if (coins <= 0 || coins != coins.Truncate(2)) throw Refused("That is no amount of coins");
  return coins;
}

SANDBOX_AREA(JackpotCoins) {
  platform.OnBooked.push_back([&](Account& player, const LedgerEntry& entry) {
    if (entry.Kind != Movement::Bet) return;
    // A bet is booked as a negative amount, hence the minus. Bets too small to earn 0.01 push
    // nothing.
    if (const Decimal earned = Coins::EarnedBy(entry.Source, -entry.Amount); earned > 0)
      Coins::Change(platform, player, earned);
  });

  router.Get("/activity-api/jackpot/base/getJackpotConfigBetRationResult",
             [](const HttpRequest&) { return Success(Coins::EarningRules()); });
  router.Post("/activity-api/jackpot/playerJackpotBonus/sumPlayerBetBonusInTimeBetween",
              platform.ForPlayer([](Account& player, const HttpRequest& request) {
                Period period{request.Needed("start").ToInt64()};
                period.Until = request.Field("end").ToInt64(period.Until);
                Decimal total;
                for (const Bet& bet : player.Ledger.Bets)
                  if (period.Holds(bet.Time)) total += Coins::EarnedBy(bet.GameId, bet.Stake);
                return Success(JsonValue::Object({{"totalAmount", total}}));
              }));
}
