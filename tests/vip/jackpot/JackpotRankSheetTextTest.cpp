/*
 * Checks where a rank sheet puts its object when the text changes: about 10 beyond the width of
 * the last line, however wide the lines above it are.
 */
#include "support/fixtures/WidgetFixture.h"
#include "vip/jackpot/ranking/JackpotRankSheetText.h"

namespace {

struct JackpotRankSheetTextTest : WidgetFixture {};

}  // namespace

TEST_F(JackpotRankSheetTextTest, TheObjectStandsBehindTheLastWord) {
  auto* const sheet = Place<JackpotRankSheetText>(R"(SceneObject { component: "JackpotRankSheetText"
      Label { objectName: "MainText"; width: 200; wrapMode: Text.Wrap }
      Item { objectName: "MainObjRect"; width: 20; height: 20 } })");
  const auto placeBehind = [&](const QString& text) {
    sheet->MainText->SetText(text);
    return sheet->MainObjRect->x();
  };
  const double behindWord = placeBehind("prize");
  // The content width has to be read before the next text replaces "prize".
  EXPECT_NEAR(behindWord, sheet->MainText->contentWidth() + 10, 1);
  EXPECT_NEAR(placeBehind("A long first line of the day's\nprize"), behindWord, 1);
}
