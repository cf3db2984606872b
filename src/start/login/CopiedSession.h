#pragma once

// A session id from the clipboard, where anybody can have put it. It counts only when the server accepts it,
// and a stranger's only after a question: else the player might deposit into his account.

#include <QString>

#include "start/login/Visitor.h"

namespace CopiedSession {

// Only who takes it is logged in then; otherwise the login is as it was.
enum class Outcome { Taken, Declined, Refused };

Task<Outcome> Take(QString sid, Visitor visitor);

}  // namespace CopiedSession
