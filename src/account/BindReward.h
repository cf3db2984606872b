#pragma once

// The one-time rewards for a withdrawal account, a phone, a mail address and a nickname.

#include "services/activity/welcome/PlayerBonus.h"

namespace BindReward {

// None when they can't be had. A refusal is told.
Task<Ref<PlayerBonusConditionData>> Conditions();

bool IsOpen(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);
// 0 unless it is open.
Decimal OnOffer(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);
// "+₹ 10"; empty unless there is something on offer.
QString Tag(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);

// Claims it behind the overlay and shows the reward popup. False when nothing was paid; the player knows why.
Task<bool> Claim(TaskRewardType type);

}  // namespace BindReward
