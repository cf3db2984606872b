#include "data/LobbyGameListData.h"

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
  if (moment == UtcTime::min() || moment == UtcTime::max()) return LocalTime::kFirst;
  const SiteTime utc(moment.time_since_epoch());

  const QStringList parts = timeZone.remove("GMT").split(':');
  if (parts.size() != 2) return utc;
  bool hoursAreWhole = false;
  bool minutesAreWhole = false;
  const int hours = QString(parts[0]).remove('-').remove('+').toInt(&hoursAreWhole);
  const int minutes = parts[1].toInt(&minutesAreWhole);
  if (!hoursAreWhole || !minutesAreWhole) return utc;
  const auto offset = std::chrono::hours(hours) + std::chrono::minutes(minutes);
  return parts[0].contains('-') ? utc - offset : utc + offset;
}

namespace {

// "M/d" of "M/d/yyyy" without its years: a day reads alike with its year and without.
QString ShortDateWithout(QChar field, const Culture& culture) {
  const QString date(culture.ShortDate);
  const QChar separator = date.contains(u'/') ? u'/' : u'-';
  QStringList fields = date.split(separator);
  fields.removeIf([field](const QString& part) { return part.startsWith(field); });
  return fields.join(separator);
}

}  // namespace

QString LobbyGameListData::YearMonthPattern() const {
  return ShortDateWithout(u'd', MoneyPattern());
}
QString LobbyGameListData::DateHourMinutePattern() const {
  return QString(MoneyPattern().ShortDate) + u' ' + MoneyPattern().ShortTime;
}
QString LobbyGameListData::MonthDayTimePattern() const {
  return MonthDayPattern() + u' ' + MoneyPattern().ShortTime;
}
QString LobbyGameListData::MonthDayPattern() const {
  return ShortDateWithout(u'y', MoneyPattern());
}

const Culture& LobbyGameListData::MoneyPattern() const {
  const auto language = EnumExtensions::GetValueByDescription<VersionInfo::Languages>(
      SiteData ? SiteData->MainLanguage : QString(), VersionInfo::Languages::None);
  const Culture* const culture = Culture::Find(EnumExtensions::GetEnumMemberValue(language));
  return culture ? *culture : Culture::Invariant();
}

const Culture& LobbyGameListData::AmountPattern() const {
  const bool isBengali = VersionSetup::Version.UseLanguage == VersionInfo::Languages::Lang_BN_BD ||
                         (SiteData && SiteData->MainCurrencySign == u"৳");
  return isBengali ? Culture::Invariant() : MoneyPattern();
}

QString LobbyGameListData::FormatNumberWithUnit(const Decimal& value, int decimals, int roundingMode) const {
  static constexpr const char* kUnits[] = {"", "K", "M", "G", "T"};
  Decimal amount = value.Abs();
  size_t unit = 0;
  while (amount >= 1000 && unit + 1 < std::size(kUnits)) {
    amount /= 1000;
    ++unit;
  }
  amount = roundingMode ? amount.Round(decimals, Rounding::AwayFromZero) : amount.Truncate(decimals);
  return (value < 0 ? "-" : "") + AmountPattern().Format(amount, "#,##0.##") + kUnits[unit];
}

const Ref<PublicConfig>& PublicConfig::Current() {
  return LobbyGameListData::Instance().SiteData;
}

SiteTime SiteTimeOf(int64_t timestamp) {
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(timestamp);
}
