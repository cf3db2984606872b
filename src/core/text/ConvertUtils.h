#pragma once

// Values of any kind as the kind that is needed; timestamps; sizes.

#include <QUuid>
#include <QVariant>
#include <optional>
#include <utility>

#include "core/json/EnumTexts.h"
#include "core/numbers/Decimal.h"
#include "engine/Clock.h"

namespace ConvertUtils {

namespace detail {

// Each of these functions gives nothing when the value can't be converted to its type.
std::optional<int64_t> ToWhole(const QVariant& value);
std::optional<Decimal> ToDecimal(const QVariant& value);
std::optional<bool> ToBool(const QVariant& value);
std::optional<SiteTime> ToTime(const QVariant& value);
std::optional<int64_t> ToMember(const QVariant& value, const enum_detail::Info& info);

template <class T>
std::optional<T> Convert(const QVariant& value) {
  if (value.metaType() == QMetaType::fromType<T>()) return value.value<T>();
  if constexpr (requires(T nullable) { nullable.has_value(); }) {
    if (const T held = Convert<typename T::value_type>(value)) return std::optional<T>(std::in_place, held);
  } else if constexpr (std::is_enum_v<T>) {
    if (const auto member = ToMember(value, enum_detail::InfoOf<T>())) return static_cast<T>(*member);
  } else if constexpr (std::is_same_v<T, bool>) {
    return ToBool(value);
  } else if constexpr (std::is_integral_v<T>) {
    if (const auto whole = ToWhole(value); whole && std::in_range<T>(*whole)) return static_cast<T>(*whole);
  } else if constexpr (std::is_same_v<T, Decimal>) {
    return ToDecimal(value);
  } else if constexpr (std::is_same_v<T, SiteTime>) {
    return ToTime(value);
  } else if constexpr (std::is_same_v<T, QUuid>) {
    if (const QUuid id = QUuid::fromString(value.toString()); !id.isNull()) return id;
  } else {
    if (QVariant converted = value; converted.convert(QMetaType::fromType<T>())) return converted.value<T>();
  }
  return std::nullopt;
}

}  // namespace detail

// The default stands for a null value and for one that doesn't convert. Enumerations go by exact name or by
// number.
template <class T = QString>
T To(const QVariant& value, T defaultValue = {}) {
  return value.isNull() ? defaultValue : detail::Convert<T>(value).value_or(defaultValue);
}

// Whole seconds since 1970.
UtcTime GetTime(int64_t timeStamp);
int ToTimestamp(UtcTime dateTime = Clock::Instance().Now());

// The size in steps of 1000: "999 B", "1.5 KB".
QString GetBytesReadable(int64_t size);
// 12345 is "1.23万".
QString SwitchDisplayUnit(const Decimal& number);

}  // namespace ConvertUtils
