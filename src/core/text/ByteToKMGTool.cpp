/*
 * Shortens counts and sizes for display by dividing them down to a unit and letting the device's
 * culture write the result. Times are the exception: they are written with the invariant culture,
 * so they look the same on each device.
 */
#include "core/text/ByteToKMGTool.h"

#include "core/text/ConvertUtils.h"
#include "core/text/Culture.h"

namespace ByteToKMGTool {
namespace {

QString WithDecimals(const Decimal& number, int count) {
  return Culture::OfDevice().Format(number, u'F' + QString::number(std::max(count, 0)));
}

}  // namespace

QString ConvertThousandToKMG(int64_t number, int decimalPointCount) {
  static constexpr std::pair<int, char> kUnits[] = {{1'000'000'000, 'G'}, {1'000'000, 'M'}, {1'000, 'K'}};
  // The units run from large to small, so the first that fits is the largest. A negative number
  // fits none and is written in full.
  for (const auto& [size, letter] : kUnits) {
    if (number >= size) return WithDecimals(Decimal(number) / size, decimalPointCount) + letter;
  }
  return WithDecimals(number, decimalPointCount);
}

QString ConvertThousandToComma(int64_t number) {
  return Culture::OfDevice().Format(Decimal(number), "N0");
}

QString DigitalZeroFilling(int value, int zeroCount) {
  // A number with more digits than zeroCount keeps them all.
  return QString::number(value).rightJustified(zeroCount, u'0');
}

QString BytesToString(int64_t bytes) {
  static constexpr const char* kUnits[] = {"B", "KB", "MB", "GB", "TB"};
  Decimal size = std::max<int64_t>(bytes, 0);
  int unit = 0;
  // Stops at the last unit, so 2048 TB stays "2048.00TB".
  for (; size >= 1024 && unit + 1 < std::ssize(kUnits); ++unit) size /= 1024;
  // No decimals for bytes, one for KB, two from MB on.
  return WithDecimals(size, std::min(unit, 2)) + kUnits[unit];
}

QString NumberToString(const Decimal& number) {
  const Culture& culture = Culture::OfDevice();
  // The unit is chosen before rounding: 9999 is still below the first limit and becomes "10K", not
  // "1W".
  if (number >= 10'000) return culture.Format(number / 10'000, "#,##0.#") + u'W';
  if (number >= 1'000) return culture.Format(number / 1'000, "#,##0.#") + u'K';
  return culture.Format(number, "#,##0.##");
}

QString NumberToString(const QString& number) {
  const auto value = Culture::OfDevice().Parse(number);
  return value ? NumberToString(*value) : number;
}

QString SwitchTimeUnit(SiteTime commentTime) {
  return Culture::Invariant().Format(commentTime, "yyyy-MM-dd HH:mm");
}

QString SwitchTimeUnit(const QString& createTime) {
  const auto time = ConvertUtils::To<std::optional<SiteTime>>(createTime, std::nullopt);
  return time ? SwitchTimeUnit(*time) : QString();
}

}  // namespace ByteToKMGTool
