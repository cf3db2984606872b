/*
 * Checks the group of floating buttons in the lobby: which of them the site's entries and the
 * player's data call for, what they show and where a tap leads. Configure puts entries into the
 * site's data and has the group rebuild itself, Keys reads the result, and Press wakes the group
 * and taps a button. Rewards and packets are either written straight into ActivityData or created
 * in the sandbox and then fetched. Pages load the same data by themselves, so a test has to set it
 * after they have finished. Some tests wait for real countdowns.
 */
#include "app/PrefabSheetLibrary.h"
#include "data/PreferenceData.h"
#include "data/WebSocketEventManager.h"
#include "data/activity/ActivityData.h"
#include "data/activity/PacketData.h"
#include "engine/OutsideAddress.h"
#include "services/ServiceCaches.h"
#include "services/activity/ActivityInfo.h"
#include "services/activity/offers/UnclaimedBonuses.h"
#include "shell/entry/PacketQueue.h"
#include "shell/entry/PopupProcess.h"
#include "shell/floating/FloatingActionButtonManager.h"
#include "shell/floating/WaitingRewards.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/floating/UICollapseButtonDraggableChild.h"
#include "ui/loading/UILoading.h"

namespace {

// The keys of the built-in buttons, which the site's entries call "activityReward", "gifts" and
// "bonus", in this order.
const QString kRewards = "EventAndRewardNotifications";
const QString kPacket = "SurprisePack";
const QString kRookie = "NewcomerBonus";

PopupLayerModel BuiltIn(const char* kind) {
  return {.Collapse = true, .CollapseButtonType = "fixed", .Status = true, .CollapseFixedButton = kind};
}

// The button's key follows from the link: the id if there is one, such as "vip", otherwise the
// name of the window it leads to, such as "DepositWnd".
PopupLayerModel LinkTo(LinkTarget target, ActivityType type = ActivityType::None, const QString& id = {}) {
  return {.Status = true,
          .LinkType = LinkType::InnerLink,
          .LinkTarget = target,
          .LinkTargetType = type,
          .LinkTargetId = id};
}

struct FloatingActionButtonsTest : PlayFixture {
  FloatingActionButtonsTest() {
    QFile sheet(SourcePath("assets/sheets/PrefabSheet.json"));
    (void)sheet.open(QIODevice::ReadOnly);
    PrefabSheetLibrary::Instance().SetPrefabSheetData(sheet.readAll(), "Skin_BlueBlack");
    // A constructor can't use ASSERT_TRUE, which returns from the function, so a missing group is
    // reported by throwing. Without the group, Manager() would have nothing to dereference.
    if (!WaitUntil([] { return FloatingActionButtonManager::Instance(); }))
      throw std::runtime_error("no group");
  }
  ~FloatingActionButtonsTest() override {
    // The sheet and the launcher are static and outlive the fixture. A launcher set by a test also
    // refers to that test's local variables.
    PrefabSheetLibrary::PrefabSheetData.clear();
    OutsideAddress::SetLauncher({});
  }

  static FloatingActionButtonManager& Manager() { return *Dialogs().FloatingActionButtonManagerInstance(); }
  static UICollapseButtonDraggable& Group() { return *Manager().CollapseButtonDraggable; }
  // Replaces all entries at once. The group is rebuilt before this returns, so Keys can be read
  // without waiting.
  static void Configure(std::vector<PopupLayerModel> entries) {
    LobbyGameListData::Instance().SiteData->PopupLayer = std::move(entries);
    Manager().UpdateDataCallBack();
  }
  static QStringList Keys() {
    QStringList keys;
    for (const auto& unit : Group().UnitList)
      if (!unit->IsClear()) keys << unit->Key();
    return keys;
  }
  // The key must be among Keys(). The position is counted without the clear units, so it fits
  // UnitList as long as those stand behind the ones in use.
  static UICollapseButtonDraggableChild& Unit(const QString& key) {
    return *Group().UnitList.at(Keys().indexOf(key));
  }
  // A resting group doesn't show its buttons, so it is woken first, and the tap waits until the
  // button is visible. The point is given within the button and mapped to the scene. A failed
  // ASSERT_TRUE leaves only this helper, and the test goes on, so the callers check where the tap
  // has led.
  void Press(const QString& key) {
    Group().Wake();
    ASSERT_TRUE(WaitUntil([&] { return Keys().contains(key) && Unit(key).Object()->isVisible(); }));
    Screen.Finger.Tap(Unit(key).Object()->mapToScene({42, 30}));
  }
  static void Pass(int milliseconds) { Await(Delay(milliseconds)); }
  // Replaces both lists of rewards in memory without asking the sandbox, so the amounts last until
  // the data is next loaded.
  static void SetRewards(std::vector<BonusMessage> normal, std::vector<BonusMessage> limited = {}) {
    ActivityData::Instance().ActivityAndUnReceiveBonusData =
        ActivityAndUnReceiveBonusData{.UnReceiveAllBonusRecordResult = UnReceiveAllBonusRecordResult{
                                          std::move(normal), std::move(limited)}};
  }
};

}  // namespace

