#include "SourceTables.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <QSet>
#include <stdexcept>

#include "OutputTree.h"

namespace {

[[noreturn]] void Refuse(const QString& file, const QString& reason) {
  throw std::runtime_error((file + ": " + reason).toStdString());
}

// keyFiles tells in which file each key was met.
QJsonArray ReadRows(const QString& file, QHash<QString, QString>& keyFiles) {
  const QJsonValue rows = ReadJson(file).object().value("Items");
  if (!rows.isArray()) Refuse(file, "\"Items\" is missing");
  for (const QJsonValue row : rows.toArray()) {
    const QString key = row["key"].toString();
    if (key.isEmpty()) Refuse(file, "a row has no key");
    if (keyFiles.contains(key)) Refuse(file, "the key " + key + " is also in " + keyFiles[key]);
    keyFiles.insert(key, file);
  }
  return rows.toArray();
}

QFileInfoList TablesBelow(const QDir& folder) {
  QFileInfoList tables = folder.entryInfoList({"*.json"}, QDir::Files, QDir::Name);
  for (const QFileInfo& inner : folder.entryInfoList(QDir::Dirs | QDir::NoDotAndDotDot, QDir::Name))
    tables += TablesBelow(inner.filePath());
  return tables;
}

// The names of a text's placeholders, which must be the same in all languages. Defaults don't count, as they
// are translated, nor does {name}: it stands for the site's name, which an operator may write out. His own
// terms may be a page with a style sheet, whose braces hold no placeholders.
QSet<QString> PlaceholdersOf(QString text) {
  static const QRegularExpression kStyleSheet(
      "<style\\b.*?</style\\s*>",
      QRegularExpression::DotMatchesEverythingOption | QRegularExpression::CaseInsensitiveOption);
  static const QRegularExpression kPlaceholder(R"((?<!<color=)\{([^{}:?]+)(:[^{}]*)?\})");
  QSet<QString> names;
  for (const QRegularExpressionMatch& found : kPlaceholder.globalMatch(text.remove(kStyleSheet)))
    names << found.captured(1);
  names.remove("name");
  return names;
}

QByteArray TableOf(const QJsonArray& rows) {
  return QJsonDocument(QJsonObject{{"Items", rows}}).toJson(QJsonDocument::Compact);
}

}  // namespace

QMap<QString, QByteArray> MakeTextTables(const QDir& folder, const QStringList& languageCodes) {
  QHash<QString, QString> keyFiles;
  QMap<QString, QJsonArray> texts;
  for (const QFileInfo& file : TablesBelow(folder)) {
    for (const QJsonValue row : ReadRows(file.filePath(), keyFiles)) {
      for (const QString& code : languageCodes) {
        if (row[code].toString().isEmpty())
          Refuse(file.filePath(), "the key " + row["key"].toString() + " has no text in " + code);
        if (PlaceholdersOf(row[code].toString()) != PlaceholdersOf(row["en_US"].toString()))
          Refuse(file.filePath(), "the key " + row["key"].toString() + " has other placeholders in " + code +
                                      " than in en_US");
        texts[code].append(QJsonObject{{"key", row["key"]}, {"text", row[code]}});
      }
    }
  }
  QMap<QString, QByteArray> tables;
  for (const QString& code : languageCodes) tables.insert(code, TableOf(texts[code]));
  return tables;
}

QByteArray MakeSkinTable(const QString& file) {
  QHash<QString, QString> keyFiles;
  return TableOf(ReadRows(file, keyFiles));
}
