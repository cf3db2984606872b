#pragma once

// The rewards that wait in the activity store, and how they are claimed.

#include "activities/rewards/UnclaimedReward.h"

namespace DueRewards {

// The limited ones first.
std::vector<UnclaimedReward> InStore();
// Those of one activity that can be claimed. A reward names no activity but by its kind and its name.
std::vector<UnclaimedReward> Of(ActivityType type, const QString& activityName);

// Claims one after another and tells of what was paid. What was refused may have gone: the store is fetched
// anew.
Task<> Receive(std::vector<UnclaimedReward> rewards);

}  // namespace DueRewards
