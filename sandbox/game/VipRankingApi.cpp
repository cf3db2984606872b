// Ranks the players by their whole turnover, and tells how far each has moved since yesterday.

#include "activity/vip/VipLevels.h"
#include "platform/Area.h"

namespace {

// Builds two rankings for each request, one with the turnover up to the end of today and one with
// that up to its start, and compares a player's places in them. Accounts without turnover are left
// out, so they have no place. The sort is stable: players with equal turnover stay in the order in
// which the platform lists them, in both rankings. The handler makes a row for each player of
// today's ranking and one more for the player who asks.
std::vector<Account*> ByTurnoverBefore(Platform& platform, qint64 time) {
  const auto turnover = [time](const Account* account) { return account->Ledger.Turnover({0, time}); };
  std::vector<Account*> players = platform.Accounts.All();
  std::erase_if(players, [&](const Account* account) { return turnover(account).IsZero(); });
  std::ranges::stable_sort(players, std::greater(), turnover);
  return players;
}

// The player's place, from 1, or 0 when he isn't among them.
int64_t PlaceAmong(const std::vector<Account*>& players, const Account& player) {
  // Compares addresses, not contents, so the player must be the platform's own Account object; a
  // copy would never be found.
  const auto found = std::ranges::find(players, &player);
  return found == players.end() ? 0 : found - players.begin() + 1;
}

}  // namespace

SANDBOX_AREA(VipRanking) {
  router.Get("/activity-api/vip/ranking", [&](const HttpRequest& request) {
    const auto today = ByTurnoverBefore(platform, PlatformTime::Day().Until);
    // The start of today is the end of yesterday, so this list holds the places as they stood at
    // midnight.
    const auto yesterday = ByTurnoverBefore(platform, PlatformTime::Day().From);
    const auto row = [&](const Account& player) {
      const int64_t place = PlaceAmong(today, player);
      const int64_t earlier = PlaceAmong(yesterday, player);
      // A rise is positive: from place 5 to place 3 gives 5 - 3 = 2, and the way back gives -2. A
      // player who had no place yesterday gets 0, since subtracting from 0 would look like a fall.
      return JsonValue::Object({{"rank", place},
                                {"nickName", player.Nickname},
                                {"profileIcon", "/demo/avatars/" + player.Avatar + ".png"},
                                {"vipId", Vip::NameOf(Vip::GradeOf(player))},
                                {"rankChange", earlier == 0 ? 0 : earlier - place},
                                {"isRanked", place > 0}});
    };
    JsonValue rows = JsonValue::Array();
    for (const Account* player : today) rows.Append(row(*player));
    const Account* own = platform.Player(request);
    // The player's own row is sent even when he has no turnover; it then has rank 0 and isRanked
    // false. Without a player for the request it is an empty JsonValue.
    return Success(
        JsonValue::Object({{"vipRankingVoList", rows}, {"selfRankingVo", own ? row(*own) : JsonValue()}}));
  });
}
