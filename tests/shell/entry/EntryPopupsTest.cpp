/*
 * Runs the popups that greet a player on the home page, after a login and after a game, against
 * the sandbox server. A run goes through its steps one at a time: a step may read from the server,
 * open a popup and wait until it is closed. PopupProcess keeps the current step and the due ones
 * as shared state, while the fixture decides when popups may come at all. The tests bring about
 * single popups, then disturb the run with pushes, menus, page changes, slow or broken replies and
 * outages, and check that nothing is lost, repeated or shown over something else.
 */
#include "core/api/ApiPaths.h"
#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "data/activity/PacketData.h"
#include "data/game/GameMoney.h"
#include "data/news/NewsCenterData.h"
#include "services/ServiceCaches.h"
#include "services/account/AccountService.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/game/GameService.h"
#include "services/rewards/ActivityCall.h"
#include "services/site/AdvertisementModels.h"
#include "shell/bars/LobbyTopbar.h"
#include "shell/bars/Sidebar.h"
#include "shell/lobby/LobbyWindows.h"
#include "support/EntryPopups.h"
#include "support/QuickTime.h"
#include "support/fixtures/GameFixture.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

namespace {

// The fixture for tests of the run of entry popups. The site has none but those that a test brings about.
struct EntryPopupsTest : GameFixture {
  // Switches off the activities that would bring popups of their own and logs in a new player, so
  // that a run finds nothing until a test adds something. The threshold of 10 decides below which
  // balance the word about it comes after a game.
  EntryPopupsTest() {
    for (const char* id : {"cashback", "comeback", "recommend-wheel", "register-wheel", "sign-in", "relief"})
      Switch(id, false);
    LogInAs("9100000001");
    SiteSettingData::Instance().ShowInsufficientBalanceAmt = 10;
  }

  // Creates the account first, as the login needs it, and then waits out the run that the login
  // starts. The language is set so that the question about it doesn't end up among the popups of a
  // test.
  void LogInAs(const char* newcomer) {
    Sandbox.Control("POST", "account", JsonValue::Object({{"username", newcomer}, {"password", "demo1234"}}));
    LogIn(newcomer);
    AwaitRun();
    PreferenceData::SetPlayerSelectsLanguage("en_US");
  }
  void LogOut() {
    GameFixture::LogOut();
    AwaitRun();
  }
  // Waits for the end of the run that a login or logout starts. It would take the place of the test's.
  void AwaitRun() {
    EXPECT_TRUE(WaitUntil([this] { return Requests.IsQuietFor(100); }));
  }
  // Needs a player who is logged in, since the mark is kept under his name.
  static void OweWelcomeBonus() {
    PreferenceData::SetIsWelcomeBonusDue(PlayerInformation::Instance().PlayerData()->Username, true);
  }
  void Switch(const char* activity, bool isOn) const {
    Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", activity}, {"on", isOn}}));
  }
  void ShowAds() const { Sandbox.Control("PUT", "popups", JsonValue::Object({{"shown", true}})); }
  void SendNews(const char* title) const {
    Sandbox.Control("POST", "message", JsonValue::Object({{"title", title}, {"popup", true}}));
  }
  // Replaces the guard and begins a run that counts its end in Ends. A second call destroys the
  // old guard before it makes the new one, and so stands for another visit of the home page.
  void Start() {
    On.emplace();
    PopupProcess::InitialPlayNextStepEvent([this] { ++Ends; });
  }
  // Looks at the shared step and not at Ends, so it also works for runs that the app starts itself
  // and that never call the fixture's callback.
  [[nodiscard]] static bool Ended() {
    return WaitUntil([] { return PopupProcess::EventType() == PlayEventType::End; });
  }
  // Closing one advertisement may bring the next under the same name, hence the loop.
  void CloseAds() {
    while (Dialogs().CheckOpenDialogWnd("PopPublicityADFullPage")) Tap("CloseButton");
  }

  // Entry popups may come while this holds a value. Tests reset it to log in or out without a
  // greeting, and fill it without Start when the app is to begin the run by itself.
  std::optional<EntryPopupsOn> On;
  // Counts the runs that Start began and that reached their end. A run that is replaced on the way
  // must not add to it.
  int Ends = 0;
};

TEST_F(EntryPopupsTest, PopupsComeOneAtATimeAndHeldPushesLast) {
  SendNews("Fresh news");
  ShowAds();
  // Pushed before the run begins, and held until it is over. That is why Ends is already 1 when
  // this popup opens.
  Push("first_get_recommend_coin", R"({"amount":5})");
  Start();
  ASSERT_TRUE(Shows("Fresh news"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
  Tap("CloseButton");
  ASSERT_TRUE(Opens("PopPublicityADFullPage"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
  CloseAds();
  EXPECT_TRUE(Opens("PopFirseGetFreezeBonusAward"));
  EXPECT_EQ(Ends, 1);

  Dialogs().ClearAllPopupDialog();
  Start();
  // The advertisement comes first this time because the news was read in the first run.
  ASSERT_TRUE(Opens("PopPublicityADFullPage")) << "news that was seen came again";
}

TEST_F(EntryPopupsTest, NewsThatAServerGoesOnListingComesOnce) {
  // The second list still holds the message of the first. It must open for the new one alone, and
  // the run after the loop gets the same list with nothing left to show.
  for (const char* list : {R"([{"id":"1","title":"Old"}])", R"([{"id":"2","title":"New"},{"id":"1"}])"}) {
    Sandbox.ClearFaults();
    Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetNewsCenterPopupDetail)},
                                        {"body", QString(R"({"code":"200","data":%1})").arg(list)}}));
    Start();
    ASSERT_TRUE(Opens("PopupNewsCenter"));
    Tap("CloseButton");
    ASSERT_TRUE(Ended());
  }
  Start();
  EXPECT_TRUE(Ended()) << "the first message came again";
}

