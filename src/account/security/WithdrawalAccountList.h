#pragma once

// The withdrawal channels of one kind, under a switch between money and digital currency.

#include "account/security/SecurityCenterAccountUnit.h"
#include "ui/lists/UnitGroup.h"

class WithdrawalAccountList : public UIComponent {
 public:
  Part<ButtonItem> DigitalBtn{this, "DigitalBtn"};
  Part<ButtonItem> LegalBtn{this, "LegalBtn"};

  Event<SecurityCenterAccountUnit&> UnitClicked;

  // Begins with the channels for money or for digital currency, unless only the other kind has any.
  void SetData(const FundAccountInfoData& accounts, bool isFiatMoney);
  // Refreshes the rows. None is added or removed, and one whose channel has gone keeps what it shows.
  void Update(const FundAccountInfoData& accounts);

 protected:
  void OnCreate() override;

 private:
  void ClickWithdrawalTypeSelect(bool isFiatMoney);
  void MakeAccountUnits();

  FundAccountInfoData accounts_;
  UnitGroup<SecurityCenterAccountUnit> accountUnits_{this, "AccountUnitTemplate"};
  Property<bool> isFiatMoney_{this, "isFiatMoney"};
  Property<bool> hasBothKinds_{this, "hasBothKinds"};
};
