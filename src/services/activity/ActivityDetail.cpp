/*
 * Fetches activities in full: one by its id, posted in a JSON object under the key activityId, or
 * the whole popup list, which takes no input.
 */
#include "services/activity/ActivityDetail.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<ActivityDetailData>> GetActivityDetailsAsync(const QString& activityId) {
  return Call(ApiPaths::GetActivityDetailsUrl)
      .Post<ActivityDetailData>(JsonValue::Object({{"activityId", activityId}}));
}
Task<ApiReply<std::vector<ActivityDetailData>>> GetActivityPopupAsync() {
  return Call(ApiPaths::GetActivityPopupUrl).Get<std::vector<ActivityDetailData>>();
}

}  // namespace ActivityService
