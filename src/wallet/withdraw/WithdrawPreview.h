#pragma once

// WithdrawPreview shows line by line what a withdrawal costs, and the rebate that it earns.

#include "services/wallet/QuickAmountModels.h"
#include "ui/UIComponent.h"
#include "wallet/withdraw/WithdrawRules.h"

class WithdrawPreview : public UIComponent {
 public:
  // A line without a value is hidden.
  Property<QString> WithdrawAmountText{this, "WithdrawAmountObj", "value"};
  Property<QString> ChargeText{this, "ChargeObj", "value"};
  Property<QString> AdminCostTitleText{this, "AdminCostObj", "title"};
  Property<QString> AdminCostText{this, "AdminCostObj", "value"};
  Property<QString> ResultDiscountTitleText{this, "ResultDiscountObj", "title"};
  Property<QString> ResultDiscountText{this, "ResultDiscountObj", "value"};
  Property<QString> BonusCardText{this, "BonusCard", "value"};
  Property<QString> PerRebateTitleText{this, "PerRebateObj", "title"};
  Property<QString> PerRebateAmountText{this, "PerRebateObj", "value"};
  Part<ButtonItem> AuditRewardBtn{this, "AuditRewardBtn"};
  Part<ButtonItem> UseReferralCoinsBtn{this, "UseReferralCoinsBtn"};

  void ShowSubmitAmountResult(const WithdrawCosts& costs, const ImmediateAuditData& audit);
  // Shows the rebate that `bonuses` hold for this amount, if any.
  void ShowPerRebate(const std::vector<QuickAmountBonusData>& bonuses, const Decimal& amount,
                     const QString& channelName);

 protected:
  void OnCreate() override;
};
