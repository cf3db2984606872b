/*
 * Turns a finished preview into the texts of the summary's lines and calculates no bonus itself.
 * Bonuses that are 0 or absent become empty texts, which hides their lines, while the deposit and
 * the total are written even when they are 0.
 */
#include "wallet/payment/DepositSummary.h"

#include "ui/text/Money.h"
#include "wallet/payment/BonusTexts.h"

REGISTER_COMPONENT(DepositSummary);

namespace {

QString Added(const Decimal& amount) {
  return amount > 0 ? '+' + Money::Text(amount) : QString();
}

QString GetResultCashVoucherName(const std::optional<CashVoucherDetail>& tier) {
  if (!tier) return {};
  // The rate is a fraction: 0.05 reads "5% X1".
  if (tier->GiveAwayType == GiveAwayType::RATE) return Money::Figure(tier->CashVoucherRate * 100) + "% X1";
  return Money::Text(tier->CashVoucherAmount) + " X1";
}

}  // namespace

void DepositSummary::Show(const TransferPaySubmitAmountData& data, const QString& channelName) {
  DepositAmountText.Set(Money::Text(data.SubmitAmount));
  CashVoucherRebateText.Set(Added(data.CashVoucherBonusMoney.value_or(0)));
  GetMoneyText.Set(Money::Text(data.GetMoney()));
  ResultBonusText.Set(Added(data.ResultBonus));
  ShowPerRebate(data.PerRebateData, channelName);
  // Also a fraction, so 0.02 is shown as 2%.
  ReferralBonusText.Set(TextOf("ReferralBonus") + ' ' + Money::Figure(data.ReferralBonus * 100) + '%');
  ResultReferralBonusText.Set(Added(data.ResultReferralBonus));
  ResultCashVoucherText.Set(GetResultCashVoucherName(data.ResultCashVoucher));
}

void DepositSummary::ShowPerRebate(const std::optional<QuickAmountBonusData>& rebate,
                                   const QString& channelName) {
  ResultPerRebateText.Set(rebate ? Added(rebate->PerRebateBonusAmount) : QString());
  // Without a rebate the old title may stay, as the empty value hides the line.
  if (rebate) ResultPerRebateTitle.Set(RebateTitle(*rebate, channelName));
}
