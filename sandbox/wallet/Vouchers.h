#pragma once

// Cash vouchers: each adds a bonus to one deposit.

#include "platform/Platform.h"

struct Voucher {
  QString Id;
  // The bonus is either an amount or a fraction of the deposit; the other one is 0.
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

  // The voucher with that id, or null.
  Voucher* Find(const QString& id);

  std::vector<Voucher> All;
  // True when the player has got a voucher since he last looked at them.
  bool HasNews = false;
};
