/*
 * Plays red packets from the tap on the seal to the player's balance, against a sandbox server
 * whose replies the tests delay, refuse or cut off. A packet reaches its popup in three ways:
 * directly through ShowPopPacketPage, by a window's button, or from the queue in PacketData that
 * PacketQueue::ShowAll works through. The tests then compare the prize shown, the balance, what is
 * left in the queue and how often the page reported its closing, which CountClosing adds up in
 * Closings. Faults and answers hold until Sandbox.ClearFaults, so a test that goes on with the
 * ordinary server clears them first.
 */
#include "activities/OfferFixture.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "data/activity/PacketData.h"
#include "engine/Attempt.h"
#include "services/wallet/FundService.h"
#include "shell/entry/PacketQueue.h"
#include "support/QuickTime.h"

struct PacketTest : OfferFixture {
  static constexpr const char* kPopup = "PopPacketPage";
  static constexpr const char* kDrawPath = "/activity-api/packet/luckyDraw";

  // Lets the server create the packet and builds the entry from its two ids alone, so an amount
  // seen on the screen has to come from the server. Tests cast the entry to GrabPacketUnitData for
  // both kinds, which is why a GivenPacketUnitData is made by hand where one is needed.
  PacketData::Entry Send(const char* kind, int amount) {
    const JsonValue sent =
        Sandbox.Control("POST", "red-packet", JsonValue::Object({{"kind", kind}, {"amount", amount}}));
    return PacketData::PacketOf(
        {.MessageId = sent["messageId"].ToText(), .PacketId = sent["packetId"].ToText()});
  }
  // The page loads before it has its buttons, so a tap without this wait could hit nothing. A
  // failed ASSERT leaves only this helper, and the calling test goes on.
  void TapSeal() {
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("RobButton") && Screen.Find("CloseButton"); }));
    Tap("RobButton");
  }
};

TEST_F(PacketTest, GivenPacketsOpenOneAfterAnotherAndTheButtonFollows) {
  LogInAsNewPlayer();
  Send("given", 28);
  // An amount of 0 makes the second packet the empty one.
  Send("given", 0);
  // After a deposit its packets are also queued for the next run of entry popups.
  Await(PacketQueue::Refresh());
  // Counts by kind through a projection, so entries of other kinds in the queue do not disturb the
  // number.
  const auto queued = [] {
    return std::ranges::count(PacketData::Instance().PacketUnitDatas, PacketTypeEnum::Given,
                              &PacketUnitData::PacketTypeEnum);
  };
  ASSERT_EQ(queued(), 2);
  const Decimal before = Balance();
  Lobby().OpenPacketGivenWnd("deposit-packets");
  ASSERT_TRUE(Shows("Open red packets X 2"));
  EXPECT_TRUE(Shows("≧ 1,000"));
  SaveAtRest("packet-given");
  Tap("ClaimRewardButton");
  ASSERT_TRUE(Shows("OPEN"));
  SaveAtRest("packet-waiting");
  TapSeal();
  EXPECT_TRUE(Shows("₹ 28"));
  SaveAtRest("packet-prize");
  // Confirming the first prize brings up the second packet in the same popup, without another
  // press on the window's button.
  Tap("PacketConfirmButton");
  TapSeal();
  EXPECT_TRUE(Shows("This one was empty"));
  SaveAtRest("packet-empty");
  Tap("CloseButton");
  EXPECT_TRUE(Closes(kPopup));
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("ClaimRewardButton"); }));
  EXPECT_EQ(Balance(), before + 28);
  // Packets opened from the window must leave the queue too, or the next run of entry popups would
  // offer them again.
  EXPECT_EQ(queued(), 0);
}

