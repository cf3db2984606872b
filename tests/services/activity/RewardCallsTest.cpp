/*
 * Runs the sign-in, VIP, wheel, bonus card, referral and welcome calls against a sandbox and
 * checks that rewards are paid once and in the right amount. A test logs in, or first spins as a
 * visitor, then moves money, bets or days through Post and makes service calls through Data or
 * IsRefused. The sandbox keeps its state between steps, so numbers expected late in a test depend
 * on the deposits, bets and claims before them. Balance reads the sandbox's ledger, as a second
 * witness to what a reply says was paid.
 */
#include "services/activity/ActivitySummaries.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/activity/referral/Commission.h"
#include "services/activity/referral/ReferralCentre.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/activity/sign_in/SignIn.h"
#include "services/activity/vip/VIPLevels.h"
#include "services/activity/vip/VIPRoulette.h"
#include "services/activity/vip/VIPStanding.h"
#include "services/activity/welcome/PlayerBonus.h"
#include "services/activity/welcome/RegisterWheel.h"
#include "services/rewards/ActivityCall.h"
#include "support/fixtures/ServiceTable.h"

namespace ActivityService {
namespace {

struct RewardCalls : SandboxServices {
  // Serves as the end of a date range. It shows up in request bodies as 9000000000000.
  static constexpr int64_t kFarAhead = 9'000'000'000'000;

  // Sets the audit model that most tests here rely on. Tests that expect prizes straight in the
  // balance switch it before they log in.
  RewardCalls() { UseAuditModel("FREEZE_AND_BONUS_AUDIT"); }
  void UseAuditModel(const char* model) {
    Sandbox.Control("PUT", "site", JsonValue::Object({{"withdrawAuditModel", model}}));
  }

