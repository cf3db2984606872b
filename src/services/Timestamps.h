#pragma once

// The server's stamps, in Unix milliseconds, as the site's time. Records differ in what a missing one means.

#include "core/common/LocalTime.h"

// A stamp of 0 is the start of 1970 in the site's zone. Defined in LobbyGameListData.cpp.
SiteTime SiteTimeOf(int64_t timestamp);
// A stamp below 1 gives the earliest date there is.
inline SiteTime SiteTimeOrMinimum(int64_t timestamp) {
  return timestamp < 1 ? LocalTime::kFirst : SiteTimeOf(timestamp);
}
