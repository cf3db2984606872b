/*
 * Turns moments, dates and amounts into what the operator's site shows. Almost everything is
 * derived from SiteData at each call: the time zone gives the local time, the currency the order
 * of day and month, and the language the culture for numbers. Until SiteData is there, fallbacks
 * apply, so a result from before its arrival may differ from a later one and shouldn't be kept.
 */
#include "data/LobbyGameListData.h"

#include <QRegularExpression>

#include "core/common/ImageTool.h"
#include "core/common/LocalTime.h"
#include "core/common/VersionInfo.h"
#include "services/Timestamps.h"

QString LobbyGameListData::AreaCode() const {
  return SiteData ? SiteData->CountryCode : QStringLiteral("91");
}

QString LobbyGameListData::MainCurrency() const {
  return SiteData ? SiteData->MainCurrency : QStringLiteral("INR");
}

QString LobbyGameListData::WithAreaCode(const QString& player) const {
  // Some digits of a phone number may be hidden by stars.
  static const QRegularExpression kPhone("^\\PL*\\d\\PL*$");
  // The pattern wants at least one digit and no letter at all. With the area code 91, "98****21"
  // becomes "9198****21", while "Ram7" stays as it is.
  return kPhone.match(player).hasMatch() ? AreaCode() + player : player;
}

QImage LobbyGameListData::CurrencyIcon() const {
  return ImageTool::Base64ToSprite(StrCurrencyImg);
}

SiteTime LobbyGameListData::ChangeTimeZoneToDateTime(int64_t timestamp) const {
  return ChangeTimeZoneToDateTime(UtcTime(std::chrono::milliseconds(timestamp)));
}

SiteTime LobbyGameListData::ChangeTimeZoneToDateTime(UtcTime moment) const {
  return ToZone(moment, SiteData ? SiteData->TimeZone : QString());
}

SiteTime LobbyGameListData::ToZone(UtcTime moment, QString timeZone) {
  // The two ends of the range stand for no real moment, and adding an offset to them could
  // overflow.
  if (moment == UtcTime::min() || moment == UtcTime::max()) return LocalTime::kFirst;
  const SiteTime utc(moment.time_since_epoch());

  const QStringList parts = timeZone.remove("GMT").split(':');
  if (parts.size() != 2) return utc;
  bool hoursAreWhole = false;
  bool minutesAreWhole = false;
  // The sign is taken off here and applied to hours and minutes together below. For "GMT-03:30",
  // adding -3 hours and 30 minutes would give -2:30, and "-00:30" would lose its sign altogether.
  const int hours = QString(parts[0]).remove('-').remove('+').toInt(&hoursAreWhole);
  const int minutes = parts[1].toInt(&minutesAreWhole);
  if (!hoursAreWhole || !minutesAreWhole) return utc;
  const auto offset = std::chrono::hours(hours) + std::chrono::minutes(minutes);
  return parts[0].contains('-') ? utc - offset : utc + offset;
}

namespace {

struct DatePatterns {
  const char* YearMonth;
  const char* DateHourMinute;
  const char* MonthDayTime;
  const char* MonthDay;
  const char* Date;
};

constexpr DatePatterns kDayFirst{"MM/yyyy", "dd/MM/yyyy HH:mm", "dd/MM HH:mm", "dd/MM", "dd/MM/yyyy"};
constexpr DatePatterns kMonthFirst{"yyyy/MM", "yyyy/MM/dd HH:mm", "MM/dd HH:mm", "MM/dd", "yyyy/MM/dd"};
// Only the short patterns with a day and the full date begin with the day here; the year and month
// and the date with a time keep the year in front.
constexpr DatePatterns kOfTaka{"yyyy/MM", "yyyy/MM/dd HH:mm", "dd-MM HH:mm", "dd-MM", "dd-MM-yyyy"};

const DatePatterns& DatePatternsOf(const QString& currency) {
  if (currency == u"BDT") return kOfTaka;
  return currency == u"BRL" || currency == u"INR" || currency == u"IDR" ? kDayFirst : kMonthFirst;
}

bool BeginsWithDay(std::string_view datePattern) {
  // Compares where the first "d" and the first "M" stand: "dd/MM" has them at 0 and 3, so the day
  // comes first.
  return datePattern.find('d') < datePattern.find('M');
}

}  // namespace

