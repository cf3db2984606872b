#pragma once

// What a deposit will bring, as the deposit page previews it and the transfer window repeats it. A bonus of 0
// gets no line there.

#include "services/account/CashVouchers.h"
#include "services/wallet/QuickAmountModels.h"

struct TransferPaySubmitAmountData {
  Decimal SubmitAmount;
  std::optional<Decimal> CashVoucherBonusMoney;        // the bonus of the applied voucher
  std::optional<CashVoucherDetail> ResultCashVoucher;  // the voucher that this deposit earns
  Decimal ResultBonus;  // the activity's, or a first deposit's cashback if that is higher
  std::optional<QuickAmountBonusData> PerRebateData;
  Decimal ReferralBonus;  // the rate, as a fraction of the deposit
  Decimal ResultReferralBonus;

  // What reaches the balance. No reply tells where the bonuses go, so they don't count.
  Decimal GetMoney() const { return SubmitAmount + CashVoucherBonusMoney.value_or(0); }
};
