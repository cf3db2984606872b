/*
 * Checks the page that lists the turnover still owed before a withdrawal and the fee for it. One
 * test builds real audits in the sandbox and reaches the page from the withdrawal window, and the
 * other feeds it canned answers.
 */
#include "wallet/MoneyFixture.h"

namespace {

struct CostDetailsTest : MoneyFixture {
  void Answer(const QString& body) {
    // Earlier faults are removed first, so the new body replaces the last one.
    Sandbox.ClearFaults();
    Sandbox.AddFault(
        JsonValue::Object({{"path", "/fund-api/withdraw/immediateAuditResult.html"}, {"body", body}}));
  }
};

TEST_F(CostDetailsTest, ThePreviewLeadsToEachAuditAndToTheRates) {
  LogInAsNewPlayer();
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
  Sandbox.Control("POST", "bonus", JsonValue::Object({{"amount", 50}, {"multiple", 10}}));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 400}, {"win", 0}}));
  Lobby().OpenWithdrawWnd();
  ASSERT_TRUE(Reaches("WithdrawWnd"));
  ASSERT_TRUE(Shows("Account holder"));
  Press("AuditRewardBtn");
  ASSERT_TRUE(Reaches("CostDetailsWnd"));
  // The bonus needs 50 times 10, or 500, of turnover, and the stake of 400 counts towards it
  // first. The deposit's 1,000 therefore stays open in full, with a fee of 20.
  EXPECT_TRUE(Shows("400 / 500"));
  EXPECT_TRUE(Shows("Deposits: 1,000 of turnover is open, so a fee of ₹\u00a020"));
  Save("wallet/cost-details");

  Tap("HelpBtn");
  ASSERT_TRUE(Shows("Live casino"));
  EXPECT_TRUE(Shows("Recommended"));
  Save("wallet/audit-rates");
}

TEST_F(CostDetailsTest, AFailureIsNotShownAsNoCostsAndTheToleranceCounts) {
  LogIn();
  Answer(R"({"code": "500"})");
  Lobby().OpenCostDetailsWnd();
  ASSERT_TRUE(Shows("couldn't be loaded"));
  EXPECT_FALSE(Screen.Find("NoDataObj"));

  // The 95 points and the tolerance of 5 reach the total of 100, so the audit is complete and its
  // fee of 2 is not totalled.
  Answer(
      R"({"code": "200", "data": {"recordResultList": [{"transactionType": "deposit", "rechargeAuditPoint": 95,
             "relaxingQuota": 5, "rechargeAuditPointsTotal": 100, "administrativeFee": 2}]}})");
  Tap("RetryBtn");
  ASSERT_TRUE(Shows("100 / 100"));
  EXPECT_EQ(Line("AmountText"), "Complete");
  EXPECT_FALSE(Screen.Find("TotalAmountText"));
  Tap("BackButton");

  // An answer without a list still counts as something owed when the deposit needs 1,000. The
  // empty notice belongs to a need of 0.
  for (const int need : {1000, 0}) {
    Answer(QStringLiteral(R"({"code": "200", "data": {"depositEffNeed": %1}})").arg(need));
    Lobby().OpenCostDetailsWnd();
    ASSERT_TRUE(Reaches("CostDetailsWnd"));
    EXPECT_EQ(Shows("No deposit or bonus is waiting"), need == 0);
    Tap("BackButton");
  }
}

}  // namespace
