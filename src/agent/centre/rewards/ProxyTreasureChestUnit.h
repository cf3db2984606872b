#pragma once

// The chest for a number of valid friends: shut, swinging while it can be claimed, or open.

#include "services/activity/referral/Referrals.h"
#include "ui/UIComponent.h"

class ProxyTreasureChestUnit : public UIComponent {
 public:
  Part<ButtonItem> ClickBox{this, "ClickBox"};
  // Both texts name the reward: the first on a chest that hasn't been received, the second on one that has.
  Part<TextItem> UnclaimedText{this, "UnclaimedText"};
  Part<TextItem> ClaimedText{this, "ClaimedText"};
  Part<TextItem> NumberText{this, "NumberText"};

  // The callback claims the record; the chest takes no further tap until it has ended.
  void SetData(const RecommendExtraData& exeData, std::function<Task<>(QString recordId)> onCallback);

 protected:
  void OnCreate() override { OnTap(ClickBox, &ProxyTreasureChestUnit::Click); }

 private:
  bool IsClaimable() const { return !extraData_.Receive && !extraData_.recordId.isEmpty(); }
  Task<> Click();

  RecommendExtraData extraData_;
  std::function<Task<>(QString)> onClickBox_;
  Property<bool> isReceived_{this, "received"};
  Property<bool> isDue_{this, "due"};
};
