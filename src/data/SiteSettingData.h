#pragma once

// The options of the site's setting file on the asset host, as SiteSettingInfo has them.

#include "core/common/Singleton.h"
#include "services/site/SiteSettingInfo.h"

class SiteSettingData : public Singleton<SiteSettingData>, public SiteSettingInfo {
 public:
  // Until the file is read, no balance counts as insufficient.
  SiteSettingData() { ShowInsufficientBalanceAmt = 0; }

  const Ref<::CustomJackpotData>& CustomJackpotInfo() const { return CustomJackpotData; }

  // Takes every value of the file, also the missing ones. Attribution settings that the build ships stay.
  void Take(const SiteSettingInfo& file);

  // For one value each; only some have a caller. They give the store back, so that calls chain.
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
  Self& UpdateCustomUrl(const QString& value) { return Set(CustomUrl, value); }
  Self& UpdatePromotionUrl(const QString& value) { return Set(PromotionUrl, value); }
  Self& UpdateIsOpenTreasureHunt(bool value) { return Set(IsOpenTreasureHunt, value); }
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
  Self& UpdateCustomJackpotInfo(const Ref<::CustomJackpotData>& value) {
    return Set(CustomJackpotData, value);
  }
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
