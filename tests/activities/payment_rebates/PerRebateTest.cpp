/*
 * Checks how rebate terms become tables and texts, and how the rebate window uses them. The first
 * test works on parsed terms without any window, the others open one through the lobby and compare
 * what it shows. The same rich terms serve both ways, once read directly and once nested in the
 * answer for the activity's detail.
 */
#include "activities/OfferFixture.h"
#include "activities/payment_rebates/RebateTerms.h"

namespace {

// The inactive channel has the highest rate, 90, so it would show at once if it were not left out.
// The two active ones share no kind of bonus, which leaves gaps in the table.
const QString kRichRebate =
    R"({"type":"per_recharge_rebate","activityName":"Deposit Rebate","rebateType":"total",
  "detailList":[
    {"active":false,"channel":"old","firstBonusType":"rate","firstBonus":90},
    {"active":true,"channel":"usdt","channelImagePath":"/demo/pay/usdt.png","recommendTag":true,"firstBonusType":"rate",
     "firstBonus":1.50,"perBonusType":"fixed","perBonusList":[{"amount":100,"bonus":8},{"amount":5000,"bonus":1200}]},
    {"active":true,"channel":"pocket","channelImagePath":"/demo/pay/pocket.png","dayFirstBonusType":"fixed","dayFirstBonus":25}]})";

}  // namespace

using PerRebateTest = OfferFixture;

TEST_F(PerRebateTest, TheOverviewHasOnlyWhatActiveChannelsPay) {
  auto terms = Json::Read<PerRebateDetailData>(kRichRebate.toUtf8());
  auto table = RebateTerms::Overview(terms);
  ASSERT_EQ(table.Rows.size(), 2);
  // Of the two bonuses per deposit, 8 and 1,200, the cell names the larger, and 1.50 loses its
  // last zero.
  EXPECT_EQ(table.Rows[0].Cells, (QStringList{"USDT", "1.5%", "-", "₹ 1,200"}));
  EXPECT_EQ(table.Rows[1].Cells, (QStringList{"POCKET", "-", "₹ 25", "-"}));
  EXPECT_EQ(RebateTerms::BestText(terms.DetailLists), "1.5%");

  terms.DetailLists[1].IsActive = false;
  table = RebateTerms::Overview(terms);
  // Only the daily bonus of pocket is left, so columns that nobody fills must disappear from the
  // head.
  EXPECT_EQ(table.HeadKeys, (QStringList{"PerRebateWndChannel", "PerRebateWndDailyFirstCashback"}));
  EXPECT_EQ(RebateTerms::BestText(terms.DetailLists), "₹ 25");
}

TEST_F(PerRebateTest, EachKindLeadsToItsPaymentAndBack) {
  LogIn();
  for (const auto& [id, window] :
       {std::pair("deposit-rebate", "DepositWnd"), {"withdrawal-rebate", "WithdrawWnd"}}) {
    Lobby().OpenPerRebateWnd(id, CountClosing());
    ASSERT_TRUE(Reaches("PerRebateWnd"));
    SaveAtRest(id);
    Tap("GetCashbackBtn");
    ASSERT_TRUE(Reaches(window));
    Tap("BackButton");
    ASSERT_TRUE(Reaches("PerRebateWnd"));
    Tap("BackButton");
  }
  // The trip to the payment window and back must not count as a closing, so two rounds make two.
  EXPECT_EQ(Closings, 2);
}

TEST_F(PerRebateTest, TheDetailsFollowTheChosenChannel) {
  UseSmallScreenInPortuguese();
  AnswerData(kDetailPath,
             R"({"activityName":"Deposit Rebate","perRechargeRebateDetailVo":)" + kRichRebate + "}");
  Lobby().OpenPerRebateWnd("deposit-rebate");
  ASSERT_TRUE(Reaches("PerRebateWnd"));
  SaveAtRest("rebate-small");
  Tap("ViewAllBtn");
  EXPECT_TRUE(Shows("Total a partir de"));
  EXPECT_EQ(Texts("FirstCashbackRewardText"), QStringList{"1.5%"});
  SaveAtRest("rebate-details");
  Tap("Channel pocket");
  EXPECT_FALSE(Screen.Find("FirstCashbackRewardText"));
  EXPECT_EQ(Texts("DailyFirstCashbackRewardText"), QStringList{"₹ 25"});
  EXPECT_EQ(Screen.Find("CashbackDetailsTable"), nullptr);
}

TEST_F(PerRebateTest, AnActivityWithoutTermsGoesBack) {
  Lobby().OpenPerRebateWnd("cashback", CountClosing());
  // Without terms there is nothing to show, so the window closes itself and reports it once.
  EXPECT_TRUE(WaitUntil([&] { return Closings == 1; }));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}
