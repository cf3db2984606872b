/*
 * Fetches the announcements with a GET whose reply is read as a vector of records, and turns the
 * tick counts of their display times into site times.
 */
#include "services/news/PushNotificationService.h"

#include "core/api/ApiPaths.h"
#include "core/common/LocalTime.h"
#include "services/ServiceCall.h"
#include "services/Timestamps.h"

namespace {

// Here -1 becomes LocalTime::kFirst, for a missing end as well as a missing start, while 0 is
// converted like any other count.
SiteTime DisplayTime(int64_t ticks) {
  return ticks == -1 ? LocalTime::kFirst : SiteTimeOf(ticks);
}

}  // namespace

SiteTime PushNotificationData::DisplayStartTime() const {
  return DisplayTime(DisplayStartTimeTicks);
}

SiteTime PushNotificationData::DisplayEndTime() const {
  return DisplayTime(DisplayEndTimeTicks);
}

Task<ApiReply<std::vector<PushNotificationData>>> PushNotificationService::GetPushNotificationAsync() {
  return ServiceCall(ApiPaths::GetPushNotificationUrl)
      .FailsWith("apiOperation error ")
      .Get<std::vector<PushNotificationData>>();
}