TEST_F(EntryPopupsTest, AMessageThatWasPushedBeforeItsTurnComesOnce) {
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetNewsCenterPopupDetail)},
                                      {"body", R"({"code":"200","data":[{"id":"1","title":"Paid"}]})"}}));
  // This popup keeps the screen occupied, so the message pushed below has to wait while the run
  // fetches the same message from the server.
  Push("first_get_recommend_coin", R"({"amount":5})");
  PopupProcess::TriggerWebSocketEvents();
  ASSERT_TRUE(Opens("PopFirseGetFreezeBonusAward"));
  NewsCenterData::Instance().AddDetailDatas({.Id = "1", .Title = "Paid"});
  NewsCenterData::Instance().CallOnNotifyNewsCenterDetail();
  Start();
  ASSERT_TRUE(WaitUntil([] { return PopupProcess::EventType() == PlayEventType::NewsCenter; }));
  // Both sources must know the message before the way is cleared. Without this wait the run might
  // ask only after the pushed one was read, which is an easier case.
  ASSERT_TRUE(WaitUntil([this] { return Sandbox.RequestCount(ApiPaths::GetNewsCenterPopupDetail) > 0; }));
  Dialogs().ClearAllPopupDialog();
  ASSERT_TRUE(Shows("Paid"));
  Tap("CloseButton");
  EXPECT_TRUE(Ended()) << "the message came again";
}

TEST_F(EntryPopupsTest, TheirEndWakesTheDepositButtonFromItsRest) {
  RandomAniClipConditions& clips = *LobbyTopbar::Current()->DepositClips;
  int beats = 0;
  QObject::connect(&clips, &RandomAniClipConditions::ClipChanged, &clips, [&] { ++beats; });
  // The phase is also zero before the first movement, so at least one beat is required as well.
  const auto isAtRest = [&] { return beats > 0 && clips.property("phase").toDouble() == 0; };
  // With such a pause the button doesn't move again by itself.
  clips.setProperty("pause", 3600);
  clips.RestartAnimation();
  ASSERT_TRUE(WaitUntil(isAtRest));
  Lobby().OpenRedeemCodeWnd();
  ASSERT_TRUE(Reaches("RedeemCodeWnd"));
  // Beats from before the return don't count. With the long pause set above, a new one can come
  // only from the end of the run.
  beats = 0;
  On.emplace();
  Tap("BackButton");
  EXPECT_TRUE(WaitUntil([&] { return beats > 0; }));
}

TEST_F(EntryPopupsTest, ANewRunWaitsForTheOpenPopupAndDoesNotRepeatIt) {
  ShowAds();
  Start();
  ASSERT_TRUE(Opens("PopPublicityADFullPage"));
  SendNews("Fresh news");
  // Two more runs are asked for while the advertisement is open. They must neither cover it nor
  // show it again, and together with the first they report one end.
  Start();
  Start();
  EXPECT_FALSE(WaitUntil([] { return IsAsked("PopupNewsCenter"); }, 700));
  CloseAds();
  ASSERT_TRUE(Shows("Fresh news"));
  Tap("CloseButton");
  ASSERT_TRUE(Ended());
  EXPECT_EQ(Ends, 1);
}

TEST_F(EntryPopupsTest, NoneOpensOverAnOpenMenu) {
  // Waits the full 700 milliseconds when nothing opens, since a popup that comes late would be
  // just as wrong.
  const auto opensMeanwhile = [] { return WaitUntil([] { return IsAsked("PopPublicityADFullPage"); }, 700); };
  ShowAds();
  Tap("DepositMoreButton");
  Start();
  EXPECT_FALSE(opensMeanwhile());
  LobbyTopbar::Current()->CloseDepositMoreList();
  // No wait lies between closing the list and opening the sidebar, because a popup could take a
  // moment in which neither is open.
  Sidebar::Open();
  EXPECT_FALSE(opensMeanwhile());
  Sidebar::Close();
  EXPECT_TRUE(Opens("PopPublicityADFullPage"));
}

TEST_F(EntryPopupsTest, WhoHasClosedTheLoginThatHeOpenedFromTheMenuIsNotGreetedByIt) {
  LogOut();
  PopupProcess::MakeDue({PlayEventType::PopLogin});
  // The open sidebar holds the run at its login step, so that the player can open the same popup
  // himself before the run does.
  Sidebar::Open();
  Start();
  ASSERT_TRUE(WaitUntil([] { return PopupProcess::EventType() == PlayEventType::PopLogin; }));
  Dialogs().ShowPopLogin();
  Sidebar::Close();
  ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  Tap("CloseButton");
  // The run must take the popup that the player closed for its own step, and go on without opening
  // a second one.
  EXPECT_TRUE(Ended());
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(EntryPopupsTest, OneThatStillLoadsLeavesThePageToThePlayer) {
  const QString playerInfo = "/activity-api/recommendWheel/getPlayerInfo";
  Switch("recommend-wheel", true);
  // The activities were read before the wheel was switched on. Without clearing the caches and
  // reading again, the run wouldn't know of it.
  ServiceCaches::Clear();
  Await(ActivityData::Instance().GetActivityInfo());
  Sandbox.AddFault(JsonValue::Object({{"path", playerInfo}, {"delay", 700}}));
  const int asked = Sandbox.RequestCount(playerInfo);
  Start();
  // The wheel's reply is now on its way but not there yet, which is the moment in which the player
  // leaves. No loading cover may keep him from tapping.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(playerInfo) == asked + 2; }));
  EXPECT_FALSE(UILoading::Current()->IsShow());
  Tap("DepositButton");
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 0; })) << "it followed the player";
  Sandbox.ClearFaults();
  Tap("BackButton");
  EXPECT_TRUE(Opens("PopRecommendRoulettePage")) << "what he hasn't seen comes when he is back";
}

