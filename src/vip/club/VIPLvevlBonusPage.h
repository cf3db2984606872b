#pragma once

// The page that tells what each grade pays, once and by the week and month: a table for each medal, of which
// one is open.

#include "shell/lobby/AssetsConfigData.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/UnitGroup.h"
#include "ui/widgets/UITabGroupController.h"
#include "vip/club/VIPLevelBonusBonus.h"

class VIPLvevlBonusPage : public BaseCanvasWnd {
 public:
  static constexpr AssetsConfigData Assets{"VIPLvevlBonusPage"};

  Part<UITabGroupController> TabGroup{this, "TabGroup"};

  void SetData(Ref<VIPDetailData> vipDetail, Ref<VIPPlayer2Data> player2Data, Action backAction);

 private:
  void ShowBonusType(VIPClubRules::BonusType type);

  Ref<VIPDetailData> VIPDetail;
  VIPPlayer2Data Player2Data;
  UnitGroup<VIPLevelBonusBonus> BonusItems{this, "PanelTemplate"};
  Property<QString> playerIcon_{this, "playerIcon"};
  Property<bool> isEmpty_{this, "empty"};
};
