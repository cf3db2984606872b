/*
 * Checks how amounts, plain numbers, durations, dates and shortened figures are written as text,
 * and how typed amounts are read back. PlayOn replaces the site data of the shared
 * LobbyGameListData, and the formatters called after it write according to that data and to
 * VersionSetup::Version. The settings must therefore be in place before a formatter runs. The
 * tables give one input with the texts expected under several settings.
 */
#include "ui/text/PatternExtensions.h"

#include <gtest/gtest.h>

#include "core/common/VersionInfo.h"
#include "data/LobbyGameListData.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

using namespace std::chrono_literals;

// Both settings outlive a test, so the destructor resets them even when a check has failed;
// otherwise the next test would start with this one's site.
struct Patterns : testing::Test {
  ~Patterns() override {
    LobbyGameListData::Instance().SiteData = nullptr;
    VersionSetup::Version = {};
  }
  // A fresh PublicConfig replaces the old one, so nothing set on an earlier site carries over. The
  // sign is read as UTF-8 because ₹ and ৳ do not exist in Latin-1.
  static void PlayOn(const char* language, const char* sign) {
    PublicConfig site;
    site.MainLanguage = QString::fromLatin1(language);
    site.MainCurrencySign = QString::fromUtf8(sign);
    LobbyGameListData::Instance().SiteData = site;
  }
  // The parse result is dereferenced unchecked, so the text must be a valid number.
  static Decimal Amount(const char* text) { return *Decimal::Parse(std::string_view(text)); }
};

// N2 gives at most two decimals and drops trailing zeros: 1234.5 stays 1,234.5 and 1000.00 becomes
// 1,000. 2.345 rounds up to 2.35, and -0.004 rounds to a zero without its minus.
TEST_F(Patterns, WriteMoneyAsTheSiteDoes) {
  const struct {
    const char* Value;
    const char* English;
    const char* Portuguese;
    const char* Bengali;
  } cases[] = {
      {"1234567.891", "1,234,567.89", "1.234.567,89", "1,234,567.89"},
      {"1234.5", "1,234.5", "1.234,5", "1,234.5"},
      {"1000", "1,000", "1.000", "1,000"},
      {"1000.00", "1,000", "1.000", "1,000"},
      {"10", "10", "10", "10"},
      {"0.1", "0.1", "0,1", "0.1"},
      {"2.345", "2.35", "2,35", "2.35"},
      {"0.004", "0", "0", "0"},
      {"-0.004", "0", "0", "0"},
      {"-50.5", "-50.5", "-50,5", "-50.5"},
  };
  for (const auto& [value, english, portuguese, bengali] : cases) {
    // The amount is formatted anew at each call, so the same lambda shows the effect of the
    // settings just made.
    const auto shown = [&] { return PatternExtensions::ToCustomString(Amount(value), "N2").toStdString(); };
    PlayOn("en_US", "$");
    EXPECT_EQ(shown(), english);
    EXPECT_EQ(Money::Text(Amount(value)).toStdString(), std::string("$ ") + english);
    PlayOn("pt_BR", "R$");
    EXPECT_EQ(shown(), portuguese);
    // The language is still Portuguese; the sign alone turns 1.234,5 into 1,234.5.
    PlayOn("pt_BR", "৳");
    EXPECT_EQ(shown(), bengali);
    PlayOn("hi_IN", "₹");
    VersionSetup::Version.UseLanguage = VersionInfo::Languages::Lang_BN_BD;
    EXPECT_EQ(shown(), bengali);
    // Without this reset the Portuguese check of the next row would run under the Bengali version.
    VersionSetup::Version = {};
  }
}

TEST_F(Patterns, TakeEveryKindOfNumber) {
  PlayOn("en_US", "$");
  EXPECT_EQ(PatternExtensions::ToCustomString(100, "N2"), QStringLiteral("100"));
  // A double cannot hold this number exactly, so it must reach the formatter as an integer.
  EXPECT_EQ(PatternExtensions::ToCustomString(std::numeric_limits<uint64_t>::max(), "N2"),
            QStringLiteral("18,446,744,073,709,551,615"));
  // The sum is 0.30000000000000004 as a double; rounding to two places hides the tail.
  EXPECT_EQ(PatternExtensions::ToCustomString(0.1 + 0.2, "N2"), QStringLiteral("0.3"));
  EXPECT_EQ(PatternExtensions::ToCustomString(1234.567F, "N2"), QStringLiteral("1,234.57"));
  EXPECT_THROW(PatternExtensions::ToCustomString(std::nan(""), "N2"), std::overflow_error);
}

