#pragma once

// The server's stamps, in Unix milliseconds, as the site's time. Records differ in what a missing one means.

#include "core/common/LocalTime.h"

// 0 is the start of 1970, moved into the site's zone, which LobbyGameListData knows.
SiteTime SiteTimeOf(int64_t timestamp);
// Below 1 is the earliest date there is.
inline SiteTime SiteTimeOrMinimum(int64_t timestamp) {
  return timestamp < 1 ? LocalTime::kFirst : SiteTimeOf(timestamp);
}
