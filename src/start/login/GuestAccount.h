#pragma once

// The account under which somebody plays on this device without naming himself.

#include <vector>

#include "data/AnswerOf.h"

namespace GuestAccount {

// Whether the server says that this device has no guest account.
Task<bool> IsMissing();
// Makes the guest account, with the code of whoever referred the player.
Task<Answer<bool>> Register();
// Whether this run has begun to make the guest account, and nobody has been logged in with it yet.
bool IsAwaited();
// The passwords to try, one after another. The guest's password is the device's id, and servers differ in the
// form that they take.
std::vector<QString> Passwords();
void KeepPassword(const QString& accepted);
// Completes the registration of a new guest. Call it after every login of the guest, because his first may
// come long after he was registered.
void WelcomeIfNew();
// Call it when the guest becomes this member: a welcome bonus that is still due goes along.
void TakeWelcomeAlong(const QString& member);

}  // namespace GuestAccount
