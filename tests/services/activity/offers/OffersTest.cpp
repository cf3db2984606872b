/*
 * Runs the offers of the activity service against a sandbox whose ledger, clock and applications
 * are driven by control orders. A test usually logs in, orders deposits, bets or a change of day,
 * reads the offer's details again and claims what has become due. Payments are checked by the
 * difference in the ledger's balance, and a repeated claim has to be refused. Orders build on one
 * another within a test, so their sequence decides the expected amounts.
 */
#include "services/ServiceCaches.h"
#include "services/activity/ActivityList.h"
#include "services/activity/offers/AppDownload.h"
#include "services/activity/offers/BetRebates.h"
#include "services/activity/offers/CustomActivity.h"
#include "services/activity/offers/DepositBonuses.h"
#include "services/activity/offers/LossCovers.h"
#include "services/activity/offers/RedPackets.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "services/activity/offers/Rookie.h"
#include "services/activity/offers/UnclaimedBonuses.h"
#include "services/rewards/ActivityCall.h"
#include "support/fixtures/ServiceTable.h"
#include "support/watch/ConsoleLines.h"

struct Offers : SandboxServices {
  // The body runs while Errors still exists, so errors logged at any time during the test are
  // seen. Comparing the joined lines with an empty text prints them on failure.
  ~Offers() override { EXPECT_EQ(Errors.All().join('\n').toStdString(), ""); }

  // Changes the sandbox's state behind the client's back and returns the reply, which some tests
  // need for the ids of what was ordered.
  JsonValue Order(const char* control, const char* body = "{}") {
    return Sandbox.Control("POST", control, Json::Read<JsonValue>(QByteArray(body)));
  }
  Decimal Balance() { return Sandbox.Control("GET", "ledger")["balance"].ToDecimal(); }

  // Asks for the details of one activity and reads the named member as Record. Tests call it again
  // after an order, because a record read earlier keeps its old values.
  template <class Record>
  Record Detail(const char* id, const char* member) {
    const auto body = JsonValue::Object({{"activityId", id}});
    const JsonValue detail = Await(ServiceCall(ApiPaths::GetActivityDetailsUrl).Post<JsonValue>(body))->Data;
    // Names the activity whose answer lacks the expected section, before the section is read as a
    // record.
    EXPECT_TRUE(detail[member].IsObject()) << id;
    return detail[member].As<Record>();
  }

  // Claims by record id through the common award route. Rebates, loss covers and deposit rows are
  // all paid this way, so the id alone tells what is claimed.
  bool Claim(const QString& id) {
    return Await(ServiceCall(ApiPaths::EffectiveReceiveAwardUrl)
                     .Post<JsonValue>(ActivityService::IdRequestData{id}))
        ->IsSuccess();
  }

  // Expects the first call to add the amount to the balance, and the second to be refused.
  template <class Call>
  void ExpectPaysOnce(const QString& route, const QStringList& sent, const Decimal& amount, Call call) {
    // The balance is read before the first call and compared after the second. A second payment of
    // 108 would show as a difference of 216, even if that call had reported a refusal. The call is
    // passed as a function because it has to be started twice.
    const Decimal before = Balance();
    Expect(route, sent, call(), [](const auto& data) { EXPECT_TRUE(data); });
    EXPECT_FALSE(Await(call())->IsSuccess()) << route.toStdString();
    EXPECT_EQ((Balance() - before).Trimmed().ToStdString(), amount.ToStdString());
  }

  // Collects from the fixture's construction on, so errors during login count as well.
  ConsoleLines Errors{ConsoleLevel::Error};
};

