#pragma once

// The one-time rewards for a withdrawal account, a phone, a mail address and a nickname.

#include <optional>

#include "services/activity/welcome/PlayerBonus.h"

namespace BindReward {

// What the server says of these rewards. Null when that can't be had, or when the player has changed
// meanwhile. The reply may take long: wait for it with WaitAtMost where an overlay covers the screen.
Task<Ref<PlayerBonusConditionData>> Conditions();

bool IsOpen(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);
// The amount of an open reward, else 0.
Decimal OnOffer(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);
// The offered amount as a tag, such as "+₹ 10". Empty when there is nothing on offer.
QString Tag(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);

// Claims a reward under the loading overlay and shows the reward popup. False when nothing was paid, of which
// the player has been told.
Task<bool> Claim(TaskRewardType type);
// Claims a reward that the player has just earned, if it is open. Pass the conditions if you have them. None
// when there is nothing to claim, or when the conditions are slow to come: then the claim follows later.
Task<std::optional<bool>> ClaimEarned(TaskRewardType type, Ref<PlayerBonusConditionData> conditions = {});

}  // namespace BindReward
