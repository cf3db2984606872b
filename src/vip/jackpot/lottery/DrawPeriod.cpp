/*
 * Writes a draw's kind and period as text. OfOpen and OfPast share RangeText and differ in the
 * moment they pass as the one that names a day or month. OfPast also sends its result through
 * TryFormatRange, which pads clock times.
 */
#include "vip/jackpot/lottery/DrawPeriod.h"

#include <QRegularExpression>

#include "ui/UIComponent.h"
#include "ui/text/Moment.h"

namespace DrawPeriod {
namespace {

using Type = JackpotLotteryPoolTimeType;
// The server names a period's last second as its end. The next period begins this much later.
constexpr std::chrono::seconds kToNextPeriod{1};

// Only day and month use the last argument; hour and week are written from start and end.
QString RangeText(Type type, SiteTime start, SiteTime end, SiteTime named) {
  switch (type) {
    case Type::hour:
      return Moment::Hour(start) + '-' + Moment::Hour(end);
    case Type::day:
      return Moment::DayOfYear(named);
    case Type::week:
      // A week that ends on the 9th at 23:59:59 is written as ending on the 10th.
      return Moment::DayOfYear(start) + '-' + Moment::DayOfYear(end + kToNextPeriod);
    case Type::month:
      return Moment::Month(named);
    default:
      return {};
  }
}

}  // namespace

QString Name(Type type, const QString& givenName) {
  switch (type) {
    case Type::hour:
      return TextOf("JackpotLotteryHour");
    case Type::day:
      return TextOf("JackpotLotteryDay");
    case Type::week:
      return TextOf("JackpotLotteryWeek");
    case Type::month:
      return TextOf("JackpotLotteryMonth");
    default:
      return givenName;
  }
}

QString OfOpen(Type type, SiteTime start, SiteTime end) {
  // A daily draw that ends on the 5th at 23:59:59 is named by the 6th here, but by the 5th in
  // OfPast.
  return RangeText(type, start, end, end + kToNextPeriod);
}

QString OfPast(Type type, SiteTime start, SiteTime end) {
  return TryFormatRange(RangeText(type, start, end, end));
}

QString TryFormatRange(const QString& input) {
  // Hours run from 0 to 23 in one or two digits, minutes from 00 to 59 in exactly two.
  // "24.00-1.00" therefore doesn't match and is returned unchanged.
  static const QRegularExpression kTimes(R"(^([01]?\d|2[0-3])[.:]([0-5]\d)-([01]?\d|2[0-3])[.:]([0-5]\d)$)");
  const QRegularExpressionMatch times = kTimes.match(input);
  if (!times.hasMatch()) return input;
  const auto part = [&](int index) { return times.captured(index).rightJustified(2, u'0'); };
  return QStringLiteral("%1:%2-%3:%4").arg(part(1), part(2), part(3), part(4));
}

}  // namespace DrawPeriod
