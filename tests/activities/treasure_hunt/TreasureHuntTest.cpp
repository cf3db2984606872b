/*
 * Checks the treasure hunt page, whose games come from a file on the asset host, and the treasures
 * paid out while betting. Open switches the activity on before it opens the window, and AnswerFile
 * replaces the file, so it has to run before the page loads or retries.
 */
#include "activities/OfferFixture.h"
#include "data/SiteSettingData.h"
#include "support/servers/SiteFiles.h"

namespace {

struct TreasureHuntTest : OfferFixture {
  void Open() {
    SiteSettingData::Instance().IsOpenTreasureHunt = true;
    Lobby().OpenTreasureHuntActivityWnd();
    ASSERT_TRUE(Reaches("TreasureHuntActivityWnd"));
  }
  void AnswerFile(const QString& body) { Answer("/asset-host-1/*", body); }
  void TapFirstGame() { Screen.Finger.Tap(All("CoverImage").at(0)); }

  SiteFiles Files{Sandbox};
};

TEST_F(TreasureHuntTest, ShowsItsTermsAndStartsAGame) {
  LogIn();
  Open();
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("CoverImage") != nullptr; }));
  SaveAtRest("treasure-hunt");
  Tap("DetailBtn");
  EXPECT_TRUE(Shows("₹ 1,000"));
  Tap("CloseButton");
  ASSERT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 0; }));
  TapFirstGame();
  EXPECT_TRUE(WaitUntil([] { return Lobby().IsCurrentWnd("PlayGameWnd"); }));
}

TEST_F(TreasureHuntTest, PaysATreasureNowAndThen) {
  LogInAsNewPlayer();
  Deposit(100);
  for (int round = 0; round < 25; ++round) Bet(1, 1);
  // The 25 bets leave the balance 50 above the deposit of 100.
  EXPECT_EQ(Balance(), 150);
}

TEST_F(TreasureHuntTest, ReadsTheFileInItsOrderOrSaysThatItCannot) {
  AnswerFile("{}");
  Open();
  ASSERT_TRUE(Shows(TextOf("ListLoadFailed")));
  // The byte order mark in front must not break the parsing. B and C share the number 2 and keep
  // their order in the file, so the names read ABCD.
  AnswerFile(QChar(QChar::ByteOrderMark) + QString(R"({"Items":[{"gameName":"D","orderNum":9},
      {"gameName":"B","orderNum":2},{"gameName":"C","orderNum":2},{"gameName":"A","orderNum":1}]})"));
  Tap("RetryButton");
  ASSERT_TRUE(WaitUntil([&] { return Texts("NameText").size() == 4; }));
  EXPECT_EQ(Texts("NameText").join(""), "ABCD");
  // Nobody has logged in during this test, so the tap leads to the login popup instead of a game.
  TapFirstGame();
  EXPECT_TRUE(Opens("PopLoginAndRegister"));
}

}  // namespace
