#include "server/Translations.h"

#include <QFile>
#include <QHash>
#include <QRegularExpression>

namespace {

using Dictionary = QHash<QString, QString>;

QString WithoutTags(QString text) {
  static const QRegularExpression kTag("<[^>]*>");
  return text.remove(kTag);
}

const QHash<QString, Dictionary>& Dictionaries() {
  static const QHash<QString, Dictionary> dictionaries = [] {
    QFile file(QStringLiteral(":/server/translations.json"));
    if (!file.open(QFile::ReadOnly)) qFatal("the translations are missing");
    const auto texts = Json::Read<JsonValue>(file.readAll());
    QHash<QString, Dictionary> all;
    const auto& languages = texts["languages"].Items();
    for (const auto& [english, translations] : texts.Members()) {
      if (english == u"languages") continue;
      for (size_t i = 0; i < languages.size(); ++i) {
        const QString translation = translations.Items().at(i).ToText();
        Dictionary& dictionary = all[languages[i].ToText()];
        dictionary[english] = translation;
        dictionary[WithoutTags(english)] = WithoutTags(translation);
      }
    }
    return all;
  }();
  return dictionaries;
}

JsonValue Translate(const JsonValue& value, const QString& language) {
  if (value.IsObject()) {
    JsonValue object = JsonValue::Object();
    for (const auto& [key, member] : value.Members()) object.Set(key, Translate(member, language));
    return object;
  }
  if (value.IsArray()) {
    JsonValue array = JsonValue::Array();
    for (const JsonValue& item : value.Items()) array.Append(Translate(item, language));
    return array;
  }
  if (!value.IsText()) return value;
  QString text = value.ToText();
  // Their lettering is painted in each language.
  if (text.startsWith("/demo/activities/")) return text.insert(text.lastIndexOf('.'), '_' + language);
  return TranslationOf(text, language);
}

}  // namespace

QString TranslationOf(const QString& english, const QString& language) {
  // Such as "Bonus · Weekend cashback".
  const QString between = QStringLiteral(" · ");
  QStringList parts = english.split(between);
  for (QString& part : parts) part = Dictionaries().value(language).value(part, part);
  return parts.join(between);
}

HttpReply Translated(HttpReply reply, const HttpRequest& request) {
  const QString language = QString::fromLatin1(request.Headers.Get("Accept-Language"));
  if (!Dictionaries().contains(language) || request.Path.startsWith("/__sandbox/") ||
      !reply.Headers.Get("Content-Type").startsWith("application/json"))
    return reply;
  reply.Body = Json::Write(Translate(Json::Read<JsonValue>(reply.Body), language));
  return reply;
}
