#pragma once

// What a withdrawal costs now because of turnover that is still owed. Paying it settles those audits.

#include "platform/Platform.h"

struct AuditCosts {
  AuditCosts(const Platform& platform, const Account& account);

  // A share of what is not yet played.
  static Decimal FeeOf(const Audit& deposit);
  Decimal Total() const { return DepositFee + BonusDeduction + CardTotal; }
  JsonValue Record() const;

  Decimal DepositTurnover;
  Decimal DepositFee;
  Decimal BonusTurnover;
  Decimal BonusDeduction;
  // In place of the deduction on a site with a bonus wallet: its open cards go back whole.
  Decimal CardTotal;
  QStringList AuditIds;
  JsonValue Rows = JsonValue::Array();
};
