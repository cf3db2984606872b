/*
 * Checks the weekly loss compensation on a new player's two weeks of losses: what the page shows,
 * that a claim pays once, and how awards change as weeks pass. Time moves by advancing the
 * sandbox's day, which turns this week's loss into last week's. The figures follow from a rate of
 * 3 percent: 2,000 lost gives 60, and 500 gives 15.
 */
#include "services/activity/ActivityClaims.h"
#include "vip/club/VIPClubFixture.h"

namespace {

const QString kWeekClaimPath = "/activity-api/activity/receiveBonus";

struct WeekLossTest : VIPClubFixture {
  // A new player who has lost 2,000 in the last week and 500 in this one.
  WeekLossTest() {
    LogInAsNewPlayer();
    Play(3000, 2000, 0);
    Sandbox.Control("POST", "day", JsonValue::Object({{"days", 7}}));
    Play(100, 500, 0);
  }
  void Open() {
    Lobby().OpenWeekLossCompensationWnd("weekly-loss");
    ASSERT_TRUE(Reaches("WeekLossCompensationWnd"));
  }
};

}  // namespace

TEST_F(WeekLossTest, ShowsBothWeeksAndPaysOnce) {
  Open();
  EXPECT_TRUE(WaitUntil([&] { return Says("HeroAmount") == "₹ 60"; }));
  // The notes hold a no-break space after the currency sign, written as an escape because it looks
  // like a plain one.
  EXPECT_EQ(Says("HeroNote"), "Last week's loss: ₹\u00a02,000");
  EXPECT_EQ(Says("NextWeekEligibalAmountText"), "₹ 15");
  EXPECT_EQ(Says("ThisWeekLossText"), "This week's loss: ₹\u00a0500");
  EXPECT_TRUE(Shows("₹ 25,000") && Shows("7%") && Shows("Demo Reels"));
  Save("vip/week-loss");

  const Decimal before = Balance();
  Sandbox.AddFault(Fault(kWeekClaimPath, {"body", R"({"code":"500","message":"Not now"})"}));
  Tap("ThisWeekEligibleReciveBtn");
  ASSERT_TRUE(Shows("Not now"));
  Sandbox.ClearFaults();
  Tap("ThisWeekEligibleReciveBtn");
  ASSERT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 1; }));
  Dialogs().ClearAllPopupDialog();
  // The page has loaded anew behind the popup with the amount.
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  Tap("ThisWeekEligibleReciveBtn");
  EXPECT_TRUE(Shows("no compensation to claim"));
  // Three taps leave two requests, and the balance rises by 60 once.
  EXPECT_EQ(Sandbox.RequestCount(kWeekClaimPath), 2);
  EXPECT_EQ(Balance(), before + 60);

  Tap("HistoryBtn");
  EXPECT_TRUE(Opens("PopProfitLossRecord"));
}

TEST_F(WeekLossTest, AWeekThatPaysNothingSaysSoInMoney) {
  // Two weeks on, even the loss of 500 is older than last week, so nothing is left to compensate.
  Sandbox.Control("POST", "day", JsonValue::Object({{"days", 14}}));
  Open();
  EXPECT_TRUE(WaitUntil([&] { return Says("HeroAmount") == "₹ 0"; }));
  EXPECT_EQ(Says("HeroCaption"), "This week's compensation");
  EXPECT_EQ(Says("HeroNote"), "Last week's loss: ₹\u00a00");
  Save("vip/week-loss-none");
}

TEST_F(WeekLossTest, AnAwardLapsesWithItsWeek) {
  // The records are read once while the award of 60 is still open. After the week turns, the one
  // award left is the 15 for the loss of 500.
  Await(ActivityService::HistoryAwardRecordAsync("weekly-loss"));
  Sandbox.Control("POST", "day", JsonValue::Object({{"days", 7}}));
  Open();
  EXPECT_TRUE(WaitUntil([&] { return Says("HeroAmount") == "₹ 15"; }));
  const auto awards = Await(ActivityService::HistoryAwardRecordAsync("weekly-loss"))->Data;
  ASSERT_EQ(awards.size(), 1);
  EXPECT_EQ(awards.at(0).Amount, 15);
}