TEST_F(PacketTest, TheButtonGoesWhenItsPacketWasOpenedElsewhere) {
  LogInAsNewPlayer();
  const auto packet = std::static_pointer_cast<GrabPacketUnitData>(Send("given", 28));
  Lobby().OpenPacketGivenWnd("deposit-packets");
  ASSERT_TRUE(Shows("Open red packets X 1"));
  // Draws the packet behind the window's back, so its button is out of date when it is tapped. The
  // window has to notice this, remove the button and open no popup.
  Await(ActivityService::PacketLuckyDrawAsync(packet->MessageId, packet->PacketId));
  Tap("ClaimRewardButton");
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("ClaimRewardButton"); }));
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(kPopup));
}

TEST_F(PacketTest, ARefusedPacketCanBeTriedAgainAndNamesTheVipsExtra) {
  LogInAsNewPlayer();
  Dialogs().ShowPopPacketPage(Send("grab", 5));
  // A refusal must leave the seal in place, because the next TapSeal waits for it again.
  Answer(kDrawPath, R"({"code":"500","message":"Too early"})");
  TapSeal();
  EXPECT_TRUE(Shows("Too early"));
  AnswerData(kDrawPath, R"({"amount":1234567.5,"vipId":"Gold","bonus":3})");
  UseSmallScreenInPortuguese();
  TapSeal();
  EXPECT_TRUE(Shows("+3"));
  // The condition is never true, so this is a plain pause before the picture is taken.
  WaitUntil([] { return false; }, 1000);
  SaveAtRest("packet-small");
}

