/*
 * Checks small helpers against fixed values: number and size texts, conversions with a default,
 * pictures as Base64, and JSON files on disk. Apart from the file test, which works in a folder of
 * its own, the calls depend on their arguments alone.
 */
#include <gtest/gtest.h>

#include "core/common/FileUtils.h"
#include "core/common/ImageTool.h"
#include "core/common/VersionInfo.h"
#include "core/text/ByteToKMGTool.h"
#include "core/text/ConvertUtils.h"
#include "support/DataFolder.h"

TEST(NumberTextsTest, SizesAndCountsGetTheirUnits) {
  using namespace ByteToKMGTool;
  using namespace ConvertUtils;
  // BytesToString steps by 1024 and stops at TB, so 2^50 bytes read "1024.00TB"; GetBytesReadable
  // steps by 1000. INT64_MIN is there because its positive counterpart doesn't fit in 64 bits.
  // Rounding differs between functions: 12.345 gives "12.35", but 12250, which is 1.225万, gives
  // "1.22万". Text that is no number comes back unchanged from NumberToString, while SwitchTimeUnit
  // gives empty text for what is no time.
  const std::pair<QString, const char*> cases[] = {
      {ConvertThousandToKMG(1500, 1), "1.5K"},
      {ConvertThousandToKMG(999, 2), "999.00"},
      {ConvertThousandToKMG(2'500'000, 0), "3M"},
      {ConvertThousandToComma(-123456), "-123,456"},
      {DigitalZeroFilling(7, 3), "007"},
      {DigitalZeroFilling(1234, 3), "1234"},
      {BytesToString(-5), "0B"},
      {BytesToString(1023), "1023B"},
      {BytesToString(1536), "1.5KB"},
      {BytesToString(1 << 20), "1.00MB"},
      {BytesToString(int64_t{1} << 50), "1024.00TB"},
      {GetBytesReadable(0), "0 B"},
      {GetBytesReadable(1000), "1 KB"},
      {GetBytesReadable(-1500), "-1.5 KB"},
      {GetBytesReadable(INT64_MIN), "-9.2 EB"},
      {NumberToString(9999), "10K"},
      {NumberToString("12345"), "1.2W"},
      {NumberToString(12.345_m), "12.35"},
      {NumberToString("many"), "many"},
      {SwitchDisplayUnit(9999), "9999"},
      {SwitchDisplayUnit(12250), "1.22万"},
      {SwitchDisplayUnit(20000), "2万"},
      {SwitchTimeUnit("2025/01/31 14:05:09"), "2025-01-31 14:05"},
      {SwitchTimeUnit("soon"), ""},
  };
  for (const auto& [text, expected] : cases) EXPECT_EQ(text.toStdString(), expected);
}

TEST(ConvertUtilsTest, WhatDoesNotConvertGivesTheDefault) {
  using ConvertUtils::To;
  using Language = VersionInfo::Languages;
  EXPECT_EQ(To<int>("12", 0), 12);
  // A real number loses its fraction, but the text "1.5" below is refused and gives the default.
  // So is 2^40, which is too wide for an int.
  EXPECT_EQ(To<int>(2.5, 0), 2);
  for (const QVariant& bad : {QVariant("x"), QVariant("1.5"), QVariant(), QVariant(1LL << 40)})
    EXPECT_EQ(To<int>(bad, 5), 5);
  EXPECT_EQ(To(12), "12");
  EXPECT_EQ(To<double>("1.5"), 1.5);
  EXPECT_EQ(To<Decimal>("12.50").ToString(), "12.50");
  EXPECT_TRUE(To<bool>("True"));
  EXPECT_FALSE(To<bool>("perhaps"));
  EXPECT_EQ(To<Language>("Lang_pt_BR"), Language::Lang_pt_BR);
  // Names of enum members are matched with their case, and the default without an argument is None
  // here.
  EXPECT_EQ(To<Language>("lang_pt_br"), Language::None);
  EXPECT_EQ(To<Language>(1), Language::Lang_en_US);
  EXPECT_EQ(To<std::optional<int>>("7"), 7);
  EXPECT_EQ(To<std::optional<int>>("x", 3), 3);
  const QUuid id = QUuid::createUuid();
  EXPECT_EQ(To<QUuid>(id.toString()), id);
  // Timestamps count whole seconds: 60.999 s gives 60, not 61.
  EXPECT_EQ(ConvertUtils::ToTimestamp(ConvertUtils::GetTime(60) + std::chrono::milliseconds(999)), 60);
}

TEST(ImageToolTest, PicturesSurviveBase64AndKeepTheirFormat) {
  QImage picture(4, 2, QImage::Format_ARGB32);
  picture.fill(QColor(10, 20, 30, 40));
  // Reading gives the premultiplied format, so the original is converted before comparing. An
  // alpha of 40 makes the two formats differ in their bytes.
  EXPECT_EQ(ImageTool::Base64ToSprite(ImageTool::Texture2DToBase64(picture)),
            picture.convertToFormat(QImage::Format_ARGB32_Premultiplied));
  EXPECT_TRUE(ImageTool::Base64ToSprite("").isNull());
  // Changes the picture in place and doesn't keep its proportions: 4 by 2 becomes 1 by 3.
  ImageTool::Resize(picture, 1, 3);
  EXPECT_EQ(picture.size(), QSize(1, 3));
  EXPECT_EQ(picture.format(), QImage::Format_ARGB32);
  // A plain QObject will do, because the alpha is changed through the property named "color".
  QObject graphic;
  graphic.setProperty("color", QColor(10, 20, 30));
  EXPECT_EQ(ImageTool::ChangeAlpha(&graphic, 0)->property("color"), QColor(10, 20, 30, 0));
}

TEST(FileUtilsTest, SavesIndentedAndTellsAMissingFileFromADamagedOne) {
  using Limits = std::map<QString, Decimal>;
  const DataFolder folder;
  // Neither the file nor its folder exists yet. That reads as an empty value, and saving then
  // creates the folder.
  EXPECT_TRUE(FileUtils::ReadFile<Limits>("f.json", folder.Path("new")).empty());
  FileUtils::SaveFile(Limits{{"a", 12.50_m}}, "f.json", folder.Path("new"));
  EXPECT_EQ(AtomicFile::Read(folder.Path("new/f.json")), "{\n  \"a\": 12.50\n}");
  // Decimals compare by value, so 12.50 equals 12.5 although the file keeps the zero.
  EXPECT_EQ(FileUtils::ReadFile<Limits>("f.json", folder.Path("new")).at("a"), 12.5_m);
  // A damaged file throws instead of reading as empty, so a caller can't mistake lost data for a
  // first start.
  AtomicFile::Write(folder.Path("new/f.json"), "{");
  EXPECT_THROW(FileUtils::ReadFile<Limits>("f.json", folder.Path("new")), JsonError);
}