TEST_F(FloatingActionButtonsTest, TheBuiltInOnesShowWhatWaitsForEachPlayer) {
  // The entries go through the site's JSON here rather than through Configure, so reading them is
  // tested as well.
  JsonValue buttons = JsonValue::Array();
  for (const char* kind : {"activityReward", "gifts", "bonus"}) {
    buttons.Append(JsonValue::Object({{"status", true},
                                      {"collapse", true},
                                      {"collapseButtonType", "fixed"},
                                      {"collapseFixedButton", kind}}));
  }
  ChangeSite(JsonValue::Object({{"popupLayer", buttons}}));
  Manager().UpdateDataCallBack();
  // No reward waits for a visitor, so that button is missing although the site asks for it.
  EXPECT_EQ(Keys(), (QStringList{kPacket, kRookie}));
  EXPECT_FALSE(Group().IsResting());
  Press(kPacket);
  ASSERT_TRUE(Reaches("PacketGrabWnd"));
  EXPECT_TRUE(Group().IsResting());
  Save("lobby/floating_buttons-at-rest");
  // The button of the window that is open is left out, and it comes back with the home page.
  EXPECT_EQ(Keys(), QStringList{kRookie});

  LogInAsNewPlayer();
  Sandbox.Control("POST", "reward", JsonValue::Object({{"id", "daily-loss"}, {"amount", 1250}}));
  Sandbox.Control("POST", "red-packet", JsonValue::Object({{"kind", "grab"}}));
  // The reward and the packet were created in the sandbox behind the client's back. Replies kept
  // from before would not contain them.
  ServiceCaches::Clear();
  Await(ActivityData::Instance().GetActivityHomeDataAsync(""));
  Lobby().BackToLobbyHomeWnd();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  ASSERT_EQ(Keys(), (QStringList{kRewards, kPacket, kRookie}));
  EXPECT_FALSE(Group().IsResting());
  EXPECT_EQ(Unit(kRewards).ContentText->Text(), "₹ 1,250");
  EXPECT_EQ(Unit(kRewards).NumberReddotText->Text(), "1");
  for (const QString& key : Keys())
    EXPECT_TRUE(WaitUntil([&] { return Unit(key).Object()->property("moves").toBool(); })) << qPrintable(key);
  Group().Wake();
  Save("lobby/floating_buttons");

  Tap("Handle");
  EXPECT_TRUE(Screen.Find("HandleReddot"));
  Tap("Handle");
  // The popup of rewards opens even without this reply.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/activity/unReceiveTip"}, {"body", "<html>"}}));
  // A kept reply would hide the fault that was just added.
  ServiceCaches::Clear();
  for (const auto& [key, popup] : {std::pair(kRewards, DialogManager::PopupEventAndRewardTipsAssetsName),
                                   {kPacket, DialogManager::PopPacketPageAssetsName}}) {
    Press(key);
    EXPECT_TRUE(Opens(popup));
    // The popup has to go before the next button can be tapped.
    Dialogs().ClearAllPopupDialog();
  }
  Press(kRookie);
  EXPECT_TRUE(Reaches("RookieWnd"));
}

