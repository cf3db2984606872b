#pragma once

// The popup in which the player chooses whether points and coins are spent on his cards automatically. Its
// opener saves the choice.

#include "services/activity/bonus_wallet/AuditBonus.h"
#include "ui/BasePopup.h"

class PopupAutoAllcationSetting : public BasePopup {
 public:
  using Save = std::function<void(bool isUnlockCoin, bool isAduit)>;

  Part<ButtonItem> AduitSwitch{this, "AduitSwitch"};
  Part<ButtonItem> UnlockCoinSwitch{this, "UnlockCoinSwitch"};
  Part<ButtonItem> SaveBtn{this, "SaveBtn"};

  void SetData(const Ref<GetAutoAllocationData>& data, Save saveAction, Action closeAction);

 private:
  Task<> OfferUnlockCoins();

  Property<bool> isAduitOpen_{this, "AduitSwitch", "checked"};
  Property<bool> isUnlockCoinOpen_{this, "UnlockCoinSwitch", "checked"};
};
