#pragma once

// The account under which somebody plays on this device without naming himself.

#include <vector>

#include "data/AnswerOf.h"

namespace GuestAccount {

// Whether the server says that it knows none.
Task<bool> IsMissing();
// Makes it, with the code of whoever referred the player.
Task<Answer<bool>> Register();
// Whether this run has begun to make it, and nobody has been in with it yet.
bool IsAwaited();
// His password is the device's id, and servers differ in the form that they take: the next one is for when
// the one before was refused.
std::vector<QString> Passwords();
void KeepPassword(const QString& accepted);
// For a login with which he is in, also long after his registration.
void WelcomeIfNew();
// What he is still owed goes along when he becomes this member.
void TakeWelcomeAlong(const QString& member);

}  // namespace GuestAccount
