#include "services/Timestamps.h"

#include "core/common/LocalTime.h"
#include "data/LobbyGameListData.h"

SiteTime SiteTimeOf(int64_t timestamp) {
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(timestamp);
}

SiteTime SiteTimeOrMinimum(int64_t timestamp) {
  return timestamp < 1 ? LocalTime::kFirst : SiteTimeOf(timestamp);
}
