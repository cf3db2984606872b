/*
 * Checks a label that takes its words, colour and font from keys and adjusts its size for legacy
 * fonts. Label writes the given properties into a QML snippet, places it through the fixture and
 * returns the finished item for reading. Language, legacy switch and special font are shared, so
 * the tests set them before making a label and the destructor restores them.
 */
#include "ui/text/UITextString.h"

#include "localization/MessageLibrary.h"
#include "support/fixtures/WidgetFixture.h"
#include "ui/fonts/CustomFont.h"
#include "ui/text/TextExtensions.h"

using Languages = VersionInfo::Languages;

namespace {

struct UITextStringTest : WidgetFixture {
  ~UITextStringTest() override {
    TextExtensions::UsesLegacyFonts = false;
    CustomFont::SetFont(CustomFont::CustomFontContents::Special, {});
    UseLanguage(Languages::Lang_en_US);
  }
  UITextString& Label(const QByteArray& properties) {
    return *Place<UITextString>("Label { " + properties + " }");
  }
};

TEST_F(UITextStringTest, TakesWordsColourAndFontByKeyAndKeepsItsOwnForUnknownOnes) {
  // Both unknown keys are announced before the labels that use them are made.
  Mistakes.Expect("NoSuchKey");
  Mistakes.Expect("noSuchKey");
  EXPECT_EQ(Label(R"(textKey: " Confirm ")").Text(), MessageLibrary::GetTextString("Confirm"));
  // The key wins whichever property is written first.
  for (const char* both : {"text: 'own'; textKey: 'Confirm'", "textKey: 'Confirm'; text: 'own'"})
    EXPECT_EQ(Label(both).Text(), MessageLibrary::GetTextString("Confirm")) << both;
  EXPECT_EQ(Label(R"(text: "own"; textKey: "NoSuchKey")").Text(), "own");
  EXPECT_EQ(Label(R"(colorKey: "accent")").color(), MessageLibrary::GetColor("accent"));
  EXPECT_EQ(Label(R"(color: "red"; colorKey: "noSuchKey")").color(), Qt::red);
  EXPECT_EQ(Label(R"(color: "red"; colorKey: "accent"; noSetColor: true)").color(), Qt::red);

  EXPECT_EQ(Label("useContents: UITextString.Special").font().family(), "Roboto");
  // Until a special font is set, labels that ask for it get Roboto.
  CustomFont::SetFont(CustomFont::CustomFontContents::Special, {.Family = "Lato"});
  EXPECT_EQ(Label("useContents: UITextString.Special").font().family(), "Lato");
  EXPECT_EQ(Label("useContents: UITextString.Special; noSetFont: true").font().family(), "Roboto");
}

TEST_F(UITextStringTest, CorrectsSizesOnlyForLegacyFonts) {
  // Bengali raises size 15 to 21 and height 50 to 60; Hindi gives 17, 70 and tighter lines.
  // noSetFontHeight holds back the height alone, noSetFont all three.
  const struct {
    bool IsLegacy;
    Languages Language;
    const char* Flags;
    int Size;
    double Height;
    double LineSpacing;
  } cases[] = {
      {false, Languages::Lang_BN_BD, "", 15, 50, 1},
      {false, Languages::Lang_hi_IN, "", 15, 50, 1},
      {true, Languages::Lang_en_US, "", 15, 50, 1},
      {true, Languages::Lang_BN_BD, "", 21, 60, 1},
      {true, Languages::Lang_hi_IN, "", 17, 70, 0.7},
      {true, Languages::Lang_hi_IN, "noSetFontHeight: true", 17, 50, 0.7},
      {true, Languages::Lang_hi_IN, "noSetFont: true", 15, 50, 1},
  };
  for (const auto& row : cases) {
    TextExtensions::UsesLegacyFonts = row.IsLegacy;
    VersionSetup::Version.UseLanguage = row.Language;
    const UITextString& label = Label(QByteArray("text: 'x'; height: 50; ") + row.Flags);
    EXPECT_EQ(std::tuple(label.font().pixelSize(), label.height(), label.lineHeight()),
              std::tuple(row.Size, row.Height, row.LineSpacing));
  }
  // The legacy switch is still on from the last row. Thai ignores the given 50 and takes the
  // height its text needs.
  VersionSetup::Version.UseLanguage = Languages::Lang_th_TH;
  const UITextString& thai = Label("text: 'x'; height: 50");
  EXPECT_EQ(thai.height(), thai.implicitHeight());
}

}  // namespace
