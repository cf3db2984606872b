#pragma once

// Remembers the rewards that were claimed on this device, so that they don't show again before the server
// drops them.

#include "activities/rewards/UnclaimedReward.h"

namespace ClaimedRewards {

bool Has(const UnclaimedReward& reward);
// Also takes the reward out of the activity store.
void Add(const UnclaimedReward& reward);
// Forgets the ids of each list in which the server names none of them any more.
void Prune(const std::vector<UnclaimedReward>& listed);

}  // namespace ClaimedRewards
