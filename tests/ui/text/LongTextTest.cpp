#include <gtest/gtest.h>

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
