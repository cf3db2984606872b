#pragma once

// A session id from the clipboard, where anybody can have put it. It counts only when the server accepts it,
// and a device with an account of its own asks first: else the player might deposit into a stranger's
// account.

#include <QString>

#include "engine/Task.h"

namespace CopiedSession {

// Whether it is the player's session now. Otherwise the login is as it was.
Task<bool> Take(QString sid);

}  // namespace CopiedSession