TEST_F(EntryPopupsTest, OneThatIsStillBeingMadeDoesNotFollowThePlayer) {
  On.emplace();
  // Replaces the steps by one that asks for a popup and leaves the page in the same call, so the
  // popup is still being made when the page changes. The lambda captures nothing: a capture would
  // belong to the lambda and not to the coroutine, and might be gone when it resumes.
  EntryRun::PlayStep = [](EntryRun& run, PlayEventType step) -> Task<> {
    if (step != PlayEventType::FreezeBonusTips) co_return;
    co_await run.Show([](EntryRun::Action next) {
      Dialogs().ShowPopFreezeBonusHelp(false, next);
      Lobby().OpenRedeemCodeWnd();
    });
  };
  PopupProcess::MakeDue({PlayEventType::FreezeBonusTips});
  PopupProcess::InitialPlayNextStepEvent({});
  ASSERT_TRUE(Reaches("RedeemCodeWnd"));
  // Before the popup is made the count would be zero as well, so the loading must be over first.
  EXPECT_TRUE(WaitUntil([] { return !Dialogs().IsLoadingDialog(); }));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(EntryPopupsTest, MessagesThatAPushHasShownAreNotRepeatedWhenThePlayerClosesThem) {
  // The server goes on listing both messages although the player has seen them, so the app itself
  // has to remember them.
  const QString list = R"([{"id":"7","title":"Fresh news"},{"id":"8","title":"More"}])";
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetNewsCenterPopupDetail)},
                                      {"body", QString(R"({"code":"200","data":%1})").arg(list)}}));
  NewsCenterData::Instance().AddDetailDatas({.Id = "7", .Title = "Fresh news"});
  NewsCenterData::Instance().AddDetailDatas({.Id = "8", .Title = "More"});
  NewsCenterData::Instance().CallOnNotifyNewsCenterDetail();
  ASSERT_TRUE(Shows("1 / 2"));
  // Closing on the first of two pages counts for both messages.
  Tap("CloseButton");
  Start();
  EXPECT_TRUE(Ended()) << "the server hasn't heard yet that they were read";
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  NewsCenterData::Instance().AddDetailDatas({.Id = "9", .Title = "Fresher news"});
  NewsCenterData::Instance().CallOnNotifyNewsCenterDetail();
  ASSERT_TRUE(Opens("PopupNewsCenter"));
  // A button for the next page would mean that an older message came along with the new one.
  EXPECT_FALSE(Screen.Find("NextPageButton")) << "it came again with the next";
}

TEST_F(EntryPopupsTest, FailingStepsGoOn) {
  ShowAds();
  // None of these replies can be read, so no step finds a popup to show. Each has to give way to
  // the next, and the end must still be told once.
  for (const char* path : {"/cms-api/*", "/activity-api/*"})
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", "not JSON"}}));
  Start();
  ASSERT_TRUE(Ended());
  EXPECT_EQ(Ends, 1);
}

TEST_F(EntryPopupsTest, NoGreetingComesBetweenAPressAndItsTap) {
  ShowAds();
  const QQuickItem* const tab = Screen.Find("MenuAccount");
  const QPointF at = tab->mapToScene(tab->boundingRect().center());
  // The finger stays down while the run starts. A popup that opened now would take the release,
  // and the tap on the tab would be lost.
  Screen.Finger.Press(at);
  Start();
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 700));
  Screen.Finger.Release(at);
  EXPECT_TRUE(Reaches("PersonalWnd"));
}

TEST_F(EntryPopupsTest, AnOfferToDepositTakesThePlaceOfTheAdvertisements) {
  Switch("cashback", true);
  ShowAds();
  Start();
  ASSERT_TRUE(Opens("PopupFirstRechargeCashback"));
  Dialogs().GetOpenDialogWnd("PopupFirstRechargeCashback")->FindComponent<ClosableComponent>()->Close();
  ASSERT_TRUE(Ended());
  // The advertisements must be skipped before their list is asked for, not just left unshown.
  EXPECT_EQ(Sandbox.RequestCount("/cms-api/playerPopUp/list"), 0);
}

TEST_F(EntryPopupsTest, NothingShowsOverAGameAndItsPushesComeAfterTheWordAboutTheBalance) {
  OpenPlainWnd(LobbyWindows::PlayGameWndAssets, PopupProcess::MakeDueAfterGame);
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  // Arrives during the game and is held. It may open only after the popup about the balance has
  // been closed.
  Push("notification_bonus", R"({"activity_type":"cash_voucher","value":7,"currency":"fixed"})");
  Start();
  // A run that is started over a game doesn't begin, so it has no step and reports no end.
  EXPECT_EQ(PopupProcess::EventType(), PlayEventType::None);
  EXPECT_EQ(Ends, 0);

  Tap("BackButton");
  ASSERT_TRUE(Shows(TextOf("InsufficientBalanceContext")));
  EXPECT_FALSE(IsAsked("PopupCashVoucher"));
  // This choice is what lets the last run of the test end without the popup, although a game has
  // just been left again.
  Tap("NotShowToggle");
  Tap("CloseButton");
  ASSERT_TRUE(Opens("PopupCashVoucher"));
  EXPECT_FALSE(PopupProcess::IsDue(PlayEventType::ReliefRecharge));
  Tap("CloseButton");

  PopupProcess::MakeDueAfterGame();
  PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent({});
  EXPECT_TRUE(Ended()) << "the word was to stay away today";
}

