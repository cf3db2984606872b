/*
 * Fills one row of the rates; the sign before the amount says that the amount itself already earns
 * the rate.
 */
#include "bonus_wallet/help/FreezeBonusRewardRateUnit.h"

#include "ui/text/Money.h"

REGISTER_COMPONENT(FreezeBonusRewardRateUnit);

void FreezeBonusRewardRateUnit::SetData(const RecommendCoinRewardRateData& data) {
  AmountText->SetText("≧ " + Money::Figure(data.RechargeAmount));
  RewardRateText->SetText(Money::Figure(data.RewardRate));
}
