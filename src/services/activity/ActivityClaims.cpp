/*
 * Reads the rewards that wait for the player and the history of awards, and claims single rewards
 * by id. The reads can be repeated, while the three claims are marked Once because each one pays
 * out. Callers take the id for a claim from a record they fetched before.
 */
#include "services/activity/ActivityClaims.h"

#include "services/Timestamps.h"
#include "services/rewards/ActivityCall.h"

std::optional<UnReceiveBonusResultData> UnReceiveBonusRecordData::BonusResultData() const {
  // The two optionals tell apart text that can't be read and text that reads as null. value_or
  // folds both into None, so callers have one case to check. The text is parsed again on each
  // call.
  return Json::TryRead<std::optional<UnReceiveBonusResultData>>(BonusResultDataString).value_or(std::nullopt);
}

SiteTime RebackWaterAndProfitLossAwardRecordData::DayDate() const {
  return SiteTimeOrMinimum(DayDateTicks);
}

namespace ActivityService {

Task<ApiReply<ActivityUnReceiveTip>> GetActivityUnReceiveTipAsync() {
  return Call(ApiPaths::GetActivityUnReceiveTipUrl)
      .AsForm()
      .Kept(ActivityUnReceiveTipCacheKey)
      .Get<ActivityUnReceiveTip>();
}
Task<ApiReply<std::vector<UnReceiveBonusRecordData>>> GetGiveawayList() {
  return Call(ApiPaths::GetUnReceiveBonusRecordList)
      .MayGiveNone()
      .Post<std::vector<UnReceiveBonusRecordData>>();
}
Task<ApiReply<std::vector<RebackWaterAndProfitLossAwardRecordData>>> HistoryAwardRecordAsync(
    const QString& activityId) {
  return Call(ApiPaths::HistoryAwardRecordUrl)
      .Post<std::vector<RebackWaterAndProfitLossAwardRecordData>>(IdRequestData{activityId});
}

Task<ApiReply<ActivityReceiveRewardData>> ReceiveBonus(const QString& recordId) {
  // This claim alone also accepts a reply without a result; the two below don't.
  return Call(ApiPaths::ReceiveBonus)
      .Once()
      .MayGiveNone()
      .Post<ActivityReceiveRewardData>(IdRequestData{recordId});
}
Task<ApiReply<ActivityReceiveRewardData>> EffectiveReceiveAwardAsync(const QString& awardId) {
  return Call(ApiPaths::EffectiveReceiveAwardUrl)
      .Once()
      .Post<ActivityReceiveRewardData>(IdRequestData{awardId});
}
Task<ApiReply<ActivityReceiveRewardData>> RebateWaterReceiveAwardAsync(const QString& awardId) {
  return Call(ApiPaths::ReceiveRebateWater).Once().Post<ActivityReceiveRewardData>(IdRequestData{awardId});
}

}  // namespace ActivityService