TEST_F(FloatingActionButtonsTest, TheButtonForCustomerServiceLeavesTheirAmountsFree) {
  LogIn();
  AwaitHome();
  SetRewards({{.amount = 12500, .recordId = "12", .walletType = WalletType::WALLET}});
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("FBACustomService"); }));
  const QQuickItem& service = *Screen.Find("FBACustomService");
  for (const QSize size : {QSize(320, 568), {390, 640}, {390, 720}, {390, 844}, {1366, 768}}) {
    Resize(size);
    std::vector<PopupLayerModel> entries = {BuiltIn("activityReward")};
    // The reward's entry stays last while each round puts another link before it, so the sixth
    // round has five links above the amount. The numbers serve as links and keep the keys apart.
    for (int count = 1; count <= 6; ++count) {
      Configure(entries);
      entries.insert(entries.begin(), {.Collapse = true,
                                       .Status = true,
                                       .LinkType = LinkType::CustomLink,
                                       .Link = QString::number(count)});
      // The player has to open them himself.
      if (Group().IsResting()) continue;
      const TextItem& amount = *Unit(kRewards).ContentText;
      // The lower edge of the amount may touch the top of the service button but not go below it.
      EXPECT_LE(amount.mapToScene({0, amount.height()}).y(), service.y()) << size.width() << ' ' << count;
    }
  }
}

TEST_F(FloatingActionButtonsTest, APushedRewardShowsAtOnce) {
  LogInAsNewPlayer();
  Configure({BuiltIn("activityReward")});
  EXPECT_EQ(Unit(kRewards).ContentText->Text(), "");
  Sandbox.Control("POST", "reward", JsonValue::Object({{"id", "daily-loss"}, {"amount", 40}}));
  // The event names the kind of reward but no amount, so the 40 can only appear once the client
  // has asked for its rewards again.
  Lobby().PlayWebSocketEvent("un_receive_bonus",
                             R"({"activityType": "profit_loss", "walletType": "wallet"})");
  EXPECT_TRUE(WaitUntil([&] { return Unit(kRewards).ContentText->Text() == "₹ 40"; }));
}

TEST_F(FloatingActionButtonsTest, ARewardIsNewsUntilItsOwnIdHasBeenSeen) {
  const BonusMessage single{.amount = 5, .recordId = "12", .walletType = WalletType::WALLET};
  const BonusMessage several{.amount = 300, .walletType = WalletType::JACKPOT, .recordIdList = {"7", "8"}};
  const BonusMessage live{.amount = 9, .recordId = "3", .walletType = WalletType::Live};
  // A message, the stored list of seen ids, and whether the message is news. Ids count only as a
  // whole: "12" is not covered by "123" or "11-12", nor are "7" and "8" by "78". Of several ids,
  // one that was seen is enough. A list that can't be read counts as empty. Live rewards and
  // messages without an id are never news.
  const std::tuple<BonusMessage, const char*, bool> cases[] = {{single, "[]", true},
                                                               {single, R"(["12"])", false},
                                                               {single, R"(["1","123"])", true},
                                                               {single, "not a list", true},
                                                               {several, R"(["8"])", false},
                                                               {single, R"(["11-12"])", true},
                                                               {live, "[]", false},
                                                               {BonusMessage{}, "[]", false},
                                                               {several, R"(["78"])", true},
                                                               {BonusMessage{.messageId = "12"}, "[]", true}};
  for (const auto& [message, seen, isNews] : cases) {
    PreferenceData::SetOwnText(PreferenceData::PopupEventAndRewardNormalKey, seen);
    SetRewards({message});
    EXPECT_EQ(FloatingActionButtonManager::CheckRewardReddot(), isNews) << seen;
  }
  // Each of the two lists of rewards has its own ids that the player has seen.
  PreferenceData::SetOwnText(PreferenceData::PopupEventAndRewardNormalKey, R"(["12","7"])");
  SetRewards({single, live}, {several});
  LobbyGameListData::Instance().CurrencyName = "Gems";
  EXPECT_TRUE(WaitingRewards::Now().HasUnseen);
  // Each wallet has its own line and currency. The 9 of the live reward is left out, or the first
  // line would read 14.
  EXPECT_EQ(WaitingRewards::Now().Text(), "₹ 5\n300 Gems");
  EXPECT_EQ(WaitingRewards::Now().Count, 3);
}

