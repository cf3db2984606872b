#pragma once

// How the time of a lottery's draw is written.

#include <QString>

#include "engine/Clock.h"
#include "services/jackpot/JackpotLotteryPoolTimeType.h"

namespace DrawPeriod {

// The name of a kind of draw, such as "Hourly". A kind that this client doesn't know goes by the server's
// name.
QString Name(JackpotLotteryPoolTimeType type, const QString& givenName = {});
// The period of a draw that is open. The day or month that it names is the one in which the draw takes place.
QString OfOpen(JackpotLotteryPoolTimeType type, SiteTime start, SiteTime end);
// The period of a draw that is over.
QString OfPast(JackpotLotteryPoolTimeType type, SiteTime start, SiteTime end);
// "9.00-10.00" becomes "09:00-10:00"; what is no pair of such times stays.
QString TryFormatRange(const QString& input);

}  // namespace DrawPeriod
