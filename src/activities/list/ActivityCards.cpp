/*
 * Pure rules for the activity list's cards, free of any window: the caller supplies the red dot
 * test and the current time.
 */
#include "activities/list/ActivityCards.h"

#include "kit/activity/HorizontalActivityMenu.h"

namespace ActivityCards {

std::vector<ActivityListData> Arrange(const std::vector<ActivityListData>& activities,
                                      const HasRedDot& hasRedDot) {
  std::vector<ActivityListData> cards;
  for (const ActivityListData& activity : activities) {
    // Each dotted activity goes to the very front, which reverses their order: A, B with a dot, C,
    // D with a dot become D, B, A, C.
    if (!BelongsToAgentCentre(activity.Type))
      cards.insert(hasRedDot(activity) ? cards.begin() : cards.end(), activity);
  }
  return cards;
}

std::optional<SiteTime> GrabEnd(const PacketGrabTrigger& trigger, SiteTime now) {
  using namespace std::chrono;
  if (trigger.StartTime.empty() || trigger.EndTime.empty()) return std::nullopt;
  const auto today = [now](const std::vector<int32_t>& time) -> SiteTime {
    // The minutes may be left out: {9} means 09:00 and {9, 30} means 09:30.
    return floor<days>(now) + hours(time[0]) + minutes(time.size() > 1 ? time[1] : 0);
  };
  const SiteTime end = today(trigger.EndTime);
  // The start belongs to the time and the end doesn't. From 10:00 to 12:30, 10:00 gives an end and
  // 12:30 gives none.
  return now >= today(trigger.StartTime) && now < end ? std::optional(end) : std::nullopt;
}

}  // namespace ActivityCards
