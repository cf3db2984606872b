/*
 * Sends the client the messages that a server pushes and checks what becomes of them: figures
 * stored, popups shown at once or held back, packets queued, deposits tracked. Bonus popups first
 * look up their activity at the sandbox server, whose answers a test can replace or delay with
 * AddFault. That something does not appear is checked by waiting a while in vain. Figures, packets
 * and trackers live in singletons, so some tests reset them before or after use.
 */
#include "app/tracking/UserTracking.h"
#include "data/WebSocketEventManager.h"
#include "data/activity/ActivityData.h"
#include "services/ServiceCaches.h"
#include "services/activity/ActivityInfo.h"
#include "shell/entry/PacketQueue.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyWindows.h"
#include "support/fixtures/GameFixture.h"

namespace {

using LobbyPushesTest = GameFixture;

TEST_F(LobbyPushesTest, FiguresAreStoredAndSoundPushesForwarded) {
  // Empties the shared figures and keeps a reference to them, so that what later pushes store can
  // be read here.
  auto& figures = LobbyGameListData::Instance().WebSocketInfo = {};
  int forwarded = 0;
  const auto handler =
      WebSocketEventManager::Instance().RegisterEventHandler("vip_up", [&](auto) { ++forwarded; });
  Push("vip_up", R"({"old":1,"new":2})");
  Push("vip_up", R"({"old":2,"new":3})");
  // Without "old" the push throws, and it neither changes the figures nor reaches the handler.
  EXPECT_THROW(Push("vip_up", R"({"new":4})"), std::runtime_error);
  // The levels are strings, so the plus joins them: "1" and "3" give "13". The old level stays
  // that of the first push while the new one follows the last, so two steps read as one from 1 to
  // 3.
  EXPECT_EQ(figures.OldVIPLevel + figures.NewVIPLevel, "13");
  EXPECT_EQ(forwarded, 2);

  // Recharges and bets add up, 1.5 + 2.5 = 4, while the two jackpot values are replaced and end at
  // 2.5. "many" is no number and changes nothing.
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
  // The held popup belonged to the player before, so it mustn't open now. The second push is the
  // new player's, and it too has to wait for a trigger of its own.
  PopupProcess::TriggerWebSocketEvents();
  Push("first_get_recommend_coin", R"({"amount":5})");
  EXPECT_FALSE(IsAsked("PopFirseGetFreezeBonusAward"));
  PopupProcess::TriggerWebSocketEvents();
  EXPECT_TRUE(Opens("PopFirseGetFreezeBonusAward"));
  Dialogs().ClearAllPopupDialog();
  // Showing the popup used it up, so another trigger brings nothing.
  PopupProcess::TriggerWebSocketEvents();
  EXPECT_FALSE(IsAsked("PopFirseGetFreezeBonusAward"));
}

struct PushedBonusesTest : LobbyPushesTest {
  PushedBonusesTest() {
    // The site is changed before the login, so that the session starts under the model that
    // freezes bonuses.
    ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
    LogIn();
  }
  // The activity is a piece of JSON with its trailing comma, so an empty string leaves the field
  // out altogether. The send way is always freeze, whatever the type of the push.
  static void Pay(int amount, const char* type = "notification_bonus", const char* currency = "wallet",
                  const char* activity = R"("activity_type": "vip",)") {
    Push(type, QStringLiteral(R"({%1 "message_id": "cashback", "bonusSendWay": "freeze", "value": %2,
                                  "currency": "%3"})")
                   .arg(QLatin1String(activity), QString::number(amount), QLatin1String(currency)));
  }
  // The amount that the open popup tells, or the sum if it shows several in one place. Closes the popup.
  [[nodiscard]] int ReadAndClose() {
    const auto amount = [this] {
      for (const char* name : {"AwardText", "BonusAmount"})
        if (const auto* const text = Screen.Find<TextItem>(name)) return text->Text();
      return QString();
    };
    if (!WaitUntil([&] { return !amount().isEmpty(); })) return 0;
    EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
    // Keeps only the digits, so "₹ 3,450" becomes 3450. This suits whole amounts only. A result of
    // 0 from the function means that no popup came in time.
    const int told = amount().remove(QRegularExpression("\\D")).toInt();
    Tap("CloseButton");
    return told;
  }
};

TEST_F(PushedBonusesTest, ThoseThatWaitTogetherAreToldTogetherEachWithItsPlace) {
  // An open prompt holds the bonuses back until all five have gathered.
  Dialogs().ShowPopPrompt({.Content = "Something else"});
  ASSERT_TRUE(Shows("Something else"));
  for (const int amount : {3000, 400, 50}) Pay(amount, "notification_defrost");
  Pay(700);
  Pay(60, "notification_bonus", "jackpot");
  // The client first looks up the activities of these bonuses.
  Await(Delay(300));
  Tap("ComfirmBtn");
  // The three released amounts are summed, 3000 + 400 + 50 = 3450, and also listed singly. The
  // frozen 700 has the bonus wallet as its place, and the jackpot's 60 stands without the currency
  // sign.
  for (const char* words :
       {"₹ 3,450", "₹ 3,000", "₹ 400", "₹ 50", "in your balance", "₹ 700", "bonus wallet", "60 "})
    EXPECT_TRUE(Shows(words)) << words;
  Save("lobby/bonuses-together");
  Tap("CloseButton");
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 300));
}

