#pragma once

// How the time of a lottery's draw is written.

#include <QString>

#include "engine/Clock.h"
#include "services/jackpot/JackpotLotteryPoolTimeType.h"

namespace DrawPeriod {

// "Hourly", and for a kind that is new here what the server calls it.
QString Name(JackpotLotteryPoolTimeType type, const QString& givenName = {});
// Of a draw that is open: a day or a month is the one in which it will be drawn.
QString OfOpen(JackpotLotteryPoolTimeType type, SiteTime start, SiteTime end);
// Of one that is over.
QString OfPast(JackpotLotteryPoolTimeType type, SiteTime start, SiteTime end);
// "9.00-10.00" becomes "09:00-10:00"; what is no pair of such times stays.
QString TryFormatRange(const QString& input);

}  // namespace DrawPeriod
