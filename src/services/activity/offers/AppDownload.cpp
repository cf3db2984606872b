/*
 * Sends a stage's id in a POST marked Once and gives back the reward data.
 */
#include "services/activity/offers/AppDownload.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<ActivityReceiveRewardData>> AppdownloadApplyAsync(const QString& id) {
  return Call(ApiPaths::AppdownloadApplyUrl).Once().Post<ActivityReceiveRewardData>(IdRequestData{id});
}

}  // namespace ActivityService
