/*
 * Checks the withdrawal calls twice over against the sandbox server. The first test goes call by
 * call through request and parsed reply, in one session and in an order that matters: an account
 * is bound before the form that shows it is read, and an order is refused before the next is
 * submitted. The second test starts from a new player and carries one balance through deposits, a
 * bet, a refused withdrawal and a paid one, so its later figures rest on the steps before them.
 */
#include "WalletFixture.h"

using namespace WithdrawService;

TEST_F(WalletServices, WithdrawCalls) {
  LogIn();
  Expect("GET /fund-api/withdraw/withdrawList.html", {}, GetWithdrawListAsync(), [](const auto& list) {
    EXPECT_TRUE(list->IsOpen);
    EXPECT_EQ(list->WithdrawMax(), 50000);
    EXPECT_EQ(list->FeeRate, 1.5_m);
    EXPECT_LT(list->PlayerCanWithdrawAmount, list->PlayerAmount);
    EXPECT_EQ(list->FiatDatas.size(), 3);
  });
  Expect("GET /fund-api/getFundAccount.html", {}, GetFundAccountAsync(), [](const auto& accounts) {
    EXPECT_EQ(accounts->FiatDatas.at(0).AccountLList.at(2).CurrentValue, "000012345678");
    EXPECT_FALSE(accounts->CryptoDatas.at(0).HasAccount);
    EXPECT_EQ(accounts->CryptoDatas.at(0).TypeList.at(0).Code, "TRC20");
  });
  // The address bound here has to come back as the CurrentValue of the form below, so the binding
  // must run before getFields. The expected body is only the beginning of the JSON and stops
  // inside the address.
  const AccountParameters address{{"address", "TDemo00000000000000000000000"}};
  Expect("POST /fund-api/withdraw/updatePlayerAccount",
         {R"({"playerId":"100001","channelId":"3","accountParams":{"address":"TDemo)"},
         UpdatePlayerAccountAsync("100001", "3", address), [](bool isBound) { EXPECT_TRUE(isBound); });
  Expect("GET /fund-api/withdraw/getFields", {"channelCode=usdt&channelTypeCode=TRC20"},
         GetWithdrawFieldsAsync("usdt", "TRC20"), [&](const auto& form) {
           EXPECT_EQ(form->TypeList.at(0).FieldKey, "accountType");
           EXPECT_EQ(form->TypeList.at(1).CurrentValue, address.front().second);
         });
  Expect("GET /fund-api/withdraw/immediateAuditResult.html", {}, GetImmediateAuditResultAsync(),
         [](const auto& audit) {
           // The favorable entry is expected in the last row. Its deduction is above zero and the
           // total fee is at least as large, so a total that left it out would show.
           const UnauditedData& row = audit->UnauditedDatas.at(audit->UnauditedDatas.size() - 1);
           EXPECT_EQ(row.TransactionType, TransactionType::Favorable);
           EXPECT_EQ(row.FavorableAuditPointsTotal, 600);
           EXPECT_GE(audit->FavorableAdminFee, row.DeductFavorable);
           EXPECT_GT(row.DeductFavorable, 0);
         });
  Expect("GET /activity-api/activityBonusAuditRate/recommendList", {}, GetActivityBonusAuditRateAsync(),
         [](const auto& rates) { EXPECT_TRUE(rates.at(0).IsRecommend); });
  Expect("GET /activity-api/withdraw/getAllWithdrawMaxBonus", {}, GetAllWithdrawMaxBonus(),
         [](const auto& bonuses) { EXPECT_EQ(bonuses.at(2).MaxBonus, 102); });
  Expect("POST /activity-api/withdraw/quickAmountBonus",
         {R"({"rechargeType":"usdt","quickAmounts":[2000.0,50000.0]})"},
         GetWithdrawQuickAmountBonusList("usdt", std::vector<Decimal>{2000, 50000}), [](const auto& bonus) {
           // A bonus of 40 on 2000 is a rate of 2 percent, and 500 on 50,000 is 1 percent. The
           // replies keep the order of the amounts that were asked for.
           EXPECT_EQ(bonus->AmountBonusList.at(0).ShownBonus(), 40);
           EXPECT_EQ(bonus->AmountBonusList.at(0).PerRebateBonusType, RebateBonusTypeType::Rate);
           EXPECT_EQ(bonus->AmountBonusList.at(0).RebateRate(), 2);
           EXPECT_EQ(bonus->AmountBonusList.at(1).RebateRate(), 1) << "500 of 50,000";
         });
  Expect("GET /fund-api/withdraw/successPlayer.html", {}, GetWithdrawSuccessPlayer(),
         [](const auto& players) { EXPECT_EQ(players.at(0).Amount, 2000); });
  // The empty type code has to go out as null, not as an empty string.
  Expect("POST /fund-api/withdraw/withdraw.html",
         {R"({"channelCode":"bank","channelTypeCode":null,"amount":1000.0,"accountParams":{"name":)"},
         SubmitWithdrawAsync("bank", {}, 1000, DemoBankAccount()),
         [](const auto& result) { EXPECT_FALSE(result->HasFailed()); });
  // The order from the call above is still open. It is refused here because a player with a
  // withdrawal under review can't submit another, and pixSubmit below would fail.
  Sandbox.Control("POST", "refuse-order");

  Expect("GET /fund-api/withdraw/pixConfig.html", {}, GetPixConfig(),
         [](const auto& config) { EXPECT_EQ(config->WithdrawMax, 50000); });
  Expect("GET /fund-api/withdraw/getPlayerPixAccount.html", {}, GetPlayerPixAccount(),
         [](const auto& account) { EXPECT_EQ(account->RealName, "Demo Player"); });
  Expect("GET /mobile-api/getAccountType.html", {}, GetWithdrawAccountType(),
         [](const auto& types) { EXPECT_EQ(types.at(0).Type, "BANK"); });
  Expect("POST /fund-api/withdraw/pixSubmit.html",
         {R"({"realName":"Demo Player","type":"BANK","account":"000012345678","amount":1000.0})"},
         SubmitWithdraw({"Demo Player", "BANK", "000012345678", 1000}),
         [](const auto& result) { EXPECT_TRUE(result->Success); });
}

