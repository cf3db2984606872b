#pragma once

// The account under which somebody plays on this device without naming himself.

#include "data/AnswerOf.h"

namespace GuestAccount {

// Whether the server says that it knows none.
Task<bool> IsMissing();
// Makes it, with the code of whoever referred the player.
Task<Answer<bool>> Register();
// For a login with which he is in: a new guest's bonuses are due, also long after his registration.
void WelcomeIfNew();

}  // namespace GuestAccount
