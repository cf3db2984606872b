#pragma once

// AccountManager keeps the accounts that were used on this device, for a quick switch. Names lie in a file,
// passwords in the secret store.

#include <QString>
#include <vector>

#include "core/json/Json.h"
#include "engine/Task.h"

namespace AccountManager {

struct AccountInfo {
  QString Username;
  QString Password;
  QString LastUsed;  // UTC, ISO 8601

  static constexpr auto Fields() {
    return std::tuple(Field("Username", &AccountInfo::Username), Field("Password", &AccountInfo::Password),
                      Field("LastUsed", &AccountInfo::LastUsed));
  }
};

struct AccountList {
  std::vector<AccountInfo> Accounts;  // the most recent first

  static constexpr auto Fields() { return std::tuple(Field("Accounts", &AccountList::Accounts)); }
};

// Empty when the file is missing or unreadable. A locked secret store gives no passwords.
Task<AccountList> LoadAccounts();
// An entry that comes without a password keeps its stored one.
void SaveAccounts(AccountList list);

void UseAccount(const QString& username, const QString& password);
void DeleteAccount(const QString& username);
bool CheckAccount(const QString& username);

}  // namespace AccountManager
