/*
 * Fetches the red dots, kept under ReddotInfoCacheKey, and counts the giveaways among them.
 */
#include "services/activity/ReddotInfo.h"

#include "services/rewards/ActivityCall.h"

int32_t ReddotInfoData::GetGiveawayCount() const {
  // Counts entries, not kinds: two Profit_Loss dots and one Rebate_Water give 3.
  return static_cast<int32_t>(std::ranges::count_if(DetailDatas, [](const auto& dot) {
    return dot.ActivityType == ActivityType::Profit_Loss || dot.ActivityType == ActivityType::Rebate_Water ||
           dot.ActivityType == ActivityType::Reback_Water;
  }));
}

Task<ApiReply<ReddotInfoData>> ActivityService::GetReddotInfoAsync() {
  return Call(ApiPaths::GetReddotInfoUrl).AsForm().Kept(ReddotInfoCacheKey).Get<ReddotInfoData>();
}
