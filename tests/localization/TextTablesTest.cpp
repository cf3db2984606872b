#include <gtest/gtest.h>

#include <QDirIterator>
#include <QFile>
#include <QHash>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>

namespace {

// All texts of the client, each with its key and its translations by language code.
std::vector<QJsonObject> ReadTexts() {
  std::vector<QJsonObject> texts;
  QDirIterator tables(qEnvironmentVariable("SOURCE_DIR") + "/assets/texts", {"*.json"}, QDir::Files,
                      QDirIterator::Subdirectories);
  while (tables.hasNext()) {
    QFile table(tables.next());
    EXPECT_TRUE(table.open(QIODevice::ReadOnly));
    for (const QJsonValue row : QJsonDocument::fromJson(table.readAll())["Items"].toArray())
      texts.push_back(row.toObject());
  }
  return texts;
}

struct Slip {
  const char* Language;
  const char* Pattern;
  const char* Remedy;
};
constexpr Slip kSlips[] = {
    {"en_US", R"(\{(?!Currency|MoneyEnd)\w+\} (day|hour|coin|point|friend)s\b)", "{n?day|days}"},
    {"pt_BR", R"(\{(?!MoneyEnd)\w+\} (dia|hora|moeda|ponto|amigo|pessoa)s\b)", "{n?dia|dias}"},
    {"id_ID", R"(\b[Kk]amu\b|\b(tautan|hadiah|bonus|saldo|akun|tim)mu\b)", "Anda"},
    {"zh_CN", "你", "您"},
};

TEST(TextTablesTest, WordsAgreeWithTheirCountAndAddressThePlayerPolitely) {
  const auto texts = ReadTexts();
  EXPECT_GT(texts.size(), 1000U);
  for (const auto& [language, pattern, remedy] : kSlips) {
    const QRegularExpression slip(QString::fromUtf8(pattern));
    for (const QJsonObject& text : texts) {
      const auto found = slip.match(text[QLatin1String(language)].toString());
      EXPECT_FALSE(found.hasMatch()) << text["key"].toString().toStdString() << " in " << language << ": "
                                     << found.captured().toStdString() << ", better " << remedy;
    }
  }
}

// Some Hindi words can be written with a dot or a moon above, or with a dot below or without. All are right,
// but the client must keep to one spelling of each word.
TEST(TextTablesTest, AHindiWordHasOneSpelling) {
  static const QRegularExpression kWord("[\u0900-\u0963\u0970-\u097F]+");
  QHash<QString, QString> spellings;
  for (const QJsonObject& text : ReadTexts()) {
    for (auto words = kWord.globalMatch(text["hi_IN"].toString()); words.hasNext();) {
      const QString word = words.next().captured().normalized(QString::NormalizationForm_D);
      const QString plain = QString(word).replace(u'\u0901', u'\u0902').remove(u'\u093C');
      const QString known = spellings.value(plain, word);
      EXPECT_EQ(word.toStdString(), known.toStdString()) << text["key"].toString().toStdString();
      spellings.insert(plain, known);
    }
  }
}

}  // namespace
