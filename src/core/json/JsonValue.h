#pragma once

// Any JSON value. Keeps the order of keys and the literal text of numbers. Json.h reads and writes it.

#include <QString>
#include <concepts>
#include <utility>
#include <vector>

#include "core/numbers/Decimal.h"

class JsonValue {
 public:
  enum class Kind : uint8_t { Null, Bool, Number, Text, Array, Object };
  using Member = std::pair<QString, JsonValue>;

  JsonValue() = default;
  JsonValue(std::nullptr_t) {}
  template <std::same_as<bool> Bool>
  JsonValue(Bool value) : kind_(Kind::Bool), isTrue_(value) {}
  template <std::integral Whole>
    requires(!std::same_as<Whole, bool>)
  JsonValue(Whole value) : kind_(Kind::Number), text_(QString::number(value)) {}
  JsonValue(const Decimal& value);
  JsonValue(const QString& text) : kind_(text.isNull() ? Kind::Null : Kind::Text), text_(text) {}
  JsonValue(const char* text) : JsonValue(QString::fromUtf8(text)) {}

  static JsonValue Array(std::vector<JsonValue> items = {});
  static JsonValue Object(std::vector<Member> members = {});
  static JsonValue Number(QString literal);

  Kind GetKind() const { return kind_; }
  bool IsNull() const { return kind_ == Kind::Null; }
  bool IsArray() const { return kind_ == Kind::Array; }
  bool IsObject() const { return kind_ == Kind::Object; }
  bool IsText() const { return kind_ == Kind::Text; }

  // The text, the literal text of a number, "true" or "false"; empty for the rest.
  QString ToText() const;
  bool ToBool(bool otherwise = false) const;
  int64_t ToInt64(int64_t otherwise = 0) const;
  Decimal ToDecimal(const Decimal& otherwise = {}) const;
  // Reads the value as a record or any other type that Json::Read knows. Throws JsonError.
  template <class T>
  T As() const;

  // The items of an array. Empty for any other value.
  const std::vector<JsonValue>& Items() const { return items_; }
  // The members of an object. Empty for any other value.
  const std::vector<Member>& Members() const { return members_; }
  bool Contains(QStringView key) const { return Find(key) != nullptr; }
  const JsonValue* Find(QStringView key) const;
  // A null value when there is none.
  const JsonValue& operator[](QStringView key) const;
  const JsonValue& operator[](const char* key) const { return (*this)[QString::fromUtf8(key)]; }
  const JsonValue& At(size_t index) const;

  // These two first make an array or an object of a value that is none.
  JsonValue& Append(JsonValue item);
  JsonValue& Set(const QString& key, JsonValue value);
  void Remove(QStringView key);

  bool operator==(const JsonValue& other) const;

  // Adds a member without looking for one of the same key. For the reader.
  JsonValue& AppendMember(const QString& key) { return members_.emplace_back(key, JsonValue()).second; }

 private:
  Kind kind_ = Kind::Null;
  bool isTrue_ = false;
  QString text_;
  std::vector<JsonValue> items_;
  std::vector<Member> members_;
};
