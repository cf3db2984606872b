/*
 * Writes a site time by choosing a pattern and leaving the rest to PatternExtensions: fixed codes
 * for the full date and the hour, and patterns that LobbyGameListData gives at each call for the
 * shorter dates.
 */
#include "ui/text/Moment.h"

#include "data/LobbyGameListData.h"
#include "ui/text/PatternExtensions.h"

using PatternExtensions::ToCustomString;

namespace Moment {

QString Text(SiteTime time) {
  return ToCustomString(time, "G");
}

QString Day(SiteTime time) {
  return ToCustomString(time, "d");
}

QString Hour(SiteTime time) {
  return ToCustomString(time, "t");
}

QString DayOfYear(SiteTime time) {
  return ToCustomString(time, LobbyGameListData::Instance().MonthDayPattern());
}

QString HourOfYear(SiteTime time) {
  return ToCustomString(time, LobbyGameListData::Instance().MonthDayTimePattern());
}

QString Month(SiteTime time) {
  return ToCustomString(time, LobbyGameListData::Instance().YearMonthPattern());
}

}  // namespace Moment
