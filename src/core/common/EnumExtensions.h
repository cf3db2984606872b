#pragma once

// The texts by which an enumeration's members are known outside the program: see EnumTexts.h.

#include <QString>
#include <optional>
#include <stdexcept>

#include "core/json/EnumTexts.h"

namespace EnumExtensions {

// The member's name, as it stands in folders and labels; the number of a value that has no member.
template <class T>
QString GetEnumName(T value) {
  return enum_detail::InfoOf<T>().NameOf(static_cast<int64_t>(value));
}

// The member's description, else its name.
template <class T>
QString GetEnumDescription(T value) {
  const auto* member = enum_detail::InfoOf<T>().FindValue(static_cast<int64_t>(value));
  return member && !member->Description.empty() ? enum_detail::ToQString(member->Description)
                                                : GetEnumName(value);
}

// The text that stands for the member in JSON; null when it has none.
template <class T>
QString GetEnumMemberValue(T value) {
  const auto* member = enum_detail::InfoOf<T>().FindValue(static_cast<int64_t>(value));
  return member && member->Text.data() ? enum_detail::ToQString(member->Text) : QString();
}

// The member with exactly that name or description, else the default; throws std::invalid_argument without
// one.
template <class T>
T GetValueByDescription(const QString& description, std::optional<T> defaultValue = std::nullopt) {
  const auto& info = enum_detail::InfoOf<T>();
  if (const auto* member = info.FindNameOrDescription(description)) return static_cast<T>(member->Value);
  if (defaultValue) return *defaultValue;
  throw std::invalid_argument(QStringLiteral("'%1' 未能找到對應的枚舉. Value: %2")
                                  .arg(enum_detail::ToQString(info.TypeName), description)
                                  .toStdString());
}

}  // namespace EnumExtensions