TEST_F(WalletServices, AWithdrawalIsReviewedAndItsCostsFollowTheLedger) {
  LogInAsNewPlayer();
  // Returns the server's refusal as text. An empty text means that the withdrawal was accepted.
  const auto withdraw = [](const Decimal& amount, const AccountParameters& account = DemoBankAccount()) {
    return Await(SubmitWithdrawAsync("bank", "", amount, account))->Data->ErrorMsg.toStdString();
  };
  // Submitting only places the order. The money counts once the sandbox is told to pay it.
  const auto deposit = [&](const Decimal& amount) {
    Await(DepositService::SubmitPayAsync(Order("swiftpay-qr", amount)));
    Sandbox.Control("POST", "pay-order");
  };
  using testing::HasSubstr;
  EXPECT_THAT(withdraw(500), HasSubstr("Make a deposit"));
  deposit(400);
  EXPECT_THAT(withdraw(400), HasSubstr("more than you can"));
  // The stake uses up the 400 of the first deposit and the win brings 2000. With the 300 deposited
  // next, the balance is 2300.
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 400}, {"win", 2000}}));
  deposit(300);
  EXPECT_EQ(Await(GetImmediateAuditResultAsync())->Data->DepositAdminFee, 6);
  EXPECT_THAT(withdraw(1000, {{"name", "Demo Player"}}), HasSubstr("missing"));

  EXPECT_EQ(withdraw(1000), "");
  // The amount leaves the balance at submission, before the review: 2300 less 1000. The refusal
  // below gives it back.
  EXPECT_EQ(Balance(), 1300);
  EXPECT_TRUE(List()->Withdrawing);
  EXPECT_THAT(withdraw(500), HasSubstr("under review"));
  Sandbox.Control("POST", "refuse-order");
  EXPECT_EQ(Balance(), 2300);

  // Differs from the accepted account in its number alone, so nothing else can be the reason for
  // the refusal.
  auto another = DemoBankAccount();
  another["account"] = "999999999";
  EXPECT_THAT(withdraw(1000, another), HasSubstr("not your bound account"));
  EXPECT_EQ(withdraw(1000), "");
  // The 15 is 1.5 percent of 1000, and the 6 is the deposit fee that the audit told above.
  EXPECT_EQ(Sandbox.Control("POST", "pay-order")["costs"].ToDecimal(), 15 + 6);
  // The costs of 21 don't reduce what is left: 2300 less 1000 stays 1300.
  EXPECT_EQ(List()->PlayerCanWithdrawAmount, 1300);
}
