/*
 * Turns raw message texts and times into what the player reads. Days are compared in the site's
 * time, and the written forms of a time come from Moment and PatternExtensions. A time that is
 * missing or can't be converted becomes an empty text rather than an error.
 */
#include "messages/news/NewsTexts.h"

#include <QRegularExpression>

#include "core/common/VersionInfo.h"
#include "data/LobbyGameListData.h"
#include "ui/UIComponent.h"
#include "ui/text/HtmlToRichText.h"
#include "ui/text/Moment.h"
#include "ui/text/PatternExtensions.h"
#include "ui/text/TextExtensions.h"

namespace {

std::chrono::sys_days SiteDayOf(SiteTime time) {
  return std::chrono::sys_days(std::chrono::floor<std::chrono::days>(time.time_since_epoch()));
}

}  // namespace

QString NewsTexts::Readable(const QString& text) {
  // Matches a backslash, a capital U and eight hex digits that begin with three zeros: \U0001F600
  // gives 0x1F600. The number can't exceed 0xFFFFF.
  static const QRegularExpression escape(QStringLiteral(R"(\\U(000[0-9a-fA-F]{5}))"));
  const QString escaped = TextExtensions::ToUTF32FromPair(HtmlToRichText::ToPlainText(text));
  QString readable;
  qsizetype done = 0;
  for (auto matches = escape.globalMatch(escaped); matches.hasNext();) {
    const QRegularExpressionMatch match = matches.next();
    const char32_t character = match.captured(1).toUInt(nullptr, 16);
    readable += escaped.mid(done, match.capturedStart() - done);
    // Each escape is put in as it stands: two in a row may be the surrogate halves of one character.
    readable += QStringView(QChar::fromUcs4(character));
    done = match.capturedEnd();
  }
  // Adds what follows the last escape, or the whole text when there was none.
  return readable + escaped.mid(done);
}

QString NewsTexts::PublishTime(const NewsCenterUnitData& category, SiteTime now) {
  using std::chrono::year_month_day;
  const LobbyGameListData& site = LobbyGameListData::Instance();
  SiteTime time;
  try {
    time = site.ChangeTimeZoneToDateTime(category.PublishTime());
  } catch (const std::exception&) {
    return {};
  }
  const auto day = SiteDayOf(time);
  const auto today = SiteDayOf(now);
  // Calendar days count, not hours: at 00:10 a message from 23:50 already belongs to yesterday.
  if (day == today) return Moment::Hour(time);
  if (day == today - std::chrono::days(1)) return TextOf("Yesterday");
  // A message from 31 December that is seen on 2 January belongs to another year, so it gets the
  // full date.
  const bool isThisYear = year_month_day(day).year() == year_month_day(today).year();
  return isThisYear ? Moment::DayOfYear(time) : Moment::Day(time);
}

QString NewsTexts::CreatedTime(const NewsCenterDetailData& message) {
  return message.CreatedTimeTicks < 1 ? QString() : Moment::Text(message.CreatedTime());
}

QString NewsTexts::ListedTime(const NewsCenterDetailData& message) {
  const bool isBengali = VersionSetup::Version.UseLanguage == VersionInfo::Languages::Lang_BN_BD;
  if (!isBengali || message.CreatedTimeTicks < 1) return CreatedTime(message);
  return PatternExtensions::ToCustomString(message.CreatedTime(), "dd-MM-yyyy HH:mm:ss");
}
