#pragma once

// Days and times as every screen writes them: with day and month in the order of the site's currency, the
// rest as its language has it. The time is the site's already.

#include <QString>

#include "engine/Clock.h"

namespace Moment {

// "27/12/2026 14:30:05"
QString Text(SiteTime time);
// "27/12/2026"
QString Day(SiteTime time);
// "14:30"
QString Hour(SiteTime time);
// "27/12", and "27/12 14:30", where the year goes without saying
QString DayOfYear(SiteTime time);
QString HourOfYear(SiteTime time);
// "12/2026"
QString Month(SiteTime time);

}  // namespace Moment
