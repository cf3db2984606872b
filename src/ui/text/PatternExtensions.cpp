/*
 * Formats and reads values with the patterns that LobbyGameListData holds: one for amounts on
 * screens, one for fields and durations, one for dates. Other numeric types become a Decimal
 * first, and amounts pass through FormatTrimmed unless a field asks for bare digits. Abbreviated
 * numbers follow the device's culture instead.
 */
#include "ui/text/PatternExtensions.h"

#include <cmath>

#include "core/text/Culture.h"
#include "data/LobbyGameListData.h"

namespace {

const Culture& SiteCulture() {
  return LobbyGameListData::Instance().MoneyPattern();
}

QString FormatTrimmed(const Culture& culture, const Decimal& value, const QString& format) {
  QString text = culture.Format(value, format);
  const QChar separator(culture.DecimalSeparator);
  // Without a separator the zeros belong to the number: "1,000" would shrink to "1,". With one,
  // "1,234.50" becomes "1,234.5" and "1,000.00" becomes "1,000".
  if (!text.contains(separator)) return text;
  while (text.endsWith(u'0')) text.chop(1);
  if (text.endsWith(separator)) text.chop(1);
  return text;
}

}  // namespace

Decimal PatternExtensions::ToDecimal(double value, int digits) {
  // Fifteen digits drop the noise of binary fractions: 0.1 + 0.2 is read as 0.3.
  const auto decimal = Decimal::Parse(QString::number(value, 'g', digits));
  if (!decimal) throw std::overflow_error("the value is no amount");
  return *decimal;
}

QString PatternExtensions::ToCustomString(const Decimal& value, const QString& format) {
  return FormatTrimmed(LobbyGameListData::Instance().AmountPattern(), value, format);
}

QString PatternExtensions::ToWesternNumberString(const Decimal& value, const QString& format) {
  return FormatTrimmed(Culture::Invariant(), value, format);
}

QString PatternExtensions::ToFieldString(const Decimal& value, bool isShowMoneyPattern) {
  return isShowMoneyPattern ? SiteCulture().Format(value, QStringLiteral("G29"))
                            : FormatTrimmed(SiteCulture(), value, QStringLiteral("N2"));
}

QString PatternExtensions::ToCustomString(SiteTime time, const QString& format) {
  return LobbyGameListData::Instance().DatePattern().Format(time, format);
}

QString PatternExtensions::ToCustomString(std::chrono::milliseconds duration, const QString& format) {
  return SiteCulture().Format(duration, format);
}

Decimal PatternExtensions::FromCustomString(const QString& value) {
  // Reads with the culture that ToFieldString writes with, so both agree on the separators.
  const auto number = SiteCulture().Parse(value);
  if (!number) throw std::invalid_argument("無法解析字串為數字");
  return *number;
}

QString Utility::UnitConversion::AbbreviateNumber(double value) {
  static constexpr const char* kLarge[] = {"", "k", "M", "G", "T", "P", "E", "Z", "Y"};
  static constexpr const char* kSmall[] = {"", "m", "μ", "n", "p", "f", "a", "z", "y"};
  if (value == 0 || std::isnan(value)) return QStringLiteral("0");
  if (std::isinf(value)) return value < 0 ? QStringLiteral("-∞Y") : QStringLiteral("∞Y");

  const auto exponent = static_cast<int>(std::floor(std::log10(std::abs(value))));
  const bool isLarge = exponent >= 0;
  // Groups of three digits pick the prefix, and 8 is the last index of both tables. 1500 has
  // exponent 3 and group 1, so it becomes 1.5 and "k"; 0.5 has exponent -1 and group (2 + 1) / 3 =
  // 1, so it becomes 500 and "m".
  const int group = std::min(isLarge ? exponent / 3 : (2 - exponent) / 3, 8);
  const double scaled = value * std::pow(10.0, isLarge ? -3 * group : 3 * group);
  const auto shown = Decimal::Parse(QString::number(scaled, 'g', 15)).value_or(Decimal());
  return Culture::OfDevice().Format(shown, QStringLiteral("###0.##")) +
         QString::fromUtf8(isLarge ? kLarge[group] : kSmall[group]);
}
