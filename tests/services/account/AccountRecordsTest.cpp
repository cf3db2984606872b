/*
 * Checks a player's records against a sandbox server: fund entries and bets, bonus audits, redeem
 * codes, coupons, vouchers and the help pages. Expect pairs a request's method and path with
 * pieces of its query or body and a check of the data that comes back. Later steps often use what
 * an earlier reply brought, such as an audit's id or a promised amount, so the steps within a test
 * cannot be reordered. The last test needs no server and feeds unknown values straight to the JSON
 * reader.
 */
#include "core/common/LocalTime.h"
#include "data/Balance.h"
#include "services/account/AccountService.h"
#include "services/account/BetHistory.h"
#include "services/account/BonusAudits.h"
#include "services/account/CashVouchers.h"
#include "services/account/Coupons.h"
#include "services/account/FundRecords.h"
#include "services/account/RedeemCodes.h"
#include "services/account/SiteHelp.h"
#include "support/fixtures/ServiceTable.h"

namespace {

using namespace AccountService;

struct AccountRecordsTest : SandboxServices {
  static Decimal Balance() {
    // A kept amount would hide what has just been paid in or out, so it is dropped before the
    // balance is asked for.
    DropKeptBalances();
    return Await(GetAmountInfo())->Data->AvailableBalanceResult->Balance;
  }
  static constexpr int64_t kFarAhead = 9'000'000'000'000;
  // From is left at the start of the epoch, which is why the expected bodies carry a startTime of
  // 0; Until appears there as 9000000000000.
  const UtcTime From, Until{std::chrono::milliseconds(kFarAhead)};
};

}  // namespace

TEST_F(AccountRecordsTest, FundRecordsAddUpToTheBalanceAndAgreeWithTheBets) {
  LogIn();
  Expect("POST /fund-api/playerAccountDetails",
         {R"({"pageNumber":1,"pageSize":10,"startTime":0,"endTime":9000000000000,"type":"deposit"})"},
         GetPlayerAccountDetails(From, Until, "deposit", 1), [](const auto& data) {
           EXPECT_EQ(data->Dict->First.at(0).first, "deposit");
           EXPECT_TRUE(data->Dict->Second.Contains(data->Record->Datas.at(0).Name));
         });
  // Adds up the amounts of one type page by page until the server marks a page as the last; an
  // empty type takes in all records.
  const auto sumOf = [&](const QString& type) {
    Decimal sum;
    for (int page = 1;; ++page) {
      const auto records = Await(GetPlayerAccountDetails(From, Until, type, page))->Data->Record;
      for (const auto& record : records->Datas) sum += record.Amount;
      if (records->Paging->LastPage) return sum;
    }
  };
  // Amounts are signed, so deposits, bets and payouts together must come to exactly the present
  // balance.
  EXPECT_EQ(sumOf(""), Balance());
  Expect("POST /game-api/playerGameOrder/list.html",
         {R"({"apiTypeId":"","pageNumber":2,"pageSize":20,"startTime":0,"endTime":9000000000000})"},
         GetHistoryBetList("", 2, 20, 0, kFarAhead), [&](const auto& data) {
           EXPECT_EQ(data->Datas.size(), 20u);
           // Page 2 was asked for, yet the total must equal the "game" records of all pages: it
           // covers the whole period, not the 20 bets shown.
           EXPECT_EQ(data->TotalProfitLoss, sumOf("game"));
           const QString type = data->ApiTypes.at(1).Id;
           EXPECT_EQ(Await(GetHistoryBetList(type, 1, 20, 0, kFarAhead))->Data->Datas.at(0).ApiTypeId, type);
         });

  // A new player has no records, and the empty lists must arrive as ordinary replies with data.
  LogInAsNewPlayer();
  EXPECT_TRUE(Await(GetPlayerAccountDetails(From, Until, "", 1))->Data->Record->Datas.empty());
  EXPECT_TRUE(Await(GetHistoryBetList("", 1, 20, 0, kFarAhead))->Data->Datas.empty());
}

TEST_F(AccountRecordsTest, AnAuditCanBePutFirst) {
  LogIn();
  BonusDetailData last;
  // The last audit in the list is taken because it is still waiting, so moving it to the front
  // makes a visible difference. It is copied out of the callback for the requests that follow.
  Expect("GET /activity-api/fund/audit/inProgress", {"pageNo=1&pageSize=20"}, GetBonusDetailProgress(1, ""),
         [&](const auto& data) { last = data->Datas.at(data->Datas.size() - 1); });
  // An empty type must be left out of the query altogether, not sent as an empty value.
  EXPECT_FALSE(Sandbox.LastRequest("/activity-api/fund/audit/inProgress")["query"].ToText().contains(
      "activityBonusType"));
  EXPECT_EQ(last.Status, BonusDetailStatus::waiting);
  EXPECT_EQ(last.AuditValidityTime(), LocalTime::kFirst);
  Expect("GET /activity-api/fund/audit/" + last.Id, {}, SetFirstAudit(last.Id),
         [](bool done) { EXPECT_TRUE(done); });
  Expect("GET /activity-api/fund/audit/inProgress", {"activityBonusType=" + last.ActivityType},
         GetBonusDetailProgress(1, last.ActivityType),
         [](const auto& data) { EXPECT_EQ(data->Datas.at(0).Status, BonusDetailStatus::progress); });
  // In a completed audit the effective bets equal the points that were required.
  Expect("GET /activity-api/fund/audit/completed", {"pageNo=1&pageSize=20"}, GetBonusDetailComplete(1),
         [](const auto& data) {
           EXPECT_EQ(data->Datas.at(0).EffectiveBetAmount, data->Datas.at(0).AuditPoint);
         });
  Expect("GET /activity-api/fund/audit/type/list", {}, GetBonusDetailType(),
         [&](const auto& data) { EXPECT_TRUE(data->SelectType.Contains(last.ActivityType)); });
  Expect("GET /activity-api/activity/getFreezeBonus", {}, GetFreezeBonus(),
         [](const Decimal& sum) { EXPECT_GT(sum, Decimal(0)); });
}

