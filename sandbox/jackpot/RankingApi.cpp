// Ranks the players by their turnover of the day. Prizes of yesterday's ranking can be claimed once.

#include <numeric>

#include "activity/Rewards.h"
#include "platform/Area.h"

namespace {

constexpr char kRankingId[] = "jackpot-ranking";
constexpr char kRankingTitle[] = "Daily Ranking";
// The position is the rank, and the length decides how many places win. The sum that RankingReply
// shows follows from it, here 4,400, but the text in RankingRules names the number of winners
// itself.
constexpr int kRankPrizes[] = {2000, 1000, 500, 300, 200, 100, 100, 100, 50, 50};
// Turnovers of three made-up players in the ranking, as real sites have them.
constexpr int kRobotTurnovers[] = {2600, 1450, 600};

// A line of the ranking. A null player marks a made-up one, and a number of 0 a player who isn't
// in the ranking.
struct RankPlace {
  const Account* Player;
  Decimal Turnover;
  int Number = 0;

  Decimal Prize() const {
    // Number 0 and places after the tenth get nothing, so callers needn't check the place first.
    return Number >= 1 && Number <= std::ssize(kRankPrizes) ? kRankPrizes[Number - 1] : 0;
  }
};

// The ids contain the day, so a claim doesn't stand in the way of the next day's prize.
struct ClaimedRankPrizes {
  QStringList Ids;
};

// Works the places out from the ledgers at each call and stores nothing. The day is an offset: 0
// is today and -1 yesterday. Players without turnover are left out.
std::vector<RankPlace> RankingOf(Platform& platform, int day) {
  std::vector<RankPlace> places;
  for (const Account* account : platform.Accounts.All())
    if (const Decimal turnover = account->Ledger.Turnover(PlatformTime::Day(day)); turnover > 0)
      places.push_back({account, turnover});
  // Made-up players take up places like real ones. A lone player with a turnover of 2,000 comes
  // second behind 2,600 and wins 1,000.
  for (const int turnover : kRobotTurnovers) places.push_back({nullptr, turnover});
  // Equal turnovers keep the order in which they were added, so a real player stands before a
  // made-up one and the places don't change between calls. The prize depends on that.
  std::ranges::stable_sort(places, std::greater(), &RankPlace::Turnover);
  for (int number = 0; auto& place : places) place.Number = ++number;
  return places;
}

// The player's place in the ranking. Its number is 0 if he hasn't played.
RankPlace PlaceIn(const std::vector<RankPlace>& ranking, const Account& player) {
  const auto found = std::ranges::find(ranking, &player, &RankPlace::Player);
  return found == ranking.end() ? RankPlace{&player, 0} : *found;
}

QString RankingDate(int day) {
  return PlatformTime::Format(PlatformTime::Day(day).From, "yyyy-MM-dd");
}

// Made of the day and the player alone, so the id shown in a reply can be computed again and
// compared when the prize is claimed.
QString RankPrizeId(const Account& player, int day) {
  return Platform::RewardId(RankingDate(day) + '-' + player.Id);
}

// Gives 0 if the prize has been claimed, or if yesterday's place won none. Since it looks at
// yesterday only, an unclaimed prize is gone after the next midnight.
Decimal DueRankPrize(Platform& platform, Account& player) {
  if (player.State<ClaimedRankPrizes>().Ids.contains(RankPrizeId(player, -1))) return {};
  return PlaceIn(RankingOf(platform, -1), player).Prize();
}

JsonValue RankRow(const RankPlace& place) {
  const Account* player = place.Player;
  // A made-up player has no account, so this name also stands in for his id below.
  const QString name = player ? player->Nickname : QStringLiteral("robot-%1").arg(place.Number);
  return JsonValue::Object({{"rank", QString::number(place.Number)},
                            {"playerId", player ? player->Id : name},
                            {"playerName", name},
                            {"nickname", name},
                            {"profileIcon", player ? "/demo/avatars/" + player->Avatar + ".png" : QString()},
                            {"betAmount", place.Turnover},
                            {"prizeRankAmount", place.Prize()},
                            {"robot", !player}});
}

HttpReply RankingReply(Platform& platform, Account* player, int day) {
  const std::vector<RankPlace> ranking = RankingOf(platform, day);
  JsonValue rows = JsonValue::Array();
  for (const RankPlace& place : ranking) rows.Append(RankRow(place));
  // Stays empty for visitors and for players without turnover on that day.
  JsonValue own;
  if (player && PlaceIn(ranking, *player).Number > 0) {
    own = RankRow(PlaceIn(ranking, *player));
    own.Set("infoDetailId", RankPrizeId(*player, day));
    // DueRankPrize knows only yesterday, so this fits the two days that the callers pass, 0 and
    // -1. A place without a prize is reported as "finish" too, like one that has been claimed.
    own.Set("status", day == 0                              ? "inProgress"
                      : DueRankPrize(platform, *player) > 0 ? "unreceived"
                                                            : "finish");
  }
  return Success(
      JsonValue::Object({{"period", RankingDate(day)},
                         {"prizeAmount", std::accumulate(std::begin(kRankPrizes), std::end(kRankPrizes), 0)},
                         {"selfRank", own},
                         {"playerRank", rows},
                         {"rankingConfigSwitch", true}}));
}

HttpReply ClaimRankPrize(Platform& platform, Account& player, const HttpRequest& request) {
  Activities::NeedRunning(platform, kRankingId);
  const QString id = request.Needed("infoDetailId").ToText();
  const Decimal prize = DueRankPrize(platform, player);
  // The id must be that of yesterday's prize. One kept from the day before is refused, even if the
  // player has a new prize waiting.
  if (id != RankPrizeId(player, -1) || prize == 0)
    return Refusal("This reward has been claimed or is not available.");
  // Noted before the payment, so that the prize already counts as claimed while Rewards::Pay runs.
  player.State<ClaimedRankPrizes>().Ids.append(id);
  JsonValue paid = Rewards::Pay(platform, player, kRankingId, prize);
  paid.Set("success", true);
  return Success(paid);
}

JsonValue RankingRules() {
  JsonValue prizes = JsonValue::Array();
  // The rank is taken from the list's size before the entry is added, so the first prize gets 0 +
  // 1 = 1.
  for (const int prize : kRankPrizes)
    prizes.Append(JsonValue::Object({{"rank", prizes.Items().size() + 1}, {"receiveBonus", prize}}));
  const char* const rule =
      "All bets from midnight to midnight count. The first ten win a prize, which can be claimed during the "
      "following day.";
  return JsonValue::Object(
      {{"publishDate", PlatformTime::Day().Until}, {"prizeRanking", prizes}, {"ruleDesc", rule}});
}

}  // namespace

