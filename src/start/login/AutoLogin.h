#pragma once

// Logs the player in without asking him, by the first way that is open:
//
//   a session that a web page has put on the clipboard; if it isn't his own, he is asked after all
//   the last login: the stored Google sign-in, the remembered account or the device's guest
//   the device's guest account, where the last login was refused; the player is told
//   a new guest account, at the first opening on a new device
//   the account that the device's guest was about to become, where the server doesn't know the guest any more

#include <QHash>
#include <QString>

#include "engine/Task.h"

namespace AutoLogin {

// Keeps the codes of a friend and of an agent from the clipboard, for whichever account is made on this
// device; the agent's only in this run. Returns all pairs that the text there holds.
QHash<QString, QString> TakeReferral();

// Never fails. Where no way is open, the player stays logged out.
Task<> TryAutoLoginAsync();

// The pairs of "KX@[c:=AB12,v:=P9,sid:=…]"; nothing for any other text.
QHash<QString, QString> ParseCopiedText(const QString& input);

}  // namespace AutoLogin
