/*
 * Keeps the accounts in the order of their registration and maps random session keys to them. Each
 * account is allocated on its own, so the pointers held by sessions and callers stay valid while
 * the vector grows. Lookups by name or referrer walk the whole list and give null when nothing
 * matches.
 */
#include "platform/Accounts.h"

#include <QRandomGenerator>

Account* Accounts::Register(const QString& username, const QString& password, bool isGuest) {
  if (username.isEmpty() || Find(username)) return nullptr;
  Account& account = *accounts_.emplace_back(std::make_unique<Account>());
  // The new account is already counted here, so the first one gets 100001 and the nickname ending
  // 0001.
  account.Id = QString::number(100000 + accounts_.size());
  account.Username = username;
  account.Password = password;
  account.Nickname = (isGuest ? "Guest " : "Player ") + account.Id.right(4);
  account.Avatar = QString::number(accounts_.size() % 12 + 1);
  account.IsGuest = isGuest;
  account.CreatedAt = PlatformTime::Now();
  return &account;
}

Account* Accounts::Find(const QString& username) const {
  for (const auto& account : accounts_)
    if (account->Username == username) return account.get();
  return nullptr;
}

std::vector<Account*> Accounts::All() const {
  std::vector<Account*> all;
  for (const auto& account : accounts_) all.push_back(account.get());
  return all;
}

std::vector<Account*> Accounts::ReferredBy(const Account& referrer) const {
  std::vector<Account*> team = All();
  std::erase_if(team, [&](const Account* account) { return account->ReferrerId != referrer.Id; });
  return team;
}

Account* Accounts::ReferrerOf(const Account& account) const {
  // An account without a referrer has an empty ReferrerId, which equals no id, so the loop finds
  // nothing.
  for (const auto& each : accounts_)
    if (each->Id == account.ReferrerId) return each.get();
  return nullptr;
}

QString Accounts::Open(Account& account) {
  // Dropping the old keys first leaves an account with one session at most.
  sessions_.removeIf([&](const auto& session) { return session.value() == &account; });
  const QString session = RandomKey(32);
  sessions_[session] = latest_ = &account;
  account.PushToken = RandomKey(32);
  return session;
}

QString RandomKey(int length) {
  // I, O, l, 0 and 1 are left out because they are easily mistaken for one another.
  static const QString letters = QStringLiteral("ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789");
  QString key;
  while (key.size() < length) key += letters[QRandomGenerator::system()->bounded(letters.size())];
  return key;
}