TEST_F(EntryPopupsTest, WhatWasPaidDuringAGameIsToldWhereTheWordAboutTheBalanceLeads) {
  OpenPlainWnd(LobbyWindows::PlayGameWndAssets, PopupProcess::MakeDueAfterGame);
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  Push("notification_bonus", R"({"activity_type":"cash_voucher","value":7,"currency":"fixed"})");
  // Filled without Start: leaving the game has to begin the run by itself.
  On.emplace();
  Tap("BackButton");
  ASSERT_TRUE(Shows(TextOf("InsufficientBalanceContext")));
  Tap("ComfirmBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  // The player has left the run for the deposit page, and the voucher must follow him there
  // instead of waiting for the home page.
  EXPECT_TRUE(Opens("PopupCashVoucher"));
}

TEST_F(EntryPopupsTest, TheReliefOfferGoesBeforeTheBalanceAndBelongsToItsLogin) {
  Switch("relief", true);
  // The ratio of 12.50 has to appear as "12.5%" in the text below, without its last zero.
  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::GetProfitLossDisplayInfo)},
       {"body", R"({"code":"200","data":{"activityName":"Comeback","maxRatio":12.50,"favorableMax":60}})"}}));
  Switch("comeback", true);
  LogInAs("9100000002");
  // Stands in for leaving a game without opening one: it marks the steps that follow a game as due
  // and starts their run.
  const auto leaveGame = [this] {
    On.emplace();
    PopupProcess::MakeDueAfterGame();
    PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent({});
  };
  leaveGame();
  ASSERT_TRUE(Shows(TextOf("InsufficientBalanceContext"))) << "it isn't for who has never deposited";
  Tap("CloseButton");
  ASSERT_TRUE(Ended());

  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  // Of the 500 deposited, 5 are left, which is below the threshold of 10. Having deposited is the
  // other condition for the relief offer, as the run before showed.
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 495}, {"win", 0}}));
  // The balance and the comeback offer were kept from the run before. Without dropping them the
  // next run would decide by the old figures.
  CacheFactory::GetInstance(CacheProvider::Memory)
      .RemoveCache(
          QStringList{AccountService::AmountInfoCacheKey, ActivityService::ProfitLossDisplayInfoKey});
  leaveGame();
  ASSERT_TRUE(Opens("PopupReliefRecharge"));
  Dialogs().GetOpenDialogWnd("PopupReliefRecharge")->FindComponent<ClosableComponent>()->Close();
  ASSERT_TRUE(Shows("up to 12.5%"));
  Save("lobby/reimburse-tip");
  Tap("ComfirmBtn");
  ASSERT_TRUE(Ended());

  // Keeps the greeting of the next login out of the way. The new player has made no deposit, so he
  // gets the word about the balance and nothing left over from the player before.
  On.reset();
  LogInAs("9100000003");
  leaveGame();
  EXPECT_TRUE(Shows(TextOf("InsufficientBalanceContext")));
}

TEST_F(EntryPopupsTest, NobodyIsOfferedReliefWhileHisMoneyIsOnItsWay) {
  Switch("relief", true);
  LogInAs("9100000002");
  // Makes him a player who has deposited. Without it the offer would stay away for that reason,
  // and the test would prove nothing.
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  auto stay = GameMoney::GoTo("11");
  Await(GameService::GetGameLink("11", "1001"));
  // The return of the money takes a minute, while the balance reply below shows zero for both
  // wallets. A run that trusted this reply would take him for poor.
  Sandbox.Control("PUT", "return-time", JsonValue::Object({{"milliseconds", 60'000}}));
  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::GetAmountInfo)},
       {"body",
        R"({"code":"200","data":{"availableBalanceResult":{"balance":0,"platformWalletBalance":0}}})"}}));
  ServiceCaches::Clear();
  stay.reset();
  On.emplace();
  PopupProcess::MakeDueAfterGame();
  PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent({});
  const QuickTime quick;
  // Stops at whichever comes first, the end of the run or the wrong popup, so a failure shows
  // without waiting longer.
  quick.SecondsUntil(
      [] { return PopupProcess::EventType() == PlayEventType::End || IsAsked("PopupReliefRecharge"); });
  EXPECT_FALSE(IsAsked("PopupReliefRecharge"));
}

TEST_F(EntryPopupsTest, WhoHasWonIsNotTakenForPoorByFiguresFromBeforeTheReturn) {
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 5}}));
  // Keeps a balance of 5 in the app, below the threshold, although the bet below makes it 500: 5
  // less the stake of 5, plus the win of 500.
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetAmountInfo)}, {"late", 2000}}));
  DropKeptBalances();
  Await(PlayerInformation::Instance().RefreshAmountInfo());
  auto stay = GameMoney::GoTo("11");
  Await(GameService::GetGameLink("11", "1001"));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 5}, {"win", 500}}));
  // Leaving the game starts the return of the money. The run that follows has to wait for figures
  // from after it.
  stay.reset();
  On.emplace();
  PopupProcess::MakeDueAfterGame();
  PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent({});
  EXPECT_TRUE(Ended());
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(EntryPopupsTest, AProviderThatRefusesToReturnNothingHidesNoWordAboutTheBalance) {
  Sandbox.AddFault(
      JsonValue::Object({{"path", kFetchPath}, {"body", R"({"code":"500","message":"Empty"})"}}));
  // The provider's refusal is the same in both rounds. With 300 still in the games the player
  // isn't poor and no word comes; with 0 there is nothing to wait for and the word must come.
  for (const char* inGames : {"300", "0"}) {
    const QString balances =
        R"({"code":"200","data":{"availableBalanceResult":{"balance":0,"gameWalletBalance":%1}}})";
    Sandbox.AddFault(
        JsonValue::Object({{"path", QString(ApiPaths::GetAmountInfo)}, {"body", balances.arg(inGames)}}));
    // Without this the second round would go on with the balance reply of the first.
    ServiceCaches::Clear();
    GameMoney::GoTo("11").reset();
    On.emplace();
    PopupProcess::MakeDueAfterGame();
    PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent({});
    if (inGames == QLatin1String("0")) {
      EXPECT_TRUE(Shows(TextOf("InsufficientBalanceContext")));
    } else {
      EXPECT_TRUE(Ended()) << "his money is still there";
    }
  }
}