TEST_F(FloatingActionButtonsTest, TheNewcomersBonusShowsOnlyWhileItCanBeHad) {
  // Once the player has deposited, the button stays only if the condition is met. Having applied
  // or reached the limit hides it, even while the offer is active.
  const std::pair<RookieConfigInfo, bool> cases[] = {
      {{.IsActive = true}, true},
      {{.IsActive = true, .HasRecharged = true, .IsConditionMet = true}, true},
      {{.IsActive = true, .HasRecharged = true}, false},
      {{.IsActive = true, .HasApplied = true}, false},
      {{.IsActive = true, .HasLimitReached = true}, false},
      {{}, false}};
  for (const auto& [config, isShown] : cases) {
    ActivityData::Instance().ActivityInfoData = ActivityInfoData{.RookieConfigData = config};
    // The kind that nobody knows is there in every case and must neither give a button nor disturb
    // the other one.
    Configure({BuiltIn("bonus"), BuiltIn("unheard of")});
    EXPECT_EQ(Keys(), isShown ? QStringList{kRookie} : QStringList());
  }
}

TEST_F(FloatingActionButtonsTest, APacketCountsDownAndThenPopsUp) {
  LogInAsNewPlayer();
  Sandbox.Control("POST", "red-packet", JsonValue::Object({{"kind", "grab"}, {"seconds", 2}}));
  Await(ActivityData::Instance().GetPacketGrabTriggerAsync());
  // Today's packet is left out, since it would come first.
  ActivityData::Instance().PacketGrabTriggerDataList.resize(1);
  Configure({BuiltIn("gifts")});
  EXPECT_TRUE(Unit(kPacket).CountdownText->IsRunning());
  // This has to be checked within the two seconds of the countdown. After that the popup opens by
  // itself, without a tap.
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(DialogManager::PopPacketPageAssetsName));
  EXPECT_TRUE(Opens(DialogManager::PopPacketPageAssetsName));
}

TEST_F(FloatingActionButtonsTest, APacketThatWasOpenedAfterAnotherDoesntPopUpAgain) {
  const QString popup = DialogManager::PopPacketPageAssetsName;
  LogInAsNewPlayer();
  PacketData::Instance().ClearAll();
  Sandbox.Control("POST", "red-packet", JsonValue::Object({{"kind", "given"}, {"amount", 5}}));
  Sandbox.Control("POST", "red-packet",
                  JsonValue::Object({{"kind", "grab"}, {"amount", 28}, {"seconds", 2}}));
  Await(PacketQueue::Refresh());
  auto& triggers = ActivityData::Instance().PacketGrabTriggerDataList;
  // Only the packet that counts down stays among the triggers, and below only the given one stays
  // in the queue. The first popup is then the given packet, while the other comes due behind it.
  std::erase_if(triggers, [](const PacketGrabTrigger& each) { return each.Countdown == 0; });
  ASSERT_EQ(triggers.size(), 1);
  std::erase_if(PacketData::Instance().PacketUnitDatas,
                [](const PacketData::Entry& each) { return each->PacketTypeEnum != PacketTypeEnum::Given; });
  Configure({BuiltIn("gifts")});
  ASSERT_TRUE(PacketQueue::ShowAll() && Opens(popup));
  // The list was cut to one entry, so its growth shows that the countdown has ended and the
  // triggers were fetched anew while the popup was still open.
  ASSERT_TRUE(WaitUntil([] { return ActivityData::Instance().PacketGrabTriggerDataList.size() > 1; }));
  // Opens the packets one after another until the popup closes. The limit of three keeps a popup
  // that stays open from holding the test here for ever, and the check after the loop reports it.
  for (int packet = 0; packet < 3 && Dialogs().CheckOpenDialogWnd(popup); ++packet) {
    Tap("RobButton");
    Tap("PacketConfirmButton");
  }
  ASSERT_TRUE(Closes(popup));
  // Waits a full second for a popup that must not come, since a single look could be too early.
  EXPECT_FALSE(WaitUntil([&] { return Dialogs().CheckOpenDialogWnd(popup); }, 1000));
  // Popups take turns. If the packets had not given theirs back, this callback would not be run.
  bool isNextOneServed = false;
  PopupProcess::ShowInTurn([&](PopupProcess::Action) { isNextOneServed = true; });
  EXPECT_TRUE(WaitUntil([&] { return isNextOneServed; }));
}

