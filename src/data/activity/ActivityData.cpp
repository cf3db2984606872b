// The operations of ActivityData that store and look up. Those that ask the server are in
// ActivityDataFetching.cpp.

#include "data/activity/ActivityData.h"

#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "data/activity/PacketData.h"
#include "services/PlayerSession.h"
#include "services/account/CashVouchers.h"
#include "services/activity/ActivityHome.h"
#include "services/rewards/ActivityCall.h"

namespace {

// Caches a record as the reply to the service's next requests. A record that the cache holds already isn't
// stored anew: that would renew its time, and who asks often would never hear news.
template <class T>
void KeepAsReply(const QString& key, const Ref<T>& data) {
  if (!data) return;
  auto& cache = CacheFactory::GetInstance(CacheProvider::Memory);
  const auto kept = cache.GetCache<ApiReply<T>>(key);
  if (kept && !kept->IsExpired && Json::Write(kept->Value->Data) == Json::Write(data)) return;
  cache.SetCache(key, ApiReply<T>(ApiResult<T>::CreateCacheObj(data)), ServiceCall::kShortTime);
}

template <class T, class Test>
std::optional<T> FirstThatFits(const std::vector<T>& items, Test fits) {
  const auto found = std::ranges::find_if(items, fits);
  return found == items.end() ? std::nullopt : std::optional(*found);
}

// The preference that tells whether the player has dismissed a red dot. Null for a dot that can't be
// dismissed.
QString DismissalKeyOf(const ReddotActivitiesDetailData& dot) {
  using P = PreferenceData;
  const auto among = [&](std::initializer_list<P::Key> keys) {
    return std::ranges::count(keys, dot.BonusType) > 0 ? dot.BonusType : QString();
  };
  switch (dot.ActivityType) {
    case ActivityType::Seven_Day_Bonus:
      return P::ReddotSevenDayBonusKey;
    case ActivityType::AppDownload:
      return among(
          {P::ReddotAppDownloadFirstKey, P::ReddotAppDownloadSecondKey, P::ReddotAppDownloadThirdKey});
    case ActivityType::Three_Recharge_Bonus:
      return among(
          {P::ReddotThreeRechargeFirstKey, P::ReddotThreeRechargeSecondKey, P::ReddotThreeRechargeThirdKey});
    default:
      return {};
  }
}

Ref<ActivityInfoData> WithoutPlayer(const ActivityInfoData& info) {
  const auto site = Ref<ActivityInfoData>::Make(info);
  site->MyBoundsData.reset();
  if (const auto& rookie = info.RookieConfigData) {
    site->RookieConfigData = RookieConfigInfo{
        .IsActive = rookie->IsActive, .Amount = rookie->Amount, .ActivityId = rookie->ActivityId};
  }
  return site;
}

}  // namespace

ActivityData::ActivityData()
    : playerChanged_(PlayerSession::Changed().Subscribe([this] { ForgetPlayer(); })) {}

// The site's switches stay until the new player's data come, so that the lobby's entries don't blink.
void ActivityData::ForgetPlayer() {
  CashVoucherConfigData.reset();
  ActivityAndUnReceiveBonusData.reset();
  ActivityUnReceiveTipData.reset();
  FreezeBonusBonusCard.reset();
  PacketGrabTriggerDataList.clear();
  PacketGivenTriggerDataList.clear();
  if (ActivityInfoData) ActivityInfoData = WithoutPlayer(*ActivityInfoData);
  ReddotData.reset();
  ReddotDataChange.Raise();
}

void ActivityData::UpdateActivityInfoData(Ref<::ActivityInfoData> info) {
  ActivityInfoData = info;
  if (info && info->JackpotInfoData) {
    LobbyGameListData::Instance().CurrencyName = info->JackpotInfoData->CurrencyName;
    LobbyGameListData::Instance().StrCurrencyImg = info->JackpotInfoData->CurrencyImg;
  }
  KeepAsReply(ActivityService::ActivityInfoCacheKey, info);
}

