/*
 * Tests the help pages of the bonus wallet: the help on bets and friends, the guide for first
 * users and the animated examples for points and coins. The pages take their rates from the
 * server, so answers and faults are set before a page opens. Without the coin activity they must
 * leave out what they can't explain and still let the player move about. Some buttons lead on to
 * other windows, and the tests check that the popups behind them have closed.
 */
#include "bonus_wallet/BonusWalletFixture.h"
#include "data/activity/ActivityData.h"
#include "ui/widgets/FillItem.h"

namespace {

struct BonusHelpTest : BonusWalletFixture {
  BonusHelpTest() { LogIn(); }

  // A failed ASSERT leaves only this helper and not the test that called it, so the test goes on
  // and fails again at its next checks.
  void OpenHelp(bool hasCoins) {
    Dialogs().ShowPopFreezeBonusHelp(hasCoins);
    ASSERT_TRUE(Opens("PopFreezeBonusHelp"));
  }
  void OpenPointHelp(UseFreezePointHelpType type) {
    Dialogs().ShowPopUseFreezePointHelp(type);
    ASSERT_TRUE(Opens("PopUseFreezePointHelp"));
  }
  // Empties the client's activities, so that the help opened next finds no activity for the coins.
  static void DropActivities() { ActivityData::Instance().CloseActivityData(); }
};

}  // namespace

TEST_F(BonusHelpTest, BothPagesWorkTheirExampleFromTheFirstRate) {
  // The first rate feeds the example: 1.5% of a bet of 50 is 0.75. The second has to appear in the
  // table alone.
  Answer(ApiPaths::ActivityBonusAuditRateURL,
         R"([{"apiTypeName":"Slots","rate":1.5},{"apiTypeName":"Live tables","rate":3}])");
  // The first step gives the example of 2.5% from 1,000 on, and its type "total" gives the table
  // its title. The second step becomes the row for 5,000.
  Answer(ApiPaths::GetActivityDetailsUrl, R"({"recommendCoinDetailVo":{"details":[
      {"rechargeType":"total","rechargeAmount":1000,"rewardRate":2.5},{"rechargeAmount":5000,"rewardRate":4}]}})");
  OpenHelp(true);
  EXPECT_TRUE(Shows("Slots, 1.5%: a bet of 50 adds 0.75") && Shows("Live tables"));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("AutoArea"); }));
  EXPECT_FALSE(Screen.Find("Part5TextObj"));
  ScrollTo("ReferralBtn");
  Save("bonus_wallet/help-bets-end");

  Tap("ReferralBtn");
  EXPECT_TRUE(Shows("From 1,000 on, you get 2.5%") && Shows("≧ 5,000"));
  EXPECT_EQ(TextAt("TableTitleText"), "Total deposits");
  Save("bonus_wallet/help-friends");
  // Goes back and forth once more before inviting, so that switching pages is tested in both
  // directions.
  Reach("BonusBtn");
  Reach("ReferralBtn");
  Reach("InviteBtn");
  EXPECT_TRUE(Closes("PopFreezeBonusHelp") && Reaches("AgentWnd"));
}

TEST_F(BonusHelpTest, WithoutCoinsNothingTellsOfThemAndWithoutTheirActivityTheWayBackWorks) {
  OpenHelp(false);
  EXPECT_EQ(TextAt("HelpSubText"), "Place bets to make that turnover.");
  EXPECT_FALSE(Screen.Find("ReferralBtn") || Screen.Find("RecommendCoinArea"));
  Dialogs().ClearAllPopupDialog();

  DropActivities();
  OpenHelp(true);
  ASSERT_TRUE(Shows("Slots, "));
  Reach("ReferralBtn");
  // The friends page opens even without its activity, but with no invitation and no rates. The
  // button back must work all the same.
  EXPECT_FALSE(Screen.Find("InviteBtn") || Screen.Find("AuditRateObj"));
  Reach("BonusBtn");
  EXPECT_TRUE(Screen.Find("HelpBetPage"));
}

