#include "WalletFixture.h"

using namespace FundService;

TEST_F(WalletServices, AManualRewardIsClaimedOnceOrDeclined) {
  LogIn();
  const QString granted = Sandbox.Control("POST", "manual-reward")["recordId"].ToText();
  const Decimal before = Balance();
  Expect("GET /fund-api/playerWalletManual/rewardInfo", {}, RewardInfo(), [](const auto& rewards) {
    EXPECT_EQ(rewards.at(0).Titles.at(0).Locale, "en_US");
    EXPECT_EQ(rewards.at(1).PopUpTypeAfterClose, PopUpTypeAfterCloseEnum::EVERY_TIME_LOG_IN);
  });
  const auto isTrue = [](const JsonValue& data) { EXPECT_TRUE(data.ToBool()); };
  Expect("POST /fund-api/playerWalletManual/reward", {R"({"recordId":"M1"})"}, RewardAsync("M1"), isTrue);
  Expect("POST /fund-api/playerWalletManual/rewardCancel", {granted}, RewardCancel(granted), isTrue);
  for (const QString& id : {QString("M1"), granted}) EXPECT_FALSE(Await(RewardAsync(id))->IsSuccess());
  EXPECT_EQ(Balance(), before + 66);
}

TEST_F(WalletServices, TheOutsideWalletIsBoundOnItsPageAndPaysAtOnce) {
  LogInAsNewPlayer();
  QString id, page;
  Expect("GET /fund-api/withdraw/getHobWithdrawAccount", {}, GetHobWithdrawAccount(),
         [&](const auto& account) {
           id = account->Id;
           EXPECT_EQ(account->Named, "Wunzo");
         });
  Expect("POST /fund-api/thirdParty/hobInfo/checkEmailBinding", {R"(","accountType":"WITHDRAW"})"},
         GetHobCheckEmailBinding(id, "WITHDRAW"),
         [](const auto& check) { EXPECT_FALSE(check->ThirdPartyApiResult->BindingStatus); });
  Expect("POST /fund-api/thirdParty/hobInfo", {R"("accountType":"WITHDRAW","apiType":"register"})"},
         GetHobInfo(id, "WITHDRAW", "register"),
         [&](const auto& info) { page = info->ThirdPartyApiResult->UrlLink; });
  Press(page, "bind");
  Press(page, "buy");
  const auto ask = [](const char* question) {
    return Await(GetHobInfo("wunzo-wallet", "DEPOSIT", question))->Data->ThirdPartyApiResult;
  };
  EXPECT_TRUE(
      Await(GetHobCheckEmailBinding(id, "WITHDRAW"))->Data->ThirdPartyApiResult->ShouldCallVerificationApi);
  EXPECT_TRUE(ask("verification")->BindingStatus);

  Await(DepositService::SubmitPayAsync(Order("wunzo-wallet", 749.5_m)));
  EXPECT_EQ(Balance(), 749.5_m);
  EXPECT_EQ(ask("balance")->Balance, "4,250.50");
}
