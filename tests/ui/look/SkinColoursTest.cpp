/*
 * Checks the colours behind the keys in each skin that EnumTexts lists. Both tests walk these
 * skins, switch the shared skin with UseSkin and then read colours by key, so a colour belongs to
 * the skin set last. One test compares texts with their grounds, the other holds a skin's name
 * against its lightness and accent.
 */
#include <gtest/gtest.h>

#include "localization/MessageLibrary.h"
#include "support/look/Contrast.h"
#include "support/stage/Stage.h"
#include "ui/Skin.h"

namespace {

struct SkinColoursTest : testing::Test, Stage {
  // The skin outlives the test, so without this the last one of a loop would colour whatever runs
  // next in the same process.
  ~SkinColoursTest() override { UseSkin(VersionInfo::Skin::Skin_FluorescentBlack); }
  static QColor Colour(const QString& key) { return MessageLibrary::GetColor(key); }
};

}  // namespace

TEST_F(SkinColoursTest, EveryPromisedPairCanBeReadInEverySkin) {
  const QStringList inks = {"text",  "textMuted", "accent",  "secondary",
                            "money", "success",   "warning", "danger"};
  const std::pair<QStringList, QStringList> pairs[] = {
      {inks, {"background", "surface", "surfaceRaised", "accentSoft"}},
      {{"text", "textMuted"}, {"line"}},
      {{"onAccent"}, {"accent", "accentDeep"}},
      {{"onGold"}, {"gold", "goldDeep"}},
      {{"onHero", "onHeroMuted", "gold"}, {"hero", "heroDeep"}},
      {{"onStatus"}, {"success", "warning", "danger", "secondary"}},
      {{"com1", "a09", "a10", "b03", "e04", "e09"}, {"a01", "a15"}},
      {{"a19"}, {"b02", "b01_1"}},
      {{"a14"}, {"a13"}},
  };
  for (const auto& skin : EnumTexts<VersionInfo::Skin>) {
    UseSkin(skin.Value);
    SCOPED_TRACE(qPrintable(EnumExtensions::GetEnumName(skin.Value)));
    for (const auto& [texts, grounds] : pairs) {
      for (const QString& text : texts) {
        for (const QString& ground : grounds)
          EXPECT_GE(ContrastOf(Colour(text), Colour(ground)), kLeastContrast)
              << qPrintable(text + " on " + ground);
      }
    }
    for (const QString& ink : inks) {
      QColor tint = Colour(ink);
      // A wash of the ink itself pulls the surface towards the ink, so this contrast can be lower
      // than that on the bare surface.
      tint.setAlphaF(0.12F);
      EXPECT_GE(ContrastOf(Colour(ink), LaidOver(tint, Colour("surface"))), kLeastContrast)
          << qPrintable(ink);
    }
  }
}

TEST_F(SkinColoursTest, ASkinIsWhatItsNameSays) {
  const std::pair<const char*, int> hues[] = {{"red", 0},     {"orange", 22},  {"ochre", 38},
                                              {"yellow", 52}, {"green", 145},  {"teal", 178},
                                              {"blue", 205},  {"purple", 270}, {"pink", 335}};
  for (const auto& skin : EnumTexts<VersionInfo::Skin>) {
    UseSkin(skin.Value);
    const QString name = EnumExtensions::GetEnumDescription(skin.Value);
    EXPECT_EQ(Skin::Instance().IsLight(), EnumExtensions::GetEnumName(skin.Value).contains("White"))
        << qPrintable(name);
    for (const auto& [word, hue] : hues) {
      // A name that ends in none of the words gets no hue check.
      if (name.endsWith(word)) {
        // Hues lie on a circle: 350 against red at 0 gives a remainder of -10, which passes, where
        // the plain difference would be 350.
        EXPECT_LE(std::abs(std::remainder(Colour("accent").hslHue() - hue, 360)), 18) << qPrintable(name);
      }
    }
  }
}