TEST_F(Patterns, FillAndReadAmountFields) {
  PlayOn("pt_BR", "R$");
  // With true the thousands are not grouped, yet the decimal comma stays: 2500,75 against 2.500,75
  // with false.
  EXPECT_EQ(PatternExtensions::ToCustomString(Amount("2500.00"), true), QStringLiteral("2500"));
  EXPECT_EQ(PatternExtensions::ToCustomString(Amount("2500.750"), true), QStringLiteral("2500,75"));
  EXPECT_EQ(PatternExtensions::ToCustomString(Amount("2500.750"), false), QStringLiteral("2.500,75"));
  EXPECT_EQ(PatternExtensions::FromCustomString(" 2.500,75 "), Amount("2500.75"));
  EXPECT_THROW(PatternExtensions::FromCustomString("R$ 5"), std::invalid_argument);
  // Truncation goes towards zero; rounding would give -1.24.
  EXPECT_EQ(PatternExtensions::TruncateToDecimals(Amount("-1.239"), 2), Amount("-1.23"));
  // The pattern asks for minutes and seconds alone, so the 26 hours leave no trace.
  EXPECT_EQ(PatternExtensions::ToCustomString(26h + 5min + 9s, "\\:mm\\:ss"), QStringLiteral(":05:09"));
}

TEST_F(Patterns, WriteDatesAsTheLanguageDoesButNeverDayAndMonthInTwoOrders) {
  // Day 12 could also be a month, so swapped parts would still look like a date, and 15 hours
  // tells a 12-hour clock from a 24-hour one.
  const SiteTime time = std::chrono::local_days(2026y / 5 / 12) + 15h + 4min + 5s;
  const struct {
    const char* Language;
    const char* Currency;
    const char* Text;
    const char* Hour;
    const char* HourOfYear;
    const char* Month;
  } cases[] = {
      {"en_US", "USD", "5/12/2026 3:04:05 PM", "3:04 PM", "05/12 15:04", "2026/05"},
      {"en_US", "INR", "12/05/2026 15:04:05", "15:04", "12/05 15:04", "05/2026"},
      {"en_US", "BDT", "12-05-2026 15:04:05", "15:04", "12-05 15:04", "2026/05"},
      {"bn_BD", "BDT", "12-05-2026 15:04:05", "15:04", "12-05 15:04", "2026/05"},
      {"hi_IN", "INR", "12-05-2026 15:04:05", "15:04", "12/05 15:04", "05/2026"},
      {"pt_BR", "BRL", "12/05/2026 15:04:05", "15:04", "12/05 15:04", "05/2026"},
      {"pt_BR", "USD", "2026/05/12 15:04:05", "15:04", "05/12 15:04", "2026/05"},
      {"zh_CN", "CNY", "2026/5/12 15:04:05", "15:04", "05/12 15:04", "2026/05"},
      {"", "INR", "12/05/2026 15:04:05", "15:04", "12/05 15:04", "05/2026"},
  };
  for (const auto& each : cases) {
    const QString site = QString(each.Language) + ' ' + each.Currency;
    PlayOn(each.Language, "¤");
    // This must follow PlayOn, which would otherwise replace the config and lose the currency.
    LobbyGameListData::Instance().SiteData->MainCurrency = each.Currency;
    EXPECT_EQ(Moment::Text(time), each.Text) << qPrintable(site);
    // The day is the full text up to its first blank, so "5/12/2026 3:04:05 PM" gives "5/12/2026".
    EXPECT_EQ(Moment::Day(time), QString(each.Text).section(' ', 0, 0)) << qPrintable(site);
    EXPECT_EQ(Moment::Hour(time), each.Hour) << qPrintable(site);
    EXPECT_EQ(Moment::HourOfYear(time), each.HourOfYear) << qPrintable(site);
    EXPECT_EQ(Moment::DayOfYear(time), QString(each.HourOfYear).section(' ', 0, 0)) << qPrintable(site);
    EXPECT_EQ(Moment::Month(time), each.Month) << qPrintable(site);
  }
}

TEST(UnitConversion, Abbreviates) {
  // The prefix is chosen before rounding, so 999.999 becomes 1000 and not 1k. Beyond the last
  // prefix the number itself grows: 1e27 is 1000Y. NaN is written as 0.
  const std::pair<double, const char*> cases[] = {
      {0, "0"},
      {999, "999"},
      {999.999, "1000"},
      {1000, "1k"},
      {1234.5, "1.23k"},
      {1500, "1.5k"},
      {-1500, "-1.5k"},
      {2000000, "2M"},
      {3.2e9, "3.2G"},
      {0.5, "500m"},
      {0.0000025, "2.5μ"},
      {1e27, "1000Y"},
      {std::nan(""), "0"},
  };
  for (const auto& [value, text] : cases) {
    EXPECT_EQ(Utility::UnitConversion::AbbreviateNumber(value).toStdString(), text);
  }
}

}  // namespace
