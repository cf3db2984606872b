#pragma once

// Tells whether the two popups are due that follow a login and depend on the activities: the sign-in, and the
// reminder of the bonus wallet.

#include <functional>

#include "core/common/Ref.h"
#include "engine/Task.h"

struct SignProcessData;

namespace ActivityEntryPopups {

using Action = std::function<void()>;

// Whether the sign-in popup is to be shown now.
Task<bool> CheckOpenSign();
// Whether the server has the sign-in popup switched on.
Task<bool> CheckHomeOpenSignAsync();
Task<Ref<SignProcessData>> SignProcessAsync();

// The opener of the bonus wallet's reminder. None when no reminder is due.
Task<std::function<void(Action closeAction)>> OpenPopFreezeBonusTips();

}  // namespace ActivityEntryPopups
