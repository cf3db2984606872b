#pragma once

// Enumerations whose members are known outside the program by up to three texts. A table beside the enumeration
// lists them:
//   template <> inline constexpr auto EnumMembers<Kind> = std::to_array<EnumMember<Kind>>({{Kind::None, "None"}});

#include <QString>
#include <stdexcept>

template <class T>
struct EnumMember {
  T Value;
  const char* Name;
  const char* Description = nullptr;
  const char* Serialized = nullptr;
};

template <class T>
inline constexpr auto EnumMembers = nullptr;

namespace EnumExtensions {

template <class T>
const EnumMember<T>* FindMember(T value) {
  for (const auto& member : EnumMembers<T>) {
    if (member.Value == value) return &member;
  }
  return nullptr;
}

// The member's name, as it stands in folders and labels; the number of a value that has no member.
template <class T>
QString GetEnumName(T value) {
  const auto* member = FindMember(value);
  return member ? QString::fromLatin1(member->Name) : QString::number(static_cast<int>(value));
}

// The member's description, else its name.
template <class T>
QString GetEnumDescription(T value) {
  const auto* member = FindMember(value);
  return member && member->Description ? QString::fromUtf8(member->Description) : GetEnumName(value);
}

// The text that stands for the member in JSON; null when it has none.
template <class T>
QString GetEnumMemberValue(T value) {
  const auto* member = FindMember(value);
  return member && member->Serialized ? QString::fromUtf8(member->Serialized) : QString();
}

// The member with that name or description, else the default.
template <class T>
T GetValueByDescription(const QString& description, T defaultValue) {
  for (const auto& member : EnumMembers<T>) {
    if (description == QLatin1String(member.Name)) return member.Value;
    if (member.Description && description == QString::fromUtf8(member.Description)) return member.Value;
  }
  return defaultValue;
}

// The same; throws when no member has that text.
template <class T>
T GetValueByDescription(const QString& description) {
  for (const auto& member : EnumMembers<T>) {
    if (description == QLatin1String(member.Name)) return member.Value;
    if (member.Description && description == QString::fromUtf8(member.Description)) return member.Value;
  }
  throw std::invalid_argument("no member of the enumeration is called '" + description.toStdString() + "'");
}

}  // namespace EnumExtensions
