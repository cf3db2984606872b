#pragma once

// SiteSettingData holds the options of the site's setting file on the asset host.

#include "core/common/Singleton.h"
#include "services/site/SiteSettingInfo.h"

class SiteSettingData : public Singleton<SiteSettingData>, public SiteSettingInfo {
 public:
  // Until the file has been read, no balance counts as insufficient.
  SiteSettingData() { ShowInsufficientBalanceAmt = 0; }

  const Ref<::CustomJackpotData>& CustomJackpotInfo() const { return CustomJackpotData; }

  // Replaces all values by the file's, and by defaults where the file has none. Only tracking settings that
  // came with the build stay.
  void Take(const SiteSettingInfo& file);

  // Each of these sets one value and gives the store back, so that calls chain. The client calls only
  // UpdateUserTracking and UpdateGameName.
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
  // Puts the name into LobbyGameListData, too.
  Self& UpdateGameName(const QString& value);

  void Clear() { CustomUrl.clear(); }

 private:
  template <class T>
  Self& Set(T& field, const T& value) {
    field = value;
    return *this;
  }
};
