#include "core/numbers/Decimal.h"

#include <gtest/gtest.h>

namespace {

Decimal D(const char* text) {
  return Decimal::Parse(std::string_view(text)).value();
}

const char* const kLargest = "79228162514264337593543950335";

}  // namespace

TEST(Decimal, KeepsWhatWasTyped) {
  for (const char* text : {"0", "0.00", "12.50", "-12.50", "0.05", "100", "0.0000000000000000000000000001",
                           kLargest, "-7.9228162514264337593543950335"}) {
    EXPECT_EQ(D(text).ToStdString(), text);
  }
  EXPECT_EQ(D(" +1.5e3 ").ToStdString(), "1500");
  EXPECT_EQ(D("15e-3").ToStdString(), "0.015");
  EXPECT_EQ(D(".5").ToStdString(), "0.5");
  EXPECT_EQ(D("-0").ToStdString(), "0");
  EXPECT_EQ(Decimal(INT64_MIN).ToStdString(), "-9223372036854775808");
  EXPECT_EQ((0.05_m).ToStdString(), "0.05");
  EXPECT_EQ(D("79228162514264337593543950335.49").ToStdString(), kLargest);
  EXPECT_EQ(D("7.92281625142643375935439503355").ToStdString(), "7.922816251426433759354395034");
  for (const char* text :
       {"", " ", "-", ".", "1,5", "1.2.3", "abc", "1e", "0x10", "79228162514264337593543950336",
        "79228162514264337593543950335.5", "-79228162514264337593543950335.9", "1e40", "NaN"}) {
    EXPECT_FALSE(Decimal::Parse(std::string_view(text))) << text;
  }
  EXPECT_FALSE(Decimal::Parse(QStringView(u"१२")));
}

TEST(Decimal, Calculates) {
  struct Case {
    const char *Left, *Right, *Sum, *Difference, *Product, *Quotient;
  };
  for (const Case& each : {
           Case{"0.05", "100", "100.05", "-99.95", "5.00", "0.0005"},
           Case{"10.00", "4", "14.00", "6.00", "40.00", "2.50"},
           Case{"1", "3", "4", "-2", "3", "0.3333333333333333333333333333"},
           Case{"2", "3", "5", "-1", "6", "0.6666666666666666666666666667"},
           Case{"-1.5", "0.25", "-1.25", "-1.75", "-0.375", "-6"},
           Case{"6", "0.002", "6.002", "5.998", "0.012", "3000"},
           Case{"0.1", "0.2", "0.3", "-0.1", "0.02", "0.5"},
           Case{"12345678901234567890.12", "0.1", "12345678901234567890.22", "12345678901234567890.02",
                "1234567890123456789.012", "123456789012345678901.2"},
       }) {
    EXPECT_EQ((D(each.Left) + D(each.Right)).ToStdString(), each.Sum);
    EXPECT_EQ((D(each.Left) - D(each.Right)).ToStdString(), each.Difference);
    EXPECT_EQ((D(each.Left) * D(each.Right)).ToStdString(), each.Product);
    EXPECT_EQ((D(each.Left) / D(each.Right)).ToStdString(), each.Quotient);
  }
}

TEST(Decimal, GivesUpPlacesBeforeItOverflows) {
  EXPECT_EQ((D("7.9228162514264337593543950335") * 10).ToStdString(), "79.228162514264337593543950335");
  EXPECT_EQ((D("7.9228162514264337593543950335") + 1).ToStdString(), "8.922816251426433759354395034");
  EXPECT_EQ((D("0.0000000000000000000000000001") * 0.5_m).ToStdString(), "0.0000000000000000000000000000");
  EXPECT_EQ((D("0.0000000000000000000000000003") * 0.5_m).ToStdString(), "0.0000000000000000000000000002");
  EXPECT_THROW(D(kLargest) + 1, std::overflow_error);
  EXPECT_THROW(D(kLargest) * 2, std::overflow_error);
  EXPECT_THROW(D(kLargest) / 0.1_m, std::overflow_error);
  EXPECT_THROW(D("1") / D("0.00"), std::domain_error);
  EXPECT_THROW((void)D(kLargest).ToInt64(), std::overflow_error);
}

TEST(Decimal, Rounds) {
  struct Case {
    const char* Value;
    int Places;
    const char *ToEven, *Away, *Truncated;
  };
  for (const Case& each : {
           Case{"2.5", 0, "2", "3", "2"},
           Case{"3.5", 0, "4", "4", "3"},
           Case{"-2.5", 0, "-2", "-3", "-2"},
           Case{"1.005", 2, "1.00", "1.01", "1.00"},
           Case{"1.0051", 2, "1.01", "1.01", "1.00"},
           Case{"99.995", 2, "100.00", "100.00", "99.99"},
           Case{"1.5", 2, "1.5", "1.5", "1.5"},
       }) {
    EXPECT_EQ(D(each.Value).Round(each.Places).ToStdString(), each.ToEven);
    EXPECT_EQ(D(each.Value).Round(each.Places, Rounding::AwayFromZero).ToStdString(), each.Away);
    EXPECT_EQ(D(each.Value).Truncate(each.Places).ToStdString(), each.Truncated);
  }
  EXPECT_EQ(D("-1.5").Floor(), -2);
  EXPECT_EQ(D("-1.5").Ceiling(), -1);
  EXPECT_EQ(D("1.500").Trimmed().ToStdString(), "1.5");
  EXPECT_EQ(D("100").Trimmed().ToStdString(), "100");
}

TEST(Decimal, ComparesByValue) {
  EXPECT_EQ(D("12.5"), D("12.50"));
  EXPECT_LT(D("-3"), D("-2.99"));
  EXPECT_GT(D(kLargest), D("0.0000000000000000000000000001"));
  EXPECT_LT(D("-1"), D("0"));
  EXPECT_EQ(D("-0.0"), 0);
}
