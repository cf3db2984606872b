#pragma once

// The popup that congratulates on the level-up that waits, shows what it brings, and leads to the club. A
// level-up that couldn't be shown goes on waiting.

#include "services/activity/vip/VIPStanding.h"
#include "ui/BasePopup.h"
#include "vip/club/VIPMedal.h"

class PopupVIPUpLevel : public BasePopup {
 public:
  Part<VIPMedal> VIPIcon{this, "Medal"};
  Part<TextItem> VIPUpLevelText{this, "VIPUpLevelText"};
  Part<TextItem> GradeText{this, "GradeText"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};

  void SetData(Ref<VIPPromotionInfoData> data, Action closeAction);

 private:
  using Awards = std::vector<VIPPromotionAwardData>;

  Task<> Load(Ref<VIPPromotionInfoData> data);
  Task<bool> FetchAndDraw(Ref<VIPPromotionInfoData> data);
  Task<Awards> AwardsOf(Ref<VIPPromotionInfoData> data);
  void Draw(const VIPLevels& levels, const VIPPromotionInfoData& data, const Awards& awards);
  void ShowVIPReward(const Awards& awards);
  void ClickConfirmBtn();

  QString ActivityId;
  Property<QVariant> rewards_{this, "rewards"};
  Property<bool> isDrawn_{this, "drawn"};
};
