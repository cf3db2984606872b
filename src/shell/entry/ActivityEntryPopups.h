#pragma once

// The two popups after a login that depend on the activities: whether they are due, and which it is.

#include <functional>

#include "core/common/Ref.h"
#include "engine/Task.h"

struct SignProcessData;

namespace ActivityEntryPopups {

using Action = std::function<void()>;

// Whether the sign-in popup is to be shown now.
Task<bool> CheckOpenSign();
// The server's switch for it.
Task<bool> CheckHomeOpenSignAsync();
Task<Ref<SignProcessData>> SignProcessAsync();

// What opens the reminder of the bonus wallet; none when nothing is due.
Task<std::function<void(Action closeAction)>> OpenPopFreezeBonusTips();

}  // namespace ActivityEntryPopups
