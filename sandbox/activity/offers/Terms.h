#pragma once

// Helpers that several offers share: for tiers, for turnover that unlocks a bonus, and for rewards of a day.

#include <span>

#include "activity/Rewards.h"
#include "platform/Area.h"

namespace Offers {

using PlatformTime::kDay;

struct Tier {
  Decimal From;
  // A percentage or an amount, depending on the activity.
  Decimal Bonus;
};

// The bonus of the highest tier that the amount reaches, or 0. The tiers must ascend.
Decimal BonusAt(std::span<const Tier> tiers, const Decimal& amount);
JsonValue TierRecords(std::span<const Tier> tiers, const QString& fromKey);
// A percentage of the amount, cut to two decimal places.
Decimal Percent(const Decimal& percent, const Decimal& amount);

// The turnover that unlocks a bonus if it is reached within a period.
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

// Offers a reward if its amount isn't 0. Those that the demonstration account earned before yesterday count
// as claimed.
void Earn(Platform& platform, Account& player, Reward reward);
std::optional<Reward> Earned(Platform& platform, Account& player, const QString& activityId,
                             const QString& key);
// The record of a day's reward, even if the player hasn't earned it or it has lapsed.
JsonValue BonusRecord(const std::optional<Reward>& reward, const JsonValue& dayDate);

// What all players together have lost today. The client shows it as the fund from which losses are covered.
Decimal LostByAllToday(const Platform& platform);

// Refuses a request that names another activity, or one that is switched off.
void CheckRunning(Platform& platform, const QString& activityId, const JsonValue& named);

}  // namespace Offers
