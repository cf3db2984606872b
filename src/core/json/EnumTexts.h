#pragma once

// The texts of enumerations. One table per enumeration, in the order of its members:
//
//   template <>
//   inline constexpr auto EnumTexts<Language> =
//       std::to_array<EnumText<Language>>({{Language::None}, {Language::Thai, "th-TH", "th_TH"}});
//
// A member's name comes from the compiler.

#include <QString>
#include <algorithm>
#include <array>
#include <cstdint>
#include <optional>
#include <span>
#include <stdexcept>
#include <string_view>
#include <vector>

template <class Enum>
struct EnumText {
  Enum Value{};
  std::string_view Text;         // the member's text in JSON; without one its name counts
  std::string_view Description;  // the member's text in file names, keys and site settings
};

template <class Enum>
inline constexpr auto EnumTexts = std::array<EnumText<Enum>, 0>{};

// The value of an enumeration whose JSON text is unknown, where the field names no fallback of its own.
template <class Enum>
inline constexpr auto EnumFallback = std::nullopt;

// Marks an enumeration that takes null and an empty text silently as its fallback, any number as it comes,
// and a member's name before another's text. The value names the reader in the log.
template <class Enum>
inline constexpr std::string_view EnumReader = {};

namespace enum_detail {

struct Member {
  int64_t Value;
  std::string_view Name, Text, Description;
};

struct Info {
  std::string_view TypeName;
  std::string_view Reader;
  std::optional<int64_t> Fallback;
  std::vector<Member> Members;

  const Member* FindValue(int64_t value) const;
  const Member* FindName(QStringView name) const;               // in any letter case
  const Member* FindText(QStringView text) const;               // in any letter case
  const Member* FindNameOrDescription(QStringView text) const;  // exactly
  // The member's text in JSON, or the number when no member has the value.
  QString TextOf(int64_t value) const;
  // The member's name, or the number when no member has the value.
  QString NameOf(int64_t value) const;
};

// "Kind::Member"
template <auto Value>
constexpr std::string_view ValueSpelling() {
  std::string_view name = __PRETTY_FUNCTION__;  // "... [with auto Value = Kind::Member; ...]"
  name.remove_prefix(name.find("Value = ") + 8);
  return name.substr(0, name.find_first_of(";]"));
}

template <auto Value>
constexpr std::string_view ValueName() {
  constexpr std::string_view kSpelling = ValueSpelling<Value>();
  return kSpelling.substr(kSpelling.rfind(':') + 1);
}

template <class Enum>
constexpr std::string_view TypeName() {
  std::string_view name = __PRETTY_FUNCTION__;
  name.remove_prefix(name.find("Enum = ") + 7);
  return name.substr(0, name.find_first_of(";]"));
}

// Asks for each value up to the one behind the last row: without a member the compiler shows a cast.
template <class Enum>
constexpr bool HasEveryMember() {
  if constexpr (EnumTexts<Enum>.empty()) {
    return true;
  } else {
    const auto isSound = [](Enum value, std::string_view spelling) {
      return !spelling.starts_with(TypeName<Enum>()) ||
             std::ranges::find(EnumTexts<Enum>, value, &EnumText<Enum>::Value) != EnumTexts<Enum>.end();
    };
    return [&]<size_t... I>(std::index_sequence<I...>) {
      return (isSound(static_cast<Enum>(I), ValueSpelling<static_cast<Enum>(I)>()) && ...);
    }(std::make_index_sequence<static_cast<size_t>(EnumTexts<Enum>.back().Value) + 2>());
  }
}

template <class Enum>
const Info& InfoOf() {
  static_assert(HasEveryMember<Enum>(), "a member has no row in its table of texts");
  static const Info info = [] {
    Info made{TypeName<Enum>(), EnumReader<Enum>, std::nullopt, {}};
    if constexpr (std::is_same_v<const Enum, decltype(EnumFallback<Enum>)>) {
      made.Fallback = static_cast<int64_t>(EnumFallback<Enum>);
    }
    [&]<size_t... I>(std::index_sequence<I...>) {
      (made.Members.push_back({static_cast<int64_t>(EnumTexts<Enum>[I].Value),
                               ValueName<EnumTexts<Enum>[I].Value>(), EnumTexts<Enum>[I].Text,
                               EnumTexts<Enum>[I].Description}),
       ...);
    }(std::make_index_sequence<EnumTexts<Enum>.size()>());
    return made;
  }();
  return info;
}

inline QString ToQString(std::string_view text) {
  return QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size()));
}

}  // namespace enum_detail