TEST_F(EntryPopupsTest, TheGreetingStopsWhereItHasLedAndGoesOnAtHomeWithTheRest) {
  Switch("cashback", true);
  Switch("recommend-wheel", true);
  ServiceCaches::Clear();
  Await(ActivityData::Instance().GetActivityInfo());
  SendNews("Fresh news");
  Start();
  ASSERT_TRUE(Shows("Fresh news"));
  Tap("CloseButton");
  ASSERT_TRUE(Opens("PopupFirstRechargeCashback"));
  Tap("DepositButton");
  ASSERT_TRUE(Reaches("DepositWnd"));
  // This one belongs to the greeting and must wait for the home page, unlike the paid bonuses
  // below, which are told at once where the player is.
  Push("PROFIT_LOSS_RECHARGE", R"({"amount":"200","v_profit_loss_recharge_ratio":"5%"})");
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 700)) << "the page was covered";
  EXPECT_EQ(PopupProcess::EventType(), PlayEventType::None);
  // Both pushes carry the same message id. The second must still be shown, as its amount is a new
  // payment.
  for (const char* amount : {"7", "8"}) {
    Push("notification_bonus",
         QString(R"({"activity_type":"vip","message_id":"vip","value":%1,"currency":"wallet"})").arg(amount));
    ASSERT_TRUE(Shows(QString("₹ ") + amount)) << "money that was paid isn't told where the player is";
    Tap("CloseButton");
  }

  Tap("BackButton");
  // At home the held push comes first and then the wheel. The news and the cashback offer were
  // seen before he left and don't come again.
  ASSERT_TRUE(Shows("₹ 200 has earned you"));
  Tap("ComfirmBtn");
  ASSERT_TRUE(Opens("PopRecommendRoulettePage"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
  Dialogs().GetOpenDialogWnd("PopRecommendRoulettePage")->FindComponent<ClosableComponent>()->Close();
  EXPECT_TRUE(Ended());

  // Uses up the spins until the server refuses one, so that the wheel has nothing left to offer.
  while (Await(ActivityService::GetRecommendRouletteSpinAsync())->IsSuccess()) {
  }
  Start();
  EXPECT_TRUE(Ended()) << "a wheel without spins greets nobody";
}

TEST_F(EntryPopupsTest, NobodyIsGreetedAnewWhenHeIsBackFromWhereAPopupHasLed) {
  ShowAds();
  Start();
  ASSERT_TRUE(Opens("PopPublicityADFullPage"));
  CloseAds();
  ASSERT_TRUE(Ended());
  // A page that a popup opened belongs to the same greeting, so the way back shows no
  // advertisement again. A page that the player opened himself makes his return a new visit, which
  // does.
  for (const bool isLed : {true, false}) {
    if (isLed) {
      Dialogs().ShowPopupBonus({{RouletteBonusItemType::FixedBrl, 41}});
      Tap("CheckBtn");
    } else {
      Lobby().OpenAccountDetailWnd();
    }
    ASSERT_TRUE(Reaches("AccountDetailWnd"));
    Tap("BackButton");
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
    if (isLed) EXPECT_TRUE(Ended());
    // Where nothing should come the full time is spent, so it is short. Where the popup should
    // come the wait is long, as it ends early.
    EXPECT_EQ(WaitUntil([] { return IsAsked("PopPublicityADFullPage"); }, isLed ? 700 : 15'000), !isLed);
  }
}

TEST_F(EntryPopupsTest, NothingCoversWhatTheBetRewardSaysNorAPrompt) {
  ShowAds();
  Push("recharge_add", "5");
  ASSERT_TRUE(Opens("PopBetReward"));
  Start();
  // The prompt opens over the reward and outlives it, so the run has to wait for both and not just
  // for the first.
  Dialogs().ShowPopPrompt({.Content = "A question"});
  ASSERT_TRUE(Closes("PopBetReward"));
  EXPECT_FALSE(WaitUntil([] { return IsAsked("PopPublicityADFullPage"); }, 300));
  Tap("ComfirmBtn");
  EXPECT_TRUE(Opens("PopPublicityADFullPage"));
}

TEST_F(EntryPopupsTest, EveryRewardIsToldEvenWhenItMeetsAnother) {
  // All four are asked for at once. They have to queue in this order, one on the screen at a time,
  // though the last is of another kind.
  for (const int amount : {41, 42, 43}) Dialogs().ShowPopupBonus({{RouletteBonusItemType::FixedBrl, amount}});
  Dialogs().ShowPopActivityMultipleAward({{RouletteBonusItemType::Coupon, 44}});
  for (const char* amount : {"₹ 41", "₹ 42", "₹ 43", "₹ 44"}) {
    ASSERT_TRUE(Shows(amount));
    EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
    Tap("CloseButton");
  }
  EXPECT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 0; }));
}

