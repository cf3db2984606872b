/*
 * Turns loosely typed values into the type a caller asks for, and writes sizes and large numbers
 * in short form. The template Convert in the header picks one of the detail functions by type;
 * whole numbers, and booleans that aren't text, go through ToDecimal, so that one parser decides
 * what counts as a number. An empty optional means "not convertible", which To replaces with the
 * caller's default.
 */
#include "core/text/ConvertUtils.h"

#include <QDateTime>

#include "core/text/Culture.h"

namespace ConvertUtils {

namespace detail {
namespace {

bool IsText(const QVariant& value) {
  return value.typeId() == QMetaType::QString || value.typeId() == QMetaType::QByteArray;
}

}  // namespace

std::optional<Decimal> ToDecimal(const QVariant& value) {
  // As a text a boolean would be "true" or "false", which is no number.
  if (value.typeId() == QMetaType::Bool) return Decimal(value.toInt());
  if (value.metaType() == QMetaType::fromType<Decimal>()) return value.value<Decimal>();
  return Decimal::Parse(value.toString());
}

std::optional<int64_t> ToWhole(const QVariant& value) {
  const auto number = ToDecimal(value);
  // The text "1.5" is refused as a whole number, while the number 1.5 is rounded.
  if (!number || (IsText(value) && number->Scale() > 0)) return std::nullopt;
  const Decimal whole = number->Round();
  // The range is checked while the value is still a Decimal, before it is narrowed to 64 bits.
  if (whole < INT64_MIN || whole > INT64_MAX) return std::nullopt;
  return whole.ToInt64();
}

std::optional<bool> ToBool(const QVariant& value) {
  if (IsText(value)) {
    // Of texts just these two words count, in any case: the text "1" gives nothing, though the
    // number 1 is true.
    const QString text = value.toString().trimmed().toLower();
    return text == u"true" || text == u"false" ? std::optional(text == u"true") : std::nullopt;
  }
  const auto number = ToDecimal(value);
  return number ? std::optional(!number->IsZero()) : std::nullopt;
}

std::optional<SiteTime> ToTime(const QVariant& value) {
  const QDateTime time =
      QDateTime::fromString(value.toString().trimmed().replace(u'/', u'-'), Qt::ISODateWithMs);
  if (!time.isValid()) return std::nullopt;
  // SiteTime gets the local clock's face, not the instant. At an offset of eight hours, 02:00 UTC
  // is 10:00 local, and adding the offset to the epoch time keeps that 10:00.
  const QDateTime face = time.toLocalTime();
  return SiteTime(std::chrono::milliseconds(face.toMSecsSinceEpoch()) +
                  std::chrono::seconds(face.offsetFromUtc()));
}

std::optional<int64_t> ToMember(const QVariant& value, const enum_detail::Info& info) {
  for (const auto& member : info.Members) {
    if (value.toString() == enum_detail::ToQString(member.Name)) return member.Value;
  }
  // A number is taken without a check that a member has this value.
  return ToWhole(value);
}

}  // namespace detail

UtcTime GetTime(int64_t timeStamp) {
  return UtcTime(std::chrono::seconds(timeStamp));
}

int ToTimestamp(UtcTime dateTime) {
  return static_cast<int>(duration_cast<std::chrono::seconds>(dateTime.time_since_epoch()).count());
}

QString GetBytesReadable(int64_t size) {
  // The units of sizes, as far as 64 bits count.
  static constexpr const char* kSizeSuffixes[] = {"B", "KB", "MB", "GB", "TB", "PB", "EB"};
  Decimal number = size;
  size_t unit = 0;
  // Needs no bound on unit: 64 bits end near 9.2 * 10^18, so six divisions at most lead to "EB",
  // the last suffix.
  for (; number.Abs() >= 1000; ++unit) number /= 1000;
  return Culture::OfDevice().Format(number, "0.#") + u' ' + kSizeSuffixes[unit];
}

QString SwitchDisplayUnit(const Decimal& number) {
  const QChar point(Culture::OfDevice().DecimalSeparator);
  if (number < 10'000) return number.ToString().replace(u'.', point);
  return (number / 10'000).Round(2).ToString().replace(u'.', point) + "万";
}

}  // namespace ConvertUtils