SANDBOX_ACTIVITY(JackpotRanking) {
  activity.Id = kRankingId;
  activity.Type = "every_bet_ranking";
  activity.Art = {kRankingTitle, "Ten prizes every day", Emblem::Crown, Emblem::Star, 220, 45};
  activity.IsListed = false;
  activity.RedDots = [](Platform& platform, Account& player, JsonValue& redDots) {
    // The dot goes out once the prize is claimed, because DueRankPrize then gives 0.
    redDots.Set("ranking", DueRankPrize(platform, player) > 0);
  };
  activity.Unclaimed = [](Platform& platform, Account& player, JsonValue& unclaimed) {
    const Decimal prize = DueRankPrize(platform, player);
    if (prize == 0) return;
    Activities::AppendTo(unclaimed, "bonusMessage",
                         JsonValue::Object({{"activityName", kRankingTitle},
                                            {"activityType", "every_bet_ranking"},
                                            {"amount", prize},
                                            {"audit", 1},
                                            {"messageId", RankPrizeId(player, -1)},
                                            {"recordId", RankPrizeId(player, -1)},
                                            {"walletType", "wallet"},
                                            {"num", 1}}));
  };
  activity.Participation = [](Platform& platform, Account& player, JsonValue& participation) {
    const std::vector<RankPlace> ranking = RankingOf(platform, 0);
    const RankPlace own = PlaceIn(ranking, player);
    if (own.Number == 0) return;
    // Picks the place to overtake. The fourth gets index 2, the third place. The fifteenth is held
    // at 10 and gets index 9, the last place with a prize. The first gets index 0, himself, and so
    // a difference of 0.
    const RankPlace& next = ranking[std::clamp<int>(own.Number - 1, 1, std::size(kRankPrizes)) - 1];
    participation.Set("rankingParticipationResult",
                      JsonValue::Object({{"betAmount", own.Turnover},
                                         {"prizeAmount", own.Prize()},
                                         {"difference", next.Turnover - own.Turnover},
                                         {"rankBetween", next.Number},
                                         {"rankCaculateDate", PlatformTime::Day().Until}}));
  };
}

SANDBOX_AREA(JackpotRanking) {
  const QString folder = QStringLiteral("/activity-api/jackpot/ranking/");
  // Visitors may see both rankings, so these two pass on a player that can be null. Claiming goes
  // through ForPlayer instead, as it needs an account.
  router.Get(folder + "inProgress",
             [&](const HttpRequest& request) { return RankingReply(platform, platform.Player(request), 0); });
  router.Get(folder + "history", [&](const HttpRequest& request) {
    return RankingReply(platform, platform.Player(request), -1);
  });
  router.Post(folder + "receiveReward", platform.ForPlayer([&](Account& player, const HttpRequest& request) {
    return ClaimRankPrize(platform, player, request);
  }));
  router.Get(folder + "support", [](const HttpRequest&) { return Success(RankingRules()); });
}
