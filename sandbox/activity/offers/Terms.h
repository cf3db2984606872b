#pragma once

// What the offers have in common: tiers, turnover that unlocks a bonus, and rewards of a day.

#include <span>

#include "activity/Rewards.h"
#include "platform/Area.h"

namespace Offers {

using PlatformTime::kDay;

struct Tier {
  Decimal From;
  // A percentage or an amount, as the activity says.
  Decimal Bonus;
};

// Of the highest tier that the amount reaches, 0 below the first. Tiers ascend.
Decimal BonusAt(std::span<const Tier> tiers, const Decimal& amount);
JsonValue TierRecords(std::span<const Tier> tiers, const QString& fromKey);
// Cut to whole cents.
Decimal Percent(const Decimal& percent, const Decimal& amount);

// Bets within a period that unlock a bonus.
struct Wager {
  Decimal Bonus;
  Decimal Needed;
  Period Within;

  bool IsMet(const Account& player) const { return player.Ledger.Turnover(Within) >= Needed; }
  JsonValue Record(const Account& player, const QString& type) const;
};

// The days that still earn rewards, from the oldest to the given one.
std::vector<Period> RecentDays(int last);
QString DateOf(const Period& day);

// Offers what is worth anything. What the demonstration account earned before yesterday counts as claimed.
void Earn(Platform& platform, Account& player, Reward reward);
std::optional<Reward> Earned(Platform& platform, Account& player, const QString& activityId,
                             const QString& key);
// Also of a reward that wasn't earned, or has lapsed.
JsonValue BonusRecord(const std::optional<Reward>& reward, const JsonValue& dayDate);

// The winners' replenishment fund, from which the loss covers are paid.
Decimal LostByAllToday(const Platform& platform);

// Refuses a request that names another activity, or one that is switched off.
void CheckRunning(Platform& platform, const QString& activityId, const JsonValue& named);

}  // namespace Offers
