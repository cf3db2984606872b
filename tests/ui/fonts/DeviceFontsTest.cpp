/*
 * Checks how the list of font families grows text by text, how a decorated label takes that list
 * over, and how emoji become sprite tags. One asset serves a whole test, so the families pile up
 * and the order of the texts decides the order of the list.
 */
#include <gtest/gtest.h>

#include "support/stage/Stage.h"
#include "ui/fonts/device/DeviceFontAssetCreator.h"
#include "ui/fonts/device/EmojiSpriteReplacer.h"
#include "ui/fonts/device/SdfFontDecorate.h"

namespace {

TEST(DeviceFontsTest, AScriptsOwnFontGoesBeforeTheNextInTheList) {
  QStringList files;
  for (const char* name :
       {"/Roboto-Regular", "NotoSans-Bold.", "NotoSans-Regular", "NotoSansArmenian-Regular",
        "NotoSansHebrew-Regular", "NotoSansTamil-Regular", "NotoSansThai-Regular"})
    files << DeviceFontAssetCreator::FontFilesOfDevice().filter(name).value(0);
  DeviceFontAssetCreator fonts;
  fonts.CreateSdfFontAsset(files);
  const auto familiesFor = [&](const QString& text) {
    fonts.LoadMoreFont(fonts.Missing(text));
    return fonts.Families().join(u',').remove("Noto ").toStdString();
  };
  EXPECT_EQ(familiesFor("plain\ntext"), "Sans");
  EXPECT_EQ(familiesFor("ไทย"), "Sans,Sans Thai");
  // Thai was taken out of turn, but Hebrew comes only after Armenian, the next in the list. Tamil
  // is still unloaded, so the end isn't reached.
  EXPECT_EQ(familiesFor("אב"), "Sans,Sans Thai,Sans Armenian,Sans Hebrew");
  EXPECT_FALSE(fonts.IsLoadMoreFontEnd());
  // None of the chosen files is for Hangul, so the search uses up the list.
  familiesFor("한");
  EXPECT_TRUE(fonts.IsLoadMoreFontEnd());
  // Keywords set the order: "b" takes "ab" and "b", then "a" adds only "a", as "ab" is already
  // there.
  EXPECT_EQ(DeviceFontAssetCreator::PickStringContainKeyword({"a", "ab", "b", "c"}, {"b", "a"}),
            (QStringList{"ab", "b", "a"}));
}

TEST(DeviceFontsTest, ADecoratedTextGetsTheFontsThatItNeeds) {
  Stage stage;
  const auto& fonts = DeviceFontSingleton::RefreshFont({});
  stage.Make(R"(SceneObject { component: "SdfFontDecorate"; Label { objectName: "EmojiText" } })");
  auto* const text = stage.Find<TextItem>("EmojiText");
  text->SetText("🎰");
  EXPECT_EQ(text->font().families().size(), 1);
  text->SetText("ไทย");
  EXPECT_EQ(fonts.Missing("ไทย"), "");
  EXPECT_EQ(text->font().families(), fonts.Families());
}

TEST(DeviceFontsTest, EmojiBecomeTags) {
  // Neighbouring emoji share one tag with their code points joined by a hyphen, and a variation
  // selector stays in the name.
  EXPECT_EQ(EmojiSpriteReplacer::ReplaceEmojisWithSprites("a😀😁 ไ\U0001F579\uFE0F!"),
            R"(a<sprite name="1f600-1f601"/> ไ<sprite name="1f579-fe0f"/>!)");
}

}  // namespace
