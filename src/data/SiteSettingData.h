#pragma once

// The options of the site's setting file on the asset host.

#include "core/common/Singleton.h"
#include "services/SiteSettingInfo.h"

class SiteSettingData : public Singleton<SiteSettingData> {
 public:
  QString AppDomain;
  QString SlotRebateWaterActivityTypeId;
  QString RecommendWheelType;
  QString CustomUniversalAgentActivityId;
  QString SpecialGameLuckySportsId;
  QString CustomUrl;
  QString PromotionUrl;
  bool IsOpenTreasureHunt = false;
  QString GameName;
  QString ImageTemplateCode;
  OrderedMap<QString> SupportsLanguages;
  OrderedMap<OtherLinkInfoUnit> OtherLinkInfoDic;
  std::vector<QString> EnableCollapseButtonList;
  std::vector<QString> EnableFloatButtonList;
  Decimal ShowInsufficientBalanceAmt;
  Ref<CustomJackpotData> CustomJackpotInfo;
  Ref<::UserTrackingData> UserTrackingData;
  Ref<::DefaultLineDetectionData> DefaultLineDetectionData;
  bool EnableBonusSoundEffects = false;
  std::vector<QString> LobbyQuickBars;

  // Takes every value of the document, also the missing ones. Attribution settings that the build ships win.
  void Update(const SiteSettingInfo& info);
  // The site data store carries the name of the game as well.
  void UpdateGameName(const QString& gameName);
};
