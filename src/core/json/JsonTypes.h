/*
 * Turns each C++ type into a constant Type, a table of functions that work on untyped addresses.
 * MakeType chooses the functions at compile time by the category of the type, and kType holds the
 * result, so tables can point to each other for items and fields. Code that has only a Type and an
 * address gets the place of a nested value from Append, Insert, Hold or the offset of a field, and
 * goes on there with the Type of that value. Single values end in ReadScalar, which hands them to
 * the Read functions, and Write passes everything to a Writer in order.
 */
#pragma once

// The inside of Json.h: each C++ type described as a few functions, so that reader and writer are compiled
// once and serve all records.

#include <QByteArray>
#include <QString>
#include <QStringList>
#include <limits>
#include <map>
#include <memory>
#include <optional>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "core/json/EnumTexts.h"
#include "core/json/JsonValue.h"
#include "core/json/OrderedMap.h"
#include "core/numbers/Decimal.h"

namespace json_detail {

// Settings of one field. ReadScalar gets them with each value, but only enums and optional enums
// look at them.
struct FieldRules {
  bool SkipsNull = false;
  // Makes ReadEnum throw for an unknown text where it would otherwise log and use a fallback.
  bool IsStrict = false;
  std::optional<int64_t> Fallback;
};

// A value without parts, or the opening of one with parts that its place can't hold.
enum class Token : uint8_t { Null, False, True, Number, Text, Array, Object };
struct Scalar {
  Token Kind;
  // Only a view: the characters belong to someone else and must outlive the Scalar.
  std::string_view Text;
};

class Writer {
 public:
  Writer();
  // Must be defined where Parts is complete, because the unique_ptr deletes it.
  ~Writer();
  void Null();
  void Bool(bool value);
  // Takes the finished digits, so the caller decides how a number is formatted.
  void Number(std::string_view literal);
  void Text(std::string_view utf8);
  void Text(const QString& text);
  // Has to come before the value of the member, as in the Write function of maps.
  void Key(const QString& key);
  void Key(std::string_view key);
  void StartArray();
  void EndArray();
  void StartObject();
  void EndObject();
  QByteArray Take();

 private:
  struct Parts;
  std::unique_ptr<Parts> parts_;
};

struct Record;

// How values of one C++ type are read and written. Which functions are set says what the type is.
struct Type {
  // Takes null as well. Lists, maps and records accept nothing but null here and throw for the
  // rest.
  void (*ReadScalar)(void* target, const Scalar& scalar, const FieldRules& rules) = nullptr;
  void (*Write)(const void* source, Writer& writer) = nullptr;
  // Stays null for bool, numbers, plain enums and records, so test the pointer before a call.
  bool (*IsNothing)(const void* source) = nullptr;

  // A function and not a pointer to the table, because a Type is a compile-time constant while the
  // Record is built at run time on the first call.
  const Record& (*GetRecord)() = nullptr;                      // records
  // Null unless the record has a method AfterRead.
  void (*AfterRead)(void* record) = nullptr;                   //
  // JsonValue points to its own Type here, since its items are JsonValues again.
  const Type* Element = nullptr;                               // lists, maps and holders
  // The kind matters only to JsonValue, which can become either an array or an object.
  void (*Open)(void* target, Token kind) = nullptr;            // lists and maps: empties them
  // Returns the address of the new item. The next Append may move the items, so fill one before
  // adding another.
  void* (*Append)(void* list) = nullptr;                       // lists
  void* (*Insert)(void* map, std::string_view key) = nullptr;  // maps
  void* (*Hold)(void* holder) = nullptr;                       // optional, shared_ptr: makes the held value
  // for all other types an empty text means that there is no value
  bool TakesEmptyText = false;
};

struct RecordField {
  // A view into text that must live as long as the table, which RecordOf keeps until the program
  // ends.
  std::string_view Name;
  // Bytes from the start of the record. Added to the address of any object of that type, it gives
  // the field.
  size_t Offset;
  const Type* ValueType;
  FieldRules Rules;
};

// The fields of a record with a table from keys to fields.
struct Record {
  explicit Record(std::vector<RecordField> fields);
  // The keys of a reply mostly come in the order of the fields, so the one after the last is tried first.
  const RecordField* Find(std::string_view key, size_t& next) const;