TEST_F(Offers, TheDemonstrationAccountHasSomethingEverywhere) {
  using namespace ActivityService;
  LogIn();
  Expect("GET /activity-api/activity/getActivityAndUnReceiveBonus2", {}, GetActivityAndUnReceiveBonus(),
         [](const auto& data) {
           const ActivityParticipationResult& part = *data->ActivityParticipationResult;
           EXPECT_FALSE(part.RookieParticipationResult) << "a newcomer's offer to an old player";
           EXPECT_EQ(part.DayFirstRechargeParticipationResult->BonusConfig.size(), 4u);
           EXPECT_GT(part.RebateParticipationResult.at(0).NextDayReward, 0);
           EXPECT_EQ(part.PerWithdrawRebateResult->Ways.at(0).PerBonusType, RebateBonusTypeType::Rate);
           EXPECT_FALSE(part.MapParticipationResultList.empty());
           EXPECT_THAT(
               data->UnReceiveAllBonusRecordResult->BonusMessage,
               testing::Contains(testing::Field(&BonusMessage::activityType, ActivityType::Profit_Loss)));
         });
  // The answer is kept: this second call must not reach the server, so the count stays at the one
  // request made above.
  Await(GetActivityAndUnReceiveBonus());
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetActivityAndUnReceiveBonus), 1);

  Expect("GET /activity-api/recharge/getMaxBonusWithAllChannel", {}, GetMaxBonusWithAllChannelAsync(),
         [](const Decimal& most) { EXPECT_EQ(most, 5000); });
  Expect("GET /activity-api/packet/grabTrigger", {}, GetPacketGrabTriggerAsync(),
         [](const auto& list) { EXPECT_TRUE(list.at(0).ConditionStatus); });
  Expect("GET /activity-api/packet/givenTrigger", {"messageId=deposit-packets"},
         GetPacketGivenTriggerAsync("deposit-packets"),
         [](const auto& list) { EXPECT_TRUE(list.at(0).IsDisplay); });
  Expect("GET /activity-api/packet/info/givenPacket/deposit-packets", {},
         GetGivenPacketAsync("deposit-packets"),
         [](const auto& data) { EXPECT_EQ(data->GivenPacketCount, 1); });
  Expect("GET /activity-api/packet/info/grabPacket/packet-rain", {}, GetGrabPacketAsync("packet-rain"),
         [](const auto& data) { EXPECT_EQ(data->PacketConfigs.at(0).DisplayMaxAmount, 88); });
  // A full second page of 20 that is not the last one needs more than 40 records.
  Expect("POST /activity-api/custom/history", {}, GetCustomActivityHistroyAsync("share-your-win", 2, 20),
         [](const auto& page) {
           EXPECT_EQ(page->HistroyDatas.size(), 20u);
           EXPECT_FALSE(page->Paging->LastPage);
         });
  EXPECT_EQ(
      Detail<DayFirstRechargeDetailData>("day-first-deposit", "dayFirstRecharge").ConfigDatas.at(3).Bonus,
      10);
  EXPECT_EQ(Detail<PerRebateDetailData>("deposit-rebate", "perRechargeRebateDetailVo").Type,
            ActivityType::Per_Recharge_Rebate);
  EXPECT_EQ(Detail<SevenDayBonusDetailData>("seven-days", "sevenRecharge").ApplyStatus,
            SevenDayBonusApplyStatus::ApplyActivity);
  EXPECT_TRUE(
      Detail<ThreeRechargeBonusDetailData>("three-deposits", "threeRecharge").ApplyTimeDatas.at(2).CanApply);
  // The account is no newcomer, so the reward is refused. The request itself must still have gone
  // out, which the next line checks.
  EXPECT_FALSE(Await(GetRookieRewardAsync())->IsSuccess());
  ExpectRequest("POST /activity-api/rookie/apply", {});
}