TEST_F(PacketTest, WhatItHeldIsToldWithWhereItLies) {
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  LogInAsNewPlayer();
  // The guide of the bonus wallet would cover the next packet, so it counts as seen.
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  for (const char* model : {"FREEZE_AND_BONUS_AUDIT", "WITHDRAWAL_AUDIT"}) {
    ChangeSite(JsonValue::Object({{"withdrawAuditModel", model}}));
    // Asks the site's own data whether bonuses are frozen, and every expectation below follows
    // that answer. A frozen prize leaves the balance as it was, a free one adds 28.
    const bool freezes = LobbyGameListData::Instance().FreezesBonuses();
    const Decimal before = Balance();
    Dialogs().ShowPopPacketPage(Send("grab", 28));
    TapSeal();
    ASSERT_TRUE(Shows("₹ 28"));
    EXPECT_TRUE(Shows(freezes ? "in your bonus wallet" : "in your balance")) << model;
    EXPECT_EQ(Balance(), before + (freezes ? 0 : 28));
    SaveAtRest(freezes ? "packet-frozen" : "packet-free");
    Tap("PacketViewButton");
    EXPECT_TRUE(Reaches(freezes ? "FreezeBonusWnd" : "AccountDetailWnd"));
    ASSERT_TRUE(Closes(kPopup));
    // Whatever the page behind the view button has opened would cover the packet of the next
    // round.
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(PacketTest, EachOfSeveralLeadsToWhereItsOwnMoneyLies) {
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  LogInAsNewPlayer();
  const JsonValue sent = Sandbox.Control("POST", "manual-reward", JsonValue::Object({{"amount", 40}}));
  const auto reward = std::make_shared<RewardPacketUnitData>();
  reward->RecordId = sent["recordId"].ToText();
  reward->Amount = 40;
  // Hands out the reward on the first call and nullptr from then on, which ends the row of
  // packets. The flag lives in the lambda itself, hence mutable.
  Dialogs().ShowPopPacketPage(Send("grab", 28), [reward, isShown = false]() mutable -> PacketData::Entry {
    return std::exchange(isShown, true) ? nullptr : reward;
  });
  TapSeal();
  ASSERT_TRUE(Shows("in your bonus wallet"));
  Tap("PacketConfirmButton");
  TapSeal();
  // The site freezes bonuses, yet this reward lies in the balance, so the page must decide for
  // each packet and not once for the site.
  ASSERT_TRUE(Shows("in your balance"));
  Tap("PacketViewButton");
  // The bonus wallet may have no card for money of the staff, but the transactions list it.
  EXPECT_TRUE(Reaches("AccountDetailWnd"));
  EXPECT_TRUE(Shows("40"));
}

TEST_F(PacketTest, ItStaysWhileItIsBeingOpened) {
  LogInAsNewPlayer();
  Dialogs().ShowPopPacketPage(Send("grab", 5), {}, CountClosing());
  // The delay keeps the first draw unanswered while the second tap on the seal and the one in the
  // corner arrive. Neither may send another request or close the page.
  Sandbox.AddFault(JsonValue::Object({{"path", kDrawPath}, {"delay", 500}}));
  TapSeal();
  Tap("RobButton");
  Screen.Finger.Tap(QPointF(5, 5));
  EXPECT_TRUE(Shows("₹ 5"));
  EXPECT_EQ(Sandbox.RequestCount(kDrawPath), 1);
  EXPECT_EQ(Closings, 0);
}

TEST_F(PacketTest, AnUnansweredOpeningEndsWithThePacketThatItOpened) {
  LogInAsNewPlayer();
  const auto grab = std::static_pointer_cast<GrabPacketUnitData>(Send("grab", 5));
  const auto sent = std::static_pointer_cast<GrabPacketUnitData>(Send("given", 5));
  const auto given = std::make_shared<GivenPacketUnitData>();
  given->MessageId = sent->MessageId;
  given->PacketId = sent->PacketId;
  // The connection is cut during the draw, so the page learns no result. It must close by itself
  // and report that once, for both types of packet.
  Sandbox.AddFault(JsonValue::Object({{"path", kDrawPath}, {"close", true}}));
  for (const PacketData::Entry& packet : {PacketData::Entry(grab), PacketData::Entry(given)}) {
    Closings = 0;
    Dialogs().ShowPopPacketPage(packet, {}, CountClosing());
    TapSeal();
    EXPECT_TRUE(Closes(kPopup));
    EXPECT_EQ(Closings, 1);
  }
}

TEST_F(PacketTest, ASilentServerCoversThePageForAMomentAndTakesNoPacketAway) {
  LogInAsNewPlayer();
  for (const int amount : {28, 5}) Send("given", amount);
  Await(PacketQueue::Refresh());
  // A reference, so that the later size checks see the live queue and not a copy of it.
  auto& queue = PacketData::Instance().PacketUnitDatas;
  // With the other kinds gone, the exact size of the queue tells whether a packet was lost.
  std::erase_if(queue, [](const auto& packet) { return packet->PacketTypeEnum != PacketTypeEnum::Given; });
  ASSERT_EQ(queue.size(), 2);
  const QString path = "/activity-api/packet/info/givenPacket/deposit-packets";
  const Decimal before = Balance();
  // Silence comes in two forms: an answer that takes far longer than the page may wait, and a
  // connection that is cut.
  for (const JsonValue& fault : {JsonValue::Object({{"path", path}, {"delay", 30'000}}),
                                 JsonValue::Object({{"path", path}, {"close", true}})}) {
    Sandbox.AddFault(fault);
    // The count runs on over both rounds, so each one compares with its own start.
    const int asked = Sandbox.RequestCount(path);
    const QuickTime time;
    ASSERT_TRUE(Quietly([&] { return PacketQueue::ShowAll(CountClosing()); }));
    // The limit is half of the delay of 30 seconds, so the page must have given up by itself and
    // not have waited for the answer.
    EXPECT_LT(time.SecondsUntil([&] { return Closings > 0 && !Dialogs().CheckOpenDialogWnd(kPopup); }), 15);
    EXPECT_EQ(std::exchange(Closings, 0), 1);
    // A page that failed to load must not use up its packets, or the player would lose them. Both
    // have to be in the queue for the next ShowAll.
    EXPECT_TRUE(WaitUntil([&] { return queue.size() == 2; }, 500));
    EXPECT_GT(Sandbox.RequestCount(path), asked);
    Sandbox.ClearFaults();
  }
  // A game clears the popups, also one that is still loading.
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"delay", 1000}}));
  ASSERT_TRUE(Quietly([] { return PacketQueue::ShowAll(); }));
  ASSERT_TRUE(WaitUntil([&] { return Dialogs().CheckOpenDialogWnd(kPopup); }));
  Dialogs().ClearAllPopupDialog();
  EXPECT_TRUE(WaitUntil([&] { return queue.size() == 2; }));
  Sandbox.ClearFaults();

  ASSERT_TRUE(PacketQueue::ShowAll());
  for (int packet = 0; packet < 2; ++packet) {
    TapSeal();
    Tap("PacketConfirmButton");
  }
  EXPECT_TRUE(Closes(kPopup));
  // Both packets that survived the failures are paid now, 28 + 5 = 33.
  EXPECT_EQ(Balance(), before + 33);
  EXPECT_TRUE(queue.empty());
}

TEST_F(PacketTest, APacketThatThePlayerHasTappedAlsoOpensOnASlowLine) {
  LogInAsNewPlayer();
  const PacketData::Entry packet = Send("grab", 5);
  const QString path = "/activity-api/packet/info/grabPacket/packet-rain";
  for (const JsonValue& fault : {JsonValue::Object({{"path", path}, {"delay", 800}}),
                                 JsonValue::Object({{"path", path}, {"close", true}})}) {
    Sandbox.AddFault(fault);
    const QuickTime time;
    Dialogs().ShowPopPacketPage(packet, {}, CountClosing());
    // Ends with whichever comes first, the closing or the seal, and the next line checks that it
    // was the right one for this fault.
    time.SecondsUntil([&] { return Closings > 0 || Screen.Find("RobButton"); });
    // Compares a count with a bool: the delayed reply must give 0 closings, the cut connection
    // exactly 1.
    EXPECT_EQ(Closings, fault["close"].ToBool());
    // This packet was shown directly and did not come from the queue, so a failure must not put it
    // there.
    EXPECT_TRUE(PacketData::Instance().PacketUnitDatas.empty());
    Dialogs().ClearAllPopupDialog();
    Sandbox.ClearFaults();
  }
}

TEST_F(PacketTest, TheWindowOpensAPacketThatCanBeGrabbedNow) {
  LogInAsNewPlayer();
  Send("grab", 5);
  Lobby().OpenPacketGrabWnd("packet-rain");
  ASSERT_TRUE(Shows("Ends in"));
  SaveAtRest("packet-grab");
  Tap("GrabButton");
  TapSeal();
  EXPECT_TRUE(Shows("₹ 5"));
  Tap("PacketConfirmButton");
  // A window that is still loading has no GrabButton either, so Hero has to be there as well.
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("Hero") && !Screen.Find("GrabButton"); }));
}

