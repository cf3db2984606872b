#include <gtest/gtest.h>
#include <private/qquicktext_p_p.h>

#include "engine/scene/TextItem.h"
#include "support/stage/Stage.h"

TEST(LongTextTest, OnlyALabelThatCanShowItAllLaysItAllOut) {
  Stage stage;
  stage.Make(R"(SceneObject {
    Label { objectName: "Name"; width: 200; fontSizeMode: Text.HorizontalFit }
    Label { objectName: "Article"; width: 300; wrapMode: Text.Wrap }
  })");
  stage.Find<TextItem>("Name")->SetText(QString(1'000'000, u'W'));
  EXPECT_LT(stage.Find<TextItem>("Name")->Text().size(), 5000);

  const QString article = QStringLiteral("A word or two. ").repeated(2000);
  stage.Find<TextItem>("Article")->SetText(article);
  EXPECT_EQ(stage.Find<TextItem>("Article")->Text(), article);
}

TEST(LongTextTest, NoLineEndsBetweenACurrencySignAndItsFigure) {
  Stage stage;
  stage.Make(R"(SceneObject {
    Label { objectName: "Offer"; wrapMode: Text.Wrap; text: "Get +₹ 9,000 for R$ 500 or Rp 70" }
  })");
  TextItem& offer = *stage.Find<TextItem>("Offer");
  EXPECT_EQ(offer.Text(), "Get +₹ 9,000 for R$ 500 or Rp 70");
  for (int width = 90; width < 260; width += 5) {
    offer.setWidth(width);
    const QTextLayout& layout = QQuickTextPrivate::get(&offer)->layout;
    ASSERT_GT(layout.lineCount(), 0);
    for (int line = 0; line < layout.lineCount(); ++line) {
      const QTextLine shown = layout.lineAt(line);
      const QString words = layout.text().mid(shown.textStart(), shown.textLength()).trimmed();
      EXPECT_TRUE(words.back().isLetterOrNumber() && !words.endsWith("Rp"))
          << width << ": " << words.toStdString();
    }
  }
}
