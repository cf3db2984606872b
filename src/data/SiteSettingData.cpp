#include "data/SiteSettingData.h"

#include "data/LobbyGameListData.h"

void SiteSettingData::Update(const SiteSettingInfo& info) {
  AppDomain = info.AppDomain;
  RecommendWheelType = info.RecommendWheelType;
  SlotRebateWaterActivityTypeId = info.SlotRebateWaterActivityTypeId;
  CustomUniversalAgentActivityId = info.CustomUniversalAgentActivityId;
  SpecialGameLuckySportsId = info.SpecialGameLuckySportsId;
  CustomUrl = info.CustomUrl;
  PromotionUrl = info.PromotionUrl;
  IsOpenTreasureHunt = info.IsOpenTreasureHunt;
  UpdateGameName(info.GameName);
  ImageTemplateCode = info.ImageTemplateCode;
  SupportsLanguages = info.SupportsLanguages;
  OtherLinkInfoDic = info.OtherLinkInfoDic;
  EnableCollapseButtonList = info.EnableCollapseButtonList;
  EnableFloatButtonList = info.EnableFloatButtonList;
  ShowInsufficientBalanceAmt = info.ShowInsufficientBalanceAmt;
  CustomJackpotInfo = info.CustomJackpotData;
  DefaultLineDetectionData = info.DefaultLineDetectionData;
  EnableBonusSoundEffects = info.EnableBonusSoundEffects;
  LobbyQuickBars = info.LobbyQuickBars;
  if (!UserTrackingData || UserTrackingData->IsEmpty()) UserTrackingData = info.UserTrackingData;
}

void SiteSettingData::UpdateGameName(const QString& gameName) {
  GameName = gameName;
  LobbyGameListData::Instance().GameName = gameName;
}

QString SiteImageTemplateCode() {
  return SiteSettingData::Instance().ImageTemplateCode;
}
