#include "vip/jackpot/lottery/DrawPeriod.h"

#include <QRegularExpression>

#include "data/LobbyGameListData.h"
#include "ui/UIComponent.h"
#include "ui/text/PatternExtensions.h"

namespace DrawPeriod {
namespace {

using Type = JackpotLotteryPoolTimeType;
// A period ends with its last second.
constexpr std::chrono::seconds kToNextPeriod{1};

QString RangeText(Type type, SiteTime start, SiteTime end, SiteTime named) {
  using PatternExtensions::ToCustomString;
  const LobbyGameListData& site = LobbyGameListData::Instance();
  switch (type) {
    case Type::hour:
      return ToCustomString(start, "t") + '-' + ToCustomString(end, "t");
    case Type::day:
      return ToCustomString(named, site.MonthDayPattern());
    case Type::week:
      return ToCustomString(start, site.MonthDayPattern()) + '-' +
             ToCustomString(end + kToNextPeriod, site.MonthDayPattern());
    case Type::month:
      return ToCustomString(named, site.YearMonthPattern());
    default:
      return {};
  }
}

}  // namespace

QString Name(Type type) {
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
      return QStringLiteral("default");
  }
}

QString OfOpen(Type type, SiteTime start, SiteTime end) {
  return RangeText(type, start, end, end + kToNextPeriod);
}

QString OfPast(Type type, SiteTime start, SiteTime end) {
  return TryFormatRange(RangeText(type, start, end, end));
}

QString TryFormatRange(const QString& input) {
  static const QRegularExpression kTimes(R"(^([01]?\d|2[0-3])[.:]([0-5]\d)-([01]?\d|2[0-3])[.:]([0-5]\d)$)");
  const QRegularExpressionMatch times = kTimes.match(input);
  if (!times.hasMatch()) return input;
  const auto part = [&](int index) { return times.captured(index).rightJustified(2, u'0'); };
  return QStringLiteral("%1:%2-%3:%4").arg(part(1), part(2), part(3), part(4));
}

}  // namespace DrawPeriod