TEST_F(BonusHelpTest, TheGuideShowsWhenItsRequestsFailAndIsSeenOnlyAtItsEnd) {
  // The fixture marks the guide as seen, so that it stays out of the way of other tests. Here it
  // has to open with the wallet.
  PreferenceData::SetIsPopFirstUserFreezeBonus(false);
  // The bodies aren't JSON, so all three requests fail at parsing and the guide has to do without
  // their figures.
  for (const QString path :
       {ApiPaths::ActivityBonusAuditRateURL, ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAutoAllocation})
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", "broken"}}));
  OpenWallet();
  ASSERT_TRUE(Opens("PopFirstUserFreezeBonus"));
  EXPECT_FALSE(Screen.Find("ForwardBtn"));
  Tap("NextBtn");
  EXPECT_TRUE(Shows("900.63 expire in 14:25:26"));
  // ForwardBtn leads back to the page before, which is why the first page has none. Two taps on
  // NextBtn then reach the last page.
  Tap("ForwardBtn");
  EXPECT_TRUE(Screen.Find("Page1Obj"));
  Tap("NextBtn");
  Tap("NextBtn");
  EXPECT_TRUE(Screen.Find("Part5TextObj"));
  // Reaching the last page doesn't yet count as having seen the guide. The preference changes once
  // DoneBtn has closed it.
  EXPECT_FALSE(Screen.Find("AuditRateObj") || PreferenceData::IsPopFirstUserFreezeBonus());
  Tap("DoneBtn");
  EXPECT_TRUE(Closes("PopFirstUserFreezeBonus") && PreferenceData::IsPopFirstUserFreezeBonus());
}

TEST_F(BonusHelpTest, TheExamplesPlayToTheirFigures) {
  Resize({390, 900});
  OpenPointHelp(UseFreezePointHelpType::Bet);
  // The examples are animated, so each figure is waited for in the order in which it is played.
  // The 2,400 points come on top of 999 made, which gives 3,399 of 9,999, and the bar is compared
  // with a tolerance for its fraction.
  ASSERT_TRUE(WaitUntil([&] { return TextAt("InputText") == "2,400"; }));
  EXPECT_EQ(TextAt("MadeText"), "3,399");
  EXPECT_NEAR(Screen.Find<FillItem>("AddAuditPoint")->Value(), 3399.0 / 9999, 1e-4);
  EXPECT_DOUBLE_EQ(Screen.Find("AddSlider")->property("way").toDouble(), 0.8);
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("CoinBurst"); }));
  // The text is looked up beside the burst, because a search by name over the whole screen would
  // return the first visible MadeText, which may belong to the other example.
  EXPECT_EQ(Screen.Find("CoinBurst")->parentItem()->findChild<TextItem*>("MadeText")->Text(), "999");
  ASSERT_TRUE(WaitUntil([&] { return TextAt("BonusFavorableText") == "₹ 3,000"; }));
  Save("bonus_wallet/help-points");

  Tap("CustomerBtn");
  EXPECT_TRUE(Closes("PopUseFreezePointHelp"));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("ComfirmBtn"); }));
}

TEST_F(BonusHelpTest, TheCoinGuideLeadsToTheAgentCentreOrStays) {
  // The guide opens above the popup of the frozen bonus that it explains. Both must close.
  Dialogs().ShowPopActivityMultipleAward({{.BonusItemType = RouletteBonusItemType::FixedBrl}});
  ASSERT_TRUE(Opens("PopActivityMultipleAward"));
  OpenPointHelp(UseFreezePointHelpType::Guide);
  Tap("CustomerBtn");
  EXPECT_TRUE(Closes("PopUseFreezePointHelp") && Reaches("AgentWnd"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);

  // Without the activity there is nowhere to lead to, so the same button shows a message and the
  // guide stays open.
  DropActivities();
  OpenPointHelp(UseFreezePointHelpType::Guide);
  Tap("CustomerBtn");
  EXPECT_TRUE(Shows("Inviting friends isn't available"));
  EXPECT_TRUE(Dialogs().CheckOpenDialogWnd("PopUseFreezePointHelp"));
}
