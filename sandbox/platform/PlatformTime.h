#pragma once

// The platform's clock, in Unix milliseconds. A control can move it ahead, to see what happens on the next
// day.

#include <QString>
#include <limits>

struct Period {
  qint64 From = 0;
  qint64 Until = std::numeric_limits<qint64>::max();  // the first moment after the period

  bool Holds(qint64 time) const { return time >= From && time < Until; }
};

namespace PlatformTime {

inline constexpr qint64 kMinute = 60'000;
inline constexpr qint64 kHour = 60 * kMinute;
inline constexpr qint64 kDay = 24 * kHour;

qint64 Now();
// A day in the site's zone: 0 is today, -1 yesterday.
Period Day(int fromToday = 0);
// A week from Monday to Sunday: 0 is the present one, -1 the last.
Period Week(int fromThisWeek = 0);
Period Month(int fromThisMonth = 0);
// Writes a time in the site's zone by a pattern such as "yyyy-MM-dd".
QString Format(qint64 time, const QString& pattern);
// The time that the text names, or -1 when it doesn't follow the pattern.
qint64 Parse(const QString& text, const QString& pattern);

void Advance(qint64 milliseconds);
// Sets the site's time zone, such as "GMT+05:30".
void SetZone(const QString& zone);
void Reset();

}  // namespace PlatformTime
