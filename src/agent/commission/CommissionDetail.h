#pragma once

#include "data/activity/ActivityData.h"
#include "services/activity/ActivityDetail.h"

// Of the site's commission activity; none when it has none, or after a failure.
inline Task<Ref<ActivityDetailData>> CommissionDetail() {
  ActivityData& activities = ActivityData::Instance();
  const auto listed = activities.GetActivityDataByActivityTypeFromList(ActivityType::Commission);
  return activities.GetActivityDetailsAsync(listed ? listed->ActivityId : QString());
}
