/*
 * Builds, searches and changes JSON trees held in memory. Numbers stay as literal text and are
 * parsed by Decimal only when a conversion asks for them, so quoted numbers convert as well.
 * Lookups that find nothing return one shared null value, so they can be chained without tests.
 */
#include "core/json/JsonValue.h"

namespace {

// Lives as long as the program, so a reference to it stays valid.
const JsonValue kNothing;

}  // namespace

JsonValue::JsonValue(const Decimal& value) : kind_(Kind::Number), text_(value.ToString()) {
  // Keeps a Decimal recognizable as one: 5 becomes 5.0, while 5.25 stays.
  if (value.Scale() == 0) text_ += QStringLiteral(".0");
}

JsonValue JsonValue::Array(std::vector<JsonValue> items) {
  JsonValue value;
  value.kind_ = Kind::Array;
  value.items_ = std::move(items);
  return value;
}

JsonValue JsonValue::Object(std::vector<Member> members) {
  JsonValue value;
  value.kind_ = Kind::Object;
  value.members_ = std::move(members);
  return value;
}

// The literal isn't checked here, so the caller must pass a valid number.
JsonValue JsonValue::Number(QString literal) {
  JsonValue value;
  value.kind_ = Kind::Number;
  value.text_ = std::move(literal);
  return value;
}

QString JsonValue::ToText() const {
  if (kind_ == Kind::Bool) return isTrue_ ? QStringLiteral("true") : QStringLiteral("false");
  return text_;
}

bool JsonValue::ToBool(bool otherwise) const {
  if (kind_ == Kind::Bool) return isTrue_;
  if (text_.compare(QLatin1StringView("true"), Qt::CaseInsensitive) == 0) return true;
  if (text_.compare(QLatin1StringView("false"), Qt::CaseInsensitive) == 0) return false;
  const auto number = Decimal::Parse(text_);
  return number ? !number->IsZero() : otherwise;
}

int64_t JsonValue::ToInt64(int64_t otherwise) const {
  const auto number = Decimal::Parse(text_);
  // Checked before the conversion, so a number beyond 64 bits gives the default.
  if (!number || *number < INT64_MIN || *number > INT64_MAX) return otherwise;
  return number->ToInt64();
}

Decimal JsonValue::ToDecimal(const Decimal& otherwise) const {
  return Decimal::Parse(text_).value_or(otherwise);
}

const JsonValue* JsonValue::Find(QStringView key) const {
  // Goes backwards because AppendMember can leave equal keys: of a:1 and a:2 the 2 is found.
  for (auto member = members_.rbegin(); member != members_.rend(); ++member) {
    if (member->first == key) return &member->second;
  }
  return nullptr;
}

const JsonValue& JsonValue::operator[](QStringView key) const {
  const JsonValue* const value = Find(key);
  return value ? *value : kNothing;
}

const JsonValue& JsonValue::At(size_t index) const {
  return index < items_.size() ? items_[index] : kNothing;
}

JsonValue& JsonValue::Append(JsonValue item) {
  if (kind_ != Kind::Array) *this = Array();
  return items_.emplace_back(std::move(item));
}

JsonValue& JsonValue::Set(const QString& key, JsonValue value) {
  if (kind_ != Kind::Object) *this = Object();
  // The cast is allowed because this object isn't const. Only the last of equal keys changes, the
  // one Find returns.
  if (const JsonValue* const known = Find(key)) return const_cast<JsonValue&>(*known) = std::move(value);
  return members_.emplace_back(key, std::move(value)).second;
}

void JsonValue::Remove(QStringView key) {
  // Removes every member with the key, or Find would come upon an earlier one.
  std::erase_if(members_, [key](const Member& member) { return member.first == key; });
}

bool JsonValue::operator==(const JsonValue& other) const {
  // Compares literals and order: 1.0 differs from 1, and the same members in another order are
  // unequal.
  return kind_ == other.kind_ && isTrue_ == other.isTrue_ && text_ == other.text_ && items_ == other.items_ &&
         members_ == other.members_;
}
