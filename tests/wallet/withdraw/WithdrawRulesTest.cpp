/*
 * Checks the arithmetic and the decisions behind a withdrawal without any screen or server. Small
 * JSON fragments become the list and audit records, and the rules made from them settle amounts,
 * work out costs and name what blocks the player. A last test matches the player's accounts with
 * the channels that the site offers. Each test is a table, so a new rule is mostly a new row.
 */
#include <gtest/gtest.h>

#include "wallet/withdraw/WithdrawChannel.h"
#include "wallet/withdraw/WithdrawRules.h"

namespace {

// The rules that follow from the members of two records, given as the server sends them.
WithdrawRules WithdrawRulesOf(const QByteArray& list, const QByteArray& audit = "") {
  // The braces are added here, so a caller passes bare members and an empty string gives an empty
  // record.
  return {Json::Read<WithdrawListData>(QByteArray('{' + list + '}')),
          Json::Read<ImmediateAuditData>(QByteArray('{' + audit + '}'))};
}

// Of the quick amounts 10, 50, 500 and 900 only 50 and 500 lie within 20 to 500, so an empty or
// negative entry becomes 50. Limits in the wrong order are swapped: with 500 and 20, an entry of
// 900 becomes 500 while 100 stays. A maximum that is empty or "0" sets no upper limit, but the
// minimum still holds.
TEST(WithdrawRulesTest, ALeftFieldHoldsAnAmountWithinTheLimits) {
  const char* const usual =
      R"("withdrawMin": 20, "withdrawMax": "500", "quickAmountList": [10, 50, 500, 900])";
  const struct {
    const char* List;
    std::optional<Decimal> Typed;
    Decimal Settled;
  } cases[] = {
      {usual, 15, 20},
      {usual, 0, 20},
      {usual, 900, 500},
      {usual, 20.555_m, 20.555_m},
      {usual, std::nullopt, 50},
      {usual, -30, 50},
      {R"("withdrawMin": 20, "withdrawMax": "500")", std::nullopt, 0},
      {R"("withdrawMin": 500, "withdrawMax": "20")", 900, 500},
      {R"("withdrawMin": 500, "withdrawMax": "20")", 100, 100},
      {R"("withdrawMin": 20, "withdrawMax": "")", 5'000'000'000, 5'000'000'000},
      {R"("withdrawMin": 20, "withdrawMax": "0")", 22383, 22383},
      {R"("withdrawMin": 20, "withdrawMax": "0")", 15, 20},
      {R"("withdrawMax": "", "quickAmountList": [0, -5, 30])", std::nullopt, 30},
  };
  for (const auto& each : cases)
    EXPECT_EQ(WithdrawRulesOf(each.List).Settle(each.Typed), each.Settled) << each.List;
  EXPECT_EQ(WithdrawRulesOf(usual).QuickAmounts(), (std::vector<Decimal>{50, 500}));
}

// Halves go to the even digit: 1 percent of 12.5 is 0.125 and gives 0.12, while 0.135 gives 0.14.
// The three audit costs become 1, 2 and 4 before they are added, which leaves 93; rounding their
// sum of 7.012 would leave 92.99. A "feeMax" of 0 caps the fee at nothing, while null sets no cap.
// Costs may exceed the amount and leave a negative rest, but an amount of 0 costs nothing.
TEST(WithdrawRulesTest, EachCostIsRoundedByItselfAndTakenOff) {
  const struct {
    const char* List;
    const char* Audit;
    Decimal Amount, Charge, Received;
  } cases[] = {
      {R"("feeRate": 2, "feeMax": 5)", "", 1000, 5, 995},
      {R"("feeRate": 2, "feeMax": 5)", "", 100, 2, 98},
      {R"("feeRate": 2, "feeMax": 0)", "", 100, 0, 100},
      {R"("feeRate": 2, "feeMax": null)", "", 1000, 20, 980},
      {R"("feeRate": 1, "feeMax": 5)", "", 12.5_m, 0.12_m, 12.38_m},
      {R"("feeRate": 1, "feeMax": 5)", "", 13.5_m, 0.14_m, 13.36_m},
      {"", R"("depositAdminFee": 1.004, "favorableAdminFee": 2.004, "withdrawBonusCardTotalAmount": 4.004)",
       100, 0, 93},
      {"", R"("favorableAdminFee": 150)", 100, 0, -50},
      {"", R"("favorableAdminFee": 150)", 0, 0, 0},
  };
  for (const auto& each : cases) {
    const WithdrawCosts costs = WithdrawRulesOf(each.List, each.Audit).CostsOf(each.Amount);
    EXPECT_EQ(costs.Charge, each.Charge) << each.List << each.Audit;
    EXPECT_EQ(costs.GetGetAmount(), each.Received) << each.List << each.Audit;
  }
}

// Several reasons hold at once in some rows, which fixes their order: first deposit, pending
// order, new player's limit, turnover. Open turnover blocks only where the site demands that all
// of it is completed. Without "isOpen" no reason is given at all.
TEST(WithdrawRulesTest, TheFirstReasonThatHoldsBlocks) {
  using enum WithdrawRules::Block;
  const char* const owed = R"("depositEffNeed": 10)";
  const std::tuple<const char*, const char*, WithdrawRules::Block> cases[] = {
      {R"("isOpen": true)", owed, None},
      {R"("isOpen": true, "withdrawLimitRechargeMin": 1, "withdrawing": true)", "", FirstDeposit},
      {R"("isOpen": true, "withdrawing": true, "withdrawLimit": true)", "", UnderReview},
      {R"("isOpen": true, "withdrawLimit": true, "completeAllAuditBeforeWithdraw": true)", owed,
       NewPlayerLimit},
      {R"("isOpen": true, "completeAllAuditBeforeWithdraw": true)", owed, Turnover},
      {R"("isOpen": true, "completeAllAuditBeforeWithdraw": true)", R"("favorableEffNeed": 1)", Turnover},
      {R"("isOpen": true, "completeAllAuditBeforeWithdraw": true)", "", None},
      {R"("withdrawLimitRechargeMin": 1, "withdrawing": true)", "", None},
  };
  for (const auto& [list, audit, block] : cases)
    EXPECT_EQ(WithdrawRulesOf(list, audit).WhatBlocks(), block) << list;
}

// Accounts and offers are matched within their own group: "9" is a bank account offered only under
// crypto, so it stays out. An offer may carry its number as "id" or "channelId". The order follows
// "orderNum", and at the tie on 2 the crypto account precedes the bank. The bonus entry of 110
// counts as 10 percent.
TEST(WithdrawChannelTest, ListsTheAccountsThatTheSiteOffers) {
  const auto accounts = Json::Read<FundAccountInfoData>(QByteArray(R"({
    "fait": [{"channelId": "1", "channelCode": "bankcard", "orderNum": 2}, {"channelId": "9", "channelCode": "shut"},
             {"channelId": "2", "channelCode": "first", "orderNum": 1}, {"channelCode": "nameless"}],
    "crypto": [{"channelId": "3", "channelCode": "coin", "code": "usdt", "orderNum": 2}]})"));
  const auto list =
      WithdrawRulesOf(
          R"("fiat": [{"id": "1"}, {"channelId": "2"}], "crypto": [{"channelId": "3"}, {"channelId": "9"}])")
          .WithdrawData;
  QStringList listed;
  for (const WithdrawChannel& channel : WithdrawChannel::ListOf(accounts, list))
    listed.append(channel.OrderCode() + ' ' + channel.BonusPercentIn({{"", "bankcard", 110}}).ToString());
  EXPECT_EQ(listed, (QStringList{"first 0", "usdt 0", "bank 10"}));
}

}  // namespace
