/*
 * Fetches the activities and unclaimed bonuses in one GET, passing Kept the cache key that
 * identifies this reply.
 */
#include "services/activity/offers/UnclaimedBonuses.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<ActivityAndUnReceiveBonusData>> GetActivityAndUnReceiveBonus() {
  return Call(ApiPaths::GetActivityAndUnReceiveBonus)
      .Kept(ActivityAndUnReceiveBonusCacheKey)
      .Get<ActivityAndUnReceiveBonusData>();
}

}  // namespace ActivityService
