/*
 * Turns the -1 markers of a wheel's state into a time and one of three states; a non-empty
 * NotReachedDrawCount outranks a next time, which outranks a draw count.
 */
#include "services/activity/vip/DrawStateData.h"

#include "core/common/LocalTime.h"
#include "services/Timestamps.h"

SiteTime DrawStateData::NextTime() const {
  return NextTimeTicks == -1 ? LocalTime::kFirst : SiteTimeOf(NextTimeTicks);
}

VIPLevelToDrawState DrawStateData::State() const {
  if (!NotReachedDrawCount.isEmpty()) return VIPLevelToDrawState::NotReachedDraw;
  if (NextTimeTicks != -1) return VIPLevelToDrawState::NextTime;
  return CanDrawCount != -1 ? VIPLevelToDrawState::CanDraw : VIPLevelToDrawState::NotReachedDraw;
}
