#pragma once

// Days and times as every screen writes them: in the order of the site's culture. The time is the site's
// already.

#include <QString>

#include "engine/Clock.h"

namespace Moment {

// "12/27/2026 2:30:05 PM"
QString Text(SiteTime time);
// "12/27/2026"
QString Day(SiteTime time);
// "2:30 PM"
QString Hour(SiteTime time);
// "12/27", and "12/27 2:30 PM", where the year goes without saying
QString DayOfYear(SiteTime time);
QString HourOfYear(SiteTime time);
// "12/2026"
QString Month(SiteTime time);

}  // namespace Moment
