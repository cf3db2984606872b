#pragma once

// The referral activity: what each friend brings, and the chests for many of them.

#include "agent/centre/AgentTab.h"
#include "agent/centre/rewards/InviteFriendBonusUnit.h"
#include "agent/centre/rewards/ProxyTreasureChestUnit.h"
#include "services/activity/ActivityDetail.h"
#include "ui/lists/UnitGroup.h"
#include "ui/loading/PageFigures.h"
#include "ui/pictures/PictureSlot.h"

class ProxyInviteTag : public AgentTab {
 public:
  Part<PictureSlot> UrlImage{this, "InviteBanner"};
  Part<TextItem> FriendNum{this, "FriendNum"};
  Part<TextItem> ExpectedTotalBonus{this, "ExpectedTotalAmount"};
  Part<TextItem> InviteTitle{this, "InviteTitle"};
  Part<TextItem> BonusWaycombinationBonusText{this, "CombinedBonusText"};
  Part<TextItem> FriendBonusDetialTip{this, "FriendBonusDetialTip"};
  Part<ButtonItem> HelpButton{this, "HelpButton"};
  Part<ButtonItem> FriendBonusDetialBtn{this, "FriendBonusDetialBtn"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};
  UnitGroup<InviteFriendBonusUnit> Steps{this, "StepTemplate"};
  UnitGroup<ProxyTreasureChestUnit> TreasureChestGroup{this, "ChestTemplate"};

  AgentTagType TagType() const override { return AgentTagType::Invite; }
  // Loads the figures, unless they have come already.
  void OnSelect() override;

 protected:
  void OnCreate() override;

 private:
  Task<> LoadData();
  void DrawUI();
  void EachInviteFriendBlock();
  void GenerateChestLayout();
  Task<> OnClickClaimReward(QString recordId);

  // The activity that is shown. It always has its RecommendDetailData.
  Ref<ActivityDetailData> detailData_;
  PageFigures figures_{this};
  Property<bool> bonusStatus_{this, "pays"};
  Property<int> chestCount_{this, "chestCount"};
};
