#pragma once

// Logs the player in with a session id from the clipboard, where anybody can have put it. The server has to
// accept it. If it isn't his own the player is asked first, or he might deposit into a stranger's account.

#include <QString>

#include "start/login/Visitor.h"

namespace CopiedSession {

// Only after Taken is the player logged in with the session.
enum class Outcome { Taken, Declined, Refused };

Task<Outcome> Take(QString sid, Visitor visitor);

}  // namespace CopiedSession
