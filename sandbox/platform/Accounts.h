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
  // The token with which the client opens the push channel. Each session gets a new one.
  QString PushToken;
  bool IsGuest = false;
  // True for the demonstration account, which has something in every list.
  bool IsDemo = false;
  // True for the friends whom the demonstration account has referred from the start.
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
  // The name as other players see it.
  QString MaskedName() const { return Username.left(2) + "***" + Username.right(2); }

  // The value of type T that an area of the platform keeps for this account. The first call makes it.
  template <class T>
  T& State() {
    return states_.Of<T>(*this);
  }

 private:
  States states_;
};

class Accounts {
 public:
  // Opens an account. Null when the name is taken.
  Account* Register(const QString& username, const QString& password, bool isGuest);
  Account* Find(const QString& username) const;
  // All accounts, oldest first.
  std::vector<Account*> All() const;
  std::vector<Account*> ReferredBy(const Account& referrer) const;
  // The account that referred this one, or null.
  Account* ReferrerOf(const Account& account) const;

  // Begins a session and returns its id. The account's earlier sessions end.
  QString Open(Account& account);
  void Close(const QString& session) { sessions_.remove(session); }
  Account* BySession(const QString& session) const { return sessions_.value(session); }
  // The account that logged in last, or the demonstration account before anybody has.
  Account& Latest() const { return latest_ ? *latest_ : *accounts_.front(); }

 private:
  std::vector<std::unique_ptr<Account>> accounts_;
  QHash<QString, Account*> sessions_;
  Account* latest_ = nullptr;
};

// Random letters and digits that nobody can guess.
QString RandomKey(int length);
