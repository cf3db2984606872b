/*
 * Pins down how addresses, query strings and file names are taken apart and completed, above all
 * what counts as malformed and is left out.
 */
#include "core/text/StringUtils.h"

#include <gtest/gtest.h>

using namespace Utility::StringUtils;

TEST(StringUtilsTest, APortStandsAtTheVeryEndAndFitsANumber) {
  EXPECT_EQ(GetPort("line.example:8787"), 8787);
  // A slash after the digits means the port no longer ends the text, and 99999999999 is too large
  // for a 32-bit number.
  for (const char* none : {"", " ", "line.example", "line.example:80/", "line.example:99999999999"}) {
    EXPECT_EQ(GetPort(none), std::nullopt) << none;
  }
}

TEST(StringUtilsTest, AQueryGivesItsWellFormedPairsUnescaped) {
  using Pairs = std::map<QString, QString>;
  // y has no equals sign and z has a second one inside its value, so both are dropped; of the two
  // x the later wins.
  EXPECT_EQ(ParseUrlParams("a?x=1&y&z=a=b&x=2"), (Pairs{{"x", "2"}}));
  EXPECT_EQ(ParseUrlParams("a?to%6Ben=1+2%3D?later=3"), (Pairs{{"token", "1+2="}}));
  EXPECT_EQ(ParseUrlParams("a?token=YWI/eA==&x="), (Pairs{{"token", "YWI/eA=="}, {"x", ""}}));
  EXPECT_EQ(ParseUrlParams("x=1"), Pairs());
}

TEST(StringUtilsTest, AddressesAndFileNamesAreCompleted) {
  // Only a dot in the last path segment starts an extension: games.v2/a gets its suffix at the
  // very end.
  const std::pair<QString, const char*> cases[] = {
      {NormalizeUrl(" "), ""},
      {NormalizeUrl("host:80"), "http://host:80/"},
      {NormalizeUrl("HTTPS://host/"), "HTTPS://host/"},
      {AddToTheEndFileName("games/a.b.png", "_en_US"), "games/a.b_en_US.png"},
      {AddToTheEndFileName("games.v2/a", "_en_US"), "games.v2/a_en_US"},
  };
  for (const auto& [made, wanted] : cases) EXPECT_EQ(made.toStdString(), wanted);
}
