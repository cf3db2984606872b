/*
 * Checks the helpers that prepare text for display: conversion for legacy fonts, removal of tags
 * and emoji, escapes, countdowns, cutting to a number of lines, and a cell that grows with its
 * text. The conversion depends on the shared UsesLegacyFonts and VersionSetup::Version, which the
 * fixture puts back after each of its tests. The countdown test likewise stops the shared clock
 * and has to start it again. The other tests pass text in and compare what comes out.
 */
#include "ui/text/TextExtensions.h"

#include <gtest/gtest.h>

#include "core/common/VersionInfo.h"
#include "core/text/HindiCorrector.h"
#include "engine/Clock.h"
#include "engine/scene/TextItem.h"
#include "support/stage/Stage.h"
#include "ui/text/CalculateText.h"

namespace {

// The constructor sets the font switch alone; each test picks its language before it converts
// anything.
struct LegacyFonts : testing::Test {
  LegacyFonts() { TextExtensions::UsesLegacyFonts = true; }
  ~LegacyFonts() override {
    TextExtensions::UsesLegacyFonts = false;
    VersionSetup::Version = {};
  }
};

// Conversion needs both the switch and a matching language: under Thai, or with the switch off,
// the text returns unchanged. The invitation returns whole even under Bengali, so its name in
// braces stays intact.
TEST_F(LegacyFonts, ConvertOnlyTheirOwnLanguages) {
  const QString text = QStringLiteral("কি");
  const QString invitation = QStringLiteral("{SiteName} এ যোগ দিন, প্রচুর পুরস্কার পান!");
  VersionSetup::Version.UseLanguage = VersionInfo::Languages::Lang_BN_BD;
  EXPECT_EQ(TextExtensions::StringTranscode(text), QStringLiteral("wK"));
  EXPECT_EQ(TextExtensions::StringTranscode(invitation), invitation);
  VersionSetup::Version.UseLanguage = VersionInfo::Languages::Lang_th_TH;
  EXPECT_EQ(TextExtensions::StringTranscode(text), text);
  VersionSetup::Version.UseLanguage = VersionInfo::Languages::Lang_BN_BD;
  TextExtensions::UsesLegacyFonts = false;
  EXPECT_EQ(TextExtensions::StringTranscode(text), text);
}

TEST_F(LegacyFonts, HindiGoesIntoItsDisplayFormAndBack) {
  VersionSetup::Version.UseLanguage = VersionInfo::Languages::Lang_hi_IN;
  const QString text = QStringLiteral("क्षमा");
  const QString shown = TextExtensions::StringTranscode(text);
  EXPECT_NE(shown, text);
  // Decoding has a switch of its own, also shared. EXPECT_EQ does not leave the test on failure,
  // so the reset below is still reached.
  HindiCorrector::IsHindi = true;
  EXPECT_EQ(TextExtensions::StringDecode(shown), text);
  HindiCorrector::IsHindi = false;
}

TEST(CalculateText, TakesTheWidthOfItsTextUntilAnotherIsImposed) {
  Stage stage;
  SceneObject* const cell = stage.Make(R"(SceneObject { component: "CalculateText"
      Label { objectName: "TargetText"; anchors.fill: parent; wrapMode: Text.Wrap } })");
  auto* const header = cell->GetComponent<CalculateText>();
  header->SetData("Time");
  // The width is copied now because the next SetData changes it.
  const qreal narrow = cell->width();
  EXPECT_GT(narrow, 10);
  header->SetData("Amount of the deposit");
  EXPECT_GT(header->GetPreferredWidth(), 3 * narrow);
  // The label fills the cell and may wrap, so a single line proves that the cell became wide
  // enough.
  EXPECT_EQ(header->TargetText->lineCount(), 1);
  header->ModifyPreferredWidth(300);
  EXPECT_EQ(cell->width(), 300);
}

