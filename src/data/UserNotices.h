#pragma once

// How stores speak to the player. The popup manager, which stands on a higher floor, sets these when it is
// created; without it nothing is shown. Failures that he doesn't wait for are only logged.

#include <QString>
#include <exception>
#include <functional>

namespace UserNotices {

inline std::function<void(const QString& text, double seconds, bool isRefusal)> ShowToast;

// Toasts of the usual length. All put a warning sign before their text but the one that tells of a success.
void Toast(const QString& text);
void ToastSuccess(const QString& text);
void ToastRefusal(const QString& message);
// For a reason that stands in a reply's data. He reads the general text where there is none for him.
void ToastReason(const QString& words);
// A read is told only to whom waits for it. Of a write nobody asked for he hears what the server says of it.
void ToastFailure(const QString& message, bool isWrite = false);
// For a write without an answer: one that was never sent may be tried again, of any other he reads
// `ifUnknown`.
void ToastNoAnswer(bool wasNeverSent, const QString& ifUnknown);
// For a fault whose own text says nothing to a player: that goes to the log, and he reads the general one.
void ToastFault(const QString& text);
// Whether the reply is a success. If not, its message is shown, or the general one when it has none.
template <class Reply>
bool Accepted(const Reply& reply) {
  if (reply && reply->IsSuccess()) return true;
  // An Answer is a write's.
  ToastFailure(reply ? reply->Message : QString(), requires { reply.WasNeverSent; });
  return false;
}
// Logs the error and shows its text, or the general one when it has none for a player.
void ShowFailure(const char* place, std::exception_ptr error);

// Asks the player for a new password and runs the action when he has left the question or its window.
inline std::function<void(std::function<void()> closed)> AskForNewPassword;

}  // namespace UserNotices