TEST_F(FloatingActionButtonsTest, APacketThatTheServerOpensLatePopsUpOnceItIsOpen) {
  LogInAsNewPlayer();
  const char* const path = "/activity-api/packet/grabTrigger";
  // Makes the server answer with one packet. The earlier fault is removed first, so that just the
  // new answer applies. The countdown is a point in time on the clock's own scale, and 0 stands
  // for a packet that is open.
  const auto announce = [&](int64_t countdown) {
    const QString trigger = R"({"code":"200","data":[{"messageId":"packet-rain","packetId":"p","display":true,
        "conditionStatus":true,"startTime":[0,0],"endTime":[24,0],"countdown":%1}]})";
    Sandbox.ClearFaults();
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", trigger.arg(countdown)}}));
  };
  // The packet's time comes while the player is here, or had come by the device's clock when he logged in.
  for (const int seconds : {2, -60}) {
    SCOPED_TRACE(seconds);
    PacketData::Instance().ClearAll();  // as after a login: he hasn't seen the packet yet
    announce((Clock::Instance().Now() + std::chrono::seconds(seconds)).time_since_epoch().count());
    Await(ActivityData::Instance().GetPacketGrabTriggerAsync());
    Configure({BuiltIn("gifts")});
    // One more request than now shows that the client has asked again after the time came. The
    // server still names a time rather than 0, so nothing may open, even where that time was a
    // minute ago. Once it answers 0, the popup must follow without a tap or a push.
    const int asked = Sandbox.RequestCount(path);
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) > asked; }));
    EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 700));
    announce(0);
    EXPECT_TRUE(Opens(DialogManager::PopPacketPageAssetsName));
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(FloatingActionButtonsTest, WhatAPushBringsHasItsButtonAtOnce) {
  LogInAsNewPlayer();
  Pass(2600);  // a new lobby builds its floating buttons a second time after a while
  // The data is emptied only after that second build, so that the buttons can come from nothing
  // but the pushes.
  ActivityData::Instance().PacketGrabTriggerDataList.clear();
  ActivityData::Instance().ActivityInfoData = ActivityInfoData{};
  Configure({BuiltIn("gifts"), BuiltIn("bonus")});
  EXPECT_EQ(Keys(), QStringList());
  // The event carries no data, so the packet behind the button has to be fetched.
  Lobby().PlayWebSocketEvent("grab_packet", "{}");
  EXPECT_TRUE(WaitUntil([] { return Keys() == QStringList{kPacket}; }));
  Lobby().PlayWebSocketEvent(WebSocketEventManager::EventDEPOSIT_SUCCESS_BURIAL_POINT, "[]");
  EXPECT_TRUE(WaitUntil([] { return Keys() == (QStringList{kPacket, kRookie}); }));
}

TEST_F(FloatingActionButtonsTest, APacketThatIsNotEarnedYetTellsHowToEarnIt) {
  LogInAsNewPlayer();
  // Set before Configure, so the group is built with the packet not yet earned. The tap must then
  // show the hint rather than lead to the packet's window.
  ActivityData::Instance().PacketGrabTriggerDataList.at(0).FirstRecharge = true;
  Configure({BuiltIn("gifts")});
  Press(kPacket);
  EXPECT_TRUE(Shows(TextOf("PacketTopUpCompleted")));
  Dialogs().ClearAllPopupDialog();

  ActivityData::Instance().PacketGrabTriggerDataList.at(0).FirstRecharge = false;
  Manager().UpdateDataCallBack();
  Press(kPacket);
  EXPECT_TRUE(Reaches("PacketGrabWnd"));

  // A site without offers for newcomers doesn't tell whether the player has deposited. Then his tap opens the
  // packet.
  Lobby().BackToLobbyHomeWnd();
  // The home page and the bars load anew what is set here.
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100); }));
  ActivityData::Instance().ActivityInfoData = ActivityInfoData{};
  ActivityData::Instance().PacketGrabTriggerDataList.at(0).FirstRecharge = true;
  Configure({BuiltIn("gifts")});
  Press(kPacket);
  EXPECT_TRUE(Reaches("PacketGrabWnd"));
}