TEST(TextExtensions, ReadsHtmlAsText) {
  // Entities are decoded once: &amp;lt; becomes &lt; and not <.
  const std::pair<const char*, const char*> cases[] = {
      {"<p>a</p>b", "a\nb"},
      {"<b class=\"x\">1 &lt; 2</b>&nbsp;&amp;lt;", "1 < 2 &lt;"},
      {"a &quot;b&quot;&emsp;c", "a \"b\"\u3000c"},
  };
  for (const auto& [html, text] : cases) {
    EXPECT_EQ(TextExtensions::RemoveAllHtmlTags(QString::fromUtf8(html)).toStdString(), text);
  }
}

TEST(TextExtensions, WidensEscapes) {
  const std::pair<const char*, const char*> cases[] = {
      {"\\u1f579 ok \\u1f44d", "\\U0001f579 ok \\U0001f44d"},
      {"\\u1f381100% extra, \\u1F381bonus", "\\U0001f381100% extra, \\U0001F381bonus"},
      {"c\\u1ea1c", "c\\U00001ea1c"},
      {"C:\\user", "C:\\user"},
  };
  for (const auto& [text, expected] : cases) {
    EXPECT_EQ(TextExtensions::ToUTF32FromPair(QString::fromLatin1(text)).toStdString(), expected);
  }
}

// The accent after e goes, but the vowel signs of Thai, Hindi and Bengali stay, since words would
// be misspelt without them. The last row takes two UTF-16 units, just as emoji do, so dropping
// such pairs wholesale would lose it.
TEST(TextExtensions, DropsEmojiAndKeepsSpelling) {
  const std::pair<const char*, const char*> cases[] = {
      {"Win 🎁 now 👍🏽!", "Win  now !"}, {"e\u0301", "e"}, {"ยินดีต้อนรับ", "ยินดีต้อนรับ"}, {"हिन्दी में", "हिन्दी में"},
      {"প্রচুর পুরস্কার", "প্রচুর পুরস্কার"},     {"𠮷野", "𠮷野"},
  };
  for (const auto& [text, expected] : cases) {
    EXPECT_EQ(TextExtensions::GetLegalUnicode(QString::fromUtf8(text)).toStdString(), expected);
  }
}

TEST(TextExtensions, CountsDown) {
  Clock::Instance().SetManual(UtcTime(std::chrono::seconds(1'000'000)));
  const std::pair<int, const char*> cases[] = {
      {-5, "00:00:00"}, {3725, "01:02:05"}, {172800, "48:00:00"}, {360000, "100:00:00"}};
  for (const auto& [seconds, text] : cases) {
    // The end is given in milliseconds. 3725 seconds ahead is 1,003,725,000 and leaves 1 hour, 2
    // minutes and 5 seconds. Past ends give zeros, and hours run on beyond 24.
    EXPECT_EQ(TextExtensions::GetRemainingTime((1'000'000 + seconds) * 1000LL).toStdString(), text);
  }
  Clock::Instance().SetReal();
}

TEST(TextExtensions, CutsWhatDoesNotFit) {
  TextItem item;
  item.setWidth(80);
  const QString content = QStringLiteral("some words that need many lines in so little room");
  TextExtensions::SetTextSubstring(&item, content, 2);
  EXPECT_EQ(item.lineCount(), 2);
  EXPECT_TRUE(item.truncated());
  // The same item is used again, so a short text must also clear the earlier cut.
  TextExtensions::SetTextSubstring(&item, QStringLiteral("short"), 2);
  EXPECT_FALSE(item.truncated());
  item.SetText(content);
  TextExtensions::SetTextOverflowEllipsis(&item);
  EXPECT_EQ(item.lineCount(), 1);
  EXPECT_TRUE(item.truncated());
}

// Fractions are given two places, 12.5 as 12.50, unlike N2, which would drop the zero.
TEST(TextExtensions, WritesWholeNumbersWithoutDecimals) {
  const std::pair<const char*, const char*> cases[] = {
      {"1500.00", "1500"}, {"12.5", "12.50"}, {"12.345", "12.35"}};
  for (const auto& [number, text] : cases) {
    EXPECT_EQ(TextExtensions::RemoveDecimalsFromIntegersToString(*Decimal::Parse(std::string_view(number)))
                  .toStdString(),
              text);
  }
}

}  // namespace
