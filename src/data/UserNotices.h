#pragma once

// How code below the popups speaks to the player. DialogManager sets ShowToast and AskForNewPassword when it
// is created; without them nothing is shown. Failures that the player doesn't wait for are only logged.

#include <QString>
#include <exception>
#include <functional>

namespace UserNotices {

inline std::function<void(const QString& text, double seconds)> ShowToast;

// Toasts of the usual length.
void Toast(const QString& text);
// Also shows a text that is no more than a word of success, in place of which Toast gives the general one of
// a failure.
void ToastSuccess(const QString& text);
void ToastRefusal(const QString& message);
// Shows a reason that stands in a reply's data, or the general text when those words aren't for players.
void ToastReason(const QString& words);
// Tells of a failed read only if the player waits for it. A failed write that he hasn't asked for is told
// only if the server gives a message.
void ToastFailure(const QString& message, bool isWrite = false);
// Tells of a write without an answer: that the connection failed if it was never sent, else `ifUnknown`.
void ToastNoAnswer(bool wasNeverSent, const QString& ifUnknown);
// Logs the text of a fault, which would say nothing to a player, and shows him the general one.
void ToastFault(const QString& text);
// Whether the reply is a success. If not, its message is shown, or the general one when it has none.
template <class Reply>
bool Accepted(const Reply& reply) {
  if (reply && reply->IsSuccess()) return true;
  // Only an Answer, which is a write's reply, has the member WasNeverSent.
  ToastFailure(reply ? reply->Message : QString(), requires { reply.WasNeverSent; });
  return false;
}
// Logs the error and shows its text, or the general one when it has none for a player.
void ShowFailure(const char* place, std::exception_ptr error);

// Asks the player for a new password and runs the action when he has left the question or its window.
inline std::function<void(std::function<void()> closed)> AskForNewPassword;

}  // namespace UserNotices
