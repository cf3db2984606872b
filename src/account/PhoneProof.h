#pragma once

// The two steps in which a player proves his phone number.

#include "services/activity/welcome/PlayerBonus.h"

namespace PhoneProof {

// Sends the code to the server. False when it wasn't accepted, of which the player has been told.
Task<bool> Verify(QString phone, QString code);
// Whether the player has proved his phone since the login. A profile read right after may not say so yet.
bool WasGiven();

// Claims the reward for a proved phone. If none is paid, a toast says that the number is bound. Pass the
// reward conditions if you have them.
Task<> Reward(Ref<PlayerBonusConditionData> conditions = {});

}  // namespace PhoneProof
