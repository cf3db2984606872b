#pragma once

// The one-time rewards for a withdrawal account, a phone, a mail address and a nickname.

#include <optional>

#include "services/activity/welcome/PlayerBonus.h"

namespace BindReward {

// None when they can't be had, and when the player has changed meanwhile. They may be long in coming: who
// covers the screen meanwhile waits with WaitAtMost.
Task<Ref<PlayerBonusConditionData>> Conditions();

bool IsOpen(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);
// 0 unless it is open.
Decimal OnOffer(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);
// "+₹ 10"; empty unless there is something on offer.
QString Tag(const Ref<PlayerBonusConditionData>& conditions, TaskRewardType type);

// Claims it behind the overlay and shows the reward popup. False when nothing was paid; the player knows why.
Task<bool> Claim(TaskRewardType type);
// The same for what the player has just earned, if it is open; who knows the conditions gives them. None when
// there is nothing to claim, and when that isn't known soon: then it is claimed behind his back.
Task<std::optional<bool>> ClaimEarned(TaskRewardType type, Ref<PlayerBonusConditionData> conditions = {});

}  // namespace BindReward
