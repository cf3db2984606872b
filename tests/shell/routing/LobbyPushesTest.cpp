#include "app/tracking/UserTracking.h"
#include "data/WebSocketEventManager.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityInfo.h"
#include "shell/entry/PacketQueue.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyWindows.h"
#include "support/fixtures/GameFixture.h"

namespace {

using LobbyPushesTest = GameFixture;

TEST_F(LobbyPushesTest, FiguresAreStoredAndSoundPushesForwarded) {
  auto& figures = LobbyGameListData::Instance().WebSocketInfo = {};
  int forwarded = 0;
  const auto handler =
      WebSocketEventManager::Instance().RegisterEventHandler("vip_up", [&](auto) { ++forwarded; });
  Push("vip_up", R"({"old":1,"new":2})");
  Push("vip_up", R"({"old":2,"new":3})");
  EXPECT_THROW(Push("vip_up", R"({"new":4})"), std::runtime_error);
  EXPECT_EQ(figures.OldVIPLevel + figures.NewVIPLevel, "13");
  EXPECT_EQ(forwarded, 2);

  for (const char* content : {"1.5", "many", "2.5"}) {
    for (const char* type : {"recharge_add", "bet_add", "jackpot_wallet_change", "jackpot_pool_changed"})
      Push(type, content);
  }
  EXPECT_EQ(figures.RechargeAdd, 4);
  EXPECT_EQ(figures.BetAdd, 4);
  EXPECT_EQ(figures.GameCurrency.ToString(), "2.5");
  EXPECT_EQ(ActivityData::Instance().JackpotPool().ToString(), "2.5");
  figures = {};
}

TEST_F(LobbyPushesTest, AHeldPopupComesOnceAndOnlyToItsPlayer) {
  LogIn();
  Push("first_get_recommend_coin", R"({"amount":5})");
  LogInAsNewPlayer();
  PopupProcess::TriggerWebSocketEvents();
  Push("first_get_recommend_coin", R"({"amount":5})");
  EXPECT_FALSE(IsAsked("PopFirseGetFreezeBonusAward"));
  PopupProcess::TriggerWebSocketEvents();
  EXPECT_TRUE(Opens("PopFirseGetFreezeBonusAward"));
  Dialogs().ClearAllPopupDialog();
  PopupProcess::TriggerWebSocketEvents();
  EXPECT_FALSE(IsAsked("PopFirseGetFreezeBonusAward"));
}

TEST_F(LobbyPushesTest, EveryBonusIsAnnouncedOneAfterAnother) {
  LogIn();
  const QString bonus = R"({%1 "message_id": "vip", "currency": "wallet", "value": %2})";
  int amount = 41;
  for (const char* type : {R"("activity_type": "vip",)", R"("activity_type": "brand_new",)", ""})
    Push("notification_bonus", bonus.arg(type).arg(amount++));
  // The order is that in which their activities are answered.
  QStringList untold{"41", "42", "43"};
  const auto isTold = [this](const QString& amount) {
    const auto* const text = Screen.Find<TextItem>("BonusAmount");
    return text && text->Text().contains(amount);
  };
  while (!untold.isEmpty()) {
    ASSERT_TRUE(Opens("PopupActivityBonus"));
    ASSERT_TRUE(WaitUntil([&] { return untold.removeIf(isTold) == 1; }));
    EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
    Tap("CloseButton");
  }
  EXPECT_TRUE(Closes("PopupActivityBonus"));
}

TEST_F(LobbyPushesTest, OnADepositInMidGameOnlyItsOwnBonusIsAnnounced) {
  LogIn();
  OpenPlainWnd(LobbyWindows::PlayGameWndAssets);
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"200","v_profit_loss_recharge_ratio":"5%"})");
  Lobby().OpenDepositWnd();
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 500)) << "the page was covered";
  Push("notification_bonus", R"({"activity_type":"vip","message_id":"vip","value":7,"currency":"wallet"})");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  Tap("CloseButton");
  ASSERT_TRUE(Closes("PopupActivityBonus"));
  Tap("BackButton");
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  Tap("BackButton");
  EXPECT_TRUE(Shows("₹ 200 has earned you a loss refund rate of 5%"));
}