TEST_F(Offers, TheFirstDepositMakesTheCashbackDue) {
  LogInAsNewPlayer();
  EXPECT_TRUE(Await(ActivityService::GetActivityAndUnReceiveBonus())
                  ->Data->UnReceiveAllBonusRecordResult->BonusMessage.empty());
  // Nothing has been deposited yet, so there is no cashback to receive.
  EXPECT_FALSE(Await(ActivityService::GetCashBackReceiveAsync())->IsSuccess());
  // The order of the two deposits matters: the bonus of 108 comes from the 700, and the later 5000
  // must not add a second tier.
  Order("deposit", R"({"amount": 700})");
  Order("deposit", R"({"amount": 5000})");
  const auto tiers = Detail<FirstRechargeCashbackData>("cashback", "firstRechargeCashback").BonusConfig;
  ASSERT_EQ(tiers.size(), 1) << "only the first deposit counts";
  EXPECT_TRUE(tiers.at(0).CanReceive && tiers.at(0).Bonus == 108);
  // The activity list is cached, so it is dropped before each look. Otherwise the check after the
  // payment could still see the offer from the list loaded before it.
  const auto isOffered = [] {
    ServiceCaches::Drop({ActivityService::ActivityListCacheKey});
    return std::ranges::count(Await(ActivityService::GetActivityListAsync())->Data, "cashback",
                              &ActivityListData::ActivityId) > 0;
  };
  EXPECT_TRUE(isOffered());
  ExpectPaysOnce("GET /activity-api/recharge/cashBackReceive", {}, 108,
                 ActivityService::GetCashBackReceiveAsync);
  // Once paid, the offer leaves the list, and the player's activity status remembers the receipt.
  EXPECT_FALSE(isOffered());
  EXPECT_TRUE(Await(ActivityService::UserActivityStatusAsync())->Data->HasReceiveCashBackReceive);

  const auto quests = Detail<RookieDetailVoData>("rookie", "rookieDetailVo").RookieCondition;
  EXPECT_TRUE(quests->HasRecharged);
  // A deposit alone fulfils one of the newcomer's conditions, not the whole set.
  EXPECT_FALSE(quests->IsConditionMet);
}

TEST_F(Offers, YesterdaysPlayEarnsRebateAndLossCovers) {
  LogInAsNewPlayer();
  Order("deposit", R"({"amount": 3000})");
  // Leaves 3000 - 2500 + 500 = 1000 in the wallet and a net loss of 2000. The rebate is measured
  // on the play, the covers on the loss.
  Order("bet", R"({"stake": 2500, "win": 500})");
  const auto rebate = [&] { return Detail<RebackWaterDetailData>("slots-rebate", "rebackWater"); };
  // Today's amount is already counted, but there is no bonus record to claim until the day is
  // over.
  EXPECT_EQ(rebate().NowDayAmount, 30);
  EXPECT_EQ(rebate().BetBonusData->ReceiveStatus, ReceiveStatus::NoData);
  // The bet counts for slots only, so the live rebate stays at zero.
  EXPECT_EQ(Detail<RebackWaterDetailData>("live-rebate", "rebackWater").NowDayEffective, 0);
  EXPECT_EQ(Detail<ProfitLossWeekData>("weekly-loss", "profitLossWeek").ReceiveMoneyNextWeek, 60);

  // Turns today's play into yesterday's, which creates the bonus records claimed below.
  Order("day");
  // The id is read after the change of day, because before it the record had no data.
  EXPECT_TRUE(Claim(rebate().BetBonusData->BonusId));
  EXPECT_EQ(rebate().BetBonusData->ReceiveStatus, ReceiveStatus::Received);
  EXPECT_TRUE(Claim(Detail<ProfitLossDetailData>("daily-loss", "profitLoss").BetBonusData->BonusId));
  // The 1000 left after the bet, 30 of rebate and 60 of the daily loss cover.
  EXPECT_EQ(Balance(), 1000 + 30 + 60);

  // Reads the rows afresh at each call, since deposits and claims change them.
  const auto rows = [&] {
    return *Detail<ProfitLossDetailData>("comeback", "profitLoss").EffectiveRechargeBonusResult;
  };
  EXPECT_EQ(rows().FreeBonusList.at(0).Bonus, 40);
  EXPECT_EQ(rows().RechargeBonusList.size(), 3u);
  Order("deposit", R"({"amount": 2000})");
  Order("deposit", R"({"amount": 5000})");
  // Taking one deposit row uses up the others too, so the list is empty afterwards.
  EXPECT_TRUE(Claim(rows().RechargeBonusList.at(0).ActivityResultRecordId));
  EXPECT_TRUE(rows().RechargeBonusList.empty());
  // 1090 from before plus deposits of 2000 and 5000 make 8090, and the claimed row adds 200.
  EXPECT_EQ(Balance(), 8090 + 200);
}

