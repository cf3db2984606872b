/*
 * Adds up what the open audits of an account would cost and keeps a row of detail for each. The
 * constructor does all the work in one pass, after which Total() and Record() only read the sums.
 * Deposits cost a fee, other audits a deduction whose size depends on whether the site freezes
 * bonuses.
 */
#include "wallet/AuditCosts.h"

AuditCosts::AuditCosts(const Platform& platform, const Account& account) {
  const bool hasBonusWallet = platform.FreezesBonuses();
  for (const Audit& audit : account.Ledger.Audits) {
    if (!audit.IsOpen() || audit.IsFrozen) continue;
    JsonValue row = JsonValue::Object(
        {{"id", audit.Id}, {"createTime", audit.Time}, {"effectiveTransaction", audit.Done}});
    if (audit.Kind == Movement::Deposit) {
      const Decimal fee = FeeOf(audit);
      DepositTurnover += audit.Left();
      DepositFee += fee;
      row.Set("transactionType", "deposit");
      row.Set("rechargeAmount", audit.Amount);
      row.Set("rechargeAuditPoint", audit.Done);
      row.Set("rechargeAuditPointsTotal", audit.Needed());
      row.Set("remainderEffectiveTransaction", audit.Left());
      row.Set("relaxingQuota", 0);
      row.Set("administrativeFee", fee);
    } else {
      // With 400 of turnover left on a bonus of 100 at a multiple of 10, the deduction is 40. With
      // a bonus wallet it is the full 100.
      const Decimal deduction = hasBonusWallet ? audit.Amount : (audit.Left() / audit.Multiple).Round(2);
      BonusTurnover += audit.Left();
      (hasBonusWallet ? CardTotal : BonusDeduction) += deduction;
      row.Set("transactionType", "favorable");
      row.Set("favorableAmount", audit.Amount);
      row.Set("favorableAuditPoint", audit.Done);
      row.Set("favorableAuditPointsTotal", audit.Needed());
      row.Set("favorableRemainderEffectiveTransaction", audit.Left());
      row.Set("deductFavorable", deduction);
    }
    AuditIds.append(audit.Id);
    Rows.Append(row);
  }
}

Decimal AuditCosts::FeeOf(const Audit& deposit) {
  // Dividing by the multiple turns turnover back into money. With 1000 left at a multiple of 3,
  // that is 333.33, and the fee is 6.67.
  return ((deposit.Left() / deposit.Multiple).Round(2) * 0.02_m).Round(2);
}

JsonValue AuditCosts::Record() const {
  return JsonValue::Object({{"depositEffNeed", DepositTurnover},
                            {"depositAdminFee", DepositFee},
                            {"favorableEffNeed", BonusTurnover},
                            {"favorableAdminFee", BonusDeduction},
                            {"withdrawBonusCardTotalAmount", CardTotal},
                            {"recordResultList", Rows}});
}
