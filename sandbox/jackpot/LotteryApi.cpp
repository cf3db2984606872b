// Answers the lottery's requests, and tells the client which parts of the jackpot the site has.

#include <set>

#include "activity/Activity.h"
#include "art/Encode.h"
#include "jackpot/Coins.h"
#include "jackpot/Lottery.h"
#include "platform/Area.h"

namespace {

// Jackpot and the "jackpot" control put this id together from "jackpot-" and the part's name, so a
// new id must be changed there too.
constexpr char kLotteryId[] = "jackpot-lottery";

// Takes the pool from the caller, because an open draw's pool is worked out at the moment while a
// finished draw has its fixed Paid.
JsonValue DrawRecord(const LotteryDraw& draw, const Decimal& pool) {
  return JsonValue::Object({{"infoId", draw.Id},
                            {"poolType", draw.Kind->Type},
                            {"startTime", draw.Time.From},
                            {"endTime", draw.Time.Until},
                            {"poolAmount", pool}});
}

// The player may be null, for a visitor who isn't logged in. He gets the same record with no stake
// and no chance.
JsonValue OpenDrawRecord(const Lottery& lottery, const LotteryDraw& draw, const Account* player) {
  // A set, so that a player with several tickets counts as one participant.
  std::set<const Account*> players;
  for (const auto& ticket : draw.Tickets) players.insert(ticket.Player);
  const LotteryKind& kind = *draw.Kind;
  JsonValue record = DrawRecord(draw, lottery.PoolOf(draw));
  record.Set("poolName", kind.Name);
  record.Set("status", "inProgress");
  // Without this check a visitor would see the stakes of all players as his own, since Staked()
  // takes null for everyone.
  record.Set("participatedAmount", player ? draw.Staked(player) : Decimal());
  record.Set("winningProbability", draw.ChanceOf(player));
  record.Set("participateTotalCount", players.size());
  record.Set("participateTotalAmount", draw.Staked());
  record.Set("hasDrawLimit", kind.MostJoins > 0);
  // A kind without a limit has 0 here as well, for instance 0 - 4 raised to 0. Only "hasDrawLimit"
  // tells it from a player who has used up his entries.
  record.Set("drawLimitLeft", std::max(kind.MostJoins - draw.JoinsOf(player), 0));
  record.Set("hasParticipateAmountLimit", kind.FixedStake > 0);
  record.Set("participantAmountLimit", kind.FixedStake);
  return record;
}

// Takes a span, so the same code serves the whole list of last draws and a single one.
JsonValue DrawWinners(std::span<const LotteryDraw> draws) {
  JsonValue winners = JsonValue::Array();
  for (const LotteryDraw& draw : draws)
    for (const auto& winner : draw.Winners)
      winners.Append(
          JsonValue::Object({{"playerName", winner.Player->Nickname}, {"winningAmount", winner.Prize}}));
  return winners;
}

// The winners for the client's ticker, which puts the site's area code before each name.
JsonValue RecentWinners(const Lottery& lottery) {
  JsonValue winners = JsonValue::Array();
  // The last draws go first, so the newer winners of each kind stand before the older ones. Of a
  // player's id only the last four characters are sent.
  for (const auto* draws : {&lottery.Last, &lottery.BeforeLast})
    for (const LotteryDraw& draw : *draws)
      for (const auto& winner : draw.Winners)
        winners.Append(JsonValue::Object(
            {{"playerName", "******" + winner.Player->Id.right(4)}, {"winningAmount", winner.Prize}}));
  return winners;
}

// Searches the open draws, but the index also fits Last and BeforeLast. An unknown type throws, so
// callers can use the result without a check.
size_t IndexOfDraw(const Lottery& lottery, const QString& type) {
  for (size_t index = 0; index < lottery.Open.size(); ++index)
    if (type == lottery.Open[index].Kind->Type) return index;
  throw Refused("There is no such draw");
}

}  // namespace

// The jackpot as a whole. A site can have it, and its coins, without lottery, exchange and ranking.
SANDBOX_ACTIVITY(Jackpot) {
  activity.Id = "jackpot";
  activity.Type = "activity";
  activity.Art = {"Jackpot", "Four draws, one coin", Emblem::Crown, Emblem::Coins, 270, 45};
  activity.IsListed = false;
  activity.Info = [](Platform& platform, Account*, JsonValue& infos) {
    // Painted at the first request and then kept, since the picture is the same for every site and
    // player.
    static const QString coin = EncodePicture(PaintIcon(Emblem::Coins, 45), "png").toBase64();
    JsonValue& info = infos.Set("jackpotInfoResult", JsonValue::Object());
    for (const QString part : {"lottery", "exchange", "ranking"})
      info.Set(part, Activities::IsRunning(platform, "jackpot-" + part));
    info.Set("currencyName", Coins::kName);
    info.Set("currencyImg", coin);
    // Goes through Lottery::Of, so a draw that is due is made first and the total already counts
    // its successor.
    info.Set("poolAmount", Lottery::Of(platform).Total());
  };
}