TEST_F(LobbyPushesTest, NothingCoversAFormAndOnlyARewardComesToOneThatIsNotBegun) {
  LogIn();
  Lobby().OpenRedeemCodeWnd();
  ASSERT_TRUE(Reaches("RedeemCodeWnd"));
  const auto isCovered = [] { return WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 700); };
  Type("CodeField", "WEL");
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"200","v_profit_loss_recharge_ratio":"5%"})");
  Push("notification_bonus", R"({"activity_type":"vip","message_id":"vip","value":7,"currency":"wallet"})");
  EXPECT_FALSE(isCovered()) << "he hasn't sent it yet";
  Type("CodeField", {});
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  Tap("CloseButton");
  EXPECT_FALSE(isCovered()) << "the news isn't of paid money";
  Tap("BackButton");
  EXPECT_TRUE(Shows("₹ 200 has earned you"));
}

TEST_F(LobbyPushesTest, ALossRefundIsToldOnlyWithItsRatio) {
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"100","v_profit_loss_recharge_ratio":""})");
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"200","v_profit_loss_recharge_ratio":"5%"})");
  EXPECT_TRUE(Shows("₹ 200 has earned you a loss refund rate of 5%"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
}

TEST_F(LobbyPushesTest, APacketLeavesItsQueueOnlyWhenShownOrSkipped) {
  LogIn();
  const auto grab = std::make_shared<GrabPacketUnitData>();
  grab->Countdown = 5;
  const auto given = std::make_shared<GivenPacketUnitData>();
  given->MessageId = "deposit-packets";
  const auto reward = std::make_shared<RewardPacketUnitData>();
  reward->PopUpTypeAfterClose = PopUpTypeAfterCloseEnum::EVERY_TIME_ENTER_HOME_PAGE;
  auto& queue = PacketData::Instance().PacketUnitDatas = {grab, given, reward};

  ASSERT_TRUE(PacketQueue::ShowAll());
  EXPECT_THAT(queue, testing::ElementsAre(reward));
  queue.push_back(given);
  EXPECT_FALSE(PacketQueue::ShowAll());
  EXPECT_EQ(PacketQueue::TakeNext(), reward);
  EXPECT_EQ(PacketQueue::TakeNext(), given);
  EXPECT_EQ(PacketQueue::TakeNext(), nullptr);
  EXPECT_THAT(queue, testing::ElementsAre(reward));
}

TEST_F(LobbyPushesTest, AFirstDepositIsKnownAtOnce) {
  LogInAsNewPlayer();
  const auto hasRecharged = [] {
    return ActivityData::Instance().ActivityInfoData->RookieConfigData->HasRecharged;
  };
  ASSERT_FALSE(hasRecharged());
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
  Push("DEPOSIT_SUCCESS_BURIAL_POINT", "[]");
  EXPECT_TRUE(WaitUntil(hasRecharged));
}

struct DepositTracker : UserTrackerEvent {
  QStringList Heard;

  void UserLogin() override {}
  void UserRegistrationComplete() override {}
  void FirstDeposit(const Decimal&, const QString&) override {}
  void Deposit(const Decimal&, const QString&) override {}
  void FirstDepositSuccess(const Decimal& amount, const QString&) override {
    Heard << "first " + amount.ToString();
  }
  void DepositSuccess(const Decimal& amount, const QString&) override { Heard << amount.ToString(); }
};

TEST_F(LobbyPushesTest, DepositsAreTrackedOnceTheServerHasForgottenThem) {
  LogIn();
  const auto tracker = std::make_shared<DepositTracker>();
  UserTracking::Instance().UserTrackerList = {tracker};
  const QString deposits =
      R"([{"first":true,"data":"{\"value\":100}"},{"first":false,"data":"{\"value\":2.50}"}])";
  Sandbox.AddFault(JsonValue::Object({{"path", "/fund-api/burialPoint/delete"},
                                      {"body", R"({"code":"200","message":"Not now","data":false})"}}));
  Push("DEPOSIT_SUCCESS_BURIAL_POINT", deposits);
  EXPECT_TRUE(Shows("Not now"));
  Sandbox.ClearFaults();
  Push("DEPOSIT_SUCCESS_BURIAL_POINT", deposits);
  EXPECT_TRUE(WaitUntil([&] { return tracker->Heard == QStringList{"first 100", "2.50"}; }));
  UserTracking::Instance().UserTrackerList.clear();
}

}  // namespace
