// The players, their money and their sessions. People and amounts are demonstration data.
#pragma once

#include "core/common/Decimal.h"

#include <QHash>
#include <QString>

#include <memory>

struct Account {
  QString Id;
  QString Username;
  QString Password;
  QString Nickname;
  QString Phone;
  QString Email;
  QString Avatar;
  // Opens the push channel; new with every session.
  QString PushToken;
  Decimal Balance;
  bool IsGuest = false;
  qint64 CreatedAt = 0;
};

class Accounts {
 public:
  Accounts();

  // Null when the name is taken.
  Account* Register(const QString& username, const QString& password, bool isGuest);
  Account* Find(const QString& username) const;

  // The new session's id. Earlier sessions of the account end.
  QString Open(Account& account);
  void Close(const QString& session) { sessions_.remove(session); }
  Account* BySession(const QString& session) const;

 private:
  QHash<QString, std::shared_ptr<Account>> accounts_;
  QHash<QString, QString> sessions_;
  int nextId_ = 100001;
};

// Letters and digits that nobody guesses.
QString RandomKey(int length);
