#pragma once

// The options of the site's setting file on the asset host.

#include "core/common/Singleton.h"
#include "services/site/SiteSettingInfo.h"

class SiteSettingData : public Singleton<SiteSettingData> {
 public:
  QString AppDomain;
  QString SlotRebateWaterActivityTypeId;
  QString RecommendWheelType;
  QString CustomUniversalAgentActivityId;
  QString SpecialGameLuckySportsId;
  // Where the sports library lies; empty for the host of the game's link.
  QString SpecialGameLuckySportsHost;
  QString CustomUrl;
  QString PromotionUrl;
  bool IsOpenTreasureHunt = false;
  Decimal TreasureHuntTermsAmount = SiteSettingInfo().TreasureHuntTermsAmount;
  int32_t ThreeRechargeBetDays = SiteSettingInfo().ThreeRechargeBetDays;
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

  // Each gives the store back, so that calls chain.
  using Self = SiteSettingData;
  Self& UpdateAppDomain(const QString& value) { return Set(AppDomain, value); }
  Self& UpdateRecommendWheelType(const QString& value) { return Set(RecommendWheelType, value); }
  Self& UpdateSlotRebateWaterActivityTypeId(const QString& value) {
    return Set(SlotRebateWaterActivityTypeId, value);
  }
  Self& UpdateCustomUniversalAgent(const QString& value) {
    return Set(CustomUniversalAgentActivityId, value);
  }
  Self& UpdateSpecialGameLuckySportsId(const QString& value) { return Set(SpecialGameLuckySportsId, value); }
  Self& UpdateSpecialGameLuckySportsHost(const QString& value) {
    return Set(SpecialGameLuckySportsHost, value);
  }
  Self& UpdateCustomUrl(const QString& value) { return Set(CustomUrl, value); }
  Self& UpdatePromotionUrl(const QString& value) { return Set(PromotionUrl, value); }
  Self& UpdateIsOpenTreasureHunt(bool value) { return Set(IsOpenTreasureHunt, value); }
  Self& UpdateTreasureHuntTermsAmount(const Decimal& value) { return Set(TreasureHuntTermsAmount, value); }
  Self& UpdateThreeRechargeBetDays(int32_t value) { return Set(ThreeRechargeBetDays, value); }
  Self& UpdateImageTemplateCode(const QString& value) { return Set(ImageTemplateCode, value); }
  Self& UpdateSupportsLanguages(const OrderedMap<QString>& value) { return Set(SupportsLanguages, value); }
  Self& UpdateOtherLinkInfoDic(const OrderedMap<OtherLinkInfoUnit>& value) {
    return Set(OtherLinkInfoDic, value);
  }
  Self& UpdateEnableCollapseButtonList(const std::vector<QString>& value) {
    return Set(EnableCollapseButtonList, value);
  }
  Self& UpdateEnableFloatButtonList(const std::vector<QString>& value) {
    return Set(EnableFloatButtonList, value);
  }
  Self& UpdateShowInsufficientBalanceAmt(const Decimal& value) {
    return Set(ShowInsufficientBalanceAmt, value);
  }
  Self& UpdateCustomJackpotInfo(const Ref<CustomJackpotData>& value) { return Set(CustomJackpotInfo, value); }
  Self& UpdateDefaultLineDetectionData(const Ref<::DefaultLineDetectionData>& value) {
    return Set(DefaultLineDetectionData, value);
  }
  Self& UpdateEnableBonusSoundEffects(bool value) { return Set(EnableBonusSoundEffects, value); }
  Self& UpdateLobbyQuickBars(const std::vector<QString>& value) { return Set(LobbyQuickBars, value); }
  Self& UpdateUserTracking(const Ref<::UserTrackingData>& value) { return Set(UserTrackingData, value); }
  // The site data store carries the name of the game as well.
  Self& UpdateGameName(const QString& value);

  void Clear() { CustomUrl.clear(); }

 private:
  template <class T>
  Self& Set(T& field, const T& value) {
    field = value;
    return *this;
  }
};
