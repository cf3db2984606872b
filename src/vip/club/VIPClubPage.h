#pragma once

// The VIP club: a tab of the lobby, and the inside of VIPClubWnd.

#include "kit/activity/HorizontalActivityMenu.h"
#include "ui/loading/PageFigures.h"
#include "vip/club/VIPChests.h"
#include "vip/club/VIPGradeStrip.h"
#include "vip/club/VIPSpecialBonus.h"
#include "vip/club/VIPStandingCard.h"

class VIPClubPage : public ClosableComponent {
 public:
  Part<PictureSlot> Banner{this, "Banner"};
  // The strip of the site's activities. Only VIPClubWnd fills it.
  Part<HorizontalActivityMenu> ActivityMenu{this, "ActivityMenu"};
  Part<VIPStandingCard> VIPInfoObj{this, "VIPInfoObj"};
  Part<VIPChests> TreasureChests{this, "TreasureChests"};
  Part<VIPGradeStrip> GradeStrip{this, "GradeStrip"};
  Part<VIPMedal> VIPIcon{this, "SpecialBonusMedal"};
  Part<TextItem> VipLevel{this, "VipLevel"};
  Part<VIPSpecialBonus> WeekDepositBonus{this, "WeekDepositBonus"};
  Part<VIPSpecialBonus> MonthDepositBonus{this, "MonthDepositBonus"};
  Part<ButtonItem> LoginBtn{this, "LoginBtn"};
  Part<ButtonItem> RegisterBtn{this, "RegisterBtn"};
  Part<ButtonItem> DetailRulesBtn{this, "DetailRulesBtn"};
  Part<ButtonItem> LevelRewardDescriptionBtn{this, "LevelRewardDescriptionBtn"};
  PartList<ButtonItem> RetryBtns{this, "ReloadButton"};

  // Loads the page, which closes without an id and for an activity without levels. The task ends when the
  // page is drawn, or its failure shown.
  Task<> SetData(QString activityId, Action backAction);

 protected:
  void OnCreate() override;

 private:
  void ForgetPlayer();
  // Loads the page anew. Where a request fails, what is shown stays while it may still hold.
  Task<> Load();
  static void AskWhetherHeIsLoggedIn();
  void SetView();
  void SetSpacialBonus();
  void ClickDetailRulesBtn();
  void ClickLevelRewardDescriptionBtn();
  const VIPLevels& Levels() const { return DetailData->VIPDetailData->VIPInfoDatas; }

  QString ActivityId;
  Ref<ActivityDetailData> DetailData;
  Ref<VIPPlayer2Data> Player2Data;
  Ref<MyVIPInfoData> MyVIPDetailData;
  PageFigures figures_{this};
  // "visitor", "member", or "unknown" while a player's standing is missing
  Property<QString> viewer_{this, "viewer"};
  Property<bool> hasSpecialBonus_{this, "hasSpecialBonus"};
};
