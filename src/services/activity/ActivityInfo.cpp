/*
 * Fetches the activity settings by a form GET and keeps the reply under ActivityInfoCacheKey.
 */
#include "services/activity/ActivityInfo.h"

#include "services/rewards/ActivityCall.h"

Task<ApiReply<ActivityInfoData>> ActivityService::ActivityInfoAsync() {
  return Call(ApiPaths::ActivityInfoUrl).AsForm().Kept(ActivityInfoCacheKey).Get<ActivityInfoData>();
}