void ActivityData::UpdateActivityUnReceiveTipData(Ref<ActivityUnReceiveTip> tip) {
  ActivityUnReceiveTipData = tip;
  KeepAsReply(ActivityService::ActivityUnReceiveTipCacheKey, tip);
}

void ActivityData::UpdateActivityAndUnReceiveBonusData(Ref<::ActivityAndUnReceiveBonusData> data) {
  ActivityAndUnReceiveBonusData = data;
  KeepAsReply(ActivityService::ActivityAndUnReceiveBonusCacheKey, data);
}

void ActivityData::UpdateReddotData(Ref<ReddotInfoData> dots) {
  ReddotData = dots;
  KeepAsReply(ActivityService::ReddotInfoCacheKey, dots);
}

void ActivityData::UpdateFreezeBonusBonusCard(Ref<AuditBonusCardsRecord> cards) {
  FreezeBonusBonusCard = cards;
  KeepAsReply(ActivityService::FreezeBonusBonusCardsKey, cards);
}

void ActivityData::UpdateProfitLossDisplayInfo(Ref<ProfitLossRechargeBonusResult> info) {
  KeepAsReply(ActivityService::ProfitLossDisplayInfoKey, info);
}

void ActivityData::UpdatePacketGrabTriggerDataList(std::vector<PacketGrabTrigger> triggers) {
  PacketGrabTriggerDataList = std::move(triggers);
  PacketData& packets = PacketData::Instance();
  packets.ClearPacketGrab();
  for (const PacketGrabTrigger& trigger : PacketGrabTriggerDataList) {
    const auto entry = packets.AddPacketGrab(trigger);
    if (packets.CheckGrabNeedShow(trigger)) packets.AddPacketUnitData(entry);
  }
}

void ActivityData::UpdatePacketGivenTriggerDataList(std::vector<PacketGivenTrigger> triggers) {
  PacketGivenTriggerDataList = std::move(triggers);
  PacketData& packets = PacketData::Instance();
  packets.ClearPacketGiven();
  for (const PacketGivenTrigger& trigger : PacketGivenTriggerDataList) {
    const auto entry = packets.AddPacketGiven(trigger);
    if (packets.CheckGivenNeedShow(trigger)) packets.AddPacketUnitData(entry);
  }
}

void ActivityData::CloseActivityData() {
  UpdateActivityInfoData({});
  lobbyActivityList_.clear();
}

ActivityData::Entry ActivityData::GetActivityDataByIdFromList(const QString& activityId) const {
  return GetActivityDataByIdFromList(QStringList{activityId});
}

ActivityData::Entry ActivityData::GetActivityDataByIdFromList(const QStringList& activityIds) const {
  return FirstThatFits(lobbyActivityList_,
                       [&](const auto& each) { return activityIds.contains(each.ActivityId); });
}

ActivityData::Entry ActivityData::GetActivityDataByTypeIdFromList(const QString& activityTypeId) const {
  return GetActivityDataByTypeIdFromList(QStringList{activityTypeId});
}

ActivityData::Entry ActivityData::GetActivityDataByTypeIdFromList(const QStringList& activityTypeIds) const {
  return FirstThatFits(lobbyActivityList_, [&](const auto& each) {
    return !each.ApiTypeId.isNull() && activityTypeIds.contains(each.ApiTypeId);
  });
}

ActivityData::Entry ActivityData::GetActivityDataByActivityTypeFromList(ActivityType activityType) const {
  return FirstThatFits(lobbyActivityList_, [&](const auto& each) { return each.Type == activityType; });
}

QString ActivityData::GetCustomUniversalAgentActivityId() const {
  const Entry agent =
      FirstThatFits(lobbyActivityList_, [](const auto& each) { return IsProxyActivityId(each.ActivityId); });
  return agent ? agent->ActivityId : QStringLiteral("");
}

bool ActivityData::IsProxyActivityId(const QString& activityId) {
  return activityId == SiteSettingData::Instance().CustomUniversalAgentActivityId;
}

std::optional<PacketGrabTrigger> ActivityData::GetPacketGrabTriggerDataList(const QString& activityId) const {
  return FirstThatFits(PacketGrabTriggerDataList,
                       [&](const auto& each) { return each.MessageId == activityId; });
}

