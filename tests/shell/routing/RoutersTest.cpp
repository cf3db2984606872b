/*
 * Drives the lobby's navigation as a player or a link would and checks which window ends up on
 * top. A test asks for an activity, a tab or a link, then polls until the expected window name or
 * title appears, because windows open asynchronously. Later tests cover requests that can't be
 * met: unknown windows, loaders that throw, lost connections and refusals by the server, each of
 * which has to be told to the player in its own way. The outside launcher and the toast hook are
 * static, so tests put their own functions there to record what would have left the app or been
 * shown.
 */
#include "data/activity/ActivityData.h"
#include "engine/OutsideAddress.h"
#include "services/ServiceCaches.h"
#include "shell/routing/JumpSpecifiedPage.h"
#include "shell/toasts/ToastWnd.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/UIComponent.h"
#include "ui/loading/UILoading.h"

namespace {

struct RoutersTest : PlayFixture {
  // The launcher is static and a test may install a lambda that refers to its own locals, so it is
  // reset before the next test can call it.
  ~RoutersTest() override { OutsideAddress::SetLauncher({}); }

  // Popups go first, then the windows. A failed ASSERT here leaves only this helper and not the
  // calling test, which runs on with the failure recorded.
  void GoHome() {
    Dialogs().ClearAllPopupDialog();
    Lobby().BackToLobbyHomeWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
};

}  // namespace

TEST_F(RoutersTest, EveryListedActivityOpensTheWindowOfItsKind) {
  using enum ActivityType;
  // Each kind maps to the windows that count as correct for it. A kind with two names, such as
  // Profit_Loss, may open either of them, depending on the activity; the last loop of the test
  // then demands that each name was met at least once.
  const std::map<ActivityType, QStringList> windows = {
      {Seven_Day_Bonus, {"SevenDayBonusWnd"}},
      {Day_First_Recharge, {"DayFirstRechargeWnd"}},
      {Profit_Loss, {"ProfitLossWnd", "DailyLossCompensationWnd"}},
      {Profit_Loss_Week, {"WeekLossCompensationWnd"}},
      {Recommend, {"AgentWnd"}},
      {Commission, {"AgentWnd"}},
      {Wheel, {"RouletteWnd"}},
      {VIP, {"VIPClubWnd"}},
      {Rebate_Water, {"RebackWaterWnd"}},
      {Reback_Water, {"RebackWaterWnd"}},
      {AppDownload, {"AppDownloadActivityWnd"}},
      {Custom, {"CustomActivityWnd", "AgentWnd"}},
      {Rookie, {"RookieWnd"}},
      {Three_Recharge_Bonus, {"ThreeRechargeBonusWnd"}},
      {GivenPacket, {"PacketGivenWnd"}},
      {GrabPacket, {"PacketGrabWnd"}},
      {FirstRechargeCashback, {"FirstRechargeCashbackWnd"}},
      {Per_Recharge_Rebate, {"PerRebateWnd"}},
      {Per_Withdraw_Rebate, {"PerRebateWnd"}}};
  // A new player is offered the most activities.
  LogInAsNewPlayer();
  std::set<QString> opened;
  for (const ActivityListData& activity : ActivityData::Instance().LobbyActivityList()) {
    const auto expected = windows.find(activity.Type);
    // Listed kinds that the map doesn't name are passed over and not treated as failures.
    if (expected == windows.end()) continue;
    SCOPED_TRACE(activity.ActivityId.toStdString());
    Lobby().OpenActivityPage(activity.Type, activity.ActivityId);
    // Polls for one of the accepted names, and the name found is recorded afterwards for the check
    // in the other direction.
    ASSERT_TRUE(WaitUntil([&] { return expected->second.contains(Lobby().GetCurrentWndName()); }));
    opened.insert(Lobby().GetCurrentWndName());
    GoHome();
  }
  // Without this check an empty activity list would pass. A name shared by several kinds, such as
  // AgentWnd, is satisfied by any one of them.
  for (const auto& [kind, names] : windows)
    for (const QString& name : names) EXPECT_TRUE(opened.contains(name)) << qPrintable(name);
}

TEST_F(RoutersTest, ALinkToATabLeavesNoWindowBuried) {
  LogIn();
  // The second round repeats the path after a return home, so a deposit window left over from the
  // first round would be met again here.
  for (int round = 0; round < 2; ++round) {
    Lobby().OpenDepositWnd();
    ASSERT_TRUE(Reaches("DepositWnd")) << round;
    JumpSpecifiedPage::JumpInnerPage(LinkTarget::Jackpot, ActivityType::None, {});
    ASSERT_TRUE(Reaches("JackpotWnd"));
    Lobby().OpenLobbyHomeWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
  // Both rounds end at home, so one remaining component means that neither the deposit nor the
  // jackpot window was kept underneath.
  EXPECT_EQ(Lobby().LobbyComponentDict().size(), 1);
}

TEST_F(RoutersTest, AnActivityOpensThroughItsListAlsoWhenThatIsOpen) {
  LogIn();
  // In the first round the list is not open yet. Back then leaves ActivityWnd on top, so the
  // second round asks for the same activity with its list already open.
  for (int round = 0; round < 2; ++round) {
    Lobby().OpenActivityWnd({}, ActivityType::Wheel, "vip-wheel");
    ASSERT_TRUE(Reaches("RouletteWnd")) << round;
    Tap("BackButton");
    ASSERT_TRUE(Reaches("ActivityWnd"));
  }
}

TEST_F(RoutersTest, EveryWayLeadsThereFromWhereverThePlayerStands) {
  using enum ActivityType;
  // The title is needed besides the window name, because two rebates share RebackWaterWnd and two
  // share PerRebateWnd: only the title tells which offer is really shown.
  const struct {
    const char* Title;
    const char* Window;
    std::function<void()> Go;
  } ways[] = {
      {"Live Table Rebate", "RebackWaterWnd", [] { Lobby().OpenActivityPage(Rebate_Water, "live-rebate"); }},
      {"Slots Rebate", "RebackWaterWnd", [] { Lobby().OpenActivityPage(Rebate_Water, "slots-rebate"); }},
      {"Deposit Rebate", "PerRebateWnd",
       [] { Lobby().OpenActivityPage(Per_Recharge_Rebate, "deposit-rebate"); }},
      {"Withdrawal Rebate", "PerRebateWnd",
       [] { Lobby().OpenActivityPage(Per_Withdraw_Rebate, "withdrawal-rebate"); }},
      {"Daily Loss Cover", "ProfitLossWnd", [] { Lobby().OpenActivityPage(Profit_Loss, "daily-loss"); }},
      {"Payment method", "DepositWnd", [] { Lobby().OpenDepositWnd(); }},
      {"Exchange", "JackpotWnd", [] { Lobby().OpenJackpotWnd(); }},
  };
  LogIn();
  // This offer leads the player to the deposit page, and opens again when he comes back. No other way may
  // bring it up.
  const auto isOfferOpen = [] { return Lobby().CheckLobbyComponentInstanceDict("CustomActivityWnd"); };
  Lobby().OpenActivityWnd({}, Custom, "share-your-win");
  ASSERT_TRUE(Reaches("CustomActivityWnd"));
  Tap("LinkBtn");
  // The offer must be gone before the loop begins, or the checks below could not tell a leftover
  // from one that was brought up again.
  ASSERT_TRUE(Reaches("DepositWnd") && WaitUntil([&] { return !isOfferOpen(); }));
  for (const auto& [title, window, go] : ways) {
    // Nothing returns home between the runs, so each uncovered run starts from the window the
    // previous way left. The covered run then puts QNAWnd over the very window that the way asks
    // for.
    for (const bool isCovered : {false, true}) {
      SCOPED_TRACE(testing::Message() << title << (isCovered ? " from below another window" : ""));
      if (isCovered) {
        Lobby().OpenQNAWnd();
        ASSERT_TRUE(Reaches("QNAWnd"));
      }
      go();
      // Waiting for 100 ms without requests lets late answers arrive first, since one of them
      // could still change the top window after the checks.
      EXPECT_TRUE(Shows(title) && WaitUntil([&] { return Requests.IsQuietFor(100); }));
      EXPECT_EQ(Lobby().GetCurrentWndName().toStdString(), window);
      EXPECT_FALSE(isOfferOpen());
    }
  }
}

TEST_F(RoutersTest, AnotherOfferInTheSameWindowDoesNotShowThePageBelow) {
  LogIn();
  Lobby().OpenActivityPage(ActivityType::Rebate_Water, "live-rebate");
  ASSERT_TRUE(Reaches("RebackWaterWnd") && Shows("Live Table Rebate"));
  // Three outcomes are kept apart: no value means that the lobby page never became the top window,
  // false that it did so in plain sight, true that the overlay covered it. Only the last one
  // passes.
  std::optional<bool> isHidden;
  const Subscription windows = Lobby().AddChangeStacWndEvent([&](const QString&, const QString& top) {
    // The overlay is read inside the event, at the moment the lobby page comes to the top.
    // Afterwards the second offer is already open and nothing could be seen of it.
    if (top == u"LobbyHomeWnd") isHidden = UILoading::Current()->ScreenTransitionAnim->Object()->IsActive();
  });
  Lobby().OpenActivityPage(ActivityType::Rebate_Water, "slots-rebate");
  EXPECT_TRUE(Shows("Slots Rebate"));
  EXPECT_EQ(isHidden, true);
}

TEST_F(RoutersTest, WhatCannotBeOpenedSaysSo) {
  // The answer is taken before the toast window is switched off and on again, which clears the
  // stage so that the message for one key is not counted for the next.
  const auto isTold = [this] {
    const bool shows = Shows(TextOf("ServiceConnenctFail"));
    for (const bool isActive : {false, true}) Dialogs().ToastWndInstance()->Object()->SetActive(isActive);
    return shows;
  };
  // Throws during the call itself, before any task exists, so the loaders must handle an exception
  // that doesn't come from awaiting.
  const auto fail = [](SceneObject&) -> std::optional<Task<>> { throw std::runtime_error("no data"); };
  for (const char* key : {"NoSuchWnd", "CouponWnd"}) {
    Await(Lobby().LoadLobbyComponentInstance({key}, fail));
    EXPECT_TRUE(isTold()) << key;
  }
  for (const char* key : {"NoSuchPopup", "PopupJackpotHelp"}) {
    Await(Dialogs().LoadDialogInstance(key, fail));
    EXPECT_TRUE(isTold()) << key;
  }
}

TEST_F(RoutersTest, ARoadThatOpensNothingEndsTheOverlayAndSaysSo) {
  LogIn();
  int toasts = 0;
  UserNotices::ShowToast = [&](const QString& text, double) {
    // The comparison adds 0 or 1, so only toasts with this one text are counted.
    toasts += text == TextOf("AccountDetailNoDataActivities");
  };
  const std::pair<ActivityType, const char*> roads[] = {
      {ActivityType::None, "7"}, {ActivityType::VIP, ""}, {ActivityType::Manual_deposit, "7"}};
  for (const auto& [type, id] : roads) {
    const int before = toasts;
    // The overlay is put up by hand first, so that the failed road has something to end.
    UILoading::Current()->Show();
    Lobby().OpenActivityPage(type, id);
    // Compares with the count before this road, so a toast from an earlier road can't satisfy it.
    EXPECT_TRUE(WaitUntil([&] { return toasts == before + 1; }));
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

TEST_F(RoutersTest, ALostConnectionIsNotToldAsAMissingActivity) {
  QStringList toasts;
  UserNotices::ShowToast = [&](const QString& text, double) { toasts << text; };
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/activity/list"}, {"close", true}}));
  // With the caches still filled the list might be answered without a request, and the fault would
  // never be met.
  ServiceCaches::Clear();
  Lobby().OpenActivityPage(ActivityType::VIP, "vip");
  // A lost connection is told in a dialog box, while a missing activity is told in a toast.
  ASSERT_TRUE(WaitUntil([&] { return Dialogs().DialogBoxCount() == 1; }));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_FALSE(toasts.contains(TextOf("AccountDetailNoDataActivities")));
}

TEST_F(RoutersTest, ARefusalIsToldInTheServersWordsAndNotAsAMissingActivity) {
  QStringList toasts;
  UserNotices::ShowToast = [&](const QString& text, double) { toasts << text; };
  // Here the request itself succeeds and the refusal stands in the body, as a code with a message
  // for the player.
  Sandbox.AddFault(JsonValue::Object(
      {{"path", "/activity-api/activity/list"}, {"body", R"({"code":"500","message":"Too busy"})"}}));
  ServiceCaches::Clear();
  Lobby().OpenActivityPage(ActivityType::VIP, "vip");
  EXPECT_TRUE(WaitUntil([&] { return !toasts.isEmpty(); }));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  // The whole list is compared, so an additional toast about a missing activity would fail the
  // test too.
  EXPECT_EQ(toasts, QStringList{"Too busy"});
}

TEST_F(RoutersTest, LinksLeadToTheirTargetsAndAVisitorToTheLoginFirst) {
  using JumpSpecifiedPage::LinkToPage;
  const auto inner = [](LinkTarget target) {
    return JumpSpecifiedPage::JumpPageData{LinkType::InnerLink, target};
  };
  // Nobody is logged in yet, so the link must raise the login popup over the lobby page and leave
  // the deposit window closed.
  LinkToPage(inner(LinkTarget::Deposit));
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  EXPECT_TRUE(Lobby().IsCurrentWnd("LobbyHomeWnd"));

  LogIn();
  for (const auto& [target, window] : {std::pair(LinkTarget::Deposit, "DepositWnd"),
                                       {LinkTarget::Activity, "ActivityWnd"},
                                       {LinkTarget::Jackpot, "JackpotWnd"}}) {
    // Starting from home each time makes sure that the window reached was opened by this link.
    GoHome();
    LinkToPage(inner(target));
    EXPECT_TRUE(Reaches(window));
  }

  QStringList launched;
  // The comma expression records the address and then returns true, which reports the launch as
  // done.
  OutsideAddress::SetLauncher([&](const QUrl& url) { return launched << url.toString(), true; });
  for (const char* address : {"https://example.test/offer", "file:///etc/passwd", ""})
    LinkToPage({.LinkType = LinkType::CustomLink, .LinkOpenWay = LinkOpenWay::NewWin, .Link = address});
  // Of the addresses tried only the https one may reach the launcher; the file address must be
  // dropped.
  EXPECT_EQ(launched, QStringList{"https://example.test/offer"});
}
