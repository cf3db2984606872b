/*
 * Runs the referral wheel against the server in two steps: a spin gives a record id, and redeeming
 * sends this id back. Both steps are marked Once because they change something, while the reads
 * aren't.
 */
#include "services/activity/referral/ReferralWheel.h"

#include "services/Timestamps.h"
#include "services/rewards/ActivityCall.h"

SiteTime RecommendWheelPlayerInfo::NextSpinTime() const {
  return SiteTimeOrMinimum(NextSpinTimeTicks);
}

namespace ActivityService {

// Keep the RecordId of the reply, since GetRecommendRouletteRedeemAsync can't name the spin
// without it.
Task<ApiReply<RecommendWheelSpinResult>> GetRecommendRouletteSpinAsync() {
  return Call(ApiPaths::GetRecommendRouletteSpinUrl).AsForm().Once().Get<RecommendWheelSpinResult>();
}

Task<ApiReply<bool>> GetRecommendRouletteRedeemAsync(const QString& recordId) {
  return Call(ApiPaths::GetRecommendRouletteRedeemUrl)
      .AsForm()
      .Query("recordId", recordId)
      .Once()
      .Get<bool>();
}

// A plain read, so it can be repeated to refresh the counts after a spin.
Task<ApiReply<RecommendWheelPlayerInfo>> GetRecommendRoulettePlayerInfoAsync() {
  return Call(ApiPaths::GetRecommendRoulettePlayerInfoUrl).AsForm().Get<RecommendWheelPlayerInfo>();
}

Task<ApiReply<std::vector<Tavlo::Services::RecommendTagCellData>>> RecommendWheelRanksAsync() {
  return Call(ApiPaths::RecommendWheelRankUrl)
      .AsForm()
      .Get<std::vector<Tavlo::Services::RecommendTagCellData>>();
}

}  // namespace ActivityService