Ref<ReddotInfoData> ActivityData::ActivityReddotData() const {
  if (!ReddotData) return {};
  const auto shown = Ref<ReddotInfoData>::Make(*ReddotData);
  shown->DetailDatas = GetReddotActivitiesDatas();
  return shown;
}

std::vector<ReddotActivitiesDetailData> ActivityData::GetReddotActivitiesDatas() const {
  if (!ReddotData) return {};
  auto dots = ReddotData->DetailDatas;
  std::erase_if(dots, [](const auto& dot) {
    const QString key = DismissalKeyOf(dot);
    return !key.isNull() && !PreferenceData::CheckReddotFlag(key);
  });
  return dots;
}

bool ReddotInfoData::CheckActivityReddot(ActivityType type, const QString& reddot) const {
  const bool hasDot = std::ranges::any_of(
      DetailDatas, [&](const auto& dot) { return dot.ActivityType == type && dot.BonusType == reddot; });
  return hasDot && (reddot.isEmpty() || PreferenceData::CheckReddotFlag(reddot));
}

bool ActivityData::IsProxyActivityRedDot() {
  return std::ranges::count(Instance().GetReddotActivitiesDatas(), ActivityType::Recommend,
                            &ReddotActivitiesDetailData::ActivityType) > 0;
}

bool ActivityData::IsEnableCashVoucherByRegister() const {
  return ActivityInfoData && ActivityInfoData->IsCashVoucher;
}

QString ActivityData::SportReWaterActivityId() const {
  return ActivityInfoData ? ActivityInfoData->SportReWaterActivityId : QString();
}

bool ActivityData::IsSignTaskActive() const {
  return ActivityInfoData && ActivityInfoData->IsParticipateSignInTask;
}

bool ActivityData::RedeemCodeStatus() const {
  return ActivityInfoData && ActivityInfoData->RedeemCodeStatusData &&
         ActivityInfoData->RedeemCodeStatusData->Status;
}

Ref<RegisterWheelInfo> ActivityData::RegisterWheelInfoData() const {
  return ActivityInfoData ? ActivityInfoData->RegisterWheelInfoData : nullptr;
}

Ref<RecommendWheel> ActivityData::RecommendWheelData() const {
  return ActivityInfoData ? ActivityInfoData->RecommendWheelData : nullptr;
}

Decimal ActivityData::JackpotPool() const {
  return ActivityInfoData && ActivityInfoData->JackpotInfoData ? ActivityInfoData->JackpotInfoData->PoolAmount
                                                               : Decimal();
}

void ActivityData::SetJackpotPool(const Decimal& amount) {
  if (!ActivityInfoData || !ActivityInfoData->JackpotInfoData)
    return Forget("the jackpot's pool", FetchJackpotPool());
  if (amount == JackpotPool()) return;
  ActivityInfoData = Ref<::ActivityInfoData>::Make(*ActivityInfoData);
  ActivityInfoData->JackpotInfoData = Ref<JackpotInfo>::Make(*ActivityInfoData->JackpotInfoData);
  ActivityInfoData->JackpotInfoData->PoolAmount = amount;
  JackpotPoolChange.Raise();
}

bool ActivityData::IsRegisterWheelAward(const Ref<RegisterWheelDetail>& data) {
  return data && (data->PlatformAmount > Decimal() || data->WalletAmount > Decimal());
}

bool ActivityData::IsCashVoucherAward(const Ref<::CashVoucherConfigData>& config) const {
  if (!config || !IsEnableCashVoucherByRegister()) return false;
  if (config->GiveAwayType == GiveAwayType::RATE) return config->RegisterRate > Decimal();
  return config->GiveAwayType == GiveAwayType::FIXED && config->RegisterAmount > Decimal();
}

bool ActivityData::IsRegisterWheelAwardThereAtLeastOne(const Ref<RegisterWheelDetail>& data,
                                                       const Ref<::CashVoucherConfigData>& config) const {
  return IsRegisterWheelAward(data) || IsCashVoucherAward(config);
}