TEST_F(PacketTest, TheWindowWaitsForAPacketThatTheServerOpensLate) {
  LogInAsNewPlayer();
  // The hours from 0 to 24 cover the whole day, so the result does not depend on when the test
  // runs. Only the countdown changes between the two answers.
  const QString trigger = R"([{"messageId":"packet-rain","packetId":"p","display":true,"conditionStatus":true,
      "startTime":[0,0],"endTime":[24,0],"countdown":%1}])";
  AnswerData("/activity-api/packet/grabTrigger", trigger.arg(1));
  Lobby().OpenPacketGrabWnd("packet-rain");
  ASSERT_TRUE(Shows(TextOf("PacketOpensIn")));
  EXPECT_FALSE(Screen.Find("GrabButton"));
  // Nothing is tapped after this, so the window has to ask again by itself to find the countdown
  // at 0.
  AnswerData("/activity-api/packet/grabTrigger", trigger.arg(0));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("GrabButton"); }));
}

TEST_F(PacketTest, APacketForDepositorsIsOfferedOnlyToWhomADepositHelps) {
  LogInAsNewPlayer();
  AnswerData("/activity-api/packet/grabTrigger", R"([{"messageId":"packet-rain","packetId":"p","display":true,
      "firstRecharge":true,"startTime":[0,0],"endTime":[24,0]}])");
  Lobby().OpenPacketGrabWnd("packet-rain");
  Tap("GrabButton");
  ASSERT_TRUE(Shows(TextOf("PacketTopUpCompleted")));
  Tap("ComfirmBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  Deposit(100);
  // Without this the activity could still come from a cache filled before the deposit.
  ServiceCaches::Clear();
  Await(ActivityData::Instance().GetActivityInfo());
  Tap("BackButton");
  ASSERT_TRUE(Reaches("PacketGrabWnd"));
  // After the deposit another one would not help this player, so the offer has to be gone when he
  // comes back.
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("Hero") && !Screen.Find("GrabButton"); }));
}