TEST_F(EntryPopupsTest, TwoGuestBonusesAdvanceTheRunOnce) {
  Switch("login-bonus", true);
  LogInAs("9100000002");
  OweWelcomeBonus();
  // Makes one bonus path answer with a granted bonus. The two amounts differ, so the popups can be
  // told apart.
  const auto grant = [this](const QString& path, const char* way, int amount) {
    const auto bonus = JsonValue::Object({{"rewardState", true}, {"amount", amount}, {"bonusSendWay", way}});
    const auto reply = JsonValue::Object({{"code", "200"}, {"data", bonus}});
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", QString::fromUtf8(Json::Write(reply))}}));
  };
  grant(ApiPaths::GetRegisterBonusUrl, "withdraw", 31);
  grant(ApiPaths::GetLoginBonusUrl, "freeze", 47);
  Start();
  ASSERT_TRUE(Shows("₹ 31"));
  Tap("CloseButton");
  ASSERT_TRUE(Shows("₹ 47"));
  // Closing the first popup must not move the run on while the second of the same step is still to
  // be read.
  EXPECT_EQ(PopupProcess::EventType(), PlayEventType::GuestRegisterAndLoginBonus);
  Tap("CloseButton");
  ASSERT_TRUE(Ended());
  EXPECT_EQ(Ends, 1);
}

TEST_F(EntryPopupsTest, AGuestStillGetsHisBonusWhenAnotherGreetingLedHimAwayBeforeIt) {
  OweWelcomeBonus();
  // Without a language the question about it becomes due, which is the greeting that comes before
  // the bonus here.
  PreferenceData::SetPlayerSelectsLanguage({});
  // Holds the run back until the player is on another page. It is released there and has to begin
  // when he returns.
  auto greeting = PopupProcess::HoldBack();
  Start();
  Lobby().OpenSettingsWnd();
  ASSERT_TRUE(Reaches("SettingsWnd"));
  greeting.reset();
  Tap("BackButton");
  ASSERT_TRUE(Shows("हिन्दी"));
  // The bonus is granted by this request, so it must not be sent before its popup can be shown.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetRegisterBonusUrl), 0);
  Tap("CancelBtn");
  // The test waits for the popup, or a later test's player would be told of the bonus.
  EXPECT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetRegisterBonusUrl), 1);
}