TEST_F(FloatingActionButtonsTest, LinksLeadOnAndTheirWindowsDoNotPileUp) {
  const QString address = "https://example.test/chat";
  QStringList launched;
  // The comma operator adds the address to the list and then returns true, which tells the caller
  // that the address was opened.
  OutsideAddress::SetLauncher([&](const QUrl& url) { return launched << url.toString(), true; });
  PopupLayerModel off = LinkTo(LinkTarget::Deposit);
  off.Status = false;
  const std::vector<PopupLayerModel> entries = {
      off,
      LinkTo(LinkTarget::Deposit),
      LinkTo(LinkTarget::Jackpot),
      LinkTo(LinkTarget::None),
      LinkTo(LinkTarget::Activity, ActivityType::VIP, "vip"),
      LinkTo(LinkTarget::Activity, ActivityType::Recommend),
      {.Status = true, .LinkType = LinkType::CustomLink, .Link = address}};
  // The lobby still names the activity that the player has just left. On the home page its button shows all
  // the same.
  Lobby().LastOpenActivityId = "vip";
  Configure(entries);
  // The buttons keep the order of the entries. The entry that is switched off and the link without
  // a target give none, so "DepositWnd" appears once.
  EXPECT_EQ(Keys(), (QStringList{"DepositWnd", "JackpotWnd", "vip", "AgentActivityPage", address}));
  Lobby().LastOpenActivityId.clear();
  Press(address);
  EXPECT_EQ(launched, QStringList{address});

  // A visitor who is asked to log in stays in his window.
  Press("JackpotWnd");
  ASSERT_TRUE(Reaches("JackpotWnd"));
  EXPECT_FALSE(Keys().contains("JackpotWnd"));
  Press("DepositWnd");
  ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  // A change of window that should not happen gets time to show itself before the check.
  Pass(700);
  EXPECT_TRUE(Lobby().IsCurrentWnd("JackpotWnd"));
  Dialogs().ClearAllPopupDialog();

  Lobby().BackToLobbyHomeWnd();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  LogIn();
  Configure(entries);  // as when the home page has loaded the site's data anew
  Press("JackpotWnd");
  ASSERT_TRUE(Reaches("JackpotWnd"));
  Press("DepositWnd");
  ASSERT_TRUE(Reaches("DepositWnd"));
  // Reaching the next window isn't enough: the one before it must also leave the lobby's list,
  // which happens a little later and is therefore waited for.
  EXPECT_TRUE(WaitUntil([&] { return !Lobby().CheckLobbyComponentInstanceDict("JackpotWnd"); }));
  Press("AgentActivityPage");
  ASSERT_TRUE(Reaches("AgentActivityPage"));
  EXPECT_TRUE(WaitUntil([&] { return !Lobby().CheckLobbyComponentInstanceDict("DepositWnd"); }));
  Press("vip");
  EXPECT_TRUE(Reaches("VIPClubWnd"));
}

TEST_F(FloatingActionButtonsTest, TheyStayAwayDuringAGameAndComeBackWithANewLobby) {
  Configure({LinkTo(LinkTarget::Jackpot)});
  Dialogs().ShowAllFAB(false);
  // Loading that ends must not bring back buttons that were hidden for a game.
  UILoading::Current()->Show();
  UILoading::Current()->Cancel();
  EXPECT_FALSE(Unit("JackpotWnd").Object()->isVisible());

  LoadLobby();
  // The new lobby brings a group of its own, and Press would dereference it at once. The entries
  // are not set again, as they are still in the site's data.
  ASSERT_TRUE(WaitUntil([] { return FloatingActionButtonManager::Instance(); }));
  Press("JackpotWnd");
  ASSERT_TRUE(Reaches("JackpotWnd"));
  // The only entry leads to the window that is now open, so no button is left.
  EXPECT_TRUE(Keys().isEmpty());
}