  std::vector<RecordField> Fields;
  std::vector<uint16_t> Slots;
};

bool EqualInAnyCase(std::string_view left, std::string_view right);

void ReadText(QString& target, const Scalar& scalar);
bool ReadBool(const Scalar& scalar);
int64_t ReadSigned(const Scalar& scalar, int64_t lowest, int64_t highest);
uint64_t ReadUnsigned(const Scalar& scalar, uint64_t highest);
double ReadReal(const Scalar& scalar);
Decimal ReadDecimal(const Scalar& scalar);
// Absent when the place keeps what it has.
std::optional<int64_t> ReadEnum(const enum_detail::Info& info, const Scalar& scalar, const FieldRules& rules,
                                std::optional<int64_t> otherwise = 0);
void ReadValue(JsonValue& target, const Scalar& scalar);

void WriteReal(double value, Writer& writer);
void WriteDecimal(const Decimal& value, Writer& writer);
void WriteEnum(const enum_detail::Info& info, int64_t value, Writer& writer);
void WriteRecord(const Record& record, const void* source, Writer& writer);
void WriteValue(const JsonValue& value, Writer& writer);

// The attribute matters to callers: ReadDecimal dereferences its optional right after this call.
[[noreturn]] void RefuseScalar(const Scalar& scalar);

// Nothing checks that target really has the type described, so the caller must pass the Type that
// fits the object.
void ReadInto(const Type& type, void* target, const QByteArray& text);
void ReadInto(const Type& type, void* target, const JsonValue& value);

// True for bool and the character types too, as they are arithmetic.
template <class T>
inline constexpr bool kIsNumber = std::is_arithmetic_v<T> || std::is_same_v<T, Decimal>;

template <class T>
inline constexpr bool kIsList = false;
template <class T>
inline constexpr bool kIsList<std::vector<T>> = true;
// Covers QStringList as well, which is a QList of QString in Qt 6.
template <class T>
inline constexpr bool kIsList<QList<T>> = true;

template <class T>
inline constexpr bool kIsMap = false;
template <class T>
inline constexpr bool kIsMap<OrderedMap<T>> = true;
// Matches only maps with the default order and allocator. Others fall through to the record branch
// of MakeType and stop at its static_assert.
template <class K, class T>
inline constexpr bool kIsMap<std::map<K, T>> = true;

template <class T>
inline constexpr bool kIsHolder = false;
template <class T>
inline constexpr bool kIsHolder<std::optional<T>> = true;
template <class T>
inline constexpr bool kIsHolder<std::shared_ptr<T>> = true;

// Makes a map key from the text of a JSON key. Numbers come in quotes there, so "12" becomes 12 by
// way of ReadSigned, and a key outside the range of its type throws.
template <class Key>
Key ToKey(std::string_view text) {
  Key key{};
  if constexpr (std::is_same_v<Key, QString>) {
    key = enum_detail::ToQString(text);
  } else if constexpr (std::is_enum_v<Key>) {
    // For the kind Text ReadEnum either throws or gives a value, at worst its default of 0.
    // Unknown keys can therefore become the same key.
    key = static_cast<Key>(ReadEnum(enum_detail::InfoOf<Key>(), {Token::Text, text}, {}).value_or(0));
  } else {
    key = static_cast<Key>(
        ReadSigned({Token::Text, text}, std::numeric_limits<Key>::min(), std::numeric_limits<Key>::max()));
  }
  return key;
}

template <class Key>
void WriteKey(const Key& key, Writer& writer) {
  if constexpr (std::is_same_v<Key, QString>) {
    writer.Key(key);
  } else if constexpr (std::is_enum_v<Key>) {
    writer.Key(enum_detail::InfoOf<Key>().TextOf(static_cast<int64_t>(key)));
  } else {
    writer.Key(QString::number(key));
  }
}

// Declared ahead because kType and MakeType need each other: the Type of a list holds the address
// of the Type of its items.
template <class T>
constexpr Type MakeType();
// Being inline, there is one object per type in the whole program, and its address can be used in
// other constants.
template <class T>
inline constexpr Type kType = MakeType<T>();

template <class T>
const Record& RecordOf() {
  // Built once, on the first call, also when several threads come at the same time.
  static const Record record = [] {
    // Needed only to measure: offsetof can't take a pointer to member, so the distance between
    // addresses in a real object is used. A record must therefore have a default constructor.
    const T sample{};
    std::vector<RecordField> fields;
    // Goes through the tuple from T::Fields() in order. For an int32_t followed by a double the
    // offsets are usually 0 and 8.
    std::apply(
        [&](const auto&... each) {
          (fields.push_back({each.Name,
                             static_cast<size_t>(reinterpret_cast<const char*>(&(sample.*each.Member)) -
                                                 reinterpret_cast<const char*>(&sample)),
                             &kType<std::remove_cvref_t<decltype(sample.*each.Member)>>, each.Rules}),
           ...);
        },
        T::Fields());
    return Record(std::move(fields));
  }();
  return record;
}

// The first branch that fits wins, so the order counts: bool must come before the integral types,
// which include it. Whatever fits no branch is taken for a record. Every branch sets Write and
// ReadScalar, so these two can be called without a test.
template <class T>
constexpr Type MakeType() {
  Type type;
  // An enum is among them because ReadEnum itself decides what an empty text means: a member, the
  // fallback or an error.
  type.TakesEmptyText = std::is_same_v<T, QString> || std::is_same_v<T, JsonValue> || std::is_enum_v<T>;
  if constexpr (std::is_same_v<T, QString>) {
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      ReadText(*static_cast<QString*>(target), scalar);
    };
    type.Write = [](const void* source, Writer& writer) {
      writer.Text(*static_cast<const QString*>(source));
    };
    // Tests for null and not for empty, so "" still counts as a value.
    type.IsNothing = [](const void* source) { return static_cast<const QString*>(source)->isNull(); };
  } else if constexpr (std::is_same_v<T, JsonValue>) {
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      ReadValue(*static_cast<JsonValue*>(target), scalar);
    };
    type.Write = [](const void* source, Writer& writer) {
      WriteValue(*static_cast<const JsonValue*>(source), writer);
    };
    type.IsNothing = [](const void* source) { return static_cast<const JsonValue*>(source)->IsNull(); };
    type.Element = &kType<T>;
    type.Open = [](void* target, Token kind) {
      *static_cast<JsonValue*>(target) = kind == Token::Array ? JsonValue::Array() : JsonValue::Object();
    };
    type.Append = [](void* list) -> void* { return &static_cast<JsonValue*>(list)->Append({}); };
    // Doesn't look for an equal key, which keeps reading large objects fast. Find searches from
    // the end, so the last one counts.
    type.Insert = [](void* map, std::string_view key) -> void* {
      return &static_cast<JsonValue*>(map)->AppendMember(enum_detail::ToQString(key));
    };
  } else if constexpr (std::is_same_v<T, bool>) {
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      *static_cast<bool*>(target) = ReadBool(scalar);
    };
    type.Write = [](const void* source, Writer& writer) { writer.Bool(*static_cast<const bool*>(source)); };
  } else if constexpr (std::is_same_v<T, Decimal>) {
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      *static_cast<Decimal*>(target) = ReadDecimal(scalar);
    };
    type.Write = [](const void* source, Writer& writer) {
      WriteDecimal(*static_cast<const Decimal*>(source), writer);
    };
  } else if constexpr (std::is_enum_v<T>) {
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules& rules) {
      // An absent result leaves the target as it is, so a null can keep the default that the
      // record gave the field.
      if (const auto value = ReadEnum(enum_detail::InfoOf<T>(), scalar, rules)) {
        *static_cast<T*>(target) = static_cast<T>(*value);
      }
    };
    type.Write = [](const void* source, Writer& writer) {
      WriteEnum(enum_detail::InfoOf<T>(), static_cast<int64_t>(*static_cast<const T*>(source)), writer);
    };
  } else if constexpr (std::is_floating_point_v<T>) {
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      *static_cast<T*>(target) = static_cast<T>(ReadReal(scalar));
    };
    type.Write = [](const void* source, Writer& writer) {
      WriteReal(*static_cast<const T*>(source), writer);
    };
  } else if constexpr (std::is_integral_v<T>) {
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      using Limits = std::numeric_limits<T>;
      // Two ways are needed because the upper half of uint64_t doesn't fit into int64_t. The
      // limits of T make the cast exact: 255 goes into a uint8_t, 256 throws.
      if constexpr (std::is_signed_v<T>) {
        *static_cast<T*>(target) = static_cast<T>(ReadSigned(scalar, Limits::min(), Limits::max()));
      } else {
        *static_cast<T*>(target) = static_cast<T>(ReadUnsigned(scalar, Limits::max()));
      }
    };
    type.Write = [](const void* source, Writer& writer) {
      // to_string has no overload for the small types and promotes them to int, so an int8_t of 65
      // is written as 65 and not as a letter.
      writer.Number(std::to_string(*static_cast<const T*>(source)));
    };
  } else if constexpr (kIsHolder<T>) {
    using Held = std::remove_cvref_t<decltype(*std::declval<T&>())>;
    // An enum skips Hold and Element: whether there is a value at all is known only after ReadEnum
    // has looked at the text and the rules.
    if constexpr (std::is_enum_v<Held>) {
      type.TakesEmptyText = true;
      type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules& rules) {
        auto& value = *static_cast<T*>(target);
        // Emptied first, so null, an unknown text without fallback and an exception all leave no
        // value. A plain enum keeps its old one on null.
        value.reset();
        if (scalar.Kind == Token::Null) return;
        // Passes nullopt in place of the default 0, or an unknown text would turn into the member
        // 0.
        const auto number = ReadEnum(enum_detail::InfoOf<Held>(), scalar, rules, std::nullopt);
        if (number) value = static_cast<Held>(*number);
      };
    } else {
      type.Element = &kType<Held>;
      type.Hold = [](void* holder) -> void* {
        auto& value = *static_cast<T*>(holder);
        if constexpr (std::is_same_v<T, std::optional<Held>>) {
          value.emplace();
        } else {
          // Makes a new object instead of changing the old one, which other owners of the pointer
          // may still use.
          value = std::make_shared<Held>();
        }
        return &*value;
      };
      // Empties the holder whatever the scalar is. A value that isn't null has to go through Hold
      // and Element instead.
      type.ReadScalar = [](void* target, const Scalar&, const FieldRules&) {
        static_cast<T*>(target)->reset();
      };
    }
    type.Write = [](const void* source, Writer& writer) {
      const auto& value = *static_cast<const T*>(source);
      if (value) {
        kType<Held>.Write(&*value, writer);
      } else {
        writer.Null();
      }
    };
    type.IsNothing = [](const void* source) { return !*static_cast<const T*>(source); };
  } else if constexpr (kIsList<T>) {
    using Item = typename T::value_type;
    static_assert(!std::is_same_v<Item, bool>, "std::vector<bool> has no addressable items");
    type.Element = &kType<Item>;
    type.Open = [](void* target, Token) { static_cast<T*>(target)->clear(); };
    type.Append = [](void* list) -> void* { return &static_cast<T*>(list)->emplace_back(); };
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      // Null makes an empty list, while a single value such as 5 isn't taken as a list of one.
      if (scalar.Kind != Token::Null) RefuseScalar(scalar);
      static_cast<T*>(target)->clear();
    };
    type.Write = [](const void* source, Writer& writer) {
      writer.StartArray();
      for (const auto& item : *static_cast<const T*>(source)) kType<Item>.Write(&item, writer);
      writer.EndArray();
    };
    // A list can't tell null from [], so both count as nothing.
    type.IsNothing = [](const void* source) { return static_cast<const T*>(source)->empty(); };
  } else if constexpr (kIsMap<T>) {
    using Key = std::remove_cvref_t<decltype(std::declval<T&>().begin()->first)>;
    using Item = std::remove_cvref_t<decltype(std::declval<T&>().begin()->second)>;
    type.Element = &kType<Item>;
    type.Open = [](void* target, Token) { static_cast<T*>(target)->clear(); };
    type.Insert = [](void* map, std::string_view key) -> void* {
      // The last of equal keys counts, so that an ordered map needn't look for them here.
      if constexpr (std::is_same_v<T, OrderedMap<Item>>) {
        return &static_cast<T*>(map)->emplace_back(ToKey<Key>(key), Item()).second;
      } else {
        // For a repeated key this is the item already there, still with what was read into it the
        // first time.
        return &(*static_cast<T*>(map))[ToKey<Key>(key)];
      }
    };
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      if (scalar.Kind != Token::Null) RefuseScalar(scalar);
      static_cast<T*>(target)->clear();
    };
    type.Write = [](const void* source, Writer& writer) {
      writer.StartObject();
      for (const auto& [key, item] : *static_cast<const T*>(source)) {
        WriteKey(key, writer);
        kType<Item>.Write(&item, writer);
      }
      writer.EndObject();
    };
    type.IsNothing = [](const void* source) { return static_cast<const T*>(source)->empty(); };
  } else {
    // Also the place where an unsupported type shows up, as a compile error.
    static_assert(requires { T::Fields(); }, "a record needs a table Fields()");
    type.GetRecord = &RecordOf<T>;
    type.ReadScalar = [](void* target, const Scalar& scalar, const FieldRules&) {
      // Null sets the record back to its defaults. Any other single value throws.
      if (scalar.Kind != Token::Null) RefuseScalar(scalar);
      *static_cast<T*>(target) = T{};
    };
    type.Write = [](const void* source, Writer& writer) { WriteRecord(RecordOf<T>(), source, writer); };
    // The method is optional: without it the pointer stays null.
    if constexpr (requires(T& record) { record.AfterRead(); }) {
      type.AfterRead = [](void* record) { static_cast<T*>(record)->AfterRead(); };
    }
  }
  return type;
}

}  // namespace json_detail
