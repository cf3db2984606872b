#pragma once

// The level rewards that wait for the player: one chest for each kind.

#include <QSet>

#include "services/activity/ActivityDetail.h"
#include "services/activity/vip/VIPStanding.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"

class VIPClubChestsUnit;

class VIPChests : public UIComponent {
 public:
  // Loads the club's figures anew after a claim without an answer. The page sets it.
  std::function<Task<>()> ReadAnew;

  // Shows the chests of that standing. Without one the section is hidden.
  void SetData(Ref<ActivityDetailData> detail, Ref<MyVIPInfoData> standing);

 protected:
  void OnCreate() override;

 private:
  void CalculateChestsReward();
  Task<> ClickApplyReward(VIPTreasureChestData sum);

  Ref<ActivityDetailData> detail_;
  Ref<MyVIPInfoData> standing_;
  // The records that are paid, or whose claim is on its way: the server may go on listing them for a while.
  QSet<QString> ReciveRecordIds;
  UnitGroup<VIPClubChestsUnit> ChestsUnits{this, "ChestTemplate"};
  Property<int> count_{this, "count"};
};
