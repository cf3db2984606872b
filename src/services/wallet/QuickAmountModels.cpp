/*
 * Picks the bonus figure to show for an amount and finds its rebate percentage.
 */
#include "services/wallet/QuickAmountModels.h"

Decimal QuickAmountBonusData::ShownBonus() const {
  // ActivityType alone would name the member here, hence the :: before the enum.
  const bool isRebate = ActivityType == ::ActivityType::Per_Recharge_Rebate ||
                        ActivityType == ::ActivityType::Per_Withdraw_Rebate;
  return isRebate ? PerRebateBonusAmount : BonusAmount;
}

Decimal QuickAmountBonusData::RebateRate() const {
  if (PerRebateBonusRate > 0) return PerRebateBonusRate;
  // 10 back on an amount of 200 gives 10 / 200 * 100 = 5 percent; the zero test prevents a
  // division by zero.
  return Amount.IsZero() ? Decimal() : PerRebateBonusAmount / Amount * 100;
}
