/*
 * Puts the English texts of JSON replies into the language of the request. Translated picks the
 * replies concerned, parses the body, has Translate walk through it and writes it anew. Each text
 * found there goes through TranslationOf to the Dictionary of its language, which tries the whole
 * text, then the frames, then the parts around a joint. The dictionaries are built once, at first
 * use, and only read after that.
 */
#include "server/Translations.h"

#include <QFile>
#include <QHash>
#include <QRegularExpression>

namespace {

// An entry with "{0}": the English words before and after the part that varies, and the translation of the
// whole.
struct Frame {
  QString Before;
  QString After;
  QString Translation;

  // With "Pay " before and nothing after, "Pay 50" gives "50". "Pay " alone gives nothing, as the
  // varying part may not be empty, and the length check also keeps the two ends from overlapping.
  std::optional<QString> ValueIn(const QString& text) const {
    const qsizetype length = text.size() - Before.size() - After.size();
    if (length <= 0 || !text.startsWith(Before) || !text.endsWith(After)) return {};
    return text.mid(Before.size(), length);
  }
};

struct Dictionary {
  QHash<QString, QString> Texts;
  std::vector<Frame> Frames;

  void Add(const QString& english, const QString& translation) {
    if (!english.contains(kPlace)) {
      Texts[english] = translation;
    } else {
      Frames.push_back({english.section(kPlace, 0, 0), english.section(kPlace, 1), translation});
    }
  }
  QString Translate(const QString& english) const {
    if (const auto found = Texts.constFind(english); found != Texts.constEnd()) return *found;
    // The first frame that fits wins, in the order of adding. The varying part is itself looked up
    // among the whole texts, and stays as it is when it isn't there, as a number would.
    for (const Frame& frame : Frames)
      if (const auto value = frame.ValueIn(english))
        return QString(frame.Translation).replace(kPlace, Texts.value(*value, *value));
    // Texts such as "Deposit · Bank transfer" are translated part by part.
    QStringList parts = english.split(kJoint);
    // A part holds no joint any more, so this goes one level deep. Without the check, an unknown
    // text would call Translate on itself forever. As it is, it comes back unchanged.
    if (parts.size() > 1)
      for (QString& part : parts) part = Translate(part);
    return parts.join(kJoint);
  }

  static constexpr QLatin1String kPlace{"{0}"};
  static inline const QString kJoint = QStringLiteral(" · ");
};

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
    // The order of this list gives the translations their meaning: the first one in each entry
    // belongs to the first language here, and so on.
    const auto& languages = texts["languages"].Items();
    for (const auto& [english, translations] : texts.Members()) {
      if (english == u"languages") continue;
      for (size_t i = 0; i < languages.size(); ++i) {
        const QString translation = translations.Items().at(i).ToText();
        Dictionary& dictionary = all[languages[i].ToText()];
        dictionary.Add(english, translation);
        // A text with markup is also entered without its tags, "<b>Hi</b>" as "Hi", so that it is
        // found in either form.
        if (english.contains('<')) dictionary.Add(WithoutTags(english), WithoutTags(translation));
      }
    }
    return all;
  }();
  return dictionaries;
}

// Builds a translated copy from the inside out. Keys of objects stay, and so do numbers, booleans
// and nulls.
JsonValue Translate(const JsonValue& value, const QString& language) {
  if (value.IsObject()) {
    JsonValue object = JsonValue::Object();
    // Two members stay as they are: the page that a link leads to, which may be called "Deposit", and names
    // of games.
    for (const auto& [key, member] : value.Members())
      object.Set(key, key == u"linkTarget" || key == u"gameName" ? member : Translate(member, language));
    return object;
  }
  if (value.IsArray()) {
    JsonValue array = JsonValue::Array();
    for (const JsonValue& item : value.Items()) array.Append(Translate(item, language));
    return array;
  }
  if (!value.IsText()) return value;
  // For "hi_IN", "/demo/activities/a.png" becomes "/demo/activities/a_hi_IN.png".
  QString text = value.ToText();
  // The activities' pictures bear words, so each language has its own file.
  if (text.startsWith("/demo/activities/")) return text.insert(text.lastIndexOf('.'), '_' + language);
  return TranslationOf(text, language);
}

}  // namespace

// A language without a dictionary gets the English text back.
QString TranslationOf(const QString& english, const QString& language) {
  const auto dictionary = Dictionaries().constFind(language);
  return dictionary == Dictionaries().constEnd() ? english : dictionary->Translate(english);
}

HttpReply Translated(HttpReply reply, const HttpRequest& request) {
  // WithValidators gives files an ETag made from their bytes, and a translated body would no
  // longer match it.
  const bool isFile = !reply.Headers.Get("ETag").isEmpty();
  if (isFile || !Dictionaries().contains(request.Language) || request.Path.startsWith("/__sandbox/") ||
      !reply.Headers.Get("Content-Type").startsWith("application/json"))
    return reply;
  reply.Body = Json::Write(Translate(Json::Read<JsonValue>(reply.Body), request.Language));
  return reply;
}
