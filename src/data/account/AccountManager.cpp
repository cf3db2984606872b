#include "data/account/AccountManager.h"

#include <QDateTime>
#include <QFile>

#include "core/crypto/Base64Obfuscator.h"
#include "core/json/JsonHelper.h"
#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "engine/storage/SecretStore.h"

namespace AccountManager {
namespace {

QString FilePath() {
  return Paths::Data() + QStringLiteral("/accounts.dat");
}

// The prefix keeps a user name from meeting the name of another secret.
QString SecretName(const QString& username) {
  return QStringLiteral("SavedAccount:") + username;
}

QString NowAsText() {
  return QDateTime::fromMSecsSinceEpoch(Clock::Instance().Now().time_since_epoch().count(), Qt::UTC)
      .toString(QStringLiteral("yyyy-MM-dd'T'HH:mm:ss.zzz'0000Z'"));
}

auto IsNamed(const QString& username) {
  return [username](const AccountInfo& account) { return account.Username == username; };
}

AccountList ReadFile() {
  const auto bytes = AtomicFile::Read(FilePath());
  if (!bytes) throw std::runtime_error("the file can't be opened");
  return Json::Read<AccountList>(Base64Obfuscator::Decrypt(QString::fromUtf8(*bytes)));
}

AccountList LoadNames() {
  if (!QFile::exists(FilePath())) return {};
  try {
    return ReadFile();
  } catch (...) {
    Console::Warning(QStringLiteral("讀取帳號資料失敗：") + DescribeError(std::current_exception()));
    return {};
  }
}

void PutUnreadableFileAside() {
  if (!QFile::exists(FilePath())) return;
  try {
    ReadFile();
  } catch (const std::exception&) {
    const QString aside = FilePath() + QStringLiteral(".unreadable");
    QFile::remove(aside);
    QFile::rename(FilePath(), aside);
  }
}

}  // namespace

Task<AccountList> LoadAccounts() {
  AccountList list = LoadNames();
  std::vector<Task<QString>> passwords;
  for (const AccountInfo& account : list.Accounts)
    passwords.push_back(SecretStore::GetAtHand(SecretName(account.Username)));
  for (size_t i = 0; i < passwords.size(); ++i) list.Accounts[i].Password = co_await passwords[i];
  co_return list;
}

void SaveAccounts(AccountList list) {
  for (AccountInfo& account : list.Accounts) {
    if (!account.Password.isEmpty()) SecretStore::Set(SecretName(account.Username), account.Password);
    account.Password = QStringLiteral("");
  }
  PutUnreadableFileAside();
  const QString text = QString::fromUtf8(JsonHelper::Indent(Json::Write(list)));
  if (!AtomicFile::Write(FilePath(), Base64Obfuscator::Encrypt(text).toUtf8()))
    Console::Warning(QStringLiteral("儲存帳號資料失敗：the file can't be written"));
}

void UseAccount(const QString& username, const QString& password) {
  AccountList list = LoadNames();
  std::erase_if(list.Accounts, IsNamed(username));
  list.Accounts.insert(list.Accounts.begin(), {username, {}, NowAsText()});
  SecretStore::Set(SecretName(username), password);
  SaveAccounts(std::move(list));
}

void DeleteAccount(const QString& username) {
  AccountList list = LoadNames();
  SecretStore::Set(SecretName(username), {});
  if (std::erase_if(list.Accounts, IsNamed(username)) > 0) SaveAccounts(std::move(list));
}

bool CheckAccount(const QString& username) {
  return std::ranges::any_of(LoadNames().Accounts, IsNamed(username));
}

}  // namespace AccountManager
