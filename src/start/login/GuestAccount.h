#pragma once

// The account under which somebody plays on this device without naming himself.

#include "data/AnswerOf.h"

namespace GuestAccount {

// Whether the server says that it knows none.
Task<bool> IsMissing();
// Makes it, with the code of whoever referred the player.
Task<Answer<bool>> Register();
// For its first login, with which the player is in.
void Welcome(const Answer<bool>& registration);

}  // namespace GuestAccount
