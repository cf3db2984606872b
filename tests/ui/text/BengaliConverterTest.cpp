/*
 * Checks the conversion of Unicode Bengali into the codes of a font with its own layout, and the
 * helpers around it that recognise a script, fill placeholders and write HTML entities. All calls
 * are static and take plain strings, so the tests need no setup.
 */
#include <gtest/gtest.h>

#include "localization/TextData.h"
#include "ui/text/BengaliConverter.h"
#include "ui/text/BengaliConverterTools.h"

namespace {

TEST(BengaliConverter, WritesTheFontsOwnLayout) {
  // The font stores glyphs in the order they are drawn: the vowel sign of "কি" moves before its
  // consonant, and that of "কো" splits into two around it. Latin codes are taken by Bengali
  // glyphs, so real Latin letters move up by 0xDFC0, as V from 0x56 to 0xE016. Tags and
  // {placeholders} stay as they are.
  const std::pair<const char16_t*, const char16_t*> cases[] = {
      {u"কি", u"wK"},
      {u"কো", u"\u2020Kv"},
      {u"ক্তি", u"w\u00B3"},
      {u"কর্ম", u"Kg\u00A9"},
      {u"মার্কেট", u"gv\u2021K\u00A9U"},
      {u"বাংলা", u"evsjv"},
      {u"আমার সোনার বাংলা", u"Avgvi \u2020mvbvi evsjv"},
      {u"জমা {amount} টাকা", u"Rgv {amount} UvKv"},
      {u"<b>কি</b>", u"<b>wK</b>"},
      {u"VIP", u"\uE016\uE009\uE010"},
      {u"প্রথম", u"c\u00AA\u09A5g"},
      {u"(র্)", u"(\u00A9)"},
      {u"ি", u"w"},
      // য and ড with a separate nukta are the same letters as the composed ones.
      {u"সম\u09AF\u09BC", u"mgq"},
      {u"সম\u09DF", u"mgq"},
      {u"বা\u09A1\u09BCি", u"evwo"},
      {u"", u""},
  };
  for (const auto& [unicode, legacy] : cases) {
    EXPECT_EQ(BengaliConverterTools::ExceptionHandle(QString::fromUtf16(unicode)).toStdString(),
              QString::fromUtf16(legacy).toStdString())
        << QString::fromUtf16(unicode).toStdString();
  }
}

TEST(BengaliConverter, KnowsWhatIsEnglish) {
  EXPECT_TRUE(BengaliConverterTools::IsEnglish("VIP 2"));
  EXPECT_FALSE(BengaliConverterTools::IsEnglish(""));
  EXPECT_FALSE(BengaliConverterTools::IsEnglish("VIP!"));
  EXPECT_TRUE(BengaliConverterTools::IsPureEnglishText("VIP!"));
  EXPECT_TRUE(BengaliConverterTools::IsBengali("a ক"));
  EXPECT_FALSE(BengaliConverterTools::IsBengali("a"));
}

TEST(BengaliConverter, FillsPlaceholdersWithBlanks) {
  EXPECT_EQ(BengaliConverterTools::FormatWithAnonymousObject("{ a } {b}", {{"a", "1"}}),
            QStringLiteral("1 {b}"));
  // True writes hexadecimal with at least four digits, false decimal: 0x0995 is 2453.
  EXPECT_EQ(BengaliConverter::ConvertToHtmlEntities(QStringLiteral("aক"), true), QStringLiteral("a&#x0995;"));
  EXPECT_EQ(BengaliConverter::ConvertToHtmlEntities(QStringLiteral("aক"), false), QStringLiteral("a&#2453;"));
}

TEST(BengaliMapping, IsBijoyForEveryUnknownName) {
  // Comparing data() shows that both names give the very same table, not an equal copy.
  EXPECT_EQ(BengaliConverter::GetMapping("other").data(), BengaliConverter::GetMapping("bijoy").data());
  EXPECT_FALSE(BengaliConverter::GetMapping("other").empty());
  EXPECT_TRUE(BengaliConverter::GetMapping("bangsee").empty());
  EXPECT_EQ(BengaliConverter::ConvertToHtmlEntities(QString("\x7F") + QChar(0x80) + QChar(0x9AB), true),
            "\x7F&#x0080;&#x09AB;");
}

}  // namespace
