#pragma once

#include "engine/Task.h"

namespace NewsUnread {

// Asks the server for the number on the news badges. Never fails: the number then stays.
Task<> Recount();

}  // namespace NewsUnread
