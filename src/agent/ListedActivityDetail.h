#pragma once

#include "data/activity/ActivityData.h"
#include "services/activity/ActivityDetail.h"

// The details of the site's activity of that type. Null when the site has none, or after a failure.
inline Task<Ref<ActivityDetailData>> ListedActivityDetail(ActivityType type) {
  ActivityData& activities = ActivityData::Instance();
  const auto listed = activities.GetActivityDataByActivityTypeFromList(type);
  return activities.GetActivityDetailsAsync(listed ? listed->ActivityId : QString());
}
