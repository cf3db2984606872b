#pragma once

// The account under which somebody plays on this device without naming himself.

#include "data/AnswerOf.h"

namespace GuestAccount {

// Whether the server says that it knows none.
Task<bool> IsMissing();
// Makes it, with the code of whoever referred the player.
Task<Answer<bool>> Register();
// Whether this run has begun to make it, and nobody has been in with it yet.
bool IsAwaited();
// For a login with which he is in, also long after his registration.
void WelcomeIfNew();

}  // namespace GuestAccount
