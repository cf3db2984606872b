// Loss covers: a share of what the player has lost in a day, and of what he has lost in a week.

#include "activity/offers/Terms.h"
#include "game/Games.h"

namespace Offers::LossAwards {

const QString kDaily = "daily-loss";
const QString kWeekly = "weekly-loss";
// Pairs of a loss and the percentage returned from there on. Keep them ascending: DescribeDaily
// reads the highest rate from the last one.
const Tier kDailyTiers[] = {{100, 2}, {1000, 3}, {5000, 5}, {20000, 8}};
const Tier kWeeklyTiers[] = {{100, 3}, {5000, 5}, {25000, 7}, {100000, 10}};

// Works out the cover for one player and one period. Accrual and display both use it, so the
// amount promised to a player and the amount earned follow the same calculation.
struct Cover {
  // A period that ends in a win has a negative loss, which is raised to zero so that no negative
  // award can arise. A daily loss of 2,000 falls in the 3% tier and gives 60.
  Cover(std::span<const Tier> tiers, const Account& player, const Period& period)
      : Loss(std::max(player.Ledger.Loss(period), Decimal())),
        Rate(BonusAt(tiers, Loss)),
        Amount(Percent(Rate, Loss)) {}

  // The order of these fields matters: members are initialized in the order of declaration, and
  // Rate needs Loss, while Amount needs both.
  Decimal Loss;
  Decimal Rate;
  Decimal Amount;
};

void DescribeDaily(Platform& platform, Account* player, JsonValue& detail) {
  JsonValue record = JsonValue::Object({{"bonusConfig", TierRecords(kDailyTiers, "amount")},
                                        {"bonusConfigType", "profit_loss"},
                                        {"maxRatio", std::rbegin(kDailyTiers)->Bonus}});
  // Visitors see the tiers alone. For a player, today's figures are provisional and shrink again
  // if he wins before midnight.
  if (player) {
    const Cover today(kDailyTiers, *player, PlatformTime::Day());
    // Earned is asked by this date, so it must be formed just as the key that Accrue gives to
    // Earn.
    const QString yesterday = DateOf(PlatformTime::Day(-1));
    record.Set("nowDayEffective", today.Loss);
    record.Set("nowDayAmount", today.Amount);
    record.Set("preDayBonus", BonusRecord(Earned(platform, *player, kDaily, yesterday), yesterday));
  }
  detail.Set("profitLoss", record);
}

SANDBOX_ACTIVITY(DailyLoss) {
  activity.Id = kDaily;
  activity.Type = "profit_loss";
  activity.Art = {"Daily Loss Cover", "Up to 8% back the next day", Emblem::Bell, Emblem::Coins, 196, 30};
  activity.Description =
      "<p>If a day ends in a loss, a part of it comes back.</p>"
      "<ol><li>The loss is your stakes less your wins, from midnight to midnight.</li><li>Claim the award "
      "from the next day on.</li><li>Wager it once before withdrawing.</li></ol>";
  activity.Order = 32;
  activity.Detail = DescribeDaily;
  activity.Accrue = [](Platform& platform, Account& player) {
    // Ends with yesterday, because today's loss can still change. The first-deposit bonus can
    // include today, as a day's first deposit is fixed once it is booked.
    for (const Period& day : RecentDays(-1)) {
      const Cover cover(kDailyTiers, player, day);
      Earn(platform, player, {kDaily, DateOf(day), cover.Amount, {}, cover.Loss, day.From});
    }
  };
  // The name is read once, at registration, and the lambda keeps its own copy. The later calls
  // therefore don't depend on the activity object.
  activity.Participation = [name = activity.Name()](Platform& platform, Account& player, JsonValue& result) {
    const Cover today(kDailyTiers, player, PlatformTime::Day());
    // Also covers days that end in a win, since Cover has raised their loss to zero.
    if (today.Loss == 0) return;
    Activities::AppendTo(result, "profitLossParticipationResult",
                         JsonValue::Object({{"activityName", name},
                                            {"betAmount", LostByAllToday(platform)},
                                            {"nextDayReward", today.Amount},
                                            {"percent", today.Rate}}));
  };
}

void DescribeWeekly(Platform& platform, Account* player, JsonValue& detail) {
  JsonValue record = JsonValue::Object({{"bonusConfig", TierRecords(kWeeklyTiers, "amount")},
                                        {"activityDescription", Activities::Find(kWeekly)->Description}});
  for (const GameProvider& provider : GameProviders()) {
    Activities::AppendTo(record, "apis",
                         JsonValue::Object({{"apiId", provider.Id},
                                            {"name", provider.Name},
                                            {"icon", "/demo/icons/" + provider.Icon + ".png"}}));
  }
  if (player) {
    // Two weeks are shown side by side: the last one, whose award is settled and can be claimed
    // now, and the running one, whose award is a forecast.
    const Period lastWeek = PlatformTime::Week(-1);
    const Cover last(kWeeklyTiers, *player, lastWeek);
    const Cover running(kWeeklyTiers, *player, PlatformTime::Week());
    // The client expects a result here, not a loss, so the sign is turned: a loss of 6,000 is sent
    // as -6000, with an award of 5%, or 300. A week that ends in a win shows as zero, not as a
    // profit.
    record.Set("profitLossLastWeek", -last.Loss);
    record.Set("receiveMoneyThisWeek", last.Amount);
    record.Set("profitLossThisWeek", -running.Loss);
    record.Set("receiveMoneyNextWeek", running.Amount);
    record.Set("lastWeekBonus",
               BonusRecord(Earned(platform, *player, kWeekly, DateOf(lastWeek)), lastWeek.From));
  }
  detail.Set("profitLossWeek", record);
}

SANDBOX_ACTIVITY(WeeklyLoss) {
  activity.Id = kWeekly;
  activity.Type = "profit_loss_week";
  // The award isn't listed among unclaimed rewards: it is claimed in its own window only.
  activity.Unclaimed = [](Platform&, Account&, JsonValue&) {};
  activity.Art = {"Weekly Loss Cover", "Up to 10% back every Monday", Emblem::Gem, Emblem::Chips, 168, 200};
  activity.Description =
      "<p>Every Monday a part of last week's loss comes back.</p>"
      "<ol><li>A week runs from Monday to Sunday.</li><li>Claim the award within the next week.</li>"
      "<li>Wager the award once before withdrawing.</li></ol>";
  activity.Order = 34;
  activity.Detail = DescribeWeekly;
  activity.Accrue = [](Platform& platform, Account& player) {
    // One week is enough, unlike the several days of the daily cover: an award lapses when the
    // week after its loss ends, so older weeks have nothing left to claim.
    const Period week = PlatformTime::Week(-1);
    const Cover cover(kWeeklyTiers, player, week);
    Earn(platform, player,
         {.ActivityId = kWeekly,
          .Key = DateOf(week),
          .Amount = cover.Amount,
          .Effective = cover.Loss,
          .LapsesAt = PlatformTime::Week().Until});
  };
  activity.Participation = [name = activity.Name()](Platform&, Account& player, JsonValue& result) {
    const Cover week(kWeeklyTiers, player, PlatformTime::Week());
    if (week.Loss == 0) return;
    result.Set("profitLossWeekResult", JsonValue::Object({{"activityName", name},
                                                          {"activityId", kWeekly},
                                                          {"profitLossThisWeek", week.Loss},
                                                          {"receiveMoneyNextWeek", week.Amount},
                                                          {"percent", week.Rate}}));
  };
}

}  // namespace Offers::LossAwards
