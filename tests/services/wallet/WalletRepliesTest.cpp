// Tests with replies that the sandbox never sends: some lack members, others are no JSON.
#include "WalletFixture.h"
#include "support/watch/ConsoleLines.h"

using WalletReplies = ServiceFixture;

TEST(WalletModels, AmountsInTextsAndMissingLimits) {
  const std::pair<QByteArray, Decimal> maxima[] = {
      {R"({"withdrawMax":"1,500.50"})", 1500.5_m},
      {R"({"withdrawMax":500})", 500},
      {R"({"withdrawMax":""})", Amounts::Largest()},
      {R"({"withdrawMax":"none"})", Amounts::Largest()},
      {R"({"withdrawMax":null,"withdrawMin":null})", Amounts::Largest()}};
  for (const auto& [json, most] : maxima)
    EXPECT_EQ(Json::Read<WithdrawListData>(json).WithdrawMax(), most) << json.constData();

  const auto account = Json::Read<PayAccount>(QByteArray(R"({"singleMin":null,"payType":"BARTER"})"));
  EXPECT_EQ(account.SingleMin.ToString(), "-79228162514264337593543950335");
  EXPECT_EQ(account.SingleMax, -account.SingleMin);
  EXPECT_EQ(account.ChannelType, PayChannelType::ONLINE);
  EXPECT_EQ((QuickMoneyListAndDepositPlayers{0, "many"}.GetPlayerNumber()), 0);
}

TEST(WalletModels, AFieldAcceptsWhatItsRuleAllows) {
  const std::tuple<bool, QString, QString, bool> cases[] = {{false, "^\\d{6}$", "", true},
                                                            {true, "", " ", false},
                                                            {true, "^\\d{6}$", "12345", false},
                                                            {false, "^\\d{6}$", "12345", false},
                                                            {true, "^\\d{6}$", " 123456 ", true},
                                                            {true, QString(), "x", true},
                                                            {true, "([", "x", true},
                                                            {true, "^[\\w ]+$", "João Sá", true},
                                                            {true, "^[\\w ]{4,}$", "मीरा", true},
                                                            {true, "^\\w+$", "ดีมีสุข", true},
                                                            {true, "^\\w+$", "শর্\u200dমা", true},
                                                            {true, "^\\w+$", "मीरा!", false},
                                                            {true, "^\\w+$", "Joa\u0303o", true},
                                                            {true, "^[A-Z]+$", "AB\u200dC", false},
                                                            {true, "^\\d+$", "१२३", false}};
  for (const auto& [isRequired, rule, value, isAccepted] : cases)
    EXPECT_EQ((TransferFieldData{.IsRequire = isRequired, .TipsRule = rule}.Accepts(value)), isAccepted)
        << qPrintable(rule + " " + value);
}

TEST(WalletModels, AWithdrawalHasFailedWhenEitherMemberSaysSo) {
  const std::pair<QByteArray, bool> cases[] = {{"{}", false},
                                               {R"({"success":null,"errMsg":""})", false},
                                               {R"({"success":false})", true},
                                               {R"({"success":true,"errMsg":"success"})", false},
                                               {R"({"success":true,"errMsg":" "})", false},
                                               {R"({"success":true,"errMsg":"no"})", true}};
  for (const auto& [json, hasFailed] : cases)
    EXPECT_EQ(Json::Read<SubmitWithdrawResultData>(json).HasFailed(), hasFailed) << json.constData();
}

TEST(WalletModels, APopUpTypeIsReadLeniently) {
  using enum PopUpTypeAfterCloseEnum;
  const ConsoleLines lines(ConsoleLevel::Error);
  EXPECT_EQ(Json::Read<std::vector<PopUpTypeAfterCloseEnum>>(
                QByteArray(R"(["every_time_log_in","none",3,null,"","often"])")),
            (std::vector{EVERY_TIME_LOG_IN, NONE, EVERY_TIME_ENTER_HOME_PAGE, NONE, NONE, NONE}));
  EXPECT_EQ(lines.All().size(), 1);
  EXPECT_EQ(lines.CountWith("PopUpTypeAfterCloseEnumConverter fail. enumText: often"), 1);
}

TEST_F(WalletReplies, WhatIsNotGivenStaysOutOfTheRequest) {
  using namespace DepositService;
  Server.Handle([](const TestServer::Received&) { return TestServer::Answer(); });
  Await(GetRechargeByChannel("bank", kNoAmount));
  EXPECT_EQ(Server.Last().Target, "/fund-api/deposit/rechargeByChannel?code=bank");
  EXPECT_TRUE(Server.Last().Headers["content-type"].startsWith("application/x-www-form-urlencoded"));
  Await(GetGetFields("bank", ""));
  EXPECT_EQ(Server.Last().Target, "/fund-api/deposit/getFields?channelCode=bank");
  Await(GetRechargeQuickAmountBonusList("bank", std::nullopt));
  EXPECT_EQ(Server.Last().Body, R"({"rechargeType":"bank"})");
  Await(GetRechargeQuickAmountBonusList("bank", std::vector<Decimal>()));
  EXPECT_EQ(Server.Last().Body, R"({"rechargeType":"bank","quickAmounts":[]})");
  EXPECT_THROW(Await(WithdrawService::GetWithdrawFieldsAsync({}, {})), std::invalid_argument);
}

TEST_F(WalletReplies, OnlyALiveSiteGetsTheLiveMembersOfAReliefOrder) {
  Server.Handle([](const TestServer::Received&) { return TestServer::Answer(); });
  const auto send = [&](TemplateCodeType site, bool liveRedeem) {
    LobbyGameListData::Instance().SiteData = Ref<PublicConfig>::Make();
    LobbyGameListData::Instance().SiteData->TemplateCode = site;
    Await(DepositService::SubmitReliefPayAsync({.PayAccountId = "1",
                                                .Amount = 5,
                                                .CashVoucherId = "",
                                                .LiveRedeem = liveRedeem,
                                                .GiftSet = OrderedMap<JsonValue>{{"rose", 2}},
                                                .DistributedLockKey = ""}));
    return Server.Last().Body.toStdString();
  };
  const std::string fixed =
      R"({"payAccountId":"1","accountType":null,"amount":5.0,"messageId":null,"favorable":0.0,)"
      R"("sourceType":"RELIEF_RECHARGE","accountParams":null)";
  EXPECT_EQ(send(TemplateCodeType::Common, true), fixed + "}");
  EXPECT_EQ(send(TemplateCodeType::Live, false), fixed + R"(,"giftSet":{"rose":2}})");
  EXPECT_EQ(send(TemplateCodeType::Live, true), fixed + R"(,"liveRedeem":true,"giftSet":{"rose":2}})");
}

TEST_F(WalletReplies, EachKindOfCallTakesAnErrorPageInItsOwnWay) {
  Server.Handle([](const TestServer::Received&) { return TestServer::Answer{.Body = "<html>"}; });
  EXPECT_FALSE(Await(DepositService::GetBankList()));
  EXPECT_THROW(Await(DepositService::SubmitPayAsync({})), JsonError);
  EXPECT_THROW(Await(WithdrawService::GetWithdrawListAsync()), JsonError);
  EXPECT_FALSE(Await(FundService::RewardInfo())->IsSuccess());
  const ConsoleLines lines(ConsoleLevel::Error);
  Await(DepositService::FetchBalance("31"));
  EXPECT_TRUE(lines.All().isEmpty());
}