TEST_F(Offers, SevenDaysAndThreeDepositsFollowTheLedger) {
  using Status = SevenDayBonusApplyStatus;
  // Both offers are read again at each use, so the checks follow the ledger step by step.
  const auto week = [&] { return Detail<SevenDayBonusDetailData>("seven-days", "sevenRecharge"); };
  const auto stages = [&] { return Detail<ThreeRechargeBonusDetailData>("three-deposits", "threeRecharge"); };
  LogInAsNewPlayer();
  Order("deposit", R"({"amount": 2000})");
  // The first deposit only starts the wait. Applying before the seven days are over is refused.
  EXPECT_EQ(week().ApplyStatus, Status::NotComeTime);
  EXPECT_FALSE(Await(ActivityService::SevenDayRechargeApplyAsync("seven-days"))->IsSuccess());
  EXPECT_EQ(stages().ProgressData.at(0).BonusAmount, 400);
  // The first deposit opens the second stage at once, without a change of day.
  EXPECT_TRUE(stages().ApplyTimeDatas.at(1).CanApply);

  // Seven days later the weekly offer can be applied for, while the first stage has run out.
  Order("day", R"({"days": 7})");
  EXPECT_EQ(week().ApplyStatus, Status::ApplyActivity);
  EXPECT_TRUE(stages().ApplyTimeDatas.at(0).Expire);
  Expect("POST /activity-api/sevenDayRecharge/apply", {R"({"id":"seven-days"})"},
         ActivityService::SevenDayRechargeApplyAsync("seven-days"),
         [](const JsonValue& accepted) { EXPECT_TRUE(accepted.ToBool()); });
  // An accepted application starts a countdown. Only the deposit that follows turns it into
  // ApplySuccessful.
  EXPECT_EQ(week().ApplyStatus, Status::ActivityCountdown);
  EXPECT_GT(week().ExpiredTimeTicks, week().CanApplyTimeTicks);
  Order("deposit", R"({"amount": 2000})");
  EXPECT_EQ(week().ApplyStatus, Status::ApplySuccessful);
  // The deposit is not enough by itself: the bonus also needs turnover, which the stake of 1800
  // supplies.
  EXPECT_FALSE(week().ProgressData->EffectiveEnough);
  Order("bet", R"({"stake": 1800})");
  EXPECT_TRUE(week().ProgressData->EffectiveEnough);
  // The same bet finishes the second stage but not the first, which had expired before it.
  EXPECT_FALSE(stages().ApplyTimeDatas.at(0).Finish);
  EXPECT_TRUE(stages().ApplyTimeDatas.at(1).Finish);
}

TEST_F(Offers, AnAppStageIsJoinedPlayedAndClaimed) {
  const auto stage = [&](int number) {
    return Detail<AppDownloadData>("app-download", "appDownload").Details.at(number);
  };
  LogInAsNewPlayer();
  Order("deposit", R"({"amount": 500})");
  // The id is read once, when the function is made, so the later calls send only the application.
  const auto apply = [id = stage(0).ApplyId] { return ActivityService::AppdownloadApplyAsync(id); };
  EXPECT_EQ(stage(1).Status, AppDownloadStatus::WAITING);
  // One route both joins and claims. The first call succeeds without paying, and the next is
  // refused because nothing has been played yet.
  EXPECT_FALSE(Await(apply())->Data->IsPaid(false));
  EXPECT_FALSE(Await(apply())->IsSuccess());
  Order("bet", R"({"stake": 180})");
  // The bet of 180 is placed before the balance is noted, so the difference shows only the payment
  // of 18.
  ExpectPaysOnce("POST /activity-api/appdownload/apply", {R"({"id":"app_download_first"})"}, 18, apply);
  EXPECT_EQ(stage(0).Status, AppDownloadStatus::ENDED);
}

