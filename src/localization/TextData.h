#pragma once

// What fills the placeholders of a text: nothing, one text for all of them, or named values:
//   GetTextString("DepositSuccess", {{"Currency", sign}, {"Amount", amountText}})
// A value is a text, a number, a list of texts or again named values ("{player.name}").

#include <QString>
#include <QStringList>
#include <concepts>
#include <initializer_list>
#include <memory>
#include <optional>
#include <variant>
#include <vector>

class JsonValue;
struct TextProperty;

class TextData {
 public:
  TextData() = default;
  TextData(std::nullptr_t) {}
  TextData(const QString& text) : value_(text) {}
  TextData(const char* text) : value_(QString::fromUtf8(text)) {}
  TextData(const QStringList& texts) : value_(texts) {}
  TextData(const std::vector<QString>& texts) : value_(QStringList(texts.begin(), texts.end())) {}
  TextData(std::initializer_list<TextProperty> properties);
  TextData(std::vector<TextProperty> properties);
  template <std::integral Number>
  TextData(Number number) {
    if constexpr (std::same_as<Number, bool>) {
      value_ = number ? QStringLiteral("True") : QStringLiteral("False");
    } else {
      value_ = QString::number(number);
    }
  }
  TextData(double number) : value_(QString::number(number, 'g', 15)) {}
  template <class Value>
    requires requires(const Value& value) {
      { value.ToString() } -> std::convertible_to<QString>;
    }
  TextData(const Value& value) : value_(QString(value.ToString())) {}
  template <class Value>
  TextData(const std::optional<Value>& value) {
    if (value) *this = TextData(*value);
  }

  // The members of a server's JSON object, as values by their names.
  static TextData FromJson(const JsonValue& json);

  const QString* AsText() const { return std::get_if<QString>(&value_); }
  const QStringList* AsList() const { return std::get_if<QStringList>(&value_); }

  // The value at a dotted path such as "player.name". Empty where the path leads nowhere.
  TextData GetPropertyValue(const QString& path) const;

 private:
  using Properties = std::shared_ptr<const std::vector<TextProperty>>;
  std::variant<std::monostate, QString, QStringList, Properties> value_;
};

struct TextProperty {
  QString Name;
  TextData Value;
};
