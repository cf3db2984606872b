#pragma once

// Real play moves the balance to the game's provider. Whose money lies where is kept on the disk from the
// request for the game, or else from the arrival of his profile, until the server has it back. So what a
// crash, a logout or a lost answer leaves behind comes back after the outage, or with that player's next
// login.

#include <QString>
#include <memory>

#include "engine/Event.h"
#include "engine/Task.h"

namespace GameMoney {

// The player asks for a game of this provider. His money comes back when the last holder of this lets go.
[[nodiscard]] std::shared_ptr<void> GoTo(const QString& apiId);
// Whether the money of the last game is in the balance again, once that is known. False while one is open, or
// while that of an earlier one is still on its way.
Task<bool> IsBack();
// Some may have come back too late for the game that is on its way or open: it isn't in it.
Event<>& CameLate();
// Looks after what was left behind at every login and after every outage from now on.
void WatchLogins();

}  // namespace GameMoney