TEST_F(EntryPopupsTest, ANewPasswordIsAskedForOnceAndNothingCoversItsWindow) {
  Sandbox.Control("POST", "ask-new-password", JsonValue::Object({{"username", "9000000001"}}));
  LogIn();
  PreferenceData::SetPlayerSelectsLanguage("en_US");
  PopupProcess::MakeDue({PlayEventType::ResetPassword});
  Start();
  ASSERT_TRUE(Shows(TextOf("ResetPasswordPopContent")));
  Tap("ComfirmBtn");
  ASSERT_TRUE(Reaches("SecurityCenterResetPasswordWnd"));
  Tap("BackButton");
  // The run has stopped while he was on the password page and goes on at home with the next popup,
  // not with the question again.
  EXPECT_TRUE(Opens("PopupNewsCenter"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
}

TEST_F(EntryPopupsTest, ALoginIsGreetedOnceAndAskedForANewPasswordWhenItsProfileComesLate) {
  Sandbox.Control("POST", "ask-new-password", JsonValue::Object({{"username", "9100000001"}}));
  // The first round logs in on another tab and the second on the home page, as the greeting has to
  // work from both.
  for (const QString page : {"JackpotWnd", "LobbyHomeWnd"}) {
    if (page == "JackpotWnd") Lobby().OpenJackpotWnd();
    ASSERT_TRUE(Reaches(page));
    // The popups are off for the logout and on again before the login, so the greeting checked
    // below belongs to the login.
    On.reset();
    LogOut();
    On.emplace();
    // The profile says whether a new password is wanted. While it can't be read the question has
    // to stay due and the other steps go on.
    Sandbox.AddFault(JsonValue::Object(
        {{"path", QString(ApiPaths::GetPlayerInfo)}, {"body", R"({"code":"9","message":"Not now"})"}}));
    PopupProcess::MakeDue({PlayEventType::ResetPassword});
    LogIn("9100000001");
    ASSERT_TRUE(Opens("PopupEventAndRewardTips")) << qPrintable(page);
    Push("first_get_recommend_coin", R"({"amount":5})");
    Tap("CloseButton");
    ASSERT_TRUE(Opens("PopFirseGetFreezeBonusAward")) << "a missing profile holds up nothing";
    Tap("CloseButton");
    ASSERT_TRUE(Ended());

    Sandbox.ClearFaults();
    PreferenceData::SetPlayerSelectsLanguage("en_US");
    // The profile arrives after the run has ended, and this alone must bring the question.
    Await(PlayerInformation::Instance().RefreshPlayerInfoData());
    ASSERT_TRUE(Shows(TextOf("ResetPasswordPopContent")));
    Tap("ComfirmBtn");
    ASSERT_TRUE(Reaches("SecurityCenterResetPasswordWnd"));
    // The late question must not start the greeting of this login a second time.
    EXPECT_FALSE(WaitUntil([] { return IsAsked("PopupEventAndRewardTips"); }, 300));
    Lobby().BackToLobbyHomeWnd();
  }
}

TEST_F(EntryPopupsTest, ThePacketsShareOneTurn) {
  const auto packet = std::make_shared<GivenPacketUnitData>();
  packet->MessageId = "deposit-packets";
  // The assignment returns the member itself, so queue refers to the live list and shrinks as
  // packets are opened.
  auto& queue = PacketData::Instance().PacketUnitDatas = {packet, packet};
  Start();
  for (const size_t left : {1, 0}) {
    ASSERT_TRUE(Opens("PopPacketPage"));
    EXPECT_EQ(queue.size(), left);
    // The step stays the same for both packets, and the run moves on once the list is empty.
    EXPECT_EQ(PopupProcess::EventType(), PlayEventType::Packet);
    Tap("CloseButton");
  }
  ASSERT_TRUE(Ended());
  EXPECT_EQ(Ends, 1);
}

// Adds rewards that are given by hand on the server. The app learns of one by a push, by asking
// again after an outage or by reading the rewards itself, and the tests check that these ways
// together show it once.
struct StaffRewardTest : EntryPopupsTest {
  static constexpr auto kRewardsPath = "/fund-api/playerWalletManual/rewardInfo";
  static constexpr auto kClaimPath = "/fund-api/playerWalletManual/reward";
  static constexpr auto kGivenPath = "/activity-api/packet/info/givenPacket/deposit-packets";

  // Creates the reward on the server only. The app doesn't know of it until one of those ways is
  // taken.
  void Give() const {
    Sandbox.Control(
        "POST", "manual-reward",
        JsonValue::Object({{"amount", 40}, {"popUpTypeAfterClose", "EVERY_TIME_ENTER_HOME_PAGE"}}));
  }
  // A false result costs the full 700 milliseconds, which gives a popup that should stay away the
  // time to appear.
  static bool Comes() {
    return WaitUntil([] { return IsAsked("PopPacketPage"); }, 700);
  }
  // Puts a packet into the list whose details never arrive in time, as the reply is held for a
  // minute. It stands for what is left waiting during an outage.
  void QueueOneOfASilentServer() const {
    const auto packet = std::make_shared<GivenPacketUnitData>();
    packet->MessageId = packet->ShowKey = "deposit-packets";
    PacketData::Instance().PacketUnitDatas = {packet};
    Sandbox.AddFault(JsonValue::Object({{"path", kGivenPath}, {"delay", 60'000}}));
  }
  void ExpectItOnce() {
    ASSERT_TRUE(Opens("PopPacketPage"));
    Tap("CloseButton");
    ASSERT_TRUE(Closes("PopPacketPage"));
    EXPECT_FALSE(Comes()) << "it came again";
  }
};

TEST_F(StaffRewardTest, OneThatIsPushedDuringAGameComesOnceAfterIt) {
  On.emplace();
  OpenPlainWnd(LobbyWindows::PlayGameWndAssets);
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  Give();
  Push("MANUAL_BATCH_DEPOSIT_PLAYER_RECEIVE");
  EXPECT_FALSE(Comes());
  Tap("BackButton");
  ExpectItOnce();
}

TEST_F(StaffRewardTest, OneThatComesWhenTheGreetingsArePastThePacketsIsShownAtOnce) {
  const auto isPushed = [this] { Push("MANUAL_BATCH_DEPOSIT_PLAYER_RECEIVE"); };
  const auto followsAnOutage = [] { AskAgain().Raise(); };
  // The two lambdas have different types and are wrapped so that one loop can run both.
  for (const auto& comes : {std::function<void()>(isPushed), std::function<void()>(followsAnOutage)}) {
    Sandbox.ClearFaults();
    Give();
    // The first reward is known before the run begins, so it takes the packets' step. Its view
    // button then leads away and stops the run.
    Await(PacketData::Instance().GetRewardInfoAsync());
    Start();
    ASSERT_TRUE(Opens("PopPacketPage"));
    Tap("RobButton");
    ASSERT_TRUE(Shows("₹ 40"));
    Tap("PacketViewButton");
    ASSERT_TRUE(Reaches("AccountDetailWnd"));

    // Holds the resumed run at the news, a step after the packets. A reward that comes now has
    // missed its turn and must open all the same.
    Sandbox.AddFault(
        JsonValue::Object({{"path", QString(ApiPaths::GetNewsCenterPopupDetail)}, {"delay", 2000}}));
    Tap("BackButton");
    ASSERT_TRUE(WaitUntil([] { return PopupProcess::EventType() == PlayEventType::NewsCenter; }));
    Give();
    comes();
    ASSERT_TRUE(Opens("PopPacketPage"));
    Tap("RobButton");
    Tap("PacketConfirmButton");
    ASSERT_TRUE(Ended());
  }
}

TEST_F(StaffRewardTest, OneThatIsGivenDuringAnOutageComesOnceAfterIt) {
  Start();
  ASSERT_TRUE(Ended());
  QueueOneOfASilentServer();
  Give();
  Dialogs().ShowPopPrompt({.Content = "A question"});
  // Asking three times must not queue the reward three times. The open prompt keeps it waiting
  // until the button is tapped.
  for (int again = 0; again < 3; ++again) AskAgain().Raise();
  EXPECT_FALSE(Comes());
  Tap("ComfirmBtn");
  ExpectItOnce();
  AskAgain().Raise();
  EXPECT_FALSE(Comes());

  GameFixture::LogOut();  // the silent server still owes an answer
  // Counted after the logout, so that the comparison below covers only what a visitor would ask.
  const int asked = Sandbox.RequestCount(kRewardsPath);
  AskAgain().Raise();
  EXPECT_FALSE(Comes());
  EXPECT_EQ(Sandbox.RequestCount(kRewardsPath), asked) << "a visitor has none";
}

TEST_F(StaffRewardTest, OtherPacketsDontCoverThePageAgainAndAgainDuringAnOutage) {
  QueueOneOfASilentServer();
  {
    const QuickTime time;
    Start();
    // The reply would take a minute, so the run has to give up on the packet by itself and go on
    // to its end.
    EXPECT_LT(time.SecondsUntil([] { return PopupProcess::EventType() == PlayEventType::End; }), 10);
    // The queue of popups looks once more whether the way is free. The end of this time would drop that
    // timer, and the queue would stand still.
    time.Pass(200);
  }
  // The packet is still unseen, but asking again must not bring it back to the page. That is left
  // to the next run.
  AskAgain().Raise();
  EXPECT_FALSE(Comes());
  Sandbox.ClearFaults();
  Start();
  EXPECT_TRUE(Opens("PopPacketPage")) << "the next visit of the home page brings it";
}

TEST_F(StaffRewardTest, DuringAnOutageTheyComeBeforeOtherPacketsAndEachOnce) {
  Start();
  ASSERT_TRUE(Ended());
  QueueOneOfASilentServer();
  const PacketData& packets = PacketData::Instance();
  for (const int count : {1, 2}) {
    Give();
    AskAgain().Raise();
    // The list holds the silent packet and the rewards given so far, hence one more than the
    // count.
    ASSERT_TRUE(WaitUntil([&] { return std::ssize(packets.PacketUnitDatas) == count + 1; }));
    if (count == 2) Tap("CloseButton");  // the first one is still open
    EXPECT_TRUE(WaitUntil([&] { return packets.IsShowedIds.size() == count; }));
  }
  // The silent packet stood in the list first. No request for it shows that the rewards were taken
  // before it.
  EXPECT_EQ(Sandbox.RequestCount(kGivenPath), 0);
}

TEST_F(StaffRewardTest, OneThatIsOpenedDuringAnOutageComesAgainUnlessItWasPaid) {
  Start();
  ASSERT_TRUE(Ended());
  for (const bool isPaid : {true, false}) {
    Give();
    Push("MANUAL_BATCH_DEPOSIT_PLAYER_RECEIVE");
    ASSERT_TRUE(Opens("PopPacketPage"));
    Sandbox.AddFault(JsonValue::Object({{"path", kRewardsPath}, {"close", true}}));
    // The popup closes after a failure in both cases. A closed connection hides that the claim was
    // paid, while a 503 means that it wasn't, so what the player saw can't decide whether the
    // reward comes again. The rewards have to be read anew.
    Sandbox.AddFault(isPaid
                         ? JsonValue::Object({{"path", kClaimPath}, {"close", true}})
                         : JsonValue::Object({{"path", kClaimPath}, {"statuses", JsonValue::Array({503})}}));
    Tap("RobButton");
    ASSERT_TRUE(Closes("PopPacketPage"));
    Sandbox.ClearFaults();
    AskAgain().Raise();
    EXPECT_EQ(Comes(), !isPaid);
  }
}

TEST_F(EntryPopupsTest, TheWithdrawalBubbleEndsTheRunOfTheHomePageAndOfALoginOnAnotherTab) {
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "WITHDRAWAL_AUDIT"}}));
  const auto showsBubble = [] { return LobbyTopbar::Current()->WithdrawTip->IsEnabled(); };
  // Both players need money for the bubble. The second stays logged in for the home page, and the
  // first logs in again on another tab below.
  for (const char* player : {"9100000002", "9100000003"}) {
    LogInAs(player);
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  }
  Await(RefreshBalance());
  ASSERT_TRUE(Shows(Money::Figure(Ledger()["balance"].ToDecimal())));
  Lobby().OpenSettingsWnd();
  ASSERT_TRUE(Reaches("SettingsWnd"));
  EXPECT_FALSE(showsBubble());
  On.emplace();
  Tap("BackButton");
  EXPECT_TRUE(WaitUntil(showsBubble));

  Lobby().OpenJackpotWnd();
  ASSERT_TRUE(Reaches("JackpotWnd"));
  On.reset();
  LogOut();
  EXPECT_FALSE(showsBubble());
  On.emplace();
  LogIn("9100000002");
  ASSERT_TRUE(Opens("PopupEventAndRewardTips"));
  // The bubble is the last of the greeting and must wait until this popup is closed.
  EXPECT_FALSE(showsBubble());
  Tap("CloseButton");
  EXPECT_TRUE(WaitUntil(showsBubble));
}

TEST_F(EntryPopupsTest, ThePlayerIsAskedForHisLanguageOnceAndLastWhereHeLoggedIn) {
  LogInAs("9100000002");
  // Makes the question about the language due at the next login, after LogInAs has set one.
  PreferenceData::SetPlayerSelectsLanguage({});
  Lobby().OpenJackpotWnd();
  ASSERT_TRUE(Reaches("JackpotWnd"));
  LogOut();
  On.emplace();
  LogIn("9100000002");
  ASSERT_TRUE(Opens("PopupEventAndRewardTips"));
  // The question has to come after the greeting, so it must not be there while this popup is open.
  EXPECT_FALSE(Dialogs().LocalPopPromptInstance());
  Tap("CloseButton");
  ASSERT_TRUE(Shows("हिन्दी"));
  Tap("CancelBtn");
  ASSERT_TRUE(Ended());
  // Cancelling counts as an answer. Neither a second login on the same page nor one at home may
  // bring the question again, though the greeting itself comes at each login.
  for (const char* page : {"the same", "home"}) {
    LogOut();
    LogIn("9100000002");
    ASSERT_TRUE(Opens("PopupEventAndRewardTips")) << page;
    Tap("CloseButton");
    ASSERT_TRUE(Ended());
    EXPECT_FALSE(Dialogs().LocalPopPromptInstance());
    Lobby().BackToLobbyHomeWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

}  // namespace
