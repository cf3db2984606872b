/*
 * Shifts the system clock by two offsets: ahead moves the present, and zoneOffset turns UTC into
 * the site's wall time. Times that callers pass or get are Unix milliseconds, so the zone is added
 * just before a date is cut out and taken off again after it. Reset brings back the present but
 * keeps the zone.
 */
#include "platform/PlatformTime.h"

#include <QDateTime>

namespace PlatformTime {
namespace {

qint64 ahead = 0;
qint64 zoneOffset = 0;

QDateTime OnSiteClock(qint64 time) {
  return QDateTime::fromMSecsSinceEpoch(time + zoneOffset, Qt::UTC);
}

}  // namespace

qint64 Now() {
  return QDateTime::currentMSecsSinceEpoch() + ahead;
}

Period Day(int fromToday) {
  // The division cuts to midnight on the site's clock. At +05:30 a day therefore starts at 18:30
  // UTC of the day before.
  const qint64 start = ((Now() + zoneOffset) / kDay + fromToday) * kDay - zoneOffset;
  return {start, start + kDay};
}

Period Week(int fromThisWeek) {
  // Qt counts Monday as 1, so on a Wednesday (3) this asks for Day(-2).
  const qint64 start = Day(1 - OnSiteClock(Now()).date().dayOfWeek() + 7 * fromThisWeek).From;
  return {start, start + 7 * kDay};
}

Period Month(int fromThisMonth) {
  const QDate today = OnSiteClock(Now()).date();
  const QDate first = today.addDays(1 - today.day()).addMonths(fromThisMonth);
  const qint64 start = Day(static_cast<int>(today.daysTo(first))).From;
  return {start, start + first.daysInMonth() * kDay};
}

QString Format(qint64 time, const QString& pattern) {
  return OnSiteClock(time).toString(pattern);
}

qint64 Parse(const QString& text, const QString& pattern) {
  const QDateTime read = QDateTime::fromString(text, pattern);
  return read.isValid() ? QDateTime(read.date(), read.time(), Qt::UTC).toMSecsSinceEpoch() - zoneOffset : -1;
}

void Advance(qint64 milliseconds) {
  ahead += milliseconds;
}

void SetZone(const QString& zone) {
  const qint64 distance = zone.mid(4, 2).toInt() * kHour + zone.mid(7, 2).toInt() * kMinute;
  zoneOffset = zone.contains('-') ? -distance : distance;
}

void Reset() {
  ahead = 0;
}

}  // namespace PlatformTime
