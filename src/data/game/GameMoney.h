#pragma once

// Playing for money moves the player's balance to the game's provider, and GameMoney brings it back. The disk
// keeps whose money lies where until the server has it back. So what a crash, a logout or a lost answer
// leaves behind comes back after the outage, or with that player's next login.

#include <QString>
#include <memory>

#include "engine/Event.h"
#include "engine/Task.h"

namespace GameMoney {

// Call it when the player asks for a game of this provider. His money is fetched back when the last holder of
// the result lets go of it.
[[nodiscard]] std::shared_ptr<void> GoTo(const QString& apiId);
// Waits until it is known whether the money of the last game is in the balance again. False while a game is
// open, or while money of an earlier one is still on its way.
Task<bool> IsBack();
// Whether a game is open, or a provider still has to answer whether it returns the money.
bool IsAway();
// Whether the latest amounts show no money in games. A provider that has nothing to return may refuse to, and
// IsBack is false then.
bool IsNone();
// Raised when money of an earlier game may have come back only after the player had gone to the next, which
// then lacks it.
Event<>& CameLate();
// From now on fetches back, after every login and every outage, the money that was left at providers.
void WatchLogins();

}  // namespace GameMoney
