#include <gtest/gtest.h>

#include <QFile>
#include <QRegularExpression>

#include "core/json/Json.h"
#include "support/stage/SourceAssets.h"

namespace {

QStringList FiguresIn(const QString& text) {
  static const QRegularExpression kFigure(QStringLiteral("\\d+([.,]\\d+)*"),
                                          QRegularExpression::UseUnicodePropertiesOption);
  QStringList figures;
  for (auto match = kFigure.globalMatch(text); match.hasNext();) figures += match.next().captured();
  return figures;
}

}  // namespace

// Figures in translated texts must look like the client's amounts, which it writes in the same way in every
// language.
TEST(TranslationsTest, WriteFiguresAsTheAmountsBesideThem) {
  QFile file(SourcePath("sandbox/server/translations.json"));
  ASSERT_TRUE(file.open(QFile::ReadOnly));
  const auto texts = Json::Read<JsonValue>(file.readAll());
  const QRegularExpression otherDigits(QStringLiteral("(?![0-9])\\p{Nd}"));
  for (const auto& [english, translations] : texts.Members()) {
    if (english == u"languages") continue;
    for (const JsonValue& translation : translations.Items()) {
      const QString text = translation.ToText();
      SCOPED_TRACE(text.toStdString());
      EXPECT_FALSE(text.contains(otherDigits));
      const QStringList figures = FiguresIn(text);
      for (const QString& figure : FiguresIn(english))
        if (figure.contains(',') || figure.contains('.'))
          EXPECT_TRUE(figures.contains(figure)) << qPrintable(figure);
    }
  }
}
