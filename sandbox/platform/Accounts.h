#pragma once

// The players and their sessions. People and amounts are demonstration data.

#include <QHash>
#include <QString>
#include <memory>

#include "platform/Ledger.h"
#include "platform/States.h"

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
  bool IsGuest = false;
  // The one account that has something in every list.
  bool IsDemo = false;
  // A member of its team from the start.
  bool IsDemoFriend = false;
  qint64 CreatedAt = 0;
  // The id of the account whose referral code this one registered with.
  QString ReferrerId;

  ::Ledger Ledger;
  // The platform's coins and the points that work off audits; neither is money.
  Decimal Coins;
  Decimal Points;

  Decimal Balance() const { return Ledger.Balance(); }
  QString ReferralCode() const { return "D" + Id; }
  // As other players see it.
  QString MaskedName() const { return Username.left(2) + "***" + Username.right(2); }

  // What an area remembers of this account.
  template <class T>
  T& State() {
    return states_.Of<T>(*this);
  }

 private:
  States states_;
};

class Accounts {
 public:
  // Null when the name is taken.
  Account* Register(const QString& username, const QString& password, bool isGuest);
  Account* Find(const QString& username) const;
  // The oldest first.
  std::vector<Account*> All() const;
  std::vector<Account*> ReferredBy(const Account& referrer) const;
  // Null when nobody has referred the account.
  Account* ReferrerOf(const Account& account) const;

  // The new session's id. Earlier sessions of the account end.
  QString Open(Account& account);
  void Close(const QString& session) { sessions_.remove(session); }
  Account* BySession(const QString& session) const { return sessions_.value(session); }
  // Who logged in last; the demonstration account before anybody has.
  Account& Latest() const { return latest_ ? *latest_ : *accounts_.front(); }

 private:
  std::vector<std::unique_ptr<Account>> accounts_;
  QHash<QString, Account*> sessions_;
  Account* latest_ = nullptr;
};

// Letters and digits that nobody guesses.
QString RandomKey(int length);
