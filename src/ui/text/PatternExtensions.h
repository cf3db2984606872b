#pragma once

// Turns numbers, amounts, dates and durations into text as the site writes them. Amounts on screens:
//   SiteData.MainCurrencySign + " " + PatternExtensions::ToCustomString(amount, "N2")

#include <QString>
#include <chrono>
#include <concepts>
#include <type_traits>

#include "core/numbers/Decimal.h"
#include "engine/Clock.h"

namespace PatternExtensions {

template <class T>
concept Numeric = std::is_arithmetic_v<T> && !std::same_as<T, bool>;

// A double counts with the digits that it holds for sure; throws std::overflow_error beyond the range of
// amounts.
Decimal ToDecimal(double value, int digits = 15);
template <Numeric T>
Decimal ToDecimal(T value) {
  if constexpr (std::is_integral_v<T>) {
    return Decimal(value);
  } else {
    return ToDecimal(static_cast<double>(value), std::same_as<T, float> ? 7 : 15);
  }
}

QString ToFieldString(const Decimal& value, bool isShowMoneyPattern);

// "N2" gives at most two decimals and no zeros at the end: "1,234.5", "1,000".
QString ToCustomString(const Decimal& value, const QString& format);
// Formats the number with commas between groups of three, whatever the site's custom.
QString ToWesternNumberString(const Decimal& value, const QString& format);
template <Numeric T>
QString ToCustomString(T value, const QString& format) {
  return ToCustomString(ToDecimal(value), format);
}
template <Numeric T>
QString ToWesternNumberString(T value, const QString& format) {
  return ToWesternNumberString(ToDecimal(value), format);
}

// For amount fields: `true` gives the bare digits, as one types them.
template <std::same_as<bool> Bool>
QString ToCustomString(const Decimal& value, Bool isShowMoneyPattern) {
  return ToFieldString(value, isShowMoneyPattern);
}
// "G", "d", "t" and "T" as the site writes dates, or a pattern. The time is the site's already.
QString ToCustomString(SiteTime time, const QString& format);
// "\\:mm\\:ss"; the caller puts the total hours in front.
QString ToCustomString(std::chrono::milliseconds duration, const QString& format);

// Reads a number that is written as the site writes them; throws std::invalid_argument when it is none.
Decimal FromCustomString(const QString& value);
// Toward zero.
inline Decimal TruncateToDecimals(const Decimal& value, int decimals) {
  return value.Truncate(decimals);
}

}  // namespace PatternExtensions

namespace Utility::UnitConversion {

// "1.5k", "2M", "500m"
QString AbbreviateNumber(double value);
inline QString AbbreviateNumber(const Decimal& value) {
  return AbbreviateNumber(value.ToDouble());
}

}  // namespace Utility::UnitConversion
