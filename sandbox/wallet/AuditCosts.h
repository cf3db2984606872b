#pragma once

// What a withdrawal costs at this moment because deposits and bonuses still ask for turnover. A player who
// pays it has settled those audits.

#include "platform/Platform.h"

struct AuditCosts {
  AuditCosts(const Platform& platform, const Account& account);

  // The fee for a deposit's open turnover: 2% of the part of the deposit that hasn't been played.
  static Decimal FeeOf(const Audit& deposit);
  Decimal Total() const { return DepositFee + BonusDeduction + CardTotal; }
  JsonValue Record() const;

  Decimal DepositTurnover;
  Decimal DepositFee;
  Decimal BonusTurnover;
  Decimal BonusDeduction;
  // Taken in place of BonusDeduction on a site with a bonus wallet, where an open bonus is taken back whole.
  Decimal CardTotal;
  QStringList AuditIds;
  JsonValue Rows = JsonValue::Array();
};