TEST_F(PacketTest, ADepositThatIsConfirmedBehindTheWindowOpensThePacket) {
  LogInAsNewPlayer();
  const QString trigger = R"([{"messageId":"packet-rain","packetId":"p","display":true,"firstRecharge":true,
      "conditionStatus":%1,"startTime":[0,0],"endTime":[24,0]}])";
  AnswerData("/activity-api/packet/grabTrigger", trigger.arg("false"));
  Lobby().OpenPacketGrabWnd("packet-rain");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("GrabButton"); }));
  Deposit(100);
  // The window stays open while the condition turns true, so the tap must follow the refreshed
  // data and lead to the packet, not to the deposit prompt.
  AnswerData("/activity-api/packet/grabTrigger", trigger.arg("true"));
  Await(ActivityData::Instance().GetActivityInfo());
  Await(PacketQueue::Refresh());
  Tap("GrabButton");
  EXPECT_TRUE(Opens(kPopup));
}

TEST_F(PacketTest, AVisitorIsAskedToLogInAndFindsThePacketAgain) {
  Dialogs().ShowPopPacketPage(PacketData::PacketOf({.MessageId = "packet-rain"}));
  TapSeal();
  ASSERT_TRUE(Opens("PopLoginAndRegister"));
  // The page steps aside for the login and must return when that is closed, still sealed and
  // without a draw request.
  EXPECT_FALSE(Screen.Find("RobButton"));
  Tap("CloseButton");
  EXPECT_TRUE(Shows("OPEN"));
  EXPECT_EQ(Sandbox.RequestCount(kDrawPath), 0);
}

TEST_F(PacketTest, APacketOfAnEndedActivityIsPassedOver) {
  Dialogs().ShowPopPacketPage(PacketData::PacketOf({.MessageId = "ended"}), {}, CountClosing());
  // A skipped packet must still report its closing, since whoever waits for it could not go on
  // otherwise, and it must not leave the loading cover behind.
  EXPECT_TRUE(WaitUntil([&] { return Closings == 1 && !UILoading::Current()->IsShow(); }));
}

