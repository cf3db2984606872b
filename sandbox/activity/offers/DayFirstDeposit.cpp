/*
 * Grants a percentage of the first deposit of each recent day, at a rate that depends on its size.
 * Accrue reads the deposits from the ledger and hands each day's bonus to Earn under the day's
 * date, so repeated runs name the same reward. Detail and Participation show the client the same
 * tiers that Accrue calculates with.
 */
#include "activity/offers/Terms.h"

namespace Offers::DayFirstDeposit {

const QString kId = "day-first-deposit";
const Tier kTiers[] = {{300, 3}, {1000, 5}, {5000, 7}, {20000, 10}};
constexpr int kAudit = 3;

void Accrue(Platform& platform, Account& player) {
  for (const Period& day : RecentDays(0)) {
    const auto deposits = player.Ledger.Of(Movement::Deposit, day);
    // Guards the call of front below, which is undefined on an empty list.
    if (deposits.empty()) continue;
    // A small first deposit still takes the day's place: after 200, a later 5,000 on that day
    // earns nothing. A first deposit of 2,000 falls in the 5% tier and earns 100.
    const LedgerEntry& first = deposits.front();
    Earn(platform, player,
         {.ActivityId = kId,
          .Key = DateOf(day),
          .Amount = Percent(BonusAt(kTiers, first.Amount), first.Amount),
          .Time = first.Time});
  }
}

SANDBOX_ACTIVITY(DayFirstDeposit) {
  activity.Id = kId;
  activity.Type = "day_first_recharge";
  activity.Art = {"Daily First Deposit", "Up to 10% extra, every day", Emblem::Coins, Emblem::Star, 28, 350};
  activity.Description =
      "<p>Your first deposit of each day earns a bonus: the larger the deposit, the higher the rate.</p>"
      "<ol><li>Only the first deposit after midnight counts.</li><li>The bonus waits among your "
      "rewards.</li><li>Wager it 3 times before withdrawing.</li></ol>";
  activity.Order = 12;
  activity.AuditMultiple = kAudit;
  activity.Accrue = Accrue;
  activity.Detail = [](Platform& platform, Account*, JsonValue& detail) {
    detail.Set("dayFirstRecharge", JsonValue::Object({{"bonusConfig", TierRecords(kTiers, "recharge")},
                                                      {"audit", kAudit},
                                                      {"siteName", platform.Site["siteName"]}}));
  };
  activity.Participation = [](Platform&, Account& player, JsonValue& result) {
    const bool hasDeposited = player.Ledger.Sum(Movement::Deposit, PlatformTime::Day()) > 0;
    result.Set("dayFirstRechargeParticipationResult",
               JsonValue::Object({{"bonusConfig", TierRecords(kTiers, "recharge")},
                                  {"activityId", kId},
                                  {"todayDeposited", hasDeposited}}));
  };
}

}  // namespace Offers::DayFirstDeposit
