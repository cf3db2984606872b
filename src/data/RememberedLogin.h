#pragma once

// The login that the next start repeats without a question. Only one that the server has accepted gets here,
// and what a guest is about to become.

#include <QString>
#include <optional>
#include <vector>

#include "engine/Task.h"

namespace RememberedLogin {

void OfGuest();
void OfMember(const QString& username, const QString& password);
// Before a guest's upgrade is sent: whatever becomes of its answer, his money is where these lead.
void OfUpgrade(const QString& username, const QString& password);
// Whether this device's guest may have become that member. He goes first, while the server still knows him.
bool IsUpgradeInDoubt();
void OfThirdParty(const QString& token, const QString& vendor);
// Of a session that was handed over. Without his password the player can't be logged in again.
void OfSession(const QString& username);
void ForgetThirdParty();
// As the player wishes. Does nothing for an account that isn't remembered.
void ForgetMember(const QString& username);

// What the login form held when it was closed, for its next opening alone: nobody is logged in with what the
// server hasn't accepted. It goes with the player, and with what the above and the below forget or change.
struct Typed {
  QString Account;
  QString Password;
};
void KeepTyped(const Typed& typed);
std::optional<Typed> WhatWasTyped();

// Whether that is the player whom it logs in.
bool IsOf(const QString& username);

// These do nothing for an account that isn't remembered.
void ChangePassword(const QString& username, const QString& password);
// After a change whose answer was lost the former password holds or this one. The next start finds out.
void PutInDoubt(const QString& username, const QString& password);

struct Credentials {
  QString Username;
  QString Vendor;  // of an outside identity: its token is the password
  // None when they aren't there any more. Of two the second is the one in doubt.
  std::vector<QString> Passwords;
};
// Waits for as long as the secret store is locked.
Task<Credentials> Load();

}  // namespace RememberedLogin
