#pragma once

// The two popups after a login that depend on the activities. Each step opens a popup that runs the close
// action, or runs it itself: whatever the server answers, the sequence goes on.

#include <functional>

#include "core/common/Ref.h"
#include "engine/Task.h"

struct SignProcessData;

namespace ActivityEntryPopups {

using Action = std::function<void()>;

void LoginOpenSign(Action closeAction);
// Whether the sign-in popup is to be shown now.
Task<bool> CheckOpenSign();
// The server's switch for it.
Task<bool> CheckHomeOpenSignAsync();
Task<Ref<SignProcessData>> SignProcessAsync();

// The reminder of the bonus wallet.
void OpenPopFreezeBonusTips(Action closeAction);

}  // namespace ActivityEntryPopups
