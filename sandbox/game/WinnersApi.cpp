// Lists the largest wins of all players on the last day and in the last week.

#include "game/GameShelf.h"
#include "platform/Area.h"

namespace {

// Collects the best winning bet of each account since a given moment, sorts these by the amount
// won and turns the top ones into rows. A player thus appears at most once, however many large
// wins he has. The route only picks the moment from which to count, and the cut to this number
// comes after the sort, so that it drops the smallest wins.
constexpr size_t kWinnersShown = 20;

JsonValue WinnersSince(Platform& platform, qint64 from) {
  // Points into the accounts' ledgers instead of copying, so no bet may be added or removed until
  // the rows are built.
  std::vector<std::pair<const Account*, const Bet*>> wins;
  for (const Account* account : platform.Accounts.All()) {
    const Bet* best = nullptr;
    // A bet counts only when it pays more than its stake: 20 back on a stake of 20 is no win. Of
    // equal wins the one that stands first in the ledger is kept, because the last comparison is
    // strict.
    for (const Bet& bet : account->Ledger.Bets)
      if (bet.Time >= from && bet.Win > bet.Stake && (!best || bet.Win > best->Win)) best = &bet;
    if (best) wins.emplace_back(account, best);
  }
  std::ranges::stable_sort(wins, std::greater(), [](const auto& win) { return win.second->Win; });
  if (wins.size() > kWinnersShown) wins.resize(kWinnersShown);

  JsonValue rows = JsonValue::Array();
  for (const auto& [account, bet] : wins) {
    // Starts from the game's tile and adds the win to it. The reference points at the row inside
    // the array, so the values set below land there; it is used only until the next Append.
    JsonValue& row = rows.Append(platform.State<GameShelf>().Tile(*FindGame(bet->GameId)));
    row.Set("userId", account->Id);
    row.Set("nickname", account->Nickname);
    row.Set("profileIcon", "/demo/avatars/" + account->Avatar + ".png");
    row.Set("bet", bet->Stake);
    row.Set("payout", bet->Win);
    // The whole payout counts, not just the gain: 50 on a stake of 20 gives 2.5.
    row.Set("payoutMultiplier", (bet->Win / bet->Stake).Round(2));
    row.Set("betTime", bet->Time);
    row.Set("child", true);
  }
  return rows;
}

}  // namespace

SANDBOX_AREA(Winners) {
  router.Get("/game-api/rank/list.html", [&](const HttpRequest& request) {
    const QString type = request.Needed("type").ToText();
    // Must come before the choice below, which takes anything other than "day" for a week.
    if (type != "day" && type != "week") return Refusal("There is no such rank");
    // The span is counted back from this moment, 24 hours or seven times that, and not from
    // midnight.
    return Success(
        WinnersSince(platform, PlatformTime::Now() - (type == "day" ? 1 : 7) * PlatformTime::kDay));
  });
}
