/*
 * Drives an activity store against a test server and checks what it keeps, what it announces and
 * what it drops when a request fails or the player changes. Replies are set for each path and
 * handed out in turn, and the store's methods turn them into its fields. Toasts, subscriptions and
 * actions all write into Heard, so its order is the order of events. The manual clock decides
 * whether a kept reply still answers or the server is asked again.
 */
#include "data/activity/ActivityData.h"

#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "data/UserNotices.h"
#include "localization/MessageLibrary.h"
#include "services/account/AccountService.h"
#include "services/activity/ActivityHome.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

struct ActivityDataTest : ServiceFixture {
  ActivityDataTest() {
    // Stops the time, so that kept replies grow old only when a test advances the clock.
    Clock::Instance().SetManual(UtcTime(std::chrono::hours(480'000)));
    UserNotices::ShowToast = [this](const QString& text, double) { Heard << "toast " + text; };
    PlayerInformation::BeginSession("first");
    PlayerInformation::Instance().SetPlayerData(
        Json::Read<PlayerInfoData>(QByteArray(R"({"id":"1","username":"ann"})")));
    // Whatever the start of the session has announced is no part of a test.
    Heard.clear();
  }
  // The hook is global and holds a pointer to this fixture, so it must not outlive it.
  ~ActivityDataTest() override { UserNotices::ShowToast = nullptr; }

  void Gives(const QByteArray& path, const QByteArray& data) {
    Server.Reply("/activity-api/" + path, {.Body = R"({"code":"200","data":)" + data + '}'});
  }
  // A refusal is a readable reply with a code other than 200. Its message turns up in Heard as
  // "toast no".
  void Refuses(const QByteArray& path) {
    Server.Reply("/activity-api/" + path, {.Body = R"({"code":"500","message":"no"})"});
  }
  void LoadHome() {
    Gives("activity/home", R"({
      "activityList":[{"activityId":"a","activityType":"vip"},{"activityId":"b","apiTypeId":"3"}],
      "activityInfo":{"signTaskActive":true,"myBounds":{},
        "rookieConfigResult":{"isActive":true,"hasPhoneVerified":true},
        "jackpotInfoResult":{"currencyName":"Gems","poolAmount":5}},
      "unReceiveTip":{"walletTotal":7},"bonusCards":{},"grabTrigger":[{"messageId":"g"}],
      "reddotInfo":{"vip":true,"reddotActivitiesDetailVoList":[
        {"id":"7","activityType":"seven_day_bonus"},{"id":"r","activityType":"recommend"},
        {"id":"d1","activityType":"app_download","bonusType":"app_download_first"},
        {"id":"dx","activityType":"app_download","bonusType":"other"},
        {"id":"t2","activityType":"three_recharge_bonus","bonusType":"three_recharge_second"}]}})");
    Await(Store.GetActivityHomeDataAsync(""));
  }
  QString ShownDots() const {
    QStringList ids;
    for (const auto& dot : Store.GetReddotActivitiesDatas()) ids << dot.Id;
    return ids.join(' ');
  }
  ActivityData::Action Noting(const QString& text) {
    return [this, text] { Heard << text; };
  }

  // The order of these members matters: the subscriptions use Store and Heard, so they are made
  // after them and end before them.
  ActivityData Store;
  QStringList Heard;
  Subscription DotsChanged = Store.ReddotDataChange.Subscribe(Noting("dots"));
  Subscription PoolChanged = Store.JackpotPoolChange.Subscribe(Noting("pool"));
};

}  // namespace

TEST_F(ActivityDataTest, TheHomeDataFillTheStoreSilentlyAndAnswerForFiveSeconds) {
  LoadHome();
  // The reply holds both dots and a pool, yet neither is announced.
  EXPECT_TRUE(Heard.empty());
  EXPECT_TRUE(Store.IsSignTaskActive());
  EXPECT_TRUE(Store.GetPacketGrabTriggerDataList("g"));
  EXPECT_EQ(LobbyGameListData::Instance().CurrencyName, "Gems");
  EXPECT_EQ(Store.GetActivityDataByTypeIdFromList(QString("3")).value().ActivityId, "b");
  // Both ids exist. The activity that stands first in the list is found, not the id that was asked
  // for first.
  EXPECT_EQ(Store.GetActivityDataByIdFromList(QStringList{"b", "a"}).value().ActivityId, "a");
  SiteSettingData::Instance().CustomUniversalAgentActivityId = "b";
  EXPECT_EQ(Store.GetCustomUniversalAgentActivityId(), "b");

  Gives("activity/unReceiveTip", R"({"walletTotal":9})");
  // After 4 s the 7 of the home data still answers. After 8 s it is older than five seconds, and
  // the server's 9 is fetched.
  for (const int total : {7, 9}) {
    Clock::Instance().Advance(4000);
    Await(Store.GetActivityUnReceiveTipAsync());
    EXPECT_EQ(Store.ActivityUnReceiveTipData->WalletTotal, Decimal(total));
  }

  Store.CloseActivityData();
  EXPECT_FALSE(Store.ActivityInfoData);
  EXPECT_TRUE(Store.LobbyActivityList().empty());
}

TEST_F(ActivityDataTest, BalancesFromBeforeAPaymentDoNotComeBackWithTheHomeData) {
  Gives("activity/home", R"({"amountInfo":{"availableTotal":5}})");
  Gives("activity/getAmountInfo", R"({"availableTotal":105})");
  // The home request is already under way when the balances are dropped, so the 5 it brings is out
  // of date. Both the player's balance and the service's reply have to be the newer 105.
  const auto home = Store.GetActivityHomeDataAsync("");
  DropKeptBalances();
  Await(home);
  EXPECT_EQ(PlayerInformation::Instance().AmountInfo->availableTotal, 105);
  EXPECT_EQ(Await(AccountService::GetAmountInfo())->Data->availableTotal, 105);
}

TEST_F(ActivityDataTest, ARefusalIsToldAndDropsOnlyWhatWouldMislead) {
  LoadHome();
  // Six seconds outlast the five for which the home data answer, so the calls below meet the
  // refusals.
  Clock::Instance().Advance(6000);
  for (const char* path : {"activity/list", "packet/grabTrigger", "activity/getReddotInfo",
                           "activityInfo/getInfos", "activity/detail"})
    Refuses(path);
  Await(Store.GetActivityList());
  Await(Store.GetPacketGrabTriggerAsync(Noting("action")));
  Await(Store.GetReddotInfoAsync(Noting("action")));
  Await(Store.GetActivityInfo(Noting("action")));
  EXPECT_FALSE(Await(Store.GetActivityDetailsAsync("a")));
  // Five refusals make five toasts, and no action runs.
  EXPECT_EQ(Heard, QStringList(5, "toast no"));
  // The activities and packets stay as they were, while the dots and the activity info are
  // emptied.
  EXPECT_EQ(Store.LobbyActivityList().size(), 2);
  EXPECT_EQ(Store.PacketGrabTriggerDataList.size(), 1);
  EXPECT_FALSE(Store.ReddotData);
  EXPECT_FALSE(Store.ActivityInfoData);
}

TEST_F(ActivityDataTest, HomeDataThatFailLeaveTheStoreAndNeverFailTheTask) {
  // Gives the store something that a failed fetch could wrongly take away. Heard shows below that
  // this isn't announced.
  Store.UpdateReddotData(ReddotInfoData());
  // Three failures in turn: a refusal, an answer left at its defaults and a body that isn't JSON.
  // The last two make one toast between them.
  Refuses("activity/home");
  Server.Reply("/activity-api/activity/home", {});
  Server.Reply("/activity-api/activity/home", {.Body = "<html>"});
  for (int i = 0; i < 3; ++i) Await(Store.GetActivityHomeDataAsync(""));
  EXPECT_EQ(Heard,
            (QStringList{"toast no", "toast " + MessageLibrary::GetTextString("ServiceConnenctFail")}));
  EXPECT_TRUE(Store.ReddotData);
}

TEST_F(ActivityDataTest, RedDotsAreAnnouncedBeforeTheActionAndLoseWhatWasDismissed) {
  LoadHome();
  // The clock stands still since LoadHome, so the dots come from the home data, without a reply of
  // their own.
  Await(Store.GetReddotInfoAsync(Noting("action")));
  EXPECT_EQ(Heard, (QStringList{"dots", "action"}));
  EXPECT_EQ(ShownDots(), "7 r d1 dx t2");
  EXPECT_TRUE(Store.ReddotData->CheckActivityReddot(ActivityType::AppDownload, "app_download_first"));

  // Dot 7 goes by its activity type, d1 and t2 by their bonus types. The flag "other" equals the
  // bonus type of dx but doesn't hide it.
  for (const char* key : {"seven_day_bonus", "app_download_first", "three_recharge_second", "other"})
    PreferenceData::SaveReddotFlag(key);
  EXPECT_EQ(ShownDots(), "r dx");
  EXPECT_FALSE(Store.ReddotData->CheckActivityReddot(ActivityType::AppDownload, "app_download_first"));
  EXPECT_TRUE(Store.ActivityReddotData()->IsVIP);
  // Dismissals only filter what is shown. The received data keep all five dots.
  EXPECT_EQ(Store.ReddotData->DetailDatas.size(), 5);
}

TEST_F(ActivityDataTest, ThePoolIsAnnouncedWhenItChangesAndKeptRepliesStayAsTheyWere) {
  Refuses("activityInfo/getInfos");
  Gives("activityInfo/getInfos", R"({"jackpotInfoResult":{"poolAmount":5.00}})");
  // Activity info without a pool. Its sign task flag tells later whether a refused request has
  // emptied it.
  Store.UpdateActivityInfoData(ActivityInfoData{.IsParticipateSignInTask = true});
  Clock::Instance().Advance(6000);
  // As the store has no pool yet, this leads to a request instead of being taken over as 1.
  Store.SetJackpotPool(1);
  ASSERT_TRUE(WaitUntil([&] { return Server.CountOf("/activity-api/activityInfo/getInfos") == 1; }));
  // The first request is refused in silence: for 200 ms there may be no toast, and the activity
  // info must stay.
  EXPECT_FALSE(WaitUntil([&] { return !Heard.empty() || !Store.IsSignTaskActive(); }, 200));
  Store.SetJackpotPool(1);
  ASSERT_TRUE(WaitUntil([&] { return !Heard.empty(); }));
  // Equals the 5.00 of the reply, so nothing is announced. The 6 below is a change and is.
  Store.SetJackpotPool(5);
  EXPECT_EQ(Heard, QStringList{"pool"});
  Store.SetJackpotPool(6);
  EXPECT_EQ(Heard.size(), 2);
  EXPECT_EQ(Store.JackpotPool(), Decimal(6));
  // The store's own pool is 6 by now, but the reply kept by the service must still say 5.
  EXPECT_EQ(Await(ActivityService::ActivityInfoAsync())->Data->JackpotInfoData->PoolAmount, Decimal(5));
}

TEST_F(ActivityDataTest, TheListStandsInTheSitesOrder) {
  Gives("activity/list",
        R"([{"activityId":"b","orderNum":2,"activityType":"vip"},{"activityId":"a","orderNum":1}])");
  // The type None is answered without asking the server.
  EXPECT_FALSE(Await(Store.CheckPlayerActivityAsync(ActivityType::None)));
  EXPECT_TRUE(Server.Requests().empty());
  Await(Store.GetActivityList());
  EXPECT_EQ(Store.LobbyActivityList().at(0).ActivityId, "a");
  EXPECT_TRUE(Await(Store.CheckPlayerActivityAsync(ActivityType::VIP)));
  EXPECT_FALSE(Await(Store.CheckPlayerActivityAsync(ActivityType::Rookie)));
  // The reply has b first, with orderNum 2. Asking for an activity must not bring that order back.
  EXPECT_EQ(Store.LobbyActivityList().at(0).ActivityId, "a");
}

TEST_F(ActivityDataTest, NothingOfOnePlayerReachesTheNext) {
  LoadHome();
  Clock::Instance().Advance(6000);
  Gives("activity/getReddotInfo", R"({"vip":true})");
  // Both requests begin under the old player and end after the session has. Nothing they bring may
  // enter the store, and the action must not run.
  const auto late = WhenAll({Store.GetReddotInfoAsync(Noting("action")), Store.GetActivityHomeDataAsync("")});
  PlayerInformation::EndSession();
  // Takes out what the end of the session announced, so that the later check sees only what the
  // late replies add.
  EXPECT_EQ(std::exchange(Heard, {}), QStringList{"dots"})
      << "they stay in sight until the next player's come";
  Await(late);
  EXPECT_TRUE(Heard.empty());
  EXPECT_FALSE(Store.ReddotData || Store.ActivityUnReceiveTipData || Store.FreezeBonusBonusCard);
  // What concerns the player goes, and what concerns the site stays: HasPhoneVerified falls back
  // to false, while IsActive remains true.
  EXPECT_FALSE(Store.ActivityInfoData->MyBoundsData);
  const auto rookie = Store.ActivityInfoData->RookieConfigData;
  EXPECT_FALSE(rookie->HasPhoneVerified);
  EXPECT_TRUE(rookie->IsActive);
  EXPECT_TRUE(Store.PacketGrabTriggerDataList.empty());
}