QString LobbyGameListData::YearMonthPattern() const {
  return DatePatternsOf(MainCurrency()).YearMonth;
}
QString LobbyGameListData::DateHourMinutePattern() const {
  return DatePatternsOf(MainCurrency()).DateHourMinute;
}
QString LobbyGameListData::MonthDayTimePattern() const {
  return DatePatternsOf(MainCurrency()).MonthDayTime;
}
QString LobbyGameListData::MonthDayPattern() const {
  return DatePatternsOf(MainCurrency()).MonthDay;
}

Culture LobbyGameListData::DatePattern() const {
  Culture culture = MoneyPattern();
  const DatePatterns& patterns = DatePatternsOf(MainCurrency());
  // The culture's own patterns stay if they agree on the order. Otherwise date and times are
  // replaced together: "MM/dd/yyyy" on a site with INR becomes "dd/MM/yyyy".
  if (BeginsWithDay(culture.ShortDate) != BeginsWithDay(patterns.MonthDay)) {
    culture.ShortDate = patterns.Date;
    culture.ShortTime = "HH:mm";
    culture.LongTime = "HH:mm:ss";
  }
  return culture;
}

const Culture& LobbyGameListData::MoneyPattern() const {
  const auto language = EnumExtensions::GetValueByDescription<VersionInfo::Languages>(
      SiteData ? SiteData->MainLanguage : QString(), VersionInfo::Languages::None);
  // A language without a known culture, as before the site's data have arrived, gives the
  // invariant one.
  const Culture* const culture = Culture::Find(EnumExtensions::GetEnumMemberValue(language));
  return culture ? *culture : Culture::Invariant();
}

const Culture& LobbyGameListData::AmountPattern() const {
  // Either the player's chosen language or the sign of the site's currency is enough.
  const bool isBengali = VersionSetup::Version.UseLanguage == VersionInfo::Languages::Lang_BN_BD ||
                         (SiteData && SiteData->MainCurrencySign == u"৳");
  return isBengali ? Culture::Invariant() : MoneyPattern();
}

QString LobbyGameListData::FormatNumberWithUnit(const Decimal& value, int decimals, int roundingMode) const {
  using Units = std::array<const char*, 5>;
  static constexpr Units kUnits{"", "K", "M", "G", "T"};
  static constexpr Units kIndonesianUnits{"", "rb", "jt", "M", "T"};
  const Units& units = MoneyPattern().Name == std::string_view("id-ID") ? kIndonesianUnits : kUnits;
  Decimal amount = value.Abs();
  size_t unit = 0;
  // 1234567 is divided twice, to 1.234567, and gets the third unit. The second condition stops at
  // the last unit, so larger amounts just get more digits before it.
  while (amount >= 1000 && unit + 1 < units.size()) {
    amount /= 1000;
    ++unit;
  }
  // This comes after the division, so the decimals count in the shown unit: 999999 cut to 2
  // decimals is 999.99 with "K".
  amount = roundingMode ? amount.Round(decimals, Rounding::AwayFromZero) : amount.Truncate(decimals);
  // The sign was taken off for the loop above, which compares with 1000, and is put back here.
  return (value < 0 ? "-" : "") + AmountPattern().Format(amount, "#,##0.##") + units[unit];
}

// The reference is to the field itself, so it is null before the site has answered and shows a
// later replacement, too.
const Ref<PublicConfig>& PublicConfig::Current() {
  return LobbyGameListData::Instance().SiteData;
}

SiteTime SiteTimeOf(int64_t timestamp) {
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(timestamp);
}
