#include "services/activity/ReddotInfo.h"

#include "data/PreferenceData.h"
#include "services/rewards/ActivityCall.h"

bool ReddotInfoData::CheckActivityReddot(ActivityType type, const QString& reddot) const {
  const bool hasDot = std::ranges::any_of(
      DetailDatas, [&](const auto& dot) { return dot.ActivityType == type && dot.BonusType == reddot; });
  return hasDot && (reddot.isEmpty() || PreferenceData::CheckReddotFlag(reddot));
}

int32_t ReddotInfoData::GetGiveawayCount() const {
  return static_cast<int32_t>(std::ranges::count_if(DetailDatas, [](const auto& dot) {
    return dot.ActivityType == ActivityType::Profit_Loss || dot.ActivityType == ActivityType::Rebate_Water ||
           dot.ActivityType == ActivityType::Reback_Water;
  }));
}

Task<ApiReply<ReddotInfoData>> ActivityService::GetReddotInfoAsync() {
  return Call(ApiPaths::GetReddotInfoUrl).AsForm().Kept(ReddotInfoCacheKey).Get<ReddotInfoData>();
}