TEST_F(Offers, AnApplicationIsPassedAndClaimed) {
  using namespace ActivityService;
  const QString id = "share-your-win";
  LogInAsNewPlayer();
  std::vector<QuestionAndAnswerInfo> answers;
  Expect("GET /activity-api/custom/info/" + id, {"id=" + id}, GetCustomActivityInfoAsync(id),
         [&](const auto& info) {
           EXPECT_EQ(info->LinkTarget, LinkTarget::Deposit);
           // The server supplies the questions, so the answers are built from its list and kept
           // for the submission below.
           for (const QString& question : info->QuestionList) answers.push_back({question, "Yes"});
         });
  // An application without answers is refused and leaves the way free for the complete one.
  EXPECT_FALSE(Await(SubmitCustomActivityAsync(id))->IsSuccess());
  Expect("POST /activity-api/custom/submit", {R"("answer":"Yes")"}, SubmitCustomActivityAsync(id, answers),
         [](bool accepted) { EXPECT_TRUE(accepted); });
  // Before the application is passed there is no record to claim, which shows as an empty id.
  Expect("POST /activity-api/custom/canReceive/" + id, {}, GetCustomActivityAsyncCanReceive(id),
         [](const QString& record) { EXPECT_TRUE(record.isEmpty()); });

  // Passes the submitted application. After that the history shows Pass and the next call yields a
  // record id.
  Order("application");
  EXPECT_EQ(Await(GetCustomActivityHistroyAsync(id, 1, 10))->Data->HistroyDatas.at(0).CheckState,
            CustomActivityHistoryStatus::Pass);
  const QString record = Await(GetCustomActivityAsyncCanReceive(id))->Data;
  // The claim needs both the activity and the record, and the record must appear in what is sent.
  ExpectPaysOnce("POST /activity-api/custom/receive", {record}, 188,
                 [&] { return ReceiveCustomActivityAsync(id, record); });
}

TEST_F(Offers, ARedPacketOpensOnceAndOnlyForWhoMay) {
  // Takes the reply to a packet order, which carries the two ids needed to open it.
  const auto open = [](const JsonValue& sent) {
    return ActivityService::PacketLuckyDrawAsync(sent["messageId"].ToText(), sent["packetId"].ToText());
  };
  LogInAsNewPlayer();
  const PacketGrabTrigger daily = Await(ActivityService::GetPacketGrabTriggerAsync())->Data.at(0);
  // The daily packet is listed for a new player too, but opening it is refused.
  EXPECT_FALSE(Await(ActivityService::PacketLuckyDrawAsync(daily.MessageId, daily.PacketId))->IsSuccess());
  // A packet ordered with 60 seconds can't be opened right away.
  EXPECT_FALSE(Await(open(Order("red-packet", R"({"seconds": 60})")))->IsSuccess());

  const JsonValue given = Order("red-packet", R"({"kind": "given"})");
  ExpectPaysOnce("POST /activity-api/packet/luckyDraw", {given["packetId"].ToText()}, 20.6_m,
                 [&] { return open(given); });
  // A packet with nothing in it is answered with empty data, so callers must check the data before
  // reading a win.
  Expect("POST /activity-api/packet/luckyDraw", {}, open(Order("red-packet", R"({"amount": 0})")),
         [](const auto& won) { EXPECT_FALSE(won); });
}

TEST_F(Offers, ReliefIsForAnEmptyWalletAndIsDrawnOnceADay) {
  using namespace ActivityService;
  LogInAsNewPlayer();
  Order("deposit", R"({"amount": 500})");
  // With 500 in the wallet no relief is given. The lost bet of 480 brings the balance down to 20,
  // and the conditions are met.
  EXPECT_FALSE(Await(GetReliefRechargeRewardAsync("relief"))->IsSuccess());
  Order("bet", R"({"stake": 480})");
  Expect("GET /activity-api/reliefRecharge/info", {}, GetReliefRechargeInfoAsync(), [](const auto& offer) {
    EXPECT_TRUE(offer->Status && offer->MeetConditions);
    EXPECT_EQ(offer->Slots.at(4).Favorable, 20);
  });
  // A second draw on the same day returns the same 20 instead of a new result.
  for (const int expected : {20, 20})
    Expect("GET /activity-api/reliefRecharge/reward", {"messageId=relief"},
           GetReliefRechargeRewardAsync("relief"), [=](const Decimal& won) { EXPECT_EQ(won, expected); });
  Order("day");
  // The new day allows a new draw, which gives 10 here and so can't be yesterday's result.
  EXPECT_EQ(Await(GetReliefRechargeRewardAsync("relief"))->Data, 10);
}
