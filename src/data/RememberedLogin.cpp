#include "data/RememberedLogin.h"

#include "data/PreferenceData.h"
#include "data/account/AccountManager.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"

namespace {

constexpr QLatin1String kInDoubtKey("PasswordInDoubt");
constexpr QLatin1String kChosenPasswordKey("ChosenPassword");

struct ClosedForm {
  RememberedLogin::Typed Fields;
  PlayerSession::Ticket Visitor;
};
std::optional<ClosedForm> closedForm;

bool IsSameName(const QString& username, const QString& other) {
  return !username.isEmpty() && username.compare(other, Qt::CaseInsensitive) == 0;
}

bool HasPasswordOf(const QString& username) {
  return IsSameName(username, PreferenceData::GetLoginUserName());
}

void ForgetTyped(const QString& username) {
  if (closedForm && IsSameName(username, closedForm->Fields.Account)) closedForm.reset();
}

void SetPassword(const QString& password) {
  PreferenceData::SetLoginPassword(password);
  if (Preferences::HasKey(kInDoubtKey)) {
    Preferences::DeleteKey(kInDoubtKey);
    SecretStore::Set(kChosenPasswordKey, {});
  }
  // The secret service has the password at once. If the name followed later, a client that died meanwhile
  // would leave one player's name with another's password.
  Preferences::Save();
}

void Remember(const QString& username, const QString& password, bool isGuest = false) {
  PreferenceData::SetIsGuestLogin(isGuest);
  PreferenceData::SetLoginUserName(username);
  // The next start would prefer a third-party login, and one that outlived a lost session may be another
  // player's.
  RememberedLogin::ForgetThirdParty();
  SetPassword(password);
}

}  // namespace

void RememberedLogin::OfGuest() {
  Remember({}, {}, true);
}

void RememberedLogin::OfMember(const QString& username, const QString& password) {
  Remember(username, password);
  AccountManager::UseAccount(username, password);
}

void RememberedLogin::OfUpgrade(const QString& username, const QString& password) {
  // The guest may have been logged in only because a remembered member couldn't be.
  if (PlayerSession::Name() == AccountService::GuestName()) PreferenceData::SetIsGuestLogin(true);
  PreferenceData::SetLoginUserName(username);
  SetPassword(password);
}

bool RememberedLogin::IsUpgradeInDoubt() {
  return PreferenceData::IsGuestLogin() && !PreferenceData::GetLoginUserName().isEmpty();
}

void RememberedLogin::OfThirdParty(const QString& token, const QString& vendor) {
  PreferenceData::SetThirdLoginToken(token);
  PreferenceData::SetThirdLoginType(vendor);
  PreferenceData::SetIsGuestLogin(false);
  Preferences::Save();
}

void RememberedLogin::OfSession(const QString& username) {
  if (IsOf(username)) return;
  username == AccountService::GuestName() ? OfGuest() : Remember(username, {});
}

void RememberedLogin::ForgetThirdParty() {
  if (PreferenceData::GetThirdLoginType().isEmpty()) return;
  PreferenceData::SetThirdLoginType({});
  PreferenceData::SetThirdLoginToken({});
}

void RememberedLogin::ForgetMember(const QString& username) {
  ForgetTyped(username);
  if (!HasPasswordOf(username)) return;
  PreferenceData::SetLoginUserName({});
  // The next start has nobody to log in, as after a logout.
  if (PreferenceData::GetThirdLoginType().isEmpty() && !PreferenceData::IsGuestLogin())
    PreferenceData::SetIsNeverLogin(true);
  SetPassword({});
}

void RememberedLogin::KeepTyped(const Typed& typed) {
  closedForm = ClosedForm{typed, {}};
}

std::optional<RememberedLogin::Typed> RememberedLogin::WhatWasTyped() {
  return closedForm && closedForm->Visitor.IsCurrent() ? std::optional(closedForm->Fields) : std::nullopt;
}

bool RememberedLogin::IsOf(const QString& username) {
  const bool isGuest = PreferenceData::IsGuestLogin();
  if (username == AccountService::GuestName()) return isGuest || PreferenceData::IsNeverLogin();
  return !isGuest && PreferenceData::GetThirdLoginType().isEmpty() && HasPasswordOf(username);
}

void RememberedLogin::ChangePassword(const QString& username, const QString& password) {
  ForgetTyped(username);
  const bool isRemembered = HasPasswordOf(username);
  if (isRemembered) SetPassword(password);
  // The saved accounts hold the name as the player typed it, so its case may differ from `username`.
  const QString saved = isRemembered ? PreferenceData::GetLoginUserName() : username;
  if (!saved.isEmpty() && AccountManager::CheckAccount(saved)) AccountManager::UseAccount(saved, password);
}

void RememberedLogin::PutInDoubt(const QString& username, const QString& password) {
  ForgetTyped(username);
  if (!HasPasswordOf(username)) return;
  Preferences::SetInt(kInDoubtKey, 1);
  SecretStore::Set(kChosenPasswordKey, password);
}

Task<RememberedLogin::Credentials> RememberedLogin::Load() {
  Credentials credentials{PreferenceData::GetLoginUserName()};
  // While a guest is remembered, a stored third-party login is another player's.
  if (!PreferenceData::IsGuestLogin()) credentials.Vendor = PreferenceData::GetThirdLoginType();
  std::vector<Task<QString>> passwords;
  if (!credentials.Vendor.isEmpty()) {
    passwords = {PreferenceData::GetThirdLoginToken()};
  } else if (!credentials.Username.isEmpty()) {
    passwords = {PreferenceData::GetLoginPassword()};
    if (Preferences::HasKey(kInDoubtKey)) passwords.push_back(SecretStore::Get(kChosenPasswordKey));
  }
  for (const Task<QString>& asking : passwords) {
    const QString password = co_await asking;
    if (!password.isEmpty()) credentials.Passwords.push_back(password);
  }
  co_return credentials;
}
