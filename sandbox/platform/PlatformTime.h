#pragma once

// The platform's clock, in Unix milliseconds. A control moves it ahead, so that tomorrow needn't be waited
// for.

#include <QString>
#include <limits>

struct Period {
  qint64 From = 0;
  qint64 Until = std::numeric_limits<qint64>::max();  // the first moment that is no longer in it

  bool Holds(qint64 time) const { return time >= From && time < Until; }
};

namespace PlatformTime {

inline constexpr qint64 kMinute = 60'000;
inline constexpr qint64 kHour = 60 * kMinute;
inline constexpr qint64 kDay = 24 * kHour;

qint64 Now();
// A day in the site's zone: 0 is today, -1 yesterday.
Period Day(int fromToday = 0);
// Monday to Sunday.
Period Week(int fromThisWeek = 0);
Period Month(int fromThisMonth = 0);
// In the site's zone, such as "yyyy-MM-dd".
QString Format(qint64 time, const QString& pattern);
// -1 when the text doesn't follow the pattern.
qint64 Parse(const QString& text, const QString& pattern);

void Advance(qint64 milliseconds);
// "GMT+05:30"
void SetZone(const QString& zone);
void Reset();

}  // namespace PlatformTime
