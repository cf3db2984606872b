#pragma once

// The chest of one kind of reward. A tap lifts its lid, and it takes no second one.

#include "services/activity/vip/VIPStanding.h"
#include "ui/UIComponent.h"

class VIPClubChestsUnit : public UIComponent {
 public:
  Part<TextItem> VIPBoXTip{this, "VIPBoXTip"};
  Part<TextItem> RewardText{this, "RewardText"};
  Part<ButtonItem> ReceiveBtn{this, "ReceiveBtn"};

  void SetData(const VIPTreasureChestData& data, Action receiveAwardAction);

 private:
  Property<QString> art_{this, "art"};
  Property<bool> isOpening_{this, "opening"};
};