SANDBOX_ACTIVITY(JackpotLottery) {
  activity.Id = kLotteryId;
  activity.Type = "activity";
  activity.Art = {"Jackpot", "Four draws, one coin", Emblem::Crown, Emblem::Coins, 270, 45};
  activity.IsListed = false;
  activity.Participation = [](Platform& platform, Account& player, JsonValue& participation) {
    const Lottery& lottery = Lottery::Of(platform);
    for (const LotteryDraw& draw : lottery.Open) {
      // Only draws in which the player has a ticket are listed, so he can have up to four records
      // or none.
      if (draw.JoinsOf(&player) == 0) continue;
      JsonValue record = DrawRecord(draw, lottery.PoolOf(draw));
      record.Set("activityName", draw.Kind->Name);
      record.Set("participateAmount", draw.Staked(&player));
      record.Set("winningProbability", draw.ChanceOf(&player));
      Activities::AppendTo(participation, "lotteryParticipationResultList", record);
    }
  };
}

SANDBOX_AREA(JackpotLottery) {
  // Lottery::Of() would make draws that are due, and a prize must not be booked in the middle of a round.
  platform.OnBooked.push_back([&](Account&, const LedgerEntry& entry) {
    // A bet adds to the turnover that PoolOf counts, so the total has grown and the clients are
    // told.
    if (entry.Kind == Movement::Bet) platform.State<Lottery>().AnnounceTotal();
  });

  const QString folder = QStringLiteral("/activity-api/jackpot/lottery/");
  router.Get(folder + "info", [&](const HttpRequest& request) {
    // Makes the due draws before any record is built, so the pools, the total and the winners in
    // the reply fit together.
    const Lottery& lottery = Lottery::Of(platform);
    JsonValue pools = JsonValue::Array();
    for (const LotteryDraw& draw : lottery.Open)
      pools.Append(OpenDrawRecord(lottery, draw, platform.Player(request)));
    return Success(JsonValue::Object({{"totalAmount", lottery.Total()},
                                      {"lotteryPool", pools},
                                      {"winningPlayer", RecentWinners(lottery)}}));
  });
  router.Post(folder + "apply", platform.ForPlayer([&](Account& player, const HttpRequest& request) {
    Activities::NeedRunning(platform, kLotteryId);
    // Lottery::Of comes first and replaces a draw whose time is up. Join then doesn't find the old
    // id and refuses, so no ticket gets into a draw that should be over.
    Lottery::Of(platform).Join(player, request.Needed("infoId").ToText(),
                               Coins::Named(request, "participateAmount"));
    return Success(JsonValue::Object({{"isSuccess", true}, {"message", "You are in. Good luck!"}}));
  }));
  router.Get(folder + "winningHistory/{0}", [&](const HttpRequest& request) {
    const Lottery& lottery = Lottery::Of(platform);
    // The path names a type such as "DAY", not a draw's id, so this shows just the last finished
    // draw of that type.
    const LotteryDraw& draw = lottery.Last[IndexOfDraw(lottery, request.PathId)];
    JsonValue record = DrawRecord(draw, draw.Paid);
    record.Set("winningPlayer", DrawWinners({&draw, 1}));
    return Success(record);
  });
  router.Get(folder + "support/{0}", [](const HttpRequest&) {
    // The shares in this text repeat kPrizePercents, and the three winners its length. They must
    // be changed together.
    const char* const legend =
        "Join a draw with your coins: the more you stake, the better your chance. Three winners share each "
        "pool, with 60%, 30% and 10%.";
    return Success(JsonValue::Object({{"legend", legend}, {"betReturnRatio", Coins::EarningRules()}}));
  });
  router.Get(folder + "summary", [&](const HttpRequest&) {
    // Counts prizes, not people: a player who won in both the hourly and the daily draw counts
    // twice.
    return Success(
        JsonValue::Object({{"totalwinningPlayer", DrawWinners(Lottery::Of(platform).Last).Items().size()}}));
  });

  router.Control("POST", "jackpot-draw", [&](const JsonValue& order) {
    Lottery& lottery = Lottery::Of(platform);
    const size_t index = IndexOfDraw(lottery, order["type"].ToText());
    if (order.Contains(u"inSeconds")) {
      // Only moves the end: 30 means 30,000 milliseconds from now. The draw itself is made by the
      // first call of Lottery::Of after that.
      lottery.Open[index].Time.Until = PlatformTime::Now() + order["inSeconds"].ToInt64() * 1000;
    } else {
      // Draws at once. A named winner without a ticket in this draw changes nothing, and chance
      // picks the first prize as usual.
      lottery.Draw(index, platform.Accounts.Find(order["winner"].ToText()));
    }
  });
  router.Control("PUT", "jackpot", [&](const JsonValue& order) {
    // The order's keys are the parts' names, so {"ranking": false} switches off "jackpot-ranking"
    // and leaves the others as they are.
    for (const auto& [part, isOn] : order.Members())
      Activities::Switch(platform, "jackpot-" + part, isOn.ToBool());
  });
}
