#pragma once

// Decides which cards the activity list shows, in which order, and until when a card counts down.

#include "services/activity/ActivityList.h"
#include "services/activity/offers/RedPackets.h"

namespace ActivityCards {

using HasRedDot = std::function<bool(const ActivityListData&)>;

// The activities that have a card, in the cards' order: those with a red dot first, the last of them
// foremost. Activities of the agent centre have no card.
std::vector<ActivityListData> Arrange(const std::vector<ActivityListData>& activities,
                                      const HasRedDot& hasRedDot);
// The end of today's time for grabbing packets; none unless that time is now.
std::optional<SiteTime> GrabEnd(const PacketGrabTrigger& trigger, SiteTime now);

}  // namespace ActivityCards
