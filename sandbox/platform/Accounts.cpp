#include "platform/Accounts.h"

#include <QDateTime>
#include <QRandomGenerator>

#include <algorithm>

Accounts::Accounts() {
  Account* demo = Register(QStringLiteral("9000000001"), QStringLiteral("demo1234"), false);
  demo->Nickname = QStringLiteral("Demo Player");
  demo->Phone = demo->Username;
  demo->Balance = Decimal(25000);
}

Account* Accounts::Register(const QString& username, const QString& password, bool isGuest) {
  if (username.isEmpty() || accounts_.contains(username)) return nullptr;
  auto account = std::make_shared<Account>();
  account->Id = QString::number(nextId_++);
  account->Username = username;
  account->Password = password;
  account->Nickname = (isGuest ? "Guest " : "Player ") + account->Id.right(4);
  account->Avatar = QString::number(nextId_ % 12 + 1);
  account->Balance = Decimal(isGuest ? 100 : 0);
  account->IsGuest = isGuest;
  account->CreatedAt = QDateTime::currentMSecsSinceEpoch();
  accounts_[username] = account;
  return account.get();
}

Account* Accounts::Find(const QString& username) const {
  return accounts_.value(username).get();
}

QString Accounts::Open(Account& account) {
  sessions_.removeIf([&](const auto& session) { return session.value() == account.Username; });
  const QString session = RandomKey(32);
  sessions_[session] = account.Username;
  account.PushToken = RandomKey(32);
  return session;
}

Account* Accounts::BySession(const QString& session) const {
  return Find(sessions_.value(session));
}

QString RandomKey(int length) {
  static const QString letters = QStringLiteral("ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789");
  QString key;
  while (key.size() < length) key += letters[QRandomGenerator::system()->bounded(letters.size())];
  return key;
}
