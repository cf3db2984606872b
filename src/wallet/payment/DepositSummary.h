#pragma once

// DepositSummary shows line by line what a deposit will bring.

#include "ui/UIComponent.h"
#include "wallet/payment/TransferPaySubmitAmountData.h"

class DepositSummary : public UIComponent {
 public:
  // `channelName` stands in the title of the rebate's line.
  void Show(const TransferPaySubmitAmountData& data, const QString& channelName);

 private:
  void ShowPerRebate(const std::optional<QuickAmountBonusData>& rebate, const QString& channelName);

  // A line without a value is hidden.
  Property<QString> DepositAmountText{this, "DepositAmountText", "value"};
  Property<QString> CashVoucherRebateText{this, "CashVoucherRebateText", "value"};
  Property<QString> GetMoneyText{this, "GetMoneyText", "value"};
  Property<QString> ResultBonusText{this, "ResultBonusText", "value"};
  Property<QString> ResultPerRebateTitle{this, "ResultPerRebateText", "title"};
  Property<QString> ResultPerRebateText{this, "ResultPerRebateText", "value"};
  Property<QString> ReferralBonusText{this, "ResultReferralBonusText", "title"};
  Property<QString> ResultReferralBonusText{this, "ResultReferralBonusText", "value"};
  Property<QString> ResultCashVoucherText{this, "ResultCashVoucherText", "value"};
};
