#include "server/Translations.h"

#include <QFile>
#include <QHash>

namespace {

using Dictionary = QHash<QString, QString>;

QHash<QByteArray, Dictionary> ReadDictionaries() {
  QFile file(QStringLiteral(":/server/translations.json"));
  if (!file.open(QFile::ReadOnly)) qFatal("the translations are missing");
  const auto texts = Json::Read<JsonValue>(file.readAll());
  QHash<QByteArray, Dictionary> dictionaries;
  const auto& languages = texts["languages"].Items();
  for (const auto& [english, translations] : texts.Members()) {
    if (english == u"languages") continue;
    for (size_t i = 0; i < languages.size(); ++i)
      dictionaries[languages[i].ToText().toUtf8()][english] = translations.Items().at(i).ToText();
  }
  return dictionaries;
}

JsonValue Translate(const JsonValue& value, const Dictionary& dictionary) {
  if (value.IsObject()) {
    JsonValue object = JsonValue::Object();
    for (const auto& [key, member] : value.Members()) object.Set(key, Translate(member, dictionary));
    return object;
  }
  if (value.IsArray()) {
    JsonValue array = JsonValue::Array();
    for (const JsonValue& item : value.Items()) array.Append(Translate(item, dictionary));
    return array;
  }
  if (!value.IsText()) return value;
  const auto found = dictionary.constFind(value.ToText());
  return found == dictionary.constEnd() ? value : JsonValue(*found);
}

}  // namespace

HttpReply Translated(HttpReply reply, const HttpRequest& request) {
  static const QHash<QByteArray, Dictionary> dictionaries = ReadDictionaries();
  const auto dictionary = dictionaries.constFind(request.Headers.Get("Accept-Language"));
  if (dictionary == dictionaries.constEnd() ||
      !reply.Headers.Get("Content-Type").startsWith("application/json") ||
      request.Path.startsWith("/__sandbox/"))
    return reply;
  reply.Body = Json::Write(Translate(Json::Read<JsonValue>(reply.Body), *dictionary));
  return reply;
}
