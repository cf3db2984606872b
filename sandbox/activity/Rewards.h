#pragma once

// What activities owe a player. A reward waits with a red dot until it is claimed, and is paid once.

#include <deque>

#include "activity/Activity.h"

struct Reward {
  QString ActivityId;
  // Tells the activity's rewards apart: a day, a tier, an order.
  QString Key;
  Decimal Amount;
  // For the red dot: "app_download_first".
  QString BonusType;
  // The turnover or loss that it was earned on.
  Decimal Effective;
  // When it was earned; now if it is 0.
  qint64 Time = 0;
  qint64 ClaimedAt = 0;
  // The first moment at which it can't be claimed any more; never if it is 0.
  qint64 LapsesAt = 0;
  // Filled in when it is offered.
  QString Id;

  bool HasLapsed() const { return ClaimedAt == 0 && LapsesAt > 0 && PlatformTime::Now() >= LapsesAt; }
  bool IsDue() const { return ClaimedAt == 0 && !HasLapsed(); }
};

namespace Rewards {

// Gives the earlier one if the activity has offered this key before. With ClaimedAt it is history and pays
// nothing.
const Reward& Offer(Platform& platform, Account& player, Reward reward);

// The newest first. Both let the activities accrue, except when they are called from there.
std::vector<Reward> Of(Platform& platform, Account& player, const QString& activityId);
// Without an id: of all running activities.
std::vector<Reward> Due(Platform& platform, Account& player, const QString& activityId = {});

// The reply to a claim, or a refusal when the reward isn't due.
HttpReply Claim(Platform& platform, Account& player, const QString& rewardId);
// All that the activity has due, or only the reward with the key.
HttpReply ClaimOf(Platform& platform, Account& player, const QString& activityId, const QString& key = {});

// Pays at once under the activity's audit, as for a draw, and gives the data of a claim's reply.
JsonValue Pay(Platform& platform, Account& player, const QString& activityId, const Decimal& amount);
// Under terms of its own.
JsonValue Pay(Platform& platform, Account& player, const Audit& bonus);
// The same for what the player hasn't asked for: he is told by a push.
void Grant(Platform& platform, Account& player, const QString& activityId, const Decimal& amount);
void Grant(Platform& platform, Account& player, const Audit& bonus);

}  // namespace Rewards
