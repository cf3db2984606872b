/*
 * Tests the list of audits that still stand between a player and a withdrawal: which rows count as
 * open, what the tags and the foot show, and how failures and an empty list look. The first test
 * calls OpenAudits directly on rows built by hand. The others set up the player and any faults in
 * the sandbox server, then open the window and read the screen. That order matters, as the window
 * asks the server for its rows when it opens.
 */
#include "bonus_wallet/BonusWalletFixture.h"
#include "bonus_wallet/audit/OpenAudits.h"

namespace {

struct WithdrawAuditTest : BonusWalletFixture {
  // Logs in as a new player with a deposit of 1,000 and a bonus of 100, with which he hasn't played yet.
  void LogInWithAudits(int coins) {
    LogInWithCard(0, coins, false);
    Give("deposit", {{"amount", 1000}});
  }
  PagedList& OpenAudit() {
    Lobby().OpenFreezeWithdrawWnd();
    return Rows();
  }
  // Finds the list again and waits until it has stopped loading, so it can also be called after a
  // tap that filters or reloads the rows.
  PagedList& Rows() { return ListOf("FreezeWithdrawWnd"); }
};

}  // namespace

// A deposit is open while it has a fee and its turnover made is below the turnover needed. A bonus
// row stays open even with an amount of 0, but a needed turnover of 0 closes it, though -1 is less
// than 0. A row of the kind All isn't open.
TEST(OpenAuditsTest, OnlyRowsThatStillCostSomethingAreOpen) {
  using enum TransactionType;
  const struct {
    TransactionType Kind;
    int Cost, Made, Needed;
    bool IsOpen;
  } cases[] = {
      {Deposit, 10, 40, 100, true},     {Deposit, 1, 999999, 1000000, true}, {Deposit, 10, 100, 100, false},
      {Deposit, 0, 40, 100, false},     {Deposit, 10, 0, 0, false},          {Favorable, 0, 40, 100, true},
      {Favorable, 10, 100, 100, false}, {Favorable, 10, -1, 0, false},       {All, 10, 40, 100, false},
  };
  for (const auto& [kind, cost, made, needed, isOpen] : cases) {
    // The two kinds keep their turnover and cost in different fields, so the same numbers go into
    // the recharge fields for a deposit and into the favorable ones otherwise.
    const UnauditedData row = kind == Deposit ? UnauditedData{.TransactionType = kind,
                                                              .RechargeAuditPoint = made,
                                                              .RechargeAuditPointsTotal = needed,
                                                              .AdministrativeFee = cost}
                                              : UnauditedData{.TransactionType = kind,
                                                              .FavorableAmount = cost,
                                                              .FavorableAuditPoint = made,
                                                              .FavorableAuditPointsTotal = needed};
    // With a single row the size is 0 or 1, which compares directly with the expected flag.
    EXPECT_EQ(OpenAudits({.UnauditedDatas = {row}}, All).size(), isOpen)
        << cost << ' ' << made << '/' << needed;
  }
}

TEST_F(WithdrawAuditTest, TagsFilterWithoutARequestAndTheFootTellsTheTurnoverLeft) {
  LogInWithAudits(30);
  EXPECT_EQ(OpenAudit().RecordCount(), 2);
  EXPECT_EQ(TextAt("AdminFeeText"), "To avoid the administrative fee: 1,000 more turnover");
  EXPECT_EQ(TextAt("BonusDeductionText"), "To keep your bonuses: 1,000 more turnover");
  Save("bonus_wallet/audit");

  // The count is taken once the window has loaded, so that a request sent by a tag would show up
  // as a difference.
  const int asked = Sandbox.RequestCount(ApiPaths::GetImmediateAuditResultURL);
  Tap("DepositTag");
  EXPECT_EQ(Rows().RecordCount(), 1);
  // 20 coins would clear the whole deposit, so the 30 that he holds aren't all offered. The bonus
  // of 100 would take 100 coins, so there the 30 held are the limit.
  EXPECT_TRUE(Shows("Use 20 coins"));
  Tap("PromotionTag");
  EXPECT_EQ(Rows().RecordCount(), 1);
  EXPECT_TRUE(Shows("Use 30 coins"));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetImmediateAuditResultURL), asked);

  Tap("FundButton");
  EXPECT_TRUE(Reaches("FreezeBonusDetailWnd"));
}

TEST_F(WithdrawAuditTest, WhatWasSpentCountsThoughTheServerTellsOfItLate) {
  LogInWithAudits(30);
  Sandbox.AddFault(
      JsonValue::Object({{"path", ApiPaths::GetImmediateAuditResultURL.toString()}, {"late", 2000}}));
  OpenAudit();
  Tap("DepositTag");
  Tap("RecommendCoinBtn");
  Type("AmountInputField", "5");
  Tap("ConfirmBtn");
  ASSERT_TRUE(Opens("PopActivityAward"));
  Dialogs().ClearAllPopupDialog();
  // 20 coins are worth the turnover of 1,000, so one takes off 50. The 5 spent leave 1,000 - 250 =
  // 750, and the foot must say so in spite of the delay set above.
  EXPECT_TRUE(Shows("To avoid the administrative fee: 750 more turnover"));
}

TEST_F(WithdrawAuditTest, AFailureNeverReadsAsNothingOwed) {
  UseAuditModel("WITHDRAWAL_AUDIT");
  LogInWithAudits(30);
  Break(ApiPaths::GetImmediateAuditResultURL);
  EXPECT_EQ(OpenAudit().GetState(), PagedList::State::Failed);
  // Neither the foot with the turnover left nor the button that an empty list offers may appear,
  // since either would pass for an answer.
  EXPECT_FALSE(Screen.Find("BottomTips") || Screen.Find("GoToPromotionsBtn"));

  Sandbox.Control("DELETE", "faults");
  // Now the audit itself can load and only the wallet request fails. The retry must still list
  // both rows, but without the parts about coins.
  Break(ApiPaths::GetAuditBonusWallet);
  Dialogs().ClearAllDialog();
  Tap("RetryButton");
  EXPECT_EQ(Rows().RecordCount(), 2);
  EXPECT_FALSE(Screen.Find("TopArea") || Screen.Find("RecommendCoinBtn"));
}

// A new player has neither a deposit nor a bonus, so the list loads well and is empty, unlike the
// failed one in the test before.
TEST_F(WithdrawAuditTest, WithNothingOpenItLeadsToInviting) {
  LogInAsNewPlayer();
  EXPECT_EQ(OpenAudit().RecordCount(), 0);
  EXPECT_FALSE(Screen.Find("BottomTips"));
  Save("bonus_wallet/audit-empty");
  Tap("GoToPromotionsBtn");
  EXPECT_TRUE(Reaches("AgentWnd"));
}
