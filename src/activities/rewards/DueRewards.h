#pragma once

// The rewards that wait in the activity store, and how they are claimed.

#include "activities/rewards/UnclaimedReward.h"

namespace DueRewards {

// All rewards in the store, the limited ones first.
std::vector<UnclaimedReward> InStore();
// The rewards of one activity that can be claimed. A reward names its activity only by kind and name.
std::vector<UnclaimedReward> Of(ActivityType type, const QString& activityName);

// Claims the rewards one after another, and tells the player what was paid. If one wasn't paid it may be
// gone, so the store is fetched anew.
Task<> Receive(std::vector<UnclaimedReward> rewards, PaymentProof proof = PaymentProof::Data);

}  // namespace DueRewards
