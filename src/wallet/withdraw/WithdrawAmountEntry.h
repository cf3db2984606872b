#pragma once

// WithdrawAmountEntry takes the amount of a withdrawal, typed or chosen from the quick amounts.

#include "engine/scene/TextFieldItem.h"
#include "services/wallet/QuickAmountModels.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"
#include "wallet/withdraw/WithdrawRules.h"

class AmountOptionUnit : public UIComponent {
 public:
  Part<ButtonItem> MainBtn{this, "MainBtn"};
  Part<TextItem> AmountText{this, "QuickAmountText"};
  Property<QString> BubbleBounsText{this, "bonus"};
  Property<bool> IsSelected{this, "selected"};

  Decimal QuickAmount;

  void SetData(const Decimal& quickAmount, Action clickAction);
  void ShowBonus(const Decimal& bonusAmount);
};

class WithdrawAmountEntry : public UIComponent {
 public:
  Part<TextFieldItem> MoneyInputField{this, "MoneyInputField"};
  Part<TextItem> UnitText{this, "UnitText"};
  Part<ButtonItem> CleanInputBtn{this, "CleanInputBtn"};
  UnitGroup<AmountOptionUnit> AmountOptionUnits{this, "AmountOptionUnitTemplate"};

  Event<> Changed;

  // Shows these limits and quick amounts, and begins with the starting amount.
  void SetData(const WithdrawRules& rules);
  // Takes over new limits. The amount stays if it is within them.
  void Renew(const WithdrawRules& rules);
  void Clear() { SetAmount(0); }
  void ShowBonuses(const std::vector<QuickAmountBonusData>& bonuses);

  // The amount in the field, or 0 while that is none within the limits. So nothing can be submitted whenever
  // leaving the field would change the amount, and the tap that leaves it can't order.
  const Decimal& SubmitAmount() const { return submitAmount_; }

 protected:
  void OnCreate() override;

 private:
  void ShowRules(const WithdrawRules& rules);
  void SetAmount(const Decimal& amount);
  void TakeAmount(const Decimal& amount);

  WithdrawRules rules_;
  Decimal submitAmount_;
};