TEST_F(AccountRecordsTest, ARedeemCodeAndItsCouponPayOnce) {
  LogInAsNewPlayer();
  Expect("GET /activity-api/redeemCode/submit", {"code=GIFTBOX"}, SubmitRedeemCode("GIFTBOX"),
         [](const auto& data) {
           EXPECT_EQ(data->RedeemCodeDatas.at(0).BonusSendWay, ActivityBonusSendWayEnum::Withdraw);
           EXPECT_EQ(data->RedeemCodeDatas.at(2).Type, RedeemCodeType::Coupon);
           // A coupon is not paid out directly, so its way of sending reads as None while the
           // first reward goes to Withdraw.
           EXPECT_EQ(data->RedeemCodeDatas.at(2).BonusSendWay, ActivityBonusSendWayEnum::None);
         });
  // Another spelling of the code must not pay a second time.
  EXPECT_FALSE(Await(SubmitRedeemCode("giftbox"))->IsSuccess());

  CouponRecord coupon;
  Expect("GET /activity-api/roulette/coupon/record", {"pageNo=1&pageSize=10"}, GetCouponRecord(1, 10),
         [&](const auto& data) { coupon = data->CouponRecords.at(0); });
  // Each call of the lambda sends the same coupon again, still marked AVAILABLE; the server has to
  // refuse the second use.
  const auto use = [&] { return UseCoupon(coupon.Id, coupon.ApiTypeId, coupon.Amount, "AVAILABLE"); };
  Expect("POST /activity-api/roulette/coupon/usedCoupon", {R"("amount":10.0,"status":"AVAILABLE"})"}, use(),
         [](bool done) { EXPECT_TRUE(done); });
  EXPECT_FALSE(Await(use())->IsSuccess());
  // The sum is taken after both refused repeats, so neither of them may have added money.
  EXPECT_EQ(Balance(), Decimal(35));
}

TEST_F(AccountRecordsTest, ARedeemCodeWhoseAnswerIsLostIsNotSentAgain) {
  LogIn();
  const QString path = "/activity-api/redeemCode/submit";
  // The fault closes the connection without an answer, so the client cannot know whether the code
  // was redeemed. It must give none and leave the request count at 1, because a repeat could
  // redeem twice.
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"close", true}}));
  EXPECT_FALSE(Await(SubmitRedeemCode("WELCOME50")));
  EXPECT_EQ(Sandbox.RequestCount(path), 1);
}

TEST_F(AccountRecordsTest, ADepositEarnsTheVoucherThatTheSchemeNames) {
  LogInAsNewPlayer();
  Decimal promised;
  Expect("GET /activity-api/cashVoucher/getConfig", {}, GetConfig(), [&](const auto& data) {
    EXPECT_TRUE(data->IsActive);
    // The promised amount is remembered before the deposit and compared with the voucher that the
    // deposit produces.
    promised = data->CurrentCashVoucher->Details.at(0).CashVoucherAmount;
  });
  // The deposit is made through the sandbox's control channel and not through a client service.
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
  Expect("POST /activity-api/cashVoucher/page",
         {R"({"order":null,"pageNumber":1,"pageSize":10,"used":false})"},
         GetCashVoucherPageAsync(false, 1, 10),
         [&](const auto& data) { EXPECT_EQ(data->CouponRecords.at(0).CashVoucherAmount, promised); });
}

TEST_F(AccountRecordsTest, HelpIsOpenToVisitors) {
  // No login comes before these calls, which is the point: they must work without a session.
  Expect("GET /activity-api/jackpot/base/getJackpotConfigBetRationResult", {}, GetJackpotConfigBetRation(),
         [](const auto& list) { EXPECT_GT(list.at(0).BetCount, Decimal(0)); });
  Expect("GET /cms-api/playerFaq/list.html", {}, GetFaq(),
         [](const auto& list) { EXPECT_EQ(list.at(1).OrderNum, 2); });
  Expect("GET /cms-api/playerCarousel/loginPopUpCttCarousel", {}, GetLoginPopUpCttCarouselAsync(),
         [](const auto& data) { EXPECT_GT(data->Paging->TotalCount, 0); });
}

TEST_F(AccountRecordsTest, AKindThatThisBuildDoesNotKnowLosesNoReply) {
  // An unknown kind falls back to a fixed value instead of failing the record: "NEW" becomes
  // Unavailable, so a coupon of a new kind is not offered as usable.
  EXPECT_EQ(Json::Read<CouponRecord>(QByteArray(R"({"status":"NEW"})")).Status,
            CouponRecordStatus::Unavailable);
  EXPECT_EQ(Json::Read<HistoryBetData>(QByteArray(R"({"orderResult":9})")).OrderResult, BetOrderResult::win);
  for (const char* status : {R"({"status":"03"})", R"({"status":"paused"})"})
    EXPECT_EQ(Json::Read<BonusDetailData>(QByteArray(status)).Status, BonusDetailStatus::waiting);
  // An unknown captcha type must not lose the switch beside it, which still reads as true.
  EXPECT_TRUE(Json::Read<CaptchaConfigData>(QByteArray(R"({"captchaSwitch":true,"captchaType":"ROTATE"})"))
                  .IsCaptchaSwitch);
}
