#pragma once

// The rewards that players have earned in activities. Each waits with a red dot until it is claimed, and is
// paid once.

#include <deque>

#include "activity/Activity.h"

struct Reward {
  QString ActivityId;
  // Tells the rewards of one activity apart: the day, tier or order for which this one is.
  QString Key;
  Decimal Amount;
  // The name of the reward's red dot, such as "app_download_first".
  QString BonusType;
  // The turnover or loss for which the player gets the reward.
  Decimal Effective;
  // The time at which it was earned. With 0 it is that of the offer.
  qint64 Time = 0;
  qint64 ClaimedAt = 0;
  // The time from which on it can't be claimed any more. With 0 it never lapses.
  qint64 LapsesAt = 0;
  // The id, which Offer() fills in.
  QString Id;

  bool HasLapsed() const { return ClaimedAt == 0 && LapsesAt > 0 && PlatformTime::Now() >= LapsesAt; }
  bool IsDue() const { return ClaimedAt == 0 && !HasLapsed(); }
};

namespace Rewards {

// Adds a reward to those that the player can claim. If the activity has offered the key before, that reward
// is returned. One with ClaimedAt is history and pays nothing.
const Reward& Offer(Platform& platform, Account& player, Reward reward);

// All rewards of an activity, newest first. Of() and Due() first let the activities offer new rewards, unless
// an activity calls them while it does so.
std::vector<Reward> Of(Platform& platform, Account& player, const QString& activityId);
// The rewards that can be claimed, of one activity or without an id of all that run.
std::vector<Reward> Due(Platform& platform, Account& player, const QString& activityId = {});

// Pays the reward and returns the reply to the claim, or a refusal if the reward can't be claimed.
HttpReply Claim(Platform& platform, Account& player, const QString& rewardId);
// Pays all rewards of the activity that can be claimed, or only the one with the key.
HttpReply ClaimOf(Platform& platform, Account& player, const QString& activityId, const QString& key = {});

// Pays a bonus that needs no claim, such as a draw's, under the activity's audit. Returns the data of the
// reply.
JsonValue Pay(Platform& platform, Account& player, const QString& activityId, const Decimal& amount);
// Pays a bonus with an audit of its own.
JsonValue Pay(Platform& platform, Account& player, const Audit& bonus);
// Pays a bonus for which the player hasn't asked, and tells him by a push.
void Grant(Platform& platform, Account& player, const QString& activityId, const Decimal& amount);
void Grant(Platform& platform, Account& player, const Audit& bonus);

}  // namespace Rewards
