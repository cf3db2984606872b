#pragma once

// What a deposit will bring, as the deposit page previews it and the transfer window repeats it. An amount of
// 0 is no line.

#include "services/account/CashVouchers.h"
#include "services/wallet/QuickAmountModels.h"

struct TransferPaySubmitAmountData {
  Decimal SubmitAmount;
  std::optional<Decimal> CashVoucherBonusMoney;        // of the voucher that is applied
  std::optional<CashVoucherDetail> ResultCashVoucher;  // the voucher that this deposit earns
  Decimal ResultBonus;
  std::optional<QuickAmountBonusData> PerRebateData;

  // These come by themselves, and wait in the bonus wallet if the site has one.
  Decimal ResultCashback;  // of a first deposit
  Decimal ReferralBonus;   // a fraction of the deposit
  Decimal ResultReferralBonus;

  // What is credited with the deposit itself.
  Decimal GetMoney() const {
    return SubmitAmount + CashVoucherBonusMoney.value_or(0) + ResultBonus +
           (PerRebateData ? PerRebateData->PerRebateBonusAmount : Decimal());
  }
};