  // The data of the call's reply. The call must succeed and have gone to "METHOD path" below "/activity-
  // api/".
  template <class Reply>
  auto Data(QString route, const QStringList& sent, Task<Reply> call) {
    // The route is taken by value because it is rewritten below: "GET activitySign/homePop"
    // becomes "GET /activity-api/activitySign/homePop". The error text is built before that and
    // shows the short form.
    SCOPED_TRACE(route.toStdString());
    const Reply reply = Await(call);
    // Throws where an EXPECT would go on, because callers use the returned data at once, often
    // through a pointer or at(0).
    if (!reply->IsSuccess()) throw std::runtime_error((route + ": " + reply->Message).toStdString());
    ExpectRequest(route.replace(' ', " /activity-api/"), sent);
    return reply->Data;
  }
  template <class Reply>
  bool IsRefused(Task<Reply> call) {
    // Needs a reply to have arrived. Calls that may end with none are awaited directly and tested
    // for being empty.
    return !Await(call)->IsSuccess();
  }
  JsonValue Post(const QString& control, std::vector<JsonValue::Member> order = {}) {
    return Sandbox.Control("POST", control, JsonValue::Object(std::move(order)));
  }
  // Asks the sandbox's control side, not one of the services under test.
  Decimal Balance() { return Sandbox.Control("GET", "ledger")["balance"].ToDecimal(); }
  // Fetches the first page only, so the result never tells of more than 20 cards.
  std::vector<BonusCardData> Cards(AuditBonusCardStatus status = AuditBonusCardStatus::Process) {
    return Await(GetAuditBonusCardsAsync(1, 20, AuditBonusSendWay::All, status))->Data->Datas;
  }
};

TEST_F(RewardCalls, SignIn) {
  LogIn();
  EXPECT_TRUE(Data("GET activitySign/homePop", {}, SignHomePopAsync()));
  const auto week = Data("GET activitySign/process", {}, SignProcessAsync());
  const QString version = week->SignVersion;
  // The days are listed from day 1, so at(2) is day 3, which was missed, and at(4) below is today,
  // day 5.
  EXPECT_EQ(week->CurrentDay, 5);
  EXPECT_EQ(week->SignDayList.at(2).Status, SignStatus::RE_SIGN);

  const QString today = R"({"signVersion":")" + version + R"(","signType":"DAILY_SIGN","day":5})";
  const auto reward =
      Data("POST activitySign/reward", {today}, GetSignRewardAsync(version, SignType::DAILY_SIGN, 5));
  // The VIP bonus is a percentage on top of the listed amount: with a bonus of 10, a listed 50
  // would pay 50 * 110 / 100 = 55.
  EXPECT_EQ(reward->RewardAmount, week->SignDayList.at(4).RewardAmount * (week->VIPBonus + 100) / 100);
  EXPECT_TRUE(IsRefused(GetSignRewardAsync(version, SignType::DAILY_SIGN, 5)));
  EXPECT_TRUE(Data("POST activitySign/reward", {"CUMULATE_SIGN"},
                   GetSignRewardAsync(version, SignType::CUMULATE_SIGN, 3))
                  ->IsPaid(false));
  // Day 3 is still open, so at most four of the five days are signed and the step for 5 cannot be
  // claimed, while the step for 3 can.
  EXPECT_TRUE(IsRefused(GetSignRewardAsync(version, SignType::CUMULATE_SIGN, 5)));

  // Signing day 3 afterwards takes deposits of 100. After 60 the check reports 40 still to go and
  // the call is refused; the next 40 completes the sum.
  Post("deposit", {{"amount", 60}});
  EXPECT_EQ(Data("POST activitySign/reSignCheck", {R"("day":3)"}, ReSignCheckAsync(version, 3))
                ->ReSignInfos.at(0)
                .DifferenceAmount,
            40);
  EXPECT_TRUE(IsRefused(ReSignAsync(version, 3)));
  Post("deposit", {{"amount", 40}});
  EXPECT_TRUE(
      Data("POST activitySign/reSign", {version, R"("day":3)"}, ReSignAsync(version, 3))->IsPaid(false));

  // The same call had data at the start of the test, before today was signed.
  EXPECT_FALSE(Await(SignHomePopAsync())->Data);
  // Day 5 plus 3 is day 8, which is day 1 of the next week. The version read at the start belongs
  // to the old week, so a claim with it is refused even for the right day.
  Post("day", {{"days", 3}});
  EXPECT_EQ(Await(SignProcessAsync())->Data->CurrentDay, 1);
  EXPECT_TRUE(IsRefused(GetSignRewardAsync(version, SignType::DAILY_SIGN, 1)));
}

TEST_F(RewardCalls, VIPGradesFollowTheLedgerAndChestsPayOnce) {
  LogInAsNewPlayer();
  EXPECT_EQ(Data("GET vip/activity/vip/player2", {}, GetMyVIPInfoDataAsync("vip"))->VIPGrade, "VIP0");
  Post("deposit", {{"amount", 1000}});
  // Loses the whole deposit, so the balance is back at 0 and the check after the cash claim can
  // expect exactly the chest's amount.
  Post("bet", {{"stake", 1000}, {"win", 0}});
  // The same route as above, read into a different record that also carries the chests and gifts.
  const auto standing = Data("GET vip/activity/vip/player2", {}, GetVIPPlayer2("vip"));
  EXPECT_EQ(standing->VipGrade, "VIP1");
  EXPECT_EQ(standing->VipLevelRewardsVoMap.size(), 5);
  EXPECT_EQ(Data("GET vip/promotion/info", {"old=VIP0", "new=VIP1"}, VIPPromotionInfoAsync("VIP0", "VIP1"))
                ->AwardDatas.size(),
            3);

  const auto cash = standing->VipBox.at(0).CombineMyBoxResults.at(1);
  const QString body = R"({"activityMessageId":"vip","recordIds":[")" + cash.RecordIds.at(0) + R"("]})";
  EXPECT_TRUE(Data("POST vip/receive", {body}, ApplyVIPRewardAsync("vip", cash.RecordIds))->IsPaid(false));
  EXPECT_TRUE(IsRefused(ApplyVIPRewardAsync("vip", cash.RecordIds)));
  EXPECT_EQ(Balance(), cash.Amount);

  // A gift is claimed over its own route and does not arrive as cash: it becomes the first card in
  // process, with the gift's amount.
  const auto gift = standing->vipSpecialGiftVos.at(0).VipSpecialGifts.at(1);
  EXPECT_TRUE(
      Data("POST vip/special/receive", gift.RecordIds, ApplyVIPSpacialRewardAsync("vip", gift.RecordIds))
          ->IsPaid(false));
  EXPECT_TRUE(IsRefused(ApplyVIPSpacialRewardAsync("vip", gift.RecordIds)));
  EXPECT_EQ(Cards().at(0).Favorable, gift.Amount);
}

TEST_F(RewardCalls, VIPRoulette) {
  // Under this model the prize lands in the balance at once, which the comparison with the balance
  // before the draw depends on.
  UseAuditModel("WITHDRAWAL_AUDIT");
  LogIn();
  const auto standing = Await(GetMyVIPInfoDataAsync("vip"))->Data;
  // Makes a new call each time it is run, always with the grade and medal read before the first
  // draw.
  const auto draw = [&] { return LuckyDrawAsync("vip-wheel", standing->VIPGrade, standing->MedalId); };
  const Decimal before = Balance();
  const auto first = Data("POST roulette/luckyDraw",
                          {R"({"activityMessageId":"vip-wheel","vipLevel":"VIP)", "medalId"}, draw());
  EXPECT_EQ(first->Type, RouletteBonusItemType::RandomBrl);
  EXPECT_EQ(Balance(), before + first->PrizeAmount);
  // Two draws remain after the first. The second is only awaited, the third uses up the last one
  // and reports NextTime, and the fourth is refused.
  EXPECT_EQ(first->StateData->CanDrawCount, 2);
  Await(draw());
  EXPECT_EQ(Await(draw())->Data->StateData->State(), VIPLevelToDrawState::NextTime);
  EXPECT_TRUE(IsRefused(draw()));
  // The second page of 20 has 19 entries, which puts the whole record at 20 + 19 = 39 draws.
  EXPECT_EQ(Data("GET roulette/lottery/record", {"pageNo=2&pageSize=20"}, DrawRecordAsync(2, 20))
                ->DrawInfoDatas.size(),
            19);

  // The names are fetched once and kept: two calls give the same 3 entries but cost one request.
  for (int i = 0; i < 2; ++i)
    EXPECT_EQ(Data("GET roulette/api/type/list", {}, GetRouletteGameNameAsync()).size(), 3);
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/roulette/api/type/list"), 1);
}

TEST_F(RewardCalls, PointsAndCoinsUnlockACard) {
  LogInAsNewPlayer();
  Post("deposit", {{"amount", 100}});
  // The money runs 100 - 100 + 300 - 300 = 0, so later balances in this test come from the card
  // alone.
  Post("bet", {{"stake", 100}, {"win", 300}});
  Post("bet", {{"stake", 300}, {"win", 0}});
  Post("referral-coins", {{"coins", 100}});
  Post("bonus", {{"amount", 50}, {"multiple", 10}, {"frozen", true}});
  EXPECT_EQ(Data("GET auditBonus/getWallet", {}, GetAuditBonusWalletAsync())->BetEffective, 300);
  EXPECT_EQ(Data("GET fund/audit/inProgressTotal", {}, GetAuditInProgressTotalAsync())->Total, 50);
  // No order is passed here, and the request for cards in process then asks for "easy" ascending.
  const QString id =
      Data("POST auditBonus/bonusCards",
           {R"({"pageNumber":1,"pageSize":5,"status":"process","order":{"easy":"ASC"}})"},
           GetAuditBonusCardsAsync(1, 5, AuditBonusSendWay::All, AuditBonusCardStatus::Process))
          ->Datas.at(0)
          .ID;

  // The wallet holds 300 bet points, so 301 is the smallest whole number that must be refused.
  EXPECT_TRUE(IsRefused(GetAuditBonusPointRedeemAsync(id, AuditBonusType::Bet, 301)));
  EXPECT_EQ(Data("POST auditBonus/pointRedeem", {id, R"("type":"bet","point":12.5})"},
                 GetAuditBonusPointRedeemAsync(id, AuditBonusType::Bet, 12.5_m))
                ->EffectiveNow,
            12.5_m);
  // Coins count for more than their number: 20 of them add 300 audit points. The wallet detail
  // that follows still lists the 20 coins as used.
  EXPECT_EQ(Data("POST auditBonus/recommendCoinRedeemAuditPoint", {R"("type":"recommend")"},
                 GetRecommendCoinRedeemAuditPointAsync(id, AuditBonusType::Recommend, 20))
                ->AuditPoint,
            300);
  EXPECT_EQ(Data("POST auditBonus/walletDetail",
                 {R"({"pageNumber":1,"pageSize":20,"type":"recommend","status":"hasUse"})"},
                 GetAuditBonusWalletDetailAsync(1, 20, AuditBonusType::Recommend, AuditBonusStatus::HasUse))
                ->Datas.at(0)
                .Point,
            20);
  EXPECT_EQ(Balance(), 20);

  // The first argument is for coins, the second for bet points. Saving the setting is enough to
  // finish the card: no further redeem call is made before the balance moves from 20 to 50.
  EXPECT_TRUE(Data("POST autoAllocation/edit", {R"({"recommendCoin":false,"betEffective":true})"},
                   EditAutoAllocationAsync(false, true)));
  // Called without arguments, this name reads the saved allocation setting; the call with a card
  // id above redeems coins.
  EXPECT_TRUE(Data("GET autoAllocation/get", {}, GetRecommendCoinRedeemAuditPointAsync())->BetEffective);
  // The bonus was 50 in total, and the 20 seen before is part of it, not an extra.
  EXPECT_EQ(Balance(), 50);
  // With a status, a type, a time range and an order of its own, the call sends them all. The
  // numeric id 1 goes out as the text "1", and the expected piece breaks off after the first digit
  // of kFarAhead.
  EXPECT_EQ(
      Data(
          "POST auditBonus/bonusCards",
          {R"("status":"finish","type":"freeze","order":{"time":"DESC","id":"1"},"startTime":1,"endTime":9)"},
          GetAuditBonusCardsAsync(1, 5, AuditBonusSendWay::Freeze, AuditBonusCardStatus::Finish, 1, kFarAhead,
                                  JsonValue::Object({{"time", "DESC"}, {"id", 1}})))
          ->Datas.size(),
      1);
}

TEST_F(RewardCalls, CardsAndPointsLapse) {
  LogIn();
  EXPECT_GT(Await(GetAuditBonusWalletAsync())->Data->BetEffectiveExpireToday, 0);
  // A full page, so the player has at least 20 lapsed cards.
  EXPECT_EQ(Cards(AuditBonusCardStatus::Expire).size(), 20);

  LogInAsNewPlayer();
  Post("bonus", {{"amount", 50}, {"multiple", 1}, {"frozen", true}});
  // The days must pass before the bet. The card has lapsed by then, so the bet of 100 no longer
  // releases the 50 and the balance stays at 0.
  Post("day", {{"days", 8}});
  Post("deposit", {{"amount", 100}});
  Post("bet", {{"stake", 100}, {"win", 0}});
  EXPECT_EQ(Balance(), 0);
  EXPECT_EQ(Cards(AuditBonusCardStatus::Expire).size(), 1);
}

TEST_F(RewardCalls, TheReferralCentreAddsUp) {
  LogIn();
  const auto overview = Data("GET allRecommend/overview", {}, PoxyOverviewAsync());
  EXPECT_EQ(overview->RecommendedNum, 24);
  EXPECT_GT(overview->LevelThreeBetAmount, 0);
  // The centre states the same sums in several replies. The top of the ranking must equal the
  // total income, and the second entry of the income overview must equal yesterday's.
  EXPECT_EQ(Data("GET allRecommend/bonusRank", {}, PoxyBonusRankAsync()).at(0).BonusAmount,
            overview->AllIncome);
  EXPECT_EQ(Data("GET allRecommend/incomeOverview", {}, PoxyIncomeOverviewAsync()).at(1).Total,
            overview->YesterdayIncome);
  EXPECT_EQ(Data("GET recommend/record/list", {"pageNo=2&pageSize=10"}, RecommendRecordAsync(2, 10))
                ->RewardDetails.size(),
            10);

  // The six calls take the same arguments and differ only in route and reply. The expected piece
  // is a complete object without a name, so "someone" is not part of what is sent.
  const auto ask = [&](const char* name, auto call) {
    return Data(QString("POST allRecommend/") + name,
                {R"({"pageNumber":1,"pageSize":12,"startDate":5,"endDate":9000000000000})"},
                call(1, 12, "someone", 5, kFarAhead));
  };
  EXPECT_EQ(ask("recommendWheelBonusList", ProxyWheelBonusListAsync)->PoxyWheelBonusListData.size(), 12);
  EXPECT_EQ(ask("commissionBonusList", ProxyCommissionBonusListAsync)->RecommendBonusListData.size(), 12);
  EXPECT_EQ(ask("recommendBonusList", ProxyRecommendBonusListAsync)->RecommendBonusListData.size(), 12);
  // The three kinds of bonus together must make up the whole income of the overview.
  EXPECT_EQ(ask("recommendWheelBonusTotal", ProxyRecommendWheelBonusTotalAsync) +
                ask("commissionBonusTotal", ProxyCommissionBonusTotalAsync) +
                ask("recommendBonusTotal", ProxyRecommendBonusTotalAsync),
            overview->AllIncome);
  EXPECT_EQ(Data("POST commission/record/teamList",
                 {R"({"order":null,"pageNumber":1,"pageSize":20,"userName":"","levelId":"3"})"},
                 CommissionTeamListAsync(1, 20, "", "3"))
                ->TeamDetailData->PlayerDatas.size(),
            2);

  // The fault covers each path below allRecommend, so it has to come after the calls that need
  // real answers. The commission total then ends with an empty reply, while the wheel total
  // throws.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/allRecommend/*"}, {"body", "<html>"}}));
  EXPECT_FALSE(Await(ProxyCommissionBonusTotalAsync(1, 12, "", 0, 1)));
  EXPECT_ANY_THROW(Await(ProxyRecommendWheelBonusTotalAsync(1, 12, "", 0, 1)));
}

TEST_F(RewardCalls, AFriendsDepositBringsCommissionOnce) {
  UseAuditModel("WITHDRAWAL_AUDIT");
  LogInAsNewPlayer();
  EXPECT_EQ(Await(PoxyOverviewAsync())->Data->AllIncome, 0);
  // The inner Post creates the friend and hands back the username, so the deposit is the friend's
  // and not the player's. It brings the player 60 at once, and 12.5 as commission, which is 2
  // percent of 625.
  Post("deposit", {{"username", Post("friend")["username"]}, {"amount", 625}});
  EXPECT_EQ(Balance(), 60);
  const auto list =
      Data("POST commission/record/bonusList",
           {R"({"order":null,"pageNumber":1,"pageSize":20,"commissionDateType":"CURRENT_MONTH"})"},
           CommissionBonusListAsync(1, 20, CommissionDateType::CURRENT_MONTH));
  EXPECT_EQ(list->AvailableTotalBonus, 12.5_m);
  // The claim has to name the available sum. 13 is refused, and 12.50 is sent with both decimals.
  EXPECT_TRUE(IsRefused(CommissionReceiveRewardAsync(13)));
  EXPECT_TRUE(
      Data("GET commission/record/receiveReward", {"totalBonus=12.50"}, CommissionReceiveRewardAsync(12.50_m))
          ->IsPaid(false));
  EXPECT_TRUE(IsRefused(CommissionReceiveRewardAsync(12.50_m)));
  // 60 from the deposit plus 12.5 commission; the refused claims have added nothing.
  EXPECT_EQ(Balance(), 72.5_m);
}

TEST_F(RewardCalls, AVisitorsSpinsAreRedeemedOnce) {
  // Both spins happen before the login. What carries over to the new player is the record id of
  // one and the prize key of the other.
  const auto spin = Data("GET recommendWheel/spin", {}, GetRecommendRouletteSpinAsync());
  const QString key = Data("GET registerWheel/spin", {}, RegisterWheelSpinAsync())->PrizeKey;
  LogInAsNewPlayer();
  EXPECT_TRUE(
      Data("POST registerWheel/redeem", {R"({"prizeKey":")" + key + R"("})"}, RegisterWheelRedeemAsync(key)));
  EXPECT_TRUE(IsRefused(RegisterWheelRedeemAsync(key)));
  EXPECT_TRUE(Data("GET recommendWheel/redeem", {"recordId=" + spin->RecordId},
                   GetRecommendRouletteRedeemAsync(spin->RecordId)));
  EXPECT_TRUE(IsRefused(GetRecommendRouletteRedeemAsync(spin->RecordId)));

  for (int i = 0; i < 2; ++i) Post("deposit", {{"amount", 1000}});
  EXPECT_EQ(Data("GET recommendWheel/getPlayerInfo", {}, GetRecommendRoulettePlayerInfoAsync())->RewardCount,
            1);
  // Although 2000 was deposited, the amount is reckoned on 1000: a rate of 0.2 would give 200. The
  // reward count of 1 agrees with that.
  EXPECT_EQ(Data("GET recommendWheel/rankings", {}, RecommendWheelRanksAsync()).at(0).Amount,
            spin->BonusRate * 1000);
}

TEST_F(RewardCalls, PlayerBonuses) {
  LogIn();
  const auto tasks = Data("GET playerBonus/condition", {}, GetPlayerBonusConditionAsync());
  EXPECT_EQ(Data("GET playerBonus/totalRewardInfo", {}, GetPlayerBonusTotalRewardAsync())->TotalAmount,
            tasks->EmailRewardAmount + tasks->NicknameRewardAmount);
  EXPECT_EQ(Data("POST playerBonus/reward", {R"({"taskWay":"NICKNAME"})"},
                 PlayerBonusRewardAsync(TaskRewardType::NICKNAME))
                ->Amount,
            tasks->NicknameRewardAmount);
  // A repeated claim still carries data, which says that nothing was paid. For the new player
  // below the same call is refused outright.
  EXPECT_FALSE(Await(PlayerBonusRewardAsync(TaskRewardType::NICKNAME))->Data->IsPaid(false));

  LogInAsNewPlayer();
  EXPECT_TRUE(IsRefused(PlayerBonusRewardAsync(TaskRewardType::NICKNAME)));
  // Switches the login bonus on first, as the loop expects it to pay.
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "login-bonus"}, {"on", true}}));
  for (const bool isFirst : {true, false}) {
    // Data throws on a refusal, so the second round also shows that a repeated claim succeeds as a
    // call and merely pays nothing.
    EXPECT_EQ(Data("POST registerBonus/reward", {}, GetRegisterBonusAsync())->IsPaid(false), isFirst);
    EXPECT_EQ(Data("POST loginBonus/reward", {}, GetLoginBonusAsync())->IsPaid(false), isFirst);
  }
}

