#pragma once

// The two steps in which a player proves his phone number.

#include "services/activity/welcome/PlayerBonus.h"

namespace PhoneProof {

// Whether the server has taken the code. If not, the player is told.
Task<bool> Verify(QString phone, QString code);
// Whether it has since the login. A profile that was read right after may not tell yet.
bool WasGiven();

// Pays the reward for it; where none is paid, a toast says that the number is bound. Who knows the conditions
// gives them.
Task<> Reward(Ref<PlayerBonusConditionData> conditions = {});

}  // namespace PhoneProof
