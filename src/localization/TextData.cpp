/*
 * Builds the values that fill placeholders, from property lists or from JSON, and finds them by
 * dotted path. Named values nest, and copies share one constant list.
 */
#include "localization/TextData.h"

#include "core/json/Json.h"

TextData::TextData(std::initializer_list<TextProperty> properties)
    : TextData(std::vector<TextProperty>(properties)) {}

TextData::TextData(std::vector<TextProperty> properties)
    : value_(std::make_shared<const std::vector<TextProperty>>(std::move(properties))) {}

TextData TextData::FromJson(const JsonValue& json) {
  if (json.IsNull()) return {};
  if (json.IsArray()) {
    QStringList texts;
    // List items become plain texts, so GetPropertyValue can't lead into them.
    for (const JsonValue& item : json.Items()) texts << item.ToText();
    return TextData(texts);
  }
  if (!json.IsObject()) return TextData(json.ToText());
  std::vector<TextProperty> properties;
  for (const auto& [name, value] : json.Members()) properties.push_back({name, FromJson(value)});
  return TextData(std::move(properties));
}

TextData TextData::GetPropertyValue(const QString& path) const {
  const auto* properties = std::get_if<Properties>(&value_);
  if (!properties) return {};
  // "player.name" looks for "player" here and for "name" in its value. The first property of that
  // name decides.
  const qsizetype dot = path.indexOf(u'.');
  const auto name = QStringView(path).left(dot < 0 ? path.size() : dot);
  for (const auto& property : **properties) {
    if (property.Name != name) continue;
    return dot < 0 ? property.Value : property.Value.GetPropertyValue(path.mid(dot + 1));
  }
  return {};
}
