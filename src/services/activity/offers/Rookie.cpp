/*
 * Claims the new player's bonus with a POST that carries no body and is marked Once.
 */
#include "services/activity/offers/Rookie.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<ActivityReceiveRewardData>> GetRookieRewardAsync() {
  return Call(ApiPaths::RookieApply).Once().Post<ActivityReceiveRewardData>();
}

}  // namespace ActivityService
