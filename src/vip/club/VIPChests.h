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
  // After a claim without an answer.
  std::function<Task<>()> ReadAnew;

  // Without a standing the section is hidden.
  void SetData(Ref<ActivityDetailData> detail, Ref<MyVIPInfoData> standing);

 protected:
  void OnCreate() override;

 private:
  void CalculateChestsReward();
  Task<> ClickApplyReward(VIPTreasureChestData sum);

  Ref<ActivityDetailData> detail_;
  Ref<MyVIPInfoData> standing_;
  // Paid or on their way: the server may go on listing them for a while.
  QSet<QString> ReciveRecordIds;
  UnitGroup<VIPClubChestsUnit> ChestsUnits{this, "ChestTemplate"};
  Property<int> count_{this, "count"};
};
