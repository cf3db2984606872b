#include "services/activity/ActivityInfo.h"

#include "services/activity/ActivityCall.h"

Task<ApiReply<ActivityInfoData>> ActivityService::ActivityInfoAsync() {
  return Call(ApiPaths::ActivityInfoUrl).AsForm().Kept(ActivityInfoCacheKey).Get<ActivityInfoData>();
}
