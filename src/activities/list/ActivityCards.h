#pragma once

// Which cards the activity list shows, in which order, and what they carry.

#include "services/activity/ActivityList.h"
#include "services/activity/offers/RedPackets.h"

namespace ActivityCards {

using HasRedDot = std::function<bool(const ActivityListData&)>;

// Those with a red dot come first, the last of them foremost. The agent centre's have no card.
std::vector<ActivityListData> Arrange(const std::vector<ActivityListData>& activities,
                                      const HasRedDot& hasRedDot);
// The end of today's time for grabbing packets; none unless that time is now.
std::optional<SiteTime> GrabEnd(const PacketGrabTrigger& trigger, SiteTime now);

}  // namespace ActivityCards
