#pragma once

// Logs the player in without a question, by the first way that is open:
//
//   a session that a web page has put on the clipboard, which a stranger's does ask about
//   the last login: the stored Google sign-in, the remembered account or the device's guest
//   the device's guest account, where that was refused; the player is told
//   a new guest account, at the first opening on a new device
//   the account that the device's guest was about to become, where the server knows him no more

#include <QHash>
#include <QString>

#include "engine/Task.h"

namespace AutoLogin {

// Takes a friend's code from the clipboard, for whichever account is made on this device. Gives all that the
// text there says.
QHash<QString, QString> TakeReferral();

// Never fails: the player then stays logged out.
Task<> TryAutoLoginAsync();

// The pairs of "KX@[c:=AB12,v:=P9,sid:=…]"; nothing for any other text.
QHash<QString, QString> ParseCopiedText(const QString& input);

}  // namespace AutoLogin
