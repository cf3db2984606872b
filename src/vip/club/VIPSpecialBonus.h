#pragma once

// The weekly or the monthly gift for deposits: what it takes, how far the player is, and its claim.

#include "services/activity/ActivityDetail.h"
#include "services/activity/vip/VIPStanding.h"
#include "ui/UIComponent.h"
#include "ui/widgets/FillItem.h"

class VIPSpecialBonus : public UIComponent {
 public:
  Part<TextItem> DepositText{this, "DepositText"};
  Part<TextItem> ProportionText{this, "ProportionText"};
  Part<FillItem> DepositBonusBar{this, "DepositBonusBar"};
  Part<ButtonItem> DepositBonusBtn{this, "DepositBonusBtn"};

  // Loads the club's figures anew after a claim without an answer. The page sets it.
  std::function<Task<>()> ReadAnew;

  // Shows the last gift of that type. Without one the section hides, and the result is false.
  bool SetData(Ref<ActivityDetailData> detail, const VIPPlayer2Data& standing, SpecialRewardType type);

 protected:
  void OnCreate() override { OnTap(DepositBonusBtn, &VIPSpecialBonus::OnClickReceiveSpecialDepositBonus); }

 private:
  Task<> OnClickReceiveSpecialDepositBonus();

  Ref<ActivityDetailData> detail_;
  VipSpecialGift gift_;
  // "open", "due" or "received"
  Property<QString> status_{this, "status"};
};