TEST_F(PushedBonusesTest, AFrozenOneLiesInTheBonusWalletWhateverIsKnownOfItsTerms) {
  // One lookup fails and the other succeeds with terms. The place must read the same both times,
  // because the push itself already says that the bonus is frozen.
  for (const char* terms : {R"({"code":"404","message":"It has ended"})",
                            R"({"code":"200","data":{"bonusSendWay":"freeze","unfreezeAudit":3}})"}) {
    SCOPED_TRACE(terms);
    // Without this the second round could be served from the first round's answer.
    ServiceCaches::Clear();
    Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/activity/detail"}, {"body", terms}}));
    Pay(77);
    ASSERT_TRUE(Shows("₹ 77"));
    EXPECT_TRUE(Shows("in your bonus wallet"));
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(PushedBonusesTest, OneWhoseActivityIsLookedUpWhileTheSessionEndsIsToldToItsPlayerAlone) {
  const QString another = "9111111111", winner = "9000000001";
  Sandbox.Control("POST", "account", JsonValue::Object({{"username", another}, {"password", "demo1234"}}));
  const struct {
    QString Next;
    // If true, the lookup ends while nobody is logged in; if false, the next player logs in while
    // it is still under way.
    bool ComesLate;
  } cases[] = {{another, false}, {winner, false}, {winner, true}};
  for (const auto& [next, comesLate] : cases) {
    SCOPED_TRACE(testing::Message() << next.toStdString() << comesLate);
    LogIn();
    ServiceCaches::Clear();
    Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/activity/detail"}, {"delay", 1000}}));
    Pay(79);
    if (comesLate) {
      LogOut();
      // The wait of 1500 outlasts the delay of 1000, so the answer has arrived by now and must not
      // be shown without a player. It is kept and told when the winner returns.
      EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 1500));
    }
    LogIn(next);
    // The popup must come for the winner and stay away for the other player, for whom the whole
    // wait passes.
    EXPECT_EQ(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 2000), next == winner);
    Sandbox.ClearFaults();
    Dialogs().ClearAllPopupDialog();
  }
}

// Each bonus has its own digit in the sum, which so shows whether one was left out or told twice.
TEST_F(PushedBonusesTest, NoneIsLostWhenItComesWhileAnotherIsAboutToOpen) {
  int amount = 1;
  // The activity is a usual one, an unfamiliar one or left out, with two bonuses each. The amount
  // keeps growing across the outer rounds, from 1 to 100000, which makes 111111 in all.
  for (const char* activity : {R"("activity_type": "vip",)", R"("activity_type": "brand_new",)", ""}) {
    for (int each = 0; each < 2; ++each, amount *= 10) {
      Pay(amount, "notification_defrost", "wallet", activity);
      // A short gap, so that the next push falls into the time in which the one before is looked
      // up or opened.
      Await(Delay(35));
    }
  }
  int told = 0;
  // How the bonuses are grouped into popups is left open; only the sum counts. A lost one makes
  // ReadAndClose return 0, which ends the loop, and one told twice overshoots the total.
  while (told < 111'111) {
    const int more = ReadAndClose();
    ASSERT_GT(more, 0);
    told += more;
  }
  EXPECT_EQ(told, 111'111);
}

TEST_F(LobbyPushesTest, OnADepositInMidGameOnlyItsOwnBonusIsAnnounced) {
  LogIn();
  OpenPlainWnd(LobbyWindows::PlayGameWndAssets);
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"200","v_profit_loss_recharge_ratio":"5%"})");
  const QString bonus = R"({"activity_type":"vip","message_id":"vip","value":%1,"currency":"wallet"})";
  Push("notification_bonus", bonus.arg(9));
  // Gives the bonus of 9 time for its lookup, so that it is already waiting when the deposit page
  // opens.
  Await(Delay(300));
  Lobby().OpenDepositWnd();
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 500)) << "the page was covered";
  // This one arrives on the deposit page itself and is shown there, while the earlier news keeps
  // waiting.
  Push("notification_bonus", bonus.arg(7));
  ASSERT_TRUE(Shows("₹ 7"));
  Tap("CloseButton");
  ASSERT_TRUE(Closes("PopupActivityBonus"));
  Tap("BackButton");
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  // Leaving the game releases what was held during it: first the bonus of 9, then, once that is
  // closed, the loss refund.
  Tap("BackButton");
  ASSERT_TRUE(Shows("₹ 9"));
  Tap("CloseButton");
  EXPECT_TRUE(Shows("₹ 200 has earned you a loss refund rate of 5%"));
}

