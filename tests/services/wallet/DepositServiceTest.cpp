#include "WalletFixture.h"
#include "services/activity/offers/ReliefRecharge.h"

using namespace DepositService;

TEST_F(WalletServices, DepositCalls) {
  LogIn();
  Expect(
      "GET /fund-api/deposit/rechargeChannels", {}, GetRechargeChannels(kNoAmount), [](const auto& channels) {
        ASSERT_EQ(channels.size(), 6);
        EXPECT_EQ(channels[0].QuickAmounts.at(1), 300);
        for (const auto& channel : channels)
          EXPECT_EQ(Await(ApiOperation::Create("/resources/common" + channel.ImagePath)->Get())->Status, 200);
      });
  Expect("GET /fund-api/deposit/rechargeChannels", {"amount=100.50"}, GetRechargeChannels(100.50_m),
         [](const auto& channels) { EXPECT_EQ(channels.size(), 2); });
  Expect("GET /fund-api/deposit/rechargeByChannel", {"code=bank&amount=5000"},
         GetRechargeByChannel("bank", 5000), [](const auto& channel) {
           const PayAccount& account = channel->PayAccounts.at(0);
           EXPECT_EQ(account.ChannelType, PayChannelType::BANK_TRANSFER);
           EXPECT_EQ(account.SingleMin, 1000);
           EXPECT_EQ(account.TransferDescription, "Lotus Demo Bank");
           EXPECT_EQ(account.TransferFields.at(1).FieldKey, "reference");
           EXPECT_GT(channel->QuickMoneyListAndDepositPlayers.at(2).GetPlayerNumber(), 0);
         });
  Expect("GET /fund-api/deposit/getFields", {"channelCode=card&channelTypeCode=X"}, GetGetFields("card", "X"),
         [](const auto& fields) {
           EXPECT_TRUE(fields.at(2).IsRequire);
           EXPECT_FALSE(fields.at(3).IsRequire);
         });
  Expect("GET /fund-api/bank/list", {}, GetBankList(),
         [](const auto& banks) { EXPECT_EQ(banks.at(4).Id, "5"); });
  Expect("GET /fund-api/deposit/winPlayer.html", {}, GetWinPlayer(),
         [](const auto& players) { EXPECT_TRUE(players.at(19).Username.startsWith("demo***")); });
  Expect("POST /activity-api/recharge/rechargePromos", {}, GetRechargePromos(),
         [](const auto& promos) { EXPECT_TRUE(promos->RechargeTypes.contains("swiftpay")); });
  Expect("POST /activity-api/recharge/quickAmountBonus",
         {R"({"rechargeType":"swiftpay","quickAmounts":[100.0,500.0]})"},
         GetRechargeQuickAmountBonusList("swiftpay", std::vector<Decimal>{100, 500}), [](const auto& bonus) {
           ASSERT_EQ(bonus->AmountBonusList.size(), 1);
           EXPECT_EQ(bonus->AmountBonusList[0].ShownBonus(), 25);
         });
  Expect("GET /activity-api/recharge/getAllPayAccountMaxBonus", {}, GetAllPayAccountMaxBonus(),
         [](const auto& bonuses) { EXPECT_EQ(bonuses.at(0).MaxBonus, 105); });
  Expect("GET /activity-api/cashVoucher/canUseList", {}, GetCanUseList(), [](const auto& vouchers) {
    ASSERT_EQ(vouchers.size(), 3);
    EXPECT_EQ(vouchers[0].BonusOn(200), 50);
    EXPECT_EQ(vouchers[1].BonusOn(200), 10);
    EXPECT_LT(vouchers[0].ExpireTime(), vouchers[1].ExpireTime());
    EXPECT_EQ(vouchers[2].ExpireTime(), SiteTime::max());
  });

  auto order = Order("swiftpay-qr", 250.5_m);
  order.CashVoucherId = "";
  order.BurialPointData = {"INR", "250.5", "250.5", "", 250.5_m};
  Expect(
      "POST /fund-api/deposit/pay.html",
      {R"({"payAccountId":"swiftpay-qr","amount":250.5,"accountType":null,"cashVoucherId":"","accountParams":null,)"
       R"("burialPointData":{"currency":"INR","itemId":"250.5","itemName":"250.5","transactionId":"","value":250.5}})"},
      SubmitPayAsync(order), [](const auto& link) {
        EXPECT_EQ(link->PayResult->OrderMoney, 250.5_m);
        EXPECT_TRUE(link->PayResult->QrcodeText.contains(link->Token));
      });
  Expect("DELETE /fund-api/burialPoint/delete", {"logParam="}, DeleteBurialPointAsync(),
         [](bool isDeleted) { EXPECT_TRUE(isDeleted); });

  Expect("GET /fund-api/deposit/pix.html", {}, GetDepositData(),
         [](const auto& data) { EXPECT_EQ(data->PayAccounts.size(), 2); });
  Expect("GET /fund-api/deposit/payList.html", {}, GetPayListAsync(),
         [](const auto& list) { EXPECT_EQ(list->CryptoDatas.at(0).PayAccountLists.at(0).SingleMin, 1000); });
  Expect("POST /fund-api/deposit/pixPay.html", {R"({"payAccountId":"swiftpay-page","amount":100.0})"},
         SubmitDeposit("swiftpay-page", 100),
         [](const auto& link) { EXPECT_FALSE(link->PayResult->PayLink.isEmpty()); });

  for (const auto& [path, call] :
       {std::pair("fetchBalance", &FetchBalance), std::pair("recover", &PostThirdPartyWalletToRecover),
        std::pair("deposit", &PostThirdPartyWalletToDeposit)}) {
    Await(call("31"));
    ExpectRequest(QStringLiteral("POST /game-api/thirdPartyWallet/") + path, {R"({"apiId":"31"})"});
  }
}

