/*
 * Drives the jackpot window against the sandbox: its panels, site switches, failures, coin
 * balance, daily ranking and help pages. Faults and canned answers are set before the step that
 * sends the request, and cleared before the retry that should succeed. Several tests also count
 * requests, to show that stored data is used again.
 */
#include "data/Balance.h"
#include "data/activity/ActivityData.h"
#include "vip/jackpot/JackpotScreens.h"
#include "vip/jackpot/ranking/JackpotRankSheet.h"

namespace {

using JackpotTab = JackpotScreens;

TEST_F(JackpotTab, ShowsItsPanels) {
  LogIn();
  Open();
  // The figure has thousands separators and no decimals, so the commas are removed and the pool is
  // rounded up to a whole number before the two are compared.
  EXPECT_EQ(FigureOf("PrizePool").remove(','),
            ActivityData::Instance().JackpotPool().Round(0, Rounding::AwayFromZero).ToString());
  EXPECT_TRUE(Appears("WinPlayer"));
  Save("vip/jackpot");
  ScrollTo("JackpotTaskProgressWnd");
  Save("vip/jackpot-exchange");
  ScrollTo("JackpotRankSheet");
  EXPECT_TRUE(Shows("not a player"));
  Save("vip/jackpot-ranking");

  Cramp();
  Open();
  ChoosePool(3);
  Save("vip/jackpot-small");
  ScrollTo("JackpotRankSheet");
  Save("vip/jackpot-ranking-small");
}

TEST_F(JackpotTab, StandsAtItsEndWhereItWasLeft) {
  LogIn();
  Open();
  ScrollTo("BottomText");
  // The scroll view is looked up once, so the last check reads the same item that was scrolled.
  // That item has to outlive the visit to the news window.
  const auto& page = *Screen.Find<ScrollViewItem>("JackpotScroll");
  const double place = page.Offset().y();
  ASSERT_EQ(place, page.Range().y());
  Lobby().OpenNewsCenterWnd();
  ASSERT_TRUE(Reaches("NewsCenterWnd"));
  Tap("BackButton");
  ASSERT_TRUE(Reaches("JackpotWnd"));
  EXPECT_EQ(page.Offset().y(), place);
}

TEST_F(JackpotTab, TheSitesSwitchesChooseThePanels) {
  Sandbox.Control("PUT", "jackpot", JsonValue::Object({{"lottery", false}, {"ranking", false}}));
  Open();
  EXPECT_TRUE(Screen.Find("RedeemOffer") && !Screen.Find("JackpotLottery") &&
              !Screen.Find("JackpotRankSheet"));
  EXPECT_FALSE(CanTap("RedeemOfferButton"));
  for (const QString path : {ApiPaths::GetJackpotLotteryInfo, ApiPaths::ScheduleJackpotExchange})
    EXPECT_EQ(Sandbox.RequestCount(path), 0);

  // The window is not opened again here, so the closed text has to reach the one already on
  // screen.
  Sandbox.Control("PUT", "jackpot", JsonValue::Object({{"exchange", false}}));
  LogIn();
  PlayerInformation::Instance().LoginStateChange.Raise();
  EXPECT_TRUE(Shows(TextOf("JackpotClosed")));
}

// An empty but successful answer means that there is no jackpot, not that loading failed, so no
// reload button is offered.
TEST_F(JackpotTab, ASiteWithoutAJackpotSaysSo) {
  LogIn();
  Answer(ApiPaths::ActivityInfoUrl, "{}");
  Open();
  EXPECT_TRUE(Shows(TextOf("JackpotClosed")));
  EXPECT_FALSE(Screen.Find("ReloadButton") || Screen.Find("PrizePool"));
  Save("vip/jackpot-closed");
}

TEST_F(JackpotTab, OpensOnTheExchangeWhenAsked) {
  Open(true);
  // The position is taken relative to the scroll view, not to its content, so a y near 0 means
  // that the panel's top stands at the top of the visible part.
  EXPECT_TRUE(WaitUntil([&] {
    return std::abs(Screen.Find("JackpotTaskProgressWnd")
                        ->mapToItem(Screen.Find("JackpotScroll"), QPointF())
                        .y()) < 1;
  }));
}

TEST_F(JackpotTab, WhatFailsCanBeAskedAgain) {
  LogIn();
  Refuse(ApiPaths::ActivityInfoUrl);
  Open();
  EXPECT_TRUE(Shows(TextOf("CommonErrorMessage")));
  EXPECT_EQ(FigureOf("PrizePool"), "");
  Save("vip/jackpot-failed");

  // The first fault is cleared before the next is set, so the page now loads and the lottery alone
  // fails. The exchange offer must still appear beside the lottery's error.
  Sandbox.ClearFaults();
  Refuse(ApiPaths::GetJackpotLotteryInfo);
  Tap("ReloadButton");
  EXPECT_TRUE(Shows("Not now") && Appears("RedeemOffer"));
  EXPECT_FALSE(Screen.Find("JoinButton"));

  Sandbox.ClearFaults();
  ScrollAndTap("ReloadButton");
  EXPECT_TRUE(Appears("JoinButton"));
}

TEST_F(JackpotTab, TheBannerRollsToThePushedPoolAndLeadsHere) {
  LogIn();
  LoadLobby();
  ScrollTo("GameLists");
  // The fraction .495 is below one half, so 98,766 shows that the figure is rounded up and not to
  // the nearest whole number.
  ActivityData::Instance().SetJackpotPool(*Decimal::Parse(std::string_view("98765.495")));
  EXPECT_EQ(FigureOf("PrizePool"), "98,766");
  Save("vip/jackpot-banner");
  ScrollAndTap("JackpotBanner");
  EXPECT_TRUE(Reaches("JackpotWnd"));
}

TEST_F(JackpotTab, CoinsThatABetEarnsMeanwhileCanBeSpentAtOnce) {
  LogInAsNewPlayer();
  Open();
  ASSERT_TRUE(Appears("JoinButton"));
  EXPECT_FALSE(CanTap("JoinButton"));
  Lobby().PlayWebSocketEvent("jackpot_wallet_change", "2.15");
  EXPECT_EQ(Reads("PlayerMoneyText"), "2.15 Aurum Coins");
  EXPECT_TRUE(CanTap("JoinButton") && CanTap("RedeemOfferButton"));
}

TEST_F(JackpotTab, TheDaysRankingFollowsHisBets) {
  LogInAsNewPlayer();
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100'000}}));
  Open();
  ASSERT_TRUE(Appears("RankUnit"));
  // The bet goes straight to the sandbox, and the deposit of 100,000 covers it. The balance
  // refresh is the one step the client takes before the open ranking must show the new turnover.
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 98'765}}));
  Await(RefreshBalance());
  EXPECT_TRUE(Shows("98,765"));
}

TEST_F(JackpotTab, EachDayOfTheRankingIsAskedForOnce) {
  LogIn();
  Open();
  Refuse(ApiPaths::GetJackpotYesterdayRank);
  ScrollAndTap("RightButton");
  ASSERT_TRUE(Appears("ReloadButton"));
  EXPECT_FALSE(Screen.Find("RankUnit"));
  Sandbox.ClearFaults();
  ScrollAndTap("ReloadButton");
  ASSERT_TRUE(Appears("SelfUnit"));
  EXPECT_FALSE(Screen.Find("ReceiveButton"));

  // Today's ranking is shown as it is stored, while the request for a newer one fails.
  Refuse(ApiPaths::GetJackpotTodayRank);
  for (const auto& [arrow, title] :
       {std::pair("LeftButton", "JackpotRankToday"), {"RightButton", "JackpotRankYesterday"}}) {
    ScrollAndTap(arrow);
    EXPECT_TRUE(Reads("GameTitleText", TextOf(title)) && Screen.Find("RankUnit"));
  }
  // The two requests are the refused one and the reload. Going to today's ranking and back to
  // yesterday's adds none.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetJackpotYesterdayRank), 2);
}

TEST_F(JackpotTab, YesterdaysPrizePaysOnce) {
  LogIn();
  Open();
  ScrollAndTap("RightButton");
  ASSERT_TRUE(Reads("GameTitleText", TextOf("JackpotRankYesterday")));
  // Raising the button's signal directly skips the finger, so the second claim is tried whatever
  // state the first left the button in.
  ButtonItem& receive =
      *Screen.Find<SceneObject>("JackpotRankSheet")->GetComponent<JackpotRankSheet>()->ReceiveButton;
  receive.Clicked.Raise();
  ASSERT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName));
  // The first popup has to be gone, or the count of 0 below could not show that the second claim
  // opened none.
  Dialogs().ClearAllPopupDialog();
  receive.Clicked.Raise();
  EXPECT_TRUE(Shows(TextOf("ThreeRechargeBonusWndUnableCollect")));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(JackpotTab, TheLotterysHelpListsOnlyGamesOfTheLobby) {
  LobbyGameListData::Instance().GameName = "Aurum";
  Open();
  Tap("LotteryHelpButton");
  ASSERT_TRUE(Reaches("JackpotLotteryHelpWnd") && Appears("GameTypeText"));
  Save("vip/jackpot-lottery-help");
  Tap("BackButton");
  ASSERT_TRUE(Reaches("JackpotWnd"));

  // The window was left so that the next tap opens it anew with this answer. Its single game type
  // must produce no bet info entry, while the site's own description is shown.
  Answer("/activity-api/jackpot/lottery/support/*", R"({"betReturnRatio":[{"apiTypeId":"darts","bond":1}],
    "extJson":{"i18nData":{"en_US":{"hasActivityDescription":true,"activityDescription":"Our own words"}}}})");
  Tap("LotteryHelpButton");
  ASSERT_TRUE(Reaches("JackpotLotteryHelpWnd") && Shows("Our own words"));
  EXPECT_FALSE(Screen.Find("PopupValidBetInfo"));
}

TEST_F(JackpotTab, TheRankingsHelpListsThePrizes) {
  Open();
  // Refusing the first request proves that no prize sheet is drawn from a failed answer, before
  // the reload fills in ten rows.
  Refuse(ApiPaths::GetJackpotRankHelp);
  ScrollAndTap("RankHelpButton");
  ASSERT_TRUE(Reaches("JackpotRankHelpWnd"));
  EXPECT_FALSE(Screen.Find("SheetObj"));
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  ASSERT_TRUE(Appears("SheetObj"));
  EXPECT_EQ(Screen.Find("ItemParent")->childItems().size(), 10);
  EXPECT_EQ(Reads("MoneyText"), Money::Text(2000));
  Save("vip/jackpot-ranking-help");
}

}  // namespace
