/*
 * Reads one page of the player's referral rewards; unlike the record calls of the referral centre,
 * the page goes into the query of a GET.
 */
#include "services/activity/referral/Referrals.h"

#include "services/Timestamps.h"
#include "services/rewards/ActivityCall.h"

SiteTime RecommendRewardDetailsData::ReceiveTime() const {
  return SiteTimeOrMinimum(ReceiveTimeTicks);
}

namespace ActivityService {

Task<ApiReply<RecommendRecordData>> RecommendRecordAsync(int32_t pageNo, int32_t pageSize) {
  return Call(ApiPaths::RecommendRecordUrl)
      .Query("pageNo", pageNo)
      .Query("pageSize", pageSize)
      .Get<RecommendRecordData>();
}

}  // namespace ActivityService
