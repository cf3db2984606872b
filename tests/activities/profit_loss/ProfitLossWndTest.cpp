/*
 * Follows a day's loss until it is paid out as an award on a later day. The tests deposit and bet,
 * move the sandbox's day forward and open the window again, since an award can be received only
 * after its day is over. Each opening passes CountClosing, which lets the last test tell that a
 * window went back by itself.
 */
#include "activities/OfferFixture.h"
#include "data/activity/ActivityData.h"
#include "ui/text/Money.h"

namespace {

struct ProfitLossWndTest : OfferFixture {
  void Open() {
    Lobby().OpenProfitLossWnd(DetailOf("daily-loss"), CountClosing());
    ASSERT_TRUE(Reaches("ProfitLossWnd"));
  }
};

}  // namespace

TEST_F(ProfitLossWndTest, TodaysLossIsTomorrowsAward) {
  LogInAsNewPlayer();
  Deposit(5000);
  Bet(2000, 500);
  Open();
  EXPECT_TRUE(Shows("₹ 45"));
  EXPECT_EQ(Texts("HeroCaption") + Texts("HeroAmount"), QStringList({"Today's award", "₹ 0"}));
  EXPECT_TRUE(Shows("Nothing from yesterday"));
  SaveAtRest("profit-loss-none");
  EXPECT_TRUE(Shows("20,000"));
  EXPECT_TRUE(Shows("GMT+05:30"));
  Tap("BackButton");

  // Moves the server to the next day, so the ₹ 45 announced before can now be received.
  Sandbox.Control("POST", "day");
  Open();
  SaveAtRest("profit-loss");
  const Decimal before = Balance();
  Tap("ReceiveBtn");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_EQ(Balance(), before + 45);
  Dialogs().ClearAllPopupDialog();
  Tap("NoReceiveBtn");
  EXPECT_TRUE(Shows("You have already claimed this award."));
  Tap("HistoryBonusBtn");
  ASSERT_TRUE(Opens("PopProfitLossRecord"));
  EXPECT_EQ(Texts("RevenueText").size(), 1);
}

TEST_F(ProfitLossWndTest, OnlyTodaysLossKeepsItsMinusAndAnEarlierDaysAwardIsClaimedToo) {
  LogInAsNewPlayer();
  AnswerData(kDetailPath, R"({"activityId":"daily-loss","profitLoss":{"nowDayEffective":-250.5,
      "preDayBonus":{"effective":-60}}})");
  Open();
  // Half of -501 is exactly -250.5, the value in the answer.
  EXPECT_TRUE(Shows("Today's loss: " + Money::Text(Decimal(-501) / 2).replace(' ', QChar::Nbsp)));
  EXPECT_TRUE(Shows("Yesterday's loss: ₹\u00a060"));
  Sandbox.ClearFaults();
  Tap("BackButton");

  Deposit(5000);
  Bet(2000, 500);
  // Two days on, the award is no longer yesterday's, so ReceiveBtn is missing and ClaimDueButton
  // has to pay the 45.
  Sandbox.Control("POST", "day", JsonValue::Object({{"days", 2}}));
  Await(ActivityData::Instance().RefreshRewards());
  Open();
  EXPECT_FALSE(Screen.Find("ReceiveBtn"));
  const Decimal before = Balance();
  Tap("ClaimDueButton");
  EXPECT_TRUE(WaitUntil([&] { return Balance() == before + 45 && !Screen.Find("ClaimDueButton"); }));
}

TEST_F(ProfitLossWndTest, AVisitorHasAnEmptyHistoryAndAnotherKindGoesBack) {
  Open();
  Tap("HistoryBonusBtn");
  EXPECT_TRUE(Shows("No awards yet"));
  Dialogs().ClearAllPopupDialog();
  Tap("BackButton");

  Lobby().OpenProfitLossWnd(DetailOf("comeback"), CountClosing());
  // The first closing is the BackButton above, the second comes from the window itself.
  EXPECT_TRUE(WaitUntil([&] { return Closings == 2; }));
}
