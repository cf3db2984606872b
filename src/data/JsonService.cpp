#include "data/JsonService.h"

#include "core/api/ApiOperation.h"
#include "core/assets/FilePathMgr.h"
#include "data/SiteSettingData.h"
#include "engine/assets/AssetNetworking.h"

namespace {

// Takes every value of the document, also the missing ones.
void Store(const SiteSettingInfo& info) {
  auto& store = SiteSettingData::Instance();
  store.UpdateAppDomain(info.AppDomain)
      .UpdateRecommendWheelType(info.RecommendWheelType)
      .UpdateSlotRebateWaterActivityTypeId(info.SlotRebateWaterActivityTypeId)
      .UpdateCustomUniversalAgent(info.CustomUniversalAgentActivityId)
      .UpdateSpecialGameLuckySportsId(info.SpecialGameLuckySportsId)
      .UpdateSpecialGameLuckySportsHost(info.SpecialGameLuckySportsHost)
      .UpdateCustomUrl(info.CustomUrl)
      .UpdatePromotionUrl(info.PromotionUrl)
      .UpdateIsOpenTreasureHunt(info.IsOpenTreasureHunt)
      .UpdateTreasureHuntTermsAmount(info.TreasureHuntTermsAmount)
      .UpdateThreeRechargeBetDays(info.ThreeRechargeBetDays)
      .UpdateGameName(info.GameName)
      .UpdateImageTemplateCode(info.ImageTemplateCode)
      .UpdateSupportsLanguages(info.SupportsLanguages)
      .UpdateOtherLinkInfoDic(info.OtherLinkInfoDic)
      .UpdateEnableCollapseButtonList(info.EnableCollapseButtonList)
      .UpdateEnableFloatButtonList(info.EnableFloatButtonList)
      .UpdateShowInsufficientBalanceAmt(info.ShowInsufficientBalanceAmt)
      .UpdateCustomJackpotInfo(info.CustomJackpotData)
      .UpdateDefaultLineDetectionData(info.DefaultLineDetectionData)
      .UpdateEnableBonusSoundEffects(info.EnableBonusSoundEffects)
      .UpdateLobbyQuickBars(info.LobbyQuickBars);
  // Attribution settings that the build ships win.
  if (!store.UserTrackingData || store.UserTrackingData->IsEmpty())
    store.UpdateUserTracking(info.UserTrackingData);
}

}  // namespace

Task<bool> JsonService::LoadSiteSettingInfo() {
  const QString location = FilePathMgr::GetSiteSettingPath();
  bool isAnswered = false;
  try {
    const auto operation = ApiOperation::Create(location, true)->Events(false, false);
    operation->Request().Timeout = AssetNetworking::REQ_TIMEOUT_SECONDS;
    const auto response = co_await operation->Get();
    isAnswered = response->Status == 404;
    if (response->IsError) throw std::runtime_error(response->ErrorMessage.toStdString());
    const auto info = co_await response->JsonAsync<SiteSettingInfo>();
    Store(*info);
    isAnswered = true;
  } catch (...) {
    Console::Error(QStringLiteral("LoadSiteSettingInfo - Error fetching JSON: %1 , %2")
                       .arg(DescribeError(std::current_exception()), location));
  }
  co_return isAnswered;
}