TEST_F(LobbyPushesTest, NothingCoversAFormThatIsBegunAndNewsComesToOneThatNobodyHasTouched) {
  LogIn();
  Lobby().OpenRedeemCodeWnd();
  ASSERT_TRUE(Reaches("RedeemCodeWnd"));
  const auto isCovered = [] { return WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 700); };
  Type("CodeField", "WEL");
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"200","v_profit_loss_recharge_ratio":"5%"})");
  Push("notification_bonus", R"({"activity_type":"vip","message_id":"vip","value":7,"currency":"wallet"})");
  EXPECT_FALSE(isCovered()) << "he hasn't sent it yet";
  // An emptied field counts as untouched, so the news comes without the player leaving the page.
  // The bonus opens first although the refund was pushed before it.
  Type("CodeField", {});
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  Tap("CloseButton");
  // The second check makes sure that the form is still the window underneath.
  EXPECT_TRUE(Shows("₹ 200 has earned you") && Reaches("RedeemCodeWnd"));
}

TEST_F(LobbyPushesTest, ALossRefundIsToldOnlyWithItsRatio) {
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"100","v_profit_loss_recharge_ratio":""})");
  // The missing percent sign is added and the amount is formatted, from "5000.00" to "₹ 5,000".
  // The count of 1 confirms that the push with the empty ratio left no popup.
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"5000.00","v_profit_loss_recharge_ratio":"5"})");
  EXPECT_TRUE(Shows("₹ 5,000 has earned you a loss refund rate of 5%."));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
}

TEST_F(LobbyPushesTest, APacketLeavesItsQueueOnlyWhenShownOrSkipped) {
  LogIn();
  const auto grab = std::make_shared<GrabPacketUnitData>();
  grab->Countdown = 5;
  grab->StartTime = {20, 0};
  grab->EndTime = {21, 0};
  const auto given = std::make_shared<GivenPacketUnitData>();
  given->MessageId = "deposit-packets";
  const auto reward = std::make_shared<RewardPacketUnitData>();
  // This setting keeps the packet in the queue, where the other two leave once they are taken.
  reward->PopUpTypeAfterClose = PopUpTypeAfterCloseEnum::EVERY_TIME_ENTER_HOME_PAGE;
  auto& queue = PacketData::Instance().PacketUnitDatas = {grab, given, reward};

  ASSERT_TRUE(PacketQueue::ShowAll());
  EXPECT_THAT(queue, testing::ElementsAre(reward));
  queue.push_back(given);
  // This call shows nothing and leaves the queue alone, so both packets can still be taken one by
  // one below.
  EXPECT_FALSE(PacketQueue::ShowAll());
  EXPECT_EQ(PacketQueue::TakeNext(), reward);
  EXPECT_EQ(PacketQueue::TakeNext(), given);
  // The reward was passed over but not removed, and it isn't offered a second time in the same
  // run: after reward and given comes null.
  EXPECT_EQ(PacketQueue::TakeNext(), nullptr);
  EXPECT_THAT(queue, testing::ElementsAre(reward));
}

TEST_F(LobbyPushesTest, AFirstDepositIsKnownAtOnce) {
  LogInAsNewPlayer();
  // Goes through the singleton on each call, so that it also sees data that an update has put in
  // place of the old.
  const auto hasRecharged = [] {
    return ActivityData::Instance().ActivityInfoData->RookieConfigData->HasRecharged;
  };
  ASSERT_FALSE(hasRecharged());
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
  // The push carries an empty list, so it tells nothing about the deposit made at the server, yet
  // it must be enough to update the player's data.
  Push("DEPOSIT_SUCCESS_BURIAL_POINT", "[]");
  EXPECT_TRUE(WaitUntil(hasRecharged));
}

// Writes down only the two success events, with "first " before a first deposit, and ignores the
// rest.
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
  // The inner data is JSON inside a string, hence the escaped quotes. The amount 2.50 must come
  // through with its last zero.
  const QString deposits =
      R"([{"first":true,"data":"{\"value\":100}"},{"first":false,"data":"{\"value\":2.50}"}])";
  const auto answer = [&](const char* body) {
    Sandbox.AddFault(JsonValue::Object({{"path", "/fund-api/burialPoint/delete"}, {"body", body}}));
  };
  // The server can refuse in three ways. A telling message is shown as it is, with code 200 as
  // well as 500, but a mere "ok" beside false is replaced by a general text.
  for (const auto& [no, told] : {std::pair(R"({"code":"200","message":"Not now","data":false})", "Not now"),
                                 {R"({"code":"200","message":"ok","data":false})", "Something went wrong"},
                                 {R"({"code":"500","message":"Not today"})", "Not today"}}) {
    answer(no);
    Push("DEPOSIT_SUCCESS_BURIAL_POINT", deposits);
    EXPECT_TRUE(Shows(told));
  }
  // An answer without any data field counts as agreement. Heard must then hold exactly two
  // entries, so the three refused pushes have tracked nothing.
  answer(R"({"code":"200"})");
  Push("DEPOSIT_SUCCESS_BURIAL_POINT", deposits);
  EXPECT_TRUE(WaitUntil([&] { return tracker->Heard == QStringList{"first 100", "2.50"}; }));
  // Takes the tracker out of the singleton, so that later tests don't report to it.
  UserTracking::Instance().UserTrackerList.clear();
}

}  // namespace
