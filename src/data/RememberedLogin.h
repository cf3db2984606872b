#pragma once

// The login that the next start repeats without asking the player. Only logins that the server has accepted
// are remembered, and the account that a guest is about to become.

#include <QString>
#include <optional>
#include <vector>

#include "engine/Task.h"

namespace RememberedLogin {

// Each function that begins with "Of" replaces the remembered login by one of that kind.
void OfGuest();
void OfMember(const QString& username, const QString& password);
// Call it before a guest's upgrade to a member is sent: if the answer is lost, the next start still reaches
// his account, and the money in it, by these.
void OfUpgrade(const QString& username, const QString& password);
// Whether this device's guest may have become the remembered member, because the answer to his upgrade was
// lost. The next start tries to log in the guest first, and then the member.
bool IsUpgradeInDoubt();
void OfThirdParty(const QString& token, const QString& vendor);
// Remembers the player of a session that was handed over. His password isn't known, so the next start can't
// log him in.
void OfSession(const QString& username);
void ForgetThirdParty();
// Forgets a member's login at the player's wish. Does nothing for an account that isn't remembered.
void ForgetMember(const QString& username);

// What the login form held when it was closed. It only fills the form at its next opening, and nobody is
// logged in with it. It is dropped when the player changes, and when that account is forgotten or gets
// another password.
struct Typed {
  QString Account;
  QString Password;
};
void KeepTyped(const Typed& typed);
std::optional<Typed> WhatWasTyped();

// Whether the remembered login is that player's.
bool IsOf(const QString& username);

// Stores an account's new password, if the account is remembered or among the saved accounts.
void ChangePassword(const QString& username, const QString& password);
// Stores a new password beside the former one when the answer to its change was lost. The next start finds
// out which of them holds. Does nothing for an account that isn't remembered.
void PutInDoubt(const QString& username, const QString& password);

struct Credentials {
  QString Username;
  QString Vendor;  // who issued a third-party login, whose token then is the password; else empty
  // Empty when the secret store holds none. A second one is a new password whose change had no answer.
  std::vector<QString> Passwords;
};
// Waits for as long as the secret store is locked.
Task<Credentials> Load();

}  // namespace RememberedLogin
