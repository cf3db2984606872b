/*
 * Does the sums and lookups that offers build on: tiers, percentages, turnover and rewards.
 * Activities pass what a player has earned to Earn, which puts it up for claiming, and Earned
 * finds it again by its key. The one state kept here is the demonstration account's cut-off time,
 * which Earn reads.
 */
#include "activity/offers/Terms.h"

namespace Offers {
namespace {

constexpr int kDaysThatEarn = 14;

// The cut-off is taken when the state is created, as the start of the day before.
struct DemoPast {
  qint64 Until = PlatformTime::Day(-1).From;
};

}  // namespace

// The last tier that fits wins, hence the ascending order. With tiers of 5 from 100 and 30 from
// 500, an amount of 499 gives 5, 500 gives 30 and 99 gives 0.
Decimal BonusAt(std::span<const Tier> tiers, const Decimal& amount) {
  Decimal bonus;
  for (const Tier& tier : tiers)
    if (amount >= tier.From) bonus = tier.Bonus;
  return bonus;
}

JsonValue TierRecords(std::span<const Tier> tiers, const QString& fromKey) {
  JsonValue records = JsonValue::Array();
  for (const Tier& tier : tiers)
    records.Append(JsonValue::Object({{fromKey, tier.From}, {"bonus", tier.Bonus}}));
  return records;
}

// Cuts after the division and never rounds up: 10% of 33.39 is 3.339 and becomes 3.33.
Decimal Percent(const Decimal& percent, const Decimal& amount) {
  return (amount * percent / 100).Truncate(2);
}

// The progress stops at the goal: a turnover of 3000 with 2500 needed is shown as 2500.
JsonValue Wager::Record(const Account& player, const QString& type) const {
  return JsonValue::Object({{"type", type},
                            {"expiredTime", Within.Until},
                            {"bonusAmount", Bonus},
                            {"effectiveNeed", Needed},
                            {"effectiveNow", std::min(player.Ledger.Turnover(Within), Needed)},
                            {"effectiveEnough", IsMet(player)}});
}

// Both ends are included, so a last of 0 gives 15 days, today among them, and -1 gives 14.
std::vector<Period> RecentDays(int last) {
  std::vector<Period> days;
  for (int day = -kDaysThatEarn; day <= last; ++day) days.push_back(PlatformTime::Day(day));
  return days;
}

QString DateOf(const Period& day) {
  return PlatformTime::Format(day.From, "yyyy-MM-dd");
}

void Earn(Platform& platform, Account& player, Reward reward) {
  if (reward.Amount <= 0) return;
  // A reward without a time is left unclaimed, whatever its age.
  if (player.IsDemo && reward.Time > 0 && reward.Time < player.State<DemoPast>().Until)
    reward.ClaimedAt = reward.Time + kDay;
  Rewards::Offer(platform, player, std::move(reward));
}

std::optional<Reward> Earned(Platform& platform, Account& player, const QString& activityId,
                             const QString& key) {
  for (const Reward& reward : Rewards::Of(platform, player, activityId))
    if (reward.Key == key) return reward;
  return std::nullopt;
}

JsonValue BonusRecord(const std::optional<Reward>& reward, const JsonValue& dayDate) {
  const Reward figures = reward.value_or(Reward());
  // Tested before IsDue, so that a lapsed reward is reported as "99" like a missing one.
  const bool isGone = !reward || figures.HasLapsed();
  return JsonValue::Object({{"bonusId", figures.Id},
                            {"effective", figures.Effective},
                            {"amount", figures.Amount},
                            {"receiveStatus", isGone            ? "99"
                                              : figures.IsDue() ? "00"
                                                                : "01"},
                            {"dayDate", dayDate}});
}

Decimal LostByAllToday(const Platform& platform) {
  Decimal sum;
  // A negative loss counts as 0, so one player's winnings don't reduce the sum: 300 and -500 make
  // 300.
  for (const Account* account : platform.Accounts.All())
    sum += std::max(account->Ledger.Loss(PlatformTime::Day()), Decimal());
  return sum;
}

void CheckRunning(Platform& platform, const QString& activityId, const JsonValue& named) {
  if (named.ToText() != activityId || !Activities::IsRunning(platform, activityId))
    throw Refused("This event has ended.");
}

}  // namespace Offers
