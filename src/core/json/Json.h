#pragma once

// One reader and one writer for all records. A record is a plain structure with one table of its fields:
//
//   struct GameInfo {
//     QString Id;
//     Decimal Price;
//     GameKind Kind = GameKind::None;
//     std::optional<int> Rank;
//     static constexpr auto Fields() {
//       return NumbersSkipNull(Field("id", &GameInfo::Id), Field("price", &GameInfo::Price),
//                              Field("kind", &GameInfo::Kind, Fallback(GameKind::None)),
//                              Field("rank", &GameInfo::Rank, NullSkipped));
//     }
//   };
//
// Keys match in any letter case, unknown keys are ignored, missing keys keep the default. Fields may be
// texts, yes/no, numbers, Decimal, enumerations (EnumTexts.h), records, std::vector, QStringList, std::map,
// OrderedMap, std::optional, std::shared_ptr and JsonValue. A null empties texts, lists, records and holders;
// numbers and yes/no can't take one unless NullSkipped. A record states that once for all its numbers
// (NumbersSkipNull) or all its fields (AllSkipNull), or for none (std::tuple). Texts take numbers by their
// literal text, and numbers take texts. An empty text counts as null where neither a text, an enumeration nor
// a JsonValue belongs. A record's own AfterRead() is called when all its fields are in, on any thread.
//
// Errors name the key and never the value: values may be secrets.

#include <stdexcept>

#include "core/json/JsonTypes.h"
#include "core/json/JsonValue.h"

class JsonError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

namespace json_detail {

template <class Owner, class Value>
struct Field {
  static constexpr bool kHoldsNumber = kIsNumber<Value>;
  const char* Name;
  Value Owner::* Member;
  FieldRules Rules;
};

struct NullSkippedRule {
  constexpr void Apply(FieldRules& rules) const { rules.SkipsNull = true; }
};
struct StrictRule {
  constexpr void Apply(FieldRules& rules) const { rules.IsStrict = true; }
};

}  // namespace json_detail

// The field keeps its default when the JSON holds null, and is left out while it holds nothing.
inline constexpr json_detail::NullSkippedRule NullSkipped;
// An unknown text of the enumeration makes the whole record unreadable.
inline constexpr json_detail::StrictRule StrictTexts;
// Names the value that an enumeration gets when its text is unknown.
template <class Enum>
struct Fallback {
  Enum Value;
  constexpr explicit Fallback(Enum value) : Value(value) {}
  constexpr void Apply(json_detail::FieldRules& rules) const { rules.Fallback = static_cast<int64_t>(Value); }
};

template <class Owner, class Value, class... Rules>
constexpr json_detail::Field<Owner, Value> Field(const char* name, Value Owner::* member, Rules... rules) {
  json_detail::Field<Owner, Value> field{name, member, {}};
  (rules.Apply(field.Rules), ...);
  return field;
}

// The table of a record whose fields are all NullSkipped.
template <class... Fields>
constexpr std::tuple<Fields...> AllSkipNull(Fields... fields) {
  ((fields.Rules.SkipsNull = true), ...);
  return {fields...};
}

// The table of a record whose numbers and yes/no are all NullSkipped; other fields say it for themselves.
template <class... Fields>
constexpr std::tuple<Fields...> NumbersSkipNull(Fields... fields) {
  ((fields.Rules.SkipsNull |= Fields::kHoldsNumber), ...);
  return {fields...};
}

namespace Json {

template <class T>
T Read(const QByteArray& text) {
  T value{};
  json_detail::ReadInto(json_detail::kType<T>, &value, text);
  return value;
}
template <class T>
T Read(const QString& text) {
  return Read<T>(text.toUtf8());
}

template <class T, class Text>
std::optional<T> TryRead(const Text& text) {
  try {
    return Read<T>(text);
  } catch (const JsonError&) {
    return std::nullopt;
  }
}

template <class T>
QByteArray Write(const T& value) {
  json_detail::Writer writer;
  json_detail::kType<T>.Write(&value, writer);
  return writer.Take();
}

}  // namespace Json

template <class T>
T JsonValue::As() const {
  T value{};
  json_detail::ReadInto(json_detail::kType<T>, &value, *this);
  return value;
}