TEST_F(PacketTest, ARewardByHandShowsItsAmountAlsoWhenItIsPaidLater) {
  LogInAsNewPlayer();
  for (const int amount : {11, 22}) {
    Sandbox.Control(
        "POST", "manual-reward",
        JsonValue::Object({{"amount", amount}, {"popUpTypeAfterClose", "EVERY_TIME_ENTER_HOME_PAGE"}}));
  }
  Await(PacketData::Instance().GetRewardInfoAsync());
  // The title exists in one language that is not the player's, and he must see it all the same.
  static_cast<RewardPacketUnitData&>(*PacketData::Instance().PacketUnitDatas.at(0)).i18NUnitTitles = {
      {"zh_CN", "Only this"}};
  ASSERT_TRUE(PacketQueue::ShowAll());
  EXPECT_TRUE(Shows("Only this"));
  // The server accepts the request but does not pay yet. The page still names ₹ 11, while the
  // balance stays and no button leads to the money.
  AnswerData("/fund-api/playerWalletManual/reward", "false");
  const Decimal before = Balance();
  TapSeal();
  EXPECT_TRUE(Shows(TextOf("PacketEveryTimeEnterHomePageTip")));
  EXPECT_TRUE(Shows("₹ 11"));
  SaveAtRest("packet-paid-later");
  // The money lies nowhere yet.
  EXPECT_FALSE(Screen.Find("PacketViewButton") || Screen.Find("TermsText"));
  EXPECT_EQ(Balance(), before);
  Tap("PacketConfirmButton");

  // The second reward is to be paid at once, so the balance grows by 22 and not by 33.
  Sandbox.ClearFaults();
  TapSeal();
  EXPECT_TRUE(Shows("₹ 22"));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("PacketViewButton"); }));
  Tap("PacketConfirmButton");
  EXPECT_TRUE(Closes(kPopup));
  EXPECT_EQ(Balance(), before + 22);
  EXPECT_TRUE(PacketData::Instance().PacketUnitDatas.empty());
}

TEST_F(PacketTest, ARewardThatWasReceivedElsewhereComesUpOnlyOnce) {
  LogInAsNewPlayer();
  Sandbox.Control("POST", "manual-reward",
                  JsonValue::Object({{"amount", 11}, {"popUpTypeAfterClose", "EVERY_TIME_ENTER_HOME_PAGE"}}));
  Await(PacketData::Instance().GetRewardInfoAsync());
  const auto reward =
      std::static_pointer_cast<RewardPacketUnitData>(PacketData::Instance().PacketUnitDatas.at(0));
  // Collects the reward while its entry is still queued. The page can only close then, and the
  // entry must go with it, so that the last ShowAll finds nothing to show.
  ASSERT_TRUE(Await(FundService::RewardAsync(reward->RecordId))->IsSuccess());
  ASSERT_TRUE(PacketQueue::ShowAll());
  TapSeal();
  EXPECT_TRUE(Closes(kPopup));
  EXPECT_TRUE(PacketData::Instance().PacketUnitDatas.empty());
  EXPECT_FALSE(PacketQueue::ShowAll());
}

TEST_F(PacketTest, AWindowDoesWithoutTheActivitysDetail) {
  // The window must still name its ₹ 88 when the request for the detail fails.
  Answer(kDetailPath, R"({"code":"500","message":"No detail"})");
  Lobby().OpenPacketGrabWnd("packet-rain");
  EXPECT_TRUE(Shows("₹ 88"));
}

TEST_F(PacketTest, APrizeThatComesAfterANewLoginIsToldWithoutItsEnvelope) {
  LogInAsNewPlayer();
  const JsonValue given = Sandbox.Control("POST", "manual-reward", JsonValue::Object({{"amount", 40}}));
  const auto reward = std::make_shared<RewardPacketUnitData>();
  reward->RecordId = given["recordId"].ToText();
  reward->Amount = 40;
  // Each case names the path its own kind is opened through, so that the delay hits the right
  // request.
  const std::tuple<PacketData::Entry, QString, QString> cases[] = {
      {Send("grab", 28), kDrawPath, "₹ 28"}, {reward, "/fund-api/playerWalletManual/reward", "₹ 40"}};
  for (const auto& [packet, path, prize] : cases) {
    Dialogs().ShowPopPacketPage(packet);
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"delay", 1000}}));
    TapSeal();
    // The login must come while the prize is under way. Without this wait it could overtake the
    // request.
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) == 1; }));
    LogIn("9000000002");
    // The new login takes the packet's page away, so the prize has to be told in the ordinary
    // bonus popup.
    EXPECT_TRUE(Opens("PopupActivityBonus"));
    EXPECT_TRUE(Shows(prize));
    Dialogs().ClearAllPopupDialog();
  }
}
