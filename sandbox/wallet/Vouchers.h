#pragma once

// Cash vouchers: each adds a bonus to one deposit.

#include "platform/Platform.h"

struct Voucher {
  QString Id;
  // One of the two is 0. The rate is a fraction of the deposit.
  Decimal Amount;
  Decimal Rate;
  qint64 ExpiresAt = 0;  // 0 for never
  bool IsFromRegistration = false;
  std::shared_ptr<bool> IsUsed = std::make_shared<bool>(false);

  // "NOT_USE", "USED" or "EXPIRE"
  QString Status() const;
  Decimal BonusOn(const Decimal& deposit) const {
    return Amount + (deposit * Rate).Round(2, Rounding::AwayFromZero);
  }
  JsonValue Record() const;
};

struct Vouchers {
  explicit Vouchers(Account& account);

  static constexpr int kLeastDeposit = 300;
  static QStringList Channels() { return {"swiftpay", "card", "bank"}; }

  // Null when there is none.
  Voucher* Find(const QString& id);

  std::vector<Voucher> All;
  // Whether one has come since the player has seen them.
  bool HasNews = false;
};
