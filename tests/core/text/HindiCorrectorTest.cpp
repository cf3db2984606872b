/*
 * Checks the reordering of Devanagari into display glyphs and the way back. Decode depends on a
 * static flag that a test has to switch on and off again, while Correct works without it.
 */
#include "core/text/HindiCorrector.h"

#include <gtest/gtest.h>

TEST(HindiCorrectorTest, PutsATextIntoDisplayOrder) {
  // Glyphs move as well as change: the short i sign goes before its consonant, while a leading र्
  // ends up behind it, so र्क becomes क plus one glyph.
  const std::pair<const char*, const char*> cases[] = {
      {"", ""},
      {"कि", "\uF311क"},
      {"पि  पि", "\u093Fप  \u093Fप"},
      {"प \u093F", "प \u093F"},
      {"\"\u093Fप", "\"\u093F प"},
      {"ट्ट", "\uF5A2\uF61F"},
      {"क्र", "\uF3D1"},
      {"ड्र", "ड\uF1B0"},
      {"र्क", "क\uF005"},
      {"र्फ\u093C", "\u095E\uF005"},
      {"क्ष", "\uF337"},
      {"स्त", "\uF35Bत"},
      {"क्लि", "\uF31E\uF33Aल"},
      {"स्टि", "\uF31E\uF35Bट"},
      {"के की", "क\uF00D क\uF32A"},
  };
  for (const auto& [text, shown] : cases) EXPECT_EQ(HindiCorrector::Correct(text).toStdString(), shown);
}

TEST(HindiCorrectorTest, DecodesOnlyInHindiAndLeavesNoGlyphBehind) {
  EXPECT_EQ(HindiCorrector::Decode(" \uF3D1 "), " \uF3D1 ");
  HindiCorrector::IsHindi = true;
  EXPECT_EQ(HindiCorrector::Decode(" \uF3D1 "), "क्र");
  const QString text = "क्लिक ट्रेन नमस्ते क्षितिज कार्ड मिट्टी शुरू विद्या";
  EXPECT_EQ(HindiCorrector::Decode(HindiCorrector::Correct(text)), text);
  // The flag is static and would otherwise stay on for tests that run later in this process.
  HindiCorrector::IsHindi = false;
}