TEST_F(RewardCalls, DetailsAndInfosCarryTheRecords) {
  // Reads the detail as plain JSON and returns one member of it, so that each record can be tried
  // on its own part.
  const auto detail = [&](const char* id, const char* key) {
    return Await(
               Call(ApiPaths::GetActivityDetailsUrl).Post<JsonValue>(JsonValue::Object({{"activityId", id}})))
        ->Data[key];
  };
  for (const bool isVisitor : {true, false}) {
    if (!isVisitor) LogIn();
    EXPECT_EQ(detail("vip", "vip").As<VIPDetailData>().VIPInfoDatas.at(1).VIPRangs().size(), 3);
    const auto wheel = detail("vip-wheel", "wheel").As<RouletteDetailData>().PrizeData;
    // The result is the place of the table that lists the medal, counted from 0.
    EXPECT_EQ(wheel->GetRouletteType("vip_medal_5"), 2);
    EXPECT_EQ(wheel->DicPrizeDatas.Find(wheel->CurrentMedalGrade)->StateData->State() ==
                  VIPLevelToDrawState::CanDraw,
              !isVisitor);
    const auto chests = detail("recommend", "recommend").As<RecommendDetailData>().ExtraDatas;
    // Counts chests that have a record to claim and are not yet received. A visitor has none, the
    // player exactly one.
    EXPECT_EQ(std::ranges::count_if(
                  chests, [](const auto& chest) { return !chest.Receive && !chest.recordId.isEmpty(); }),
              isVisitor ? 0 : 1);

    const JsonValue info =
        Await(Call(ApiPaths::ActivityHome).Post<JsonValue>(JsonValue::Object()))->Data["activityInfo"];
    EXPECT_EQ(info["registerWheelInfoResult"].As<RegisterWheelInfo>().WheelDetail.size(), 12);
    EXPECT_EQ(info["recommendWheel"].As<RecommendWheel>().SpinCount, 3);
    const auto bounds = info["myBounds"].As<MyActivityBounds>();
    // The player must have something in all three places. For a visitor it is enough that one of
    // them is empty.
    EXPECT_EQ(bounds.VIPWallet > 0 && bounds.CommissionWallet > 0 && bounds.NumberOfDraws > 0, !isVisitor);
  }
}

TEST_F(RewardCalls, GetsThatPayAreNotSentAgain) {
  LogIn();
  // These GETs change what a player owns, so a silent second sending could pay or spend twice. The
  // fault closes the connection on the path; the call must then end with an empty reply after a
  // single request.
  const auto expectOnce = [&](const QString& path, auto call) {
    Await(SignHomePopAsync());  // opens a connection, on which the library would repeat a lost GET
    Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/" + path}, {"close", true}}));
    EXPECT_FALSE(Await(call()));
    EXPECT_EQ(Sandbox.RequestCount("/activity-api/" + path), 1) << path.toStdString();
  };
  expectOnce("recommendWheel/spin", GetRecommendRouletteSpinAsync);
  expectOnce("recommendWheel/redeem", [] { return GetRecommendRouletteRedeemAsync("r1"); });
  expectOnce("registerWheel/spin", RegisterWheelSpinAsync);
  expectOnce("commission/record/receiveReward", [] { return CommissionReceiveRewardAsync(1); });
}

}  // namespace
}  // namespace ActivityService