TEST_F(WalletServices, APaymentPagePaysItsOrderOnceWithBonusAndVoucher) {
  LogIn();
  const Decimal before = Balance();
  auto order = Order("swiftpay-page", 1000);
  order.CashVoucherId = "V1";
  const QString cancelled = Await(SubmitPayAsync(order))->Data->PayResult->PayLink;
  Press(cancelled, "cancel");
  EXPECT_TRUE(Press(cancelled, "pay").contains("cancelled"));

  const QString page = Await(SubmitPayAsync(order))->Data->PayResult->PayLink;
  EXPECT_EQ(Balance(), before);
  EXPECT_TRUE(Press(page, "pay").contains("Paid."));
  Press(page, "pay");
  EXPECT_EQ(Balance(), before + 1000 + 50 + 50);
  EXPECT_FALSE(Await(SubmitPayAsync(order))->IsSuccess()) << "the voucher is spent";
  EXPECT_EQ(Orders().At(0)["status"].ToText(), "refused");
  EXPECT_EQ(Orders().At(1)["status"].ToText(), "paid");
}

TEST_F(WalletServices, AnUnsoundDepositLeavesNoOrder) {
  EXPECT_EQ(Await(SubmitPayAsync(Order("swiftpay-page", 100)))->Code, "1001");
  LogInAsNewPlayer();
  EXPECT_TRUE(Await(GetCanUseList())->Data.empty());
  const std::tuple<const char*, Decimal, const char*> cases[] = {{"nobody", 100, "closed"},
                                                                 {"swiftpay-page", 99.99_m, "smallest"},
                                                                 {"swiftpay-page", 50001, "largest"},
                                                                 {"swiftpay-page", -100, "valid"},
                                                                 {"swiftpay-page", 100.001_m, "decimals"},
                                                                 {"pocket-transfer", 300, "offered"},
                                                                 {"usdt-chain", 1000, "network"},
                                                                 {"card-page", 500, "Account holder"},
                                                                 {"wunzo-wallet", 100, "Wunzo"}};
  for (const auto& [account, amount, reason] : cases)
    EXPECT_THAT(Await(SubmitPayAsync(Order(account, amount)))->Message.toStdString(),
                testing::HasSubstr(reason));
  EXPECT_TRUE(Orders().Items().empty());
}

