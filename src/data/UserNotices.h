#pragma once

// How stores speak to the player. The popup manager, which stands on a higher floor, sets these when it is
// created; without it nothing is shown.

#include <QString>
#include <functional>

namespace UserNotices {

inline std::function<void(const QString& text, double seconds)> ShowToast;

// Asks the player for a new password and runs the action when he has left the question or its window.
inline std::function<void(std::function<void()> closed)> AskForNewPassword;

}  // namespace UserNotices
