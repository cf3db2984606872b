// The writing half of Json.h.

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <charconv>

#include "core/json/Json.h"

namespace json_detail {

struct Writer::Parts {
  rapidjson::StringBuffer Buffer;
  rapidjson::Writer<rapidjson::StringBuffer> Out{Buffer};
};

Writer::Writer() : parts_(std::make_unique<Parts>()) {}
Writer::~Writer() = default;

void Writer::Null() {
  parts_->Out.Null();
}
void Writer::Bool(bool value) {
  parts_->Out.Bool(value);
}
void Writer::Number(std::string_view literal) {
  parts_->Out.RawValue(literal.data(), literal.size(), rapidjson::kNumberType);
}
void Writer::Text(std::string_view utf8) {
  parts_->Out.String(utf8.data(), static_cast<rapidjson::SizeType>(utf8.size()));
}
void Writer::Text(const QString& text) {
  if (text.isNull()) return Null();
  const QByteArray utf8 = text.toUtf8();
  Text(std::string_view(utf8.constData(), static_cast<size_t>(utf8.size())));
}
void Writer::Key(const QString& key) {
  const QByteArray utf8 = key.toUtf8();
  Key(std::string_view(utf8.constData(), static_cast<size_t>(utf8.size())));
}
void Writer::Key(std::string_view key) {
  parts_->Out.Key(key.data(), static_cast<rapidjson::SizeType>(key.size()));
}
void Writer::StartArray() {
  parts_->Out.StartArray();
}
void Writer::EndArray() {
  parts_->Out.EndArray();
}
void Writer::StartObject() {
  parts_->Out.StartObject();
}
void Writer::EndObject() {
  parts_->Out.EndObject();
}
QByteArray Writer::Take() {
  return QByteArray(parts_->Buffer.GetString(), static_cast<qsizetype>(parts_->Buffer.GetSize()));
}

void WriteReal(double value, Writer& writer) {
  std::array<char, 32> digits;
  const auto [end, error] = std::to_chars(digits.data(), digits.data() + digits.size(), value);
  std::string literal(digits.data(), end);
  // "nan" or "inf", which JSON doesn't have
  if (literal.find_first_of("in") != std::string::npos) return writer.Null();
  if (literal.find_first_of(".e") == std::string::npos) literal += ".0";
  writer.Number(literal);
}

void WriteDecimal(const Decimal& value, Writer& writer) {
  std::string literal = value.ToStdString();
  if (value.Scale() == 0) literal += ".0";
  writer.Number(literal);
}

void WriteEnum(const enum_detail::Info& info, int64_t value, Writer& writer) {
  if (info.FindValue(value)) return writer.Text(info.TextOf(value));
  if (!info.Members.empty()) {
    qCritical("%s", qUtf8Printable(
                        QStringLiteral("[SafeEnumStringConverter] 找不到 %1.%2 的序列化對應，直接輸出數值。")
                            .arg(enum_detail::ToQString(info.TypeName.substr(info.TypeName.rfind(':') + 1)))
                            .arg(value)));
  }
  writer.Number(std::to_string(value));
}

void WriteRecord(const Record& record, const void* source, Writer& writer) {
  writer.StartObject();
  for (const auto& field : record.Fields) {
    const void* const value = static_cast<const char*>(source) + field.Offset;
    if (field.Rules.SkipsNull && field.ValueType->IsNothing && field.ValueType->IsNothing(value)) continue;
    writer.Key(field.Name);
    field.ValueType->Write(value, writer);
  }
  writer.EndObject();
}

void WriteValue(const JsonValue& value, Writer& writer) {
  switch (value.GetKind()) {
    case JsonValue::Kind::Null:
      return writer.Null();
    case JsonValue::Kind::Bool:
      return writer.Bool(value.ToBool());
    case JsonValue::Kind::Number:
      return writer.Number(value.ToText().toStdString());
    case JsonValue::Kind::Text:
      return writer.Text(value.ToText());
    case JsonValue::Kind::Array:
      writer.StartArray();
      for (const auto& item : value.Items()) WriteValue(item, writer);
      return writer.EndArray();
    case JsonValue::Kind::Object:
      writer.StartObject();
      for (const auto& [key, member] : value.Members()) {
        writer.Key(key);
        WriteValue(member, writer);
      }
      return writer.EndObject();
  }
}

}  // namespace json_detail