TEST_F(WalletServices, AnUnansweredOrderIsPlacedOnceAndGivesNoResult) {
  LogIn();
  Sandbox.AddFault(JsonValue::Object({{"path", "/fund-api/*"}, {"close", true}}));
  EXPECT_FALSE(Await(SubmitPayAsync(Order("swiftpay-page", 100))));
  EXPECT_FALSE(Await(WithdrawService::SubmitWithdrawAsync("bank", "", 1000, DemoBankAccount())));
  EXPECT_EQ(Orders().Items().size(), 2);
  EXPECT_EQ(Sandbox.RequestCount("/fund-api/withdraw/withdraw.html"), 1);
}

TEST_F(WalletServices, AReliefDepositGetsOnlyTheShareThatWasDrawn) {
  LogInAsNewPlayer();
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 500}}));
  const QString offer = Await(ActivityService::GetReliefRechargeInfoAsync())->Data->MessageId;
  const Decimal drawn = Await(ActivityService::GetReliefRechargeRewardAsync(offer))->Data;
  const auto pay = [&](const Decimal& share) {
    return SubmitReliefPayAsync({.PayAccountId = "usdt-chain",
                                 .AccountType = "TRC20",
                                 .Amount = 1000,
                                 .MessageId = offer,
                                 .Favorable = share});
  };
  EXPECT_FALSE(Await(pay(drawn + 1))->IsSuccess());
  Expect("POST /fund-api/deposit/reliefPay.html", {R"(.0,"sourceType":"RELIEF_RECHARGE")"}, pay(drawn),
         [](const auto& link) { EXPECT_EQ(link->PayType, PayChannelType::CRYPTO_TRANSFER); });
}

// A player can leave payment pages open, so two unpaid orders may name the same voucher or draw.
TEST_F(WalletServices, TheFirstPaidOfTwoOrdersGetsTheVoucherOrTheDrawThatBothCountOn) {
  LogInAsNewPlayer();
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 1000}}));
  const CashVoucherData voucher = Await(GetCanUseList())->Data.at(0);
  const QString offer = Await(ActivityService::GetReliefRechargeInfoAsync())->Data->MessageId;
  const Decimal drawn = Await(ActivityService::GetReliefRechargeRewardAsync(offer))->Data;
  const struct {
    const char* Name;
    std::function<Task<ApiReply<DepositPayLink>>()> Place;
    std::function<bool()> IsLeft;
    Decimal Extra;
    Decimal ChannelBonus;
  } cases[] = {
      {"voucher",
       [&] {
         auto order = Order("swiftpay-page", 500);
         order.CashVoucherId = voucher.Id;
         return SubmitPayAsync(order);
       },
       [] { return !Await(GetCanUseList())->Data.empty(); }, voucher.BonusOn(500), 25},
      {"draw",
       [&] {
         return SubmitReliefPayAsync(
             {.PayAccountId = "swiftpay-page", .Amount = 500, .MessageId = offer, .Favorable = drawn});
       },
       [] { return Await(ActivityService::GetReliefRechargeInfoAsync())->Data->MeetConditions; }, drawn * 5,
       0}};
  for (const auto& each : cases) {
    SCOPED_TRACE(each.Name);
    const Decimal before = Balance();
    const auto first = Await(each.Place()), second = Await(each.Place());
    ASSERT_TRUE(first->IsSuccess() && second->IsSuccess());
    EXPECT_TRUE(each.IsLeft());
    Press(second->Data->PayResult->PayLink, "pay");
    EXPECT_EQ(Balance(), before + 500 + each.ChannelBonus + each.Extra);
    EXPECT_FALSE(each.IsLeft());
    EXPECT_FALSE(Await(each.Place())->IsSuccess());
    Press(first->Data->PayResult->PayLink, "pay");
    EXPECT_EQ(Balance(), before + 1000 + each.ChannelBonus * 2 + each.Extra);
  }
}
