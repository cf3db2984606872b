/*
 * Reads amounts as players type them and checks the text that results for a site with a decimal
 * point and for one with a decimal comma. Each row of the table is read twice, once with each
 * separator, and a null pointer in it means that the text must be refused.
 */
#include "engine/scene/TypedAmount.h"

#include <gtest/gtest.h>

TEST(TypedAmount, IsMeantAsPlayersWriteItWhateverTheSiteWrites) {
  // With two kinds of separators the last one is the decimal one, whatever the site uses:
  // "1.000,50" gives "1000.50" or "1000,50". A lone separator is read by the site's habit, so
  // "1,000" is a thousand on a point site and refused on a comma site.
  const struct {
    const char *Typed, *OnAPointSite, *OnACommaSite;
  } cases[] = {
      {"500", "500", "500"},
      {"1.000,50", "1000.50", "1000,50"},
      {"1,000.50", "1000.50", "1000,50"},
      {"1 000,5", "1000.5", "1000,5"},
      {"1'000.50", "1000.50", "1000,50"},
      {"2,500,000", "2500000", "2500000"},
      {"2.500.000", "2500000", "2500000"},
      {"1,50,000", "150000", nullptr},
      {"12,5", "12.5", "12,5"},
      {"12.", "12.", "12,"},
      {".5", ".5", ",5"},
      {",", ".", ","},
      // Figures after the site's own decimal separator are decimals, and these are too many.
      {"1.000", nullptr, "1000"},
      {"1,000", "1000", nullptr},
      {"20.555", nullptr, "20555"},
      {"0,125", nullptr, nullptr},
      {"1234,567", nullptr, nullptr},
      {"1.000,505", nullptr, nullptr},
      {"1.5.0", nullptr, nullptr},
      {" ₹ 1,234.5 ", "1234.5", "1234,5"},
      {"Rs.500", "500", "500"},
      {"500/-", "500", "500"},
      {"१२३.५", "123.5", "123,5"},
      // Texts that may mean another amount than their figures.
      {"100 ~ 5,000", nullptr, nullptr},
      {"100-200", nullptr, nullptr},
      {"-50", nullptr, nullptr},
      {"5k", nullptr, nullptr},
      {"1.5e3", nullptr, nullptr},
      {"", nullptr, nullptr},
      {"ten", nullptr, nullptr},
  };
  const auto read = [](const char* typed, QChar separator) {
    // Turns a refusal into a text, so that one comparison serves both outcomes.
    return TypedAmount::Read(QString::fromUtf8(typed), separator).value_or("no amount").toStdString();
  };
  for (const auto& each : cases) {
    EXPECT_EQ(read(each.Typed, u'.'), each.OnAPointSite ? each.OnAPointSite : "no amount") << each.Typed;
    EXPECT_EQ(read(each.Typed, u','), each.OnACommaSite ? each.OnACommaSite : "no amount") << each.Typed;
  }
}
