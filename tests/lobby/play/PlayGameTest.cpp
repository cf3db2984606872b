/*
 * Opens games from the lobby, plays them and leaves them, and checks where the player's money lies
 * at each step. A visit begins by asking for a link; deposits made meanwhile are moved to the
 * provider, and leaving fetches the money back. Counting the requests to those three paths shows
 * whether a step happened once, again or not at all, so many tests wait until the requests are
 * quiet before they count. Faults make the sandbox refuse, delay or drop answers. The last tests
 * turn to the page itself: its headers, files, questions, swipes and ways out.
 */
#include <QDateTime>
#include <QFile>

#include "account/LogoutQuestion.h"
#include "core/api/ApiPaths.h"
#include "core/push/WebsocketManager.h"
#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "data/WebSocketEventManager.h"
#include "data/game/GameCollectData.h"
#include "data/game/GameMoney.h"
#include "data/news/NewsCenterData.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "engine/storage/Preferences.h"
#include "kit/rewards/Claim.h"
#include "lobby/home/LobbyHomeWnd.h"
#include "support/QuickTime.h"
#include "support/fixtures/GameFixture.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

using testing::HasSubstr;

namespace {

// Holds what the tests need to see both sides of the money: the balance that the app knows, and
// what the sandbox says lies with a provider. The two differ while a game is open.
struct PlayGameTest : GameFixture {
  static constexpr auto kDepositPath = "/game-api/thirdPartyWallet/deposit";

  static Decimal KnownBalance() {
    return PlayerInformation::Instance().AmountInfo->AvailableBalanceResult->Balance;
  }
  // The player's money that lies with a provider.
  Decimal MoneyAt(const char* apiId) const {
    return Sandbox.Control("GET", "provider-wallets")[apiId].ToDecimal();
  }
  void LetReturnsTake(int milliseconds) {
    Sandbox.Control("PUT", "return-time", JsonValue::Object({{"milliseconds", milliseconds}}));
  }
  void NextRound(int symbol) {
    Sandbox.Control("PUT", "next-round",
                    JsonValue::Object({{"reels", JsonValue::Array({symbol, symbol, symbol})}}));
  }
  // Three equal symbols 5 pay ₹ 450. The tests later expect 440 more than before, so the round
  // itself costs 10. The round has to be set before the click.
  void WinARound() {
    NextRound(5);
    AskPage(Page(), "document.getElementById('spin').click()");
    ASSERT_TRUE(PageComesTo(Page(), "document.getElementById('say').textContent == 'WIN ₹ 450'"));
  }
};

TEST_F(PlayGameTest, PlayAndComeBackToTheNewBalance) {
  LogIn();
  const Decimal before = KnownBalance();
  int finished = 0, closed = 0;
  // The second tap comes while the first is still loading. It must neither ask for another link
  // nor lead to a second call of either callback.
  for (int tap = 0; tap < 2; ++tap)
    Lobby().OpenPlayGameWnd("Ruby Hall", "11", "1001", false, [&] { ++finished; }, [&] { ++closed; });
  EXPECT_TRUE(UILoading::Current()->IsShow());
  ASSERT_TRUE(GameShows());
  EXPECT_EQ(Sandbox.RequestCount(kLinkPath), 1);
  const auto start = QDateTime::fromString(PreferenceData::GetPlayGameUTCStartTime(), Qt::ISODateWithMs);
  // Text without a time zone would be read as local time, so this shows that the stored start
  // names its zone. Otherwise the moment would shift with the zone of the device.
  EXPECT_NE(start.timeSpec(), Qt::LocalTime);
  EXPECT_NEAR(start.toMSecsSinceEpoch(), Clock::Instance().Now().time_since_epoch().count(), 90'000);

  WinARound();
  Save("lobby/play/game");
  Tap("BackButton");
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_TRUE(WaitUntil([] { return IsAsked("PopBetReward"); }));
  EXPECT_TRUE(Shows(Money::Figure(before + 440)));
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
  EXPECT_EQ(std::pair(finished, closed), std::pair(1, 1));
}

// Whatever is pushed during a game moves money at once but tells the player nothing until the game
// is over. Then the messages come one after the other, on the page from which he started the game.
TEST_F(PlayGameTest, PushesWaitForTheGameAndAKickOutEndsIt) {
  LogIn();
  const Decimal before = KnownBalance();
  Lobby().OpenNewsCenterWnd();
  ASSERT_TRUE(Reaches("NewsCenterWnd"));
  ASSERT_TRUE(Plays("11", "1001"));
  WinARound();

  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  Push("recharge_add", "5");
  Push("notification_bonus",
       R"({"activity_type":"given_packet","value":7,"currency":"wallet","message_id":"0"})");
  Push("notification_bonus", R"({"activity_type":"cash_voucher","currency":"rate","value":0.05})");
  // Another provider's kick-out must leave this game open. The number comes as text here and as a
  // plain number below, and both forms have to be understood.
  Push("KICKOUT_API_PLAYER", R"({"apiId":"12"})");
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount("/game-api/thirdPartyWallet/deposit") == 1; }));
  // The wait for the deposit's move comes first, so that the app has had time to deal with pushes
  // before the popups are looked for.
  EXPECT_FALSE(IsAsked("PopupCashVoucher") || IsAsked("PopBetReward") || IsAsked("PopupActivityBonus"));
  ASSERT_TRUE(Game());

  Push("KICKOUT_API_PLAYER", R"({"apiId":11})");
  EXPECT_TRUE(Shows("has ended your session"));
  EXPECT_TRUE(Reaches("NewsCenterWnd"));
  QStringList left = {"PopBetReward", "PopupCashVoucher", "PopupActivityBonus"};
  // The order of the popups isn't fixed, so each turn takes whichever is open and crosses it off.
  // At most one may be open at a time. The bet's reward closes by itself, and the others need a
  // tap.
  while (!left.isEmpty()) {
    auto open = left.end();
    const auto isAnyOpen = [&] {
      open = std::ranges::find_if(left,
                                  [](const QString& popup) { return Dialogs().CheckOpenDialogWnd(popup); });
      return open != left.end();
    };
    ASSERT_TRUE(WaitUntil(isAnyOpen)) << qPrintable(left.join(' '));
    EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
    if (*open != "PopBetReward") Tap("CloseButton");
    ASSERT_TRUE(Closes(*open));
    left.erase(open);
  }
  // The round brought 440 and the deposit 500, hence 940.
  EXPECT_TRUE(Shows(Money::Figure(before + 940)));
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
}

TEST_F(PlayGameTest, ADepositReachesTheGameAlsoWhereTheLineWasGone) {
  const QString path = "/game-api/thirdPartyWallet/deposit";
  // Waits for the count and then for 100 ms of quiet, so a surplus request makes it fail instead
  // of slipping by.
  const auto moves = [&](int count) {
    return WaitUntil([&] { return Sandbox.RequestCount(path) == count && Requests.IsQuietFor(100); });
  };
  const auto deposit = [&] { Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}})); };
  // What the player owns but the provider doesn't have. It is 0 when the game can use all of it.
  const auto outside = [&] {
    return Ledger()["balance"].ToDecimal() - Sandbox.Control("GET", "provider-wallets")["11"].ToDecimal();
  };
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  deposit();
  ASSERT_EQ(outside(), 500);
  // The deposit was made without a push, as if the line had been down. Both signals that things
  // may work again come together, and yet they must lead to a single move.
  AskAgain().Raise();
  WebsocketManager::OnOpen.Raise();
  EXPECT_TRUE(moves(1));
  EXPECT_EQ(outside(), 0) << "its push was lost";

  // The single 503 makes the second move fail, so the money stays outside until the next signal.
  // That brings the third move, and a further signal finds nothing left to do.
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"statuses", JsonValue::Array({503})}}));
  deposit();
  Push("recharge_add", "5");
  ASSERT_TRUE(moves(2));
  ASSERT_EQ(outside(), 500);
  AskAgain().Raise();
  EXPECT_TRUE(moves(3));
  EXPECT_EQ(outside(), 0) << "its move had no answer";
  AskAgain().Raise();
  EXPECT_TRUE(moves(3)) << "all is there";

  // Three signals arrive while each move takes 500 ms. The first becomes request 4 and runs alone;
  // the others are joined into one more, request 5, after it.
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"delay", 500}}));
  WebsocketManager::OnOpen.Raise();
  for (int push = 0; push < 2; ++push) Push("recharge_add", "5");
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) == 4; }));
  EXPECT_FALSE(WaitUntil([&] { return Sandbox.RequestCount(path) > 4; }, 200)) << "one at a time";
  EXPECT_TRUE(moves(5));

  // The game closes while this deposit may still be on its way. A fetch that overtook it would
  // come back without the money, so there must be none within 200 ms and one afterwards.
  Push("recharge_add", "5");
  Game()->Close();
  EXPECT_FALSE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) > 0; }, 200)) << "it would stay there";
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
}

TEST_F(PlayGameTest, AVisitThatEndsLateLeavesTheMoneyToTheNext) {
  LogIn();
  // Each result of GoTo stands for one visit, which ends when it is reset. While the second visit
  // to the same provider lasts, the end of the first must not take the money away.
  auto first = GameMoney::GoTo("11"), second = GameMoney::GoTo("11");
  first.reset();
  EXPECT_FALSE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) > 0; }, 200));
  second.reset();
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
}

TEST_F(PlayGameTest, MoneyIsBackWhenThatOfEachGameIs) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  LetReturnsTake(1500);
  Game()->Close();
  (void)GameMoney::GoTo("51");
  // The visit to 51 ends in the same line in which it begins, since nobody keeps its result. Its
  // quick return must not count as an answer for 11, whose money is still on its way; the question
  // is answered with yes once that has arrived too.
  EXPECT_FALSE(Await(GameMoney::IsBack())) << "he has left an empty game at once";
  EXPECT_TRUE(WaitUntil([&] { return MoneyAt("11") == 0 && Requests.IsQuietFor(50); }));
  EXPECT_TRUE(Await(GameMoney::IsBack()));
}

TEST_F(PlayGameTest, TheNextGameHasTheMoneyOfTheLast) {
  LogIn();
  const Decimal all = KnownBalance();
  ASSERT_TRUE(Plays("11", "1001"));
  int returns = 0;
  // The list covers a change of provider, the same provider twice, and the way back to the first.
  // Each time the whole balance has to be with the new game, and the fetch for the last one must
  // have happened exactly once.
  for (const auto& [apiId, gameId] : {std::pair("51", "1058"), {"51", "1058"}, {"11", "1001"}}) {
    Game()->Close();
    ASSERT_TRUE(Plays(apiId, gameId));
    ++returns;
    EXPECT_TRUE(
        WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == returns && Requests.IsQuietFor(50); }));
    EXPECT_EQ(MoneyAt(apiId), all) << apiId;
  }
}

// Opening the next game waits for the money of the last, but not without end: the link is asked
// for after about 8 seconds. The money then has to follow into the open game by itself.
TEST_F(PlayGameTest, MoneyThatComesBackTooLateFollowsIntoTheNextGame) {
  LogIn();
  const Decimal all = KnownBalance();
  ASSERT_TRUE(Plays("11", "1001"));
  LetReturnsTake(1500);
  for (const auto& [apiId, gameId] : {std::pair("51", "1058"), {"51", "1058"}}) {
    Game()->Close();
    const int links = Sandbox.RequestCount(kLinkPath);
    {
      // The quick time is limited to this block, so that the waits after it run at their usual
      // pace.
      const QuickTime quick;
      Lobby().OpenPlayGameWnd("A game", apiId, gameId, false);
      EXPECT_NEAR(quick.SecondsUntil([&] { return Sandbox.RequestCount(kLinkPath) > links; }), 8, 2);
    }
    ASSERT_TRUE(GameShows()) << "the wait has an end";
    EXPECT_TRUE(WaitUntil([&] { return MoneyAt(apiId) == all && Requests.IsQuietFor(50); })) << apiId;
  }
}

TEST_F(PlayGameTest, OnlyWhoPlaysForMoneyWaitsForIt) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  // With a return this slow, whatever waits for it stays visible: neither going home nor trial
  // play may show the loading screen for long, while the next game for money has to.
  LetReturnsTake(60'000);
  Game()->Close();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_FALSE(UILoading::Current()->IsShow());
  ASSERT_TRUE(Plays("11", "1004", true));
  Game()->Close();

  Lobby().OpenPlayGameWnd("A game", "51", "1058", false);
  EXPECT_TRUE(UILoading::Current()->IsShow());
  LogOut();
  LogInAsNewPlayer();
  EXPECT_TRUE(Plays("11", "1001")) << "it isn't his money";
  // One link is for the first game and one for the new player's. The game that the first player
  // was still waiting for is dropped when he logs out, and trial play doesn't use this path.
  EXPECT_EQ(Sandbox.RequestCount(kLinkPath), 2);
}

TEST_F(PlayGameTest, AProviderThatRefusesToTakeOrGiveMoneyIsAskedAgain) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  // The three answers arrive with status 200 but say in their body that no money was moved, so the
  // app has to look at the data and not at the status. The fourth try gets the sandbox's real
  // answer.
  const auto refuse = [&](const char* path, const char* body) {
    Sandbox.AddFault(
        JsonValue::Object({{"path", path}, {"statuses", JsonValue::Array({200, 200, 200})}, {"body", body}}));
  };
  const QuickTime quick;
  refuse(kDepositPath, R"({"code":"200","data":0})");
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  Push("recharge_add", "500");
  const auto isAllThere = [&] { return MoneyAt("11") == Ledger()["balance"].ToDecimal(); };
  // The pauses between the tries add up to more than 30 seconds, which is why the test runs in
  // quick time.
  EXPECT_GT(quick.SecondsUntil(isAllThere), 30);
  EXPECT_EQ(Sandbox.RequestCount(kDepositPath), 4);

  refuse(kDepositPath, R"({"code":"200","data":0})");
  // Requests 5 and 6 are refused for the first of these deposits. The second one comes in the
  // middle of the tries and sends request 7, refused as well. Request 8 succeeds within 8 seconds,
  // so the pauses have started small again instead of growing on.
  for (const int requests : {6, 7}) {
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
    Push("recharge_add", "500");
    quick.SecondsUntil([&] { return Sandbox.RequestCount(kDepositPath) == requests; });
  }
  EXPECT_LT(quick.SecondsUntil(isAllThere), 8) << "the next deposit begins the tries anew";

  refuse(kFetchPath, R"({"code":"200","data":false})");
  Game()->Close();
  EXPECT_GT(quick.SecondsUntil([&] { return MoneyAt("11") == 0; }), 30);
  EXPECT_EQ(Sandbox.RequestCount(kFetchPath), 4);
}

// Without a session the money can't be fetched, so no request may be sent while the login is open.
// The fetch follows as soon as the player is logged in again, though the game itself is long
// closed.
TEST_F(PlayGameTest, ASessionThatIsLostInMidGameCanBeRenewedAtOnce) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  Dialogs().PlayerLoginErrorHandler("Log in again");
  ASSERT_TRUE(Shows("Log in again"));
  Tap("ComfirmBtn");
  EXPECT_TRUE(Opens("PopLoginAndRegister"));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_EQ(Sandbox.RequestCount(kFetchPath), 0);
  SandboxServices::LogIn();
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
}

// The renewed login happens while the game lies under the deposit page. The visit has to survive
// it, or leaving the game afterwards would fetch nothing.
TEST_F(PlayGameTest, TheBalanceComesBackAlsoWhenThePlayerHadToLogInAgainMeanwhile) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  Lobby().OpenDepositWnd();
  ASSERT_TRUE(Reaches("DepositWnd"));
  SandboxServices::LogIn();
  Tap("BackButton");
  ASSERT_TRUE(GameShows());
  Tap("BackButton");
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
}

TEST_F(PlayGameTest, WhoLogsOutAboveAGameLeavesItToNobody) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  Lobby().OpenDepositWnd();
  ASSERT_TRUE(Reaches("DepositWnd"));
  bool isOut = false;
  LogoutQuestion::Ask(LogoutQuestion::Advice::None, [&] { isOut = true; });
  ASSERT_TRUE(Shows("log out"));
  Tap("ComfirmBtn");
  ASSERT_TRUE(WaitUntil([&] { return isOut; }));
  // The game is gone although it lay beneath another page, so the next player can't go back into
  // it. The page on top stays.
  EXPECT_FALSE(Game());
  EXPECT_TRUE(Reaches("DepositWnd"));
}

TEST_F(PlayGameTest, APrizeThatIsPaidDuringAGameIsToldOnceAfterIt) {
  const QString popup = DialogManager::PopActivityMultipleAwardAssetsName;
  const Reward prize{{{RouletteBonusItemType::Custom, 9000, "Smart watch"}}};
  LogIn();
  for (const QString moment : {"loading", "asked about a low balance", "open"}) {
    SCOPED_TRACE(moment.toStdString());
    const bool isAsked = moment.startsWith("asked");
    // An amount of a million is above what the player has, so the question about a low balance
    // comes; with 0 it doesn't.
    SiteSettingData::Instance().ShowInsufficientBalanceAmt = isAsked ? 1'000'000 : 0;
    Lobby().OpenPlayGameWnd("A game", "11", "1001", false);
    if (isAsked) ASSERT_TRUE(Shows("Available balance"));
    if (moment == "open") ASSERT_TRUE(GameShows());
    // In the first round this happens right after opening, while the game is still loading, so the
    // app has to hold the prize back before there is a game on the screen.
    Celebrate(prize, PaidTerms());
    if (isAsked) Tap("UnableComfirmBtn");
    ASSERT_TRUE(GameShows());
    EXPECT_FALSE(WaitUntil([&] { return IsAsked(popup); }, 300));
    Game()->Close();
    EXPECT_TRUE(Opens(popup) && Shows("Smart watch"));
    Tap("ConfirmBtn");
    ASSERT_TRUE(Closes(popup));
    // The second look makes sure that the prize isn't told again after it has been confirmed.
    EXPECT_FALSE(WaitUntil([&] { return IsAsked(popup); }, 300));
  }

  ASSERT_TRUE(Plays("11", "1001"));
  Lobby().OpenDepositWnd();
  ASSERT_TRUE(Reaches("DepositWnd"));
  Celebrate(prize, PaidTerms());
  EXPECT_TRUE(Opens(popup)) << "it was paid on a page above the game";
}

// A message that arrives during a game must not pop up, and the app must not report it as read
// either, or the player would never notice it.
TEST_F(PlayGameTest, AMessageThatIsPushedInMidGameStaysUnread) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  const JsonValue message =
      Sandbox.Control("POST", "message", JsonValue::Object({{"title", "Good news"}, {"popup", true}}));
  // The sandbox's message goes through text into the app's own type, and is then announced in two
  // steps: first the data, then the notice.
  NewsCenterData::Instance().AddDetailDatas(Json::Read<NewsCenterDetailData>(Json::Write(message)));
  NewsCenterData::Instance().CallOnNotifyNewsCenterDetail();
  EXPECT_FALSE(IsAsked(DialogManager::PopupNewsCenterAssetsName));
  WinARound();
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ReadNews), 0);
}

// Nobody is logged in here, and the header has no buttons for money or favourites. Even a
// deposit's event must not move money, neither into the game nor back out of it.
TEST_F(PlayGameTest, TrialPlayHasNoMoneyInIt) {
  Resize({360, 640});
  ASSERT_TRUE(Plays("11", "1004", true));
  for (const char* button : {"DepositButton", "CollectButton", "UncollectButton"})
    EXPECT_FALSE(Screen.Find(button)) << button;
  Save("lobby/play/trial");
  using Pushes = WebSocketEventManager;
  Pushes::Instance().TriggerWebSocketEvent(Pushes::EventRECHARGE_ADD, "500");
  Tap("BackButton");
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_FALSE(IsAsked("PopBetReward"));
  for (const char* path : {kFetchPath, "/game-api/thirdPartyWallet/deposit"})
    EXPECT_EQ(Sandbox.RequestCount(path), 0) << path;
}

TEST_F(PlayGameTest, TheHeaderTurnsDepositsAndCollects) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1002"));
  Tap("CollectButton");
  EXPECT_TRUE(Shows("Added to"));
  EXPECT_TRUE(GameCollectData::Instance().IsCollect("1002"));

  Tap("RotionScreenButton");
  EXPECT_TRUE(PageComesTo(Page(), "innerWidth > innerHeight"));
  Save("lobby/play/landscape");
  Tap("DepositButton");
  ASSERT_TRUE(Reaches("DepositWnd"));
  // The deposit page is upright although the game was turned. On the way back the game has to lie
  // sideways again, which the window's size and the page's own measures both confirm.
  EXPECT_EQ(Screen.Window.size(), QSize(390, 844));
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  Push("recharge_add", "500");
  // The balance that the app knows is still the one from before the deposit, so the 500 are added
  // by hand, here and in the page's text below.
  EXPECT_TRUE(WaitUntil([&] { return MoneyAt("11") == KnownBalance() + 500; }));
  Lobby().LobbyComponentInstanceRemove("DepositWnd", true);
  ASSERT_TRUE(GameShows());
  EXPECT_EQ(Screen.Window.size(), QSize(844, 390));
  ASSERT_TRUE(PageComesTo(Page(), "innerWidth > innerHeight"));
  EXPECT_TRUE(PageComesTo(Page(), "document.getElementById('balance').textContent == '₹ " +
                                      Money::Figure(KnownBalance() + 500) + "'"));
  Tap("UncollectButton");
  EXPECT_TRUE(WaitUntil([] { return !GameCollectData::Instance().IsCollect("1002"); }));

  Lobby().BackToLobbyHomeWnd();
  EXPECT_EQ(Screen.Window.size(), QSize(390, 844));
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
}

TEST_F(PlayGameTest, ALowBalanceIsMentionedUntilThePlayerHasHadEnough) {
  SiteSettingData::Instance().ShowInsufficientBalanceAmt = 10;
  LogInAsNewPlayer();
  Lobby().OpenPlayGameWnd("A game", "11", "1001", false);
  ASSERT_TRUE(Shows("Available balance: ₹ 0"));
  Save("lobby/play/low_balance");
  Tap("UnableComfirmBtn");
  ASSERT_TRUE(GameShows());
  // The provider answers that it had nothing to give back. That counts as an end of the return, so
  // the next game must come to its question instead of waiting for money that doesn't exist.
  Sandbox.AddFault(JsonValue::Object({{"path", kFetchPath}, {"body", R"({"code":"200","data":0})"}}));
  Game()->Close();
  Lobby().OpenPlayGameWnd("A game", "11", "1001", false);
  ASSERT_TRUE(Shows("Available balance: ₹ 0")) << "its provider had nothing to give back";
  // From here on the question stays away, so Plays below succeeds without anybody answering it.
  Tap("NotShowToggle");
  Tap("UnableComfirmBtn");
  ASSERT_TRUE(GameShows());
  Game()->Close();
  EXPECT_TRUE(Plays("11", "1001"));
}

TEST_F(PlayGameTest, WhoHasJustGotMoneyIsntAskedAboutALowBalance) {
  SiteSettingData::Instance().ShowInsufficientBalanceAmt = 10;
  LogInAsNewPlayer();
  ASSERT_EQ(KnownBalance(), 0);
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  // The app still knows the balance 0 from the login, but the server already has 500. Once the
  // kept balances are dropped and the new answer takes 6 seconds, a hasty check would use the old
  // 0 and ask the player for no reason.
  DropKeptBalances();
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetAmountInfo)}, {"delay", 6000}}));
  const QuickTime quick;
  Lobby().OpenPlayGameWnd("A game", "11", "1001", false);
  // Stops at whichever comes first, the game or a question, so that the next line can tell them
  // apart.
  quick.SecondsUntil([] { return Game() || Dialogs().DialogBoxCount() > 0; });
  EXPECT_TRUE(Game());
}

// The visit begins before the question is asked, so the money has to be fetched even if no game
// ever opens. The question ends here by a tap beside it, by clearing all popups, and by a logout,
// after which the fetch waits for the next login.
TEST_F(PlayGameTest, MoneyComesBackHoweverTheQuestionBeforeAGameEnds) {
  SiteSettingData::Instance().ShowInsufficientBalanceAmt = 1'000'000;
  LogIn();
  const auto fetches = [&](int count) {
    return WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == count; });
  };
  const auto ask = [&] {
    Lobby().OpenPlayGameWnd("A game", "11", "1001", false);
    ASSERT_TRUE(Shows("Available balance"));
  };
  ask();
  Screen.Finger.Tap({10, 10});
  EXPECT_TRUE(fetches(1));
  ask();
  Dialogs().ClearAllPopupDialog();
  EXPECT_TRUE(fetches(2));
  ask();
  LogOut();
  Dialogs().ClearAllPopupDialog();
  LogIn();
  EXPECT_TRUE(fetches(3));
}

TEST_F(PlayGameTest, ADepositThatArrivesBeforeTheGameOpensIsInIt) {
  SiteSettingData::Instance().ShowInsufficientBalanceAmt = 10;
  LogInAsNewPlayer();
  Lobby().OpenPlayGameWnd("A game", "11", "1001", false);
  ASSERT_TRUE(Shows("Available balance: ₹ 0"));
  // The money arrives between the question and the opening of the game. It has to be with the
  // provider afterwards, although the balance was 0 when the question was asked.
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  Push("recharge_add", "500");
  Tap("UnableComfirmBtn");
  ASSERT_TRUE(GameShows());
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.Control("GET", "provider-wallets")["11"].ToDecimal() == 500; }));
}

TEST_F(PlayGameTest, ARefusedLinkSaysWhyAndOpensNothing) {
  LogIn();
  // Neither callback may run, since no game was opened that could finish or close.
  Lobby().OpenPlayGameWnd("A game", "12", "1022", false, [] { FAIL(); }, [] { FAIL(); });
  EXPECT_TRUE(Shows("under maintenance"));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  Tap("ComfirmBtn");

  // The answer claims success but contains no link. The player is told that the game can't be
  // opened, as there is no reason from the server to show.
  Sandbox.AddFault(
      JsonValue::Object({{"path", kLinkPath}, {"body", R"({"code":"200","message":"success"})"}}));
  Lobby().OpenPlayGameWnd("A game", "11", "1001", false, [] { FAIL(); }, [] { FAIL(); });
  EXPECT_TRUE(Shows(TextOf("GameCantOpen")));
}

TEST_F(PlayGameTest, MoneyThatALostAnswerLeftInAGameComesBackAtTheNextLogin) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  // The connection is closed without an answer, so the app can't know whether the money was moved
  // and has to keep its note of it.
  Sandbox.AddFault(JsonValue::Object({{"path", kFetchPath}, {"close", true}}));
  Game()->Close();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
  Sandbox.ClearFaults();
  // The record of requests is emptied first, so the result counts what this one login caused. The
  // first login fetches the money, and the second finds nothing left to fetch. The 300 ms of quiet
  // make sure that a late request is counted.
  const auto loginFetches = [&] {
    Sandbox.Control("DELETE", "requests");
    LogOut();
    LogIn();
    EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
    return Sandbox.RequestCount(kFetchPath);
  };
  EXPECT_EQ(loginFetches(), 1);
  EXPECT_EQ(loginFetches(), 0);
}

TEST_F(PlayGameTest, MoneyThatALostAnswerLeftInAGameComesBackAfterTheOutage) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  // The delay keeps the first fetch open for 200 ms before it is lost. A signal during that time
  // must not start a second one, but the signal after the loss must.
  Sandbox.AddFault(JsonValue::Object({{"path", kFetchPath}, {"close", true}, {"delay", 200}}));
  Game()->Close();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
  const auto fetchesAfterAsking = [&] {
    AskAgain().Raise();
    EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
    return Sandbox.RequestCount(kFetchPath);
  };
  EXPECT_EQ(fetchesAfterAsking(), 1) << "it is on its way";
  Sandbox.ClearFaults();
  EXPECT_EQ(fetchesAfterAsking(), 2);
  EXPECT_EQ(fetchesAfterAsking(), 2) << "it is back";

  ASSERT_TRUE(Plays("11", "1001"));
  // The player has gone back to the same provider, so a signal must not pull the money out from
  // under his game.
  EXPECT_EQ(fetchesAfterAsking(), 2) << "he is playing with it";
}

TEST_F(PlayGameTest, WhereMoneyLiesIsNotedAtOnceAndALateAnswerLeavesANewerNote) {
  LogIn();
  const QString note = "MoneyInGames_" + PlayerInformation::Instance().PlayerData()->Id;
  Sandbox.AddFault(JsonValue::Object({{"path", kFetchPath}, {"delay", 500}}));
  auto stay = GameMoney::GoTo("11");
  // The file on disk is read directly, because the note has to survive a crash right after the
  // money has left. A note that lay in memory alone would be lost.
  EXPECT_THAT(AtomicFile::Read(Paths::Data() + "/preferences.json").value_or("").toStdString(),
              HasSubstr(note.toStdString()));
  stay.reset();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1; }));
  Sandbox.AddFault(JsonValue::Object({{"path", kFetchPath}, {"close", true}}));
  // A second visit begins and ends while the first fetch is still waiting. Its own fetch gets no
  // answer, so its note must stay. When the first fetch then succeeds late, it may not erase that
  // newer note.
  GameMoney::GoTo("11").reset();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 2; }));
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  EXPECT_EQ(Preferences::GetString(note), "11");
}

TEST_F(PlayGameTest, TheBalanceGoesAndComesBackAlsoForWhoPlaysBeforeHisProfileHasCome) {
  PlayerInformation& player = PlayerInformation::Instance();
  // The profile comes during the game, after it, or after a fetch whose answer was lost. In the
  // last case its arrival has to cause a second fetch, hence the 2.
  const struct {
    bool ComesInMidGame, IsAnswerLost;
    int Fetches;
  } cases[] = {{true, false, 1}, {false, false, 1}, {false, true, 2}};
  for (const auto& [comesInMidGame, isAnswerLost, fetches] : cases) {
    SCOPED_TRACE(testing::Message() << comesInMidGame << isAnswerLost);
    Sandbox.Control("DELETE", "requests");
    // The body isn't JSON, so the login succeeds but leaves no profile. The note about the money
    // is filed under the player's Id, which the app can't know until the profile comes.
    Sandbox.AddFault(JsonValue::Object({{"path", "/player-api/playerInfo"}, {"body", "no answer"}}));
    LogIn();
    // Clearing the faults lets the profile through and also removes the one that drops the fetch's
    // answer, so the next fetch can succeed.
    const auto profileComes = [&] {
      Sandbox.ClearFaults();
      Await(player.RefreshPlayerInfoData());
      ASSERT_TRUE(player.PlayerData());
    };
    ASSERT_TRUE(Plays("11", "1001"));
    ASSERT_FALSE(player.PlayerData());
    if (comesInMidGame) {
      profileComes();
      EXPECT_EQ(Preferences::GetString("MoneyInGames_" + player.PlayerData()->Id), "11");
    }
    Push("recharge_add", "5");
    EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount("/game-api/thirdPartyWallet/deposit") == 1; }));
    if (isAnswerLost) Sandbox.AddFault(JsonValue::Object({{"path", kFetchPath}, {"close", true}}));
    Game()->Close();
    EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kFetchPath) == 1 && Requests.IsQuietFor(50); }));
    if (!comesInMidGame) profileComes();
    EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
    EXPECT_EQ(Sandbox.RequestCount(kFetchPath), fetches);
    // Whichever way it went, no note may be left, or the next login would fetch money that is
    // already back.
    EXPECT_EQ(Preferences::GetString("MoneyInGames_" + player.PlayerData()->Id), "");
  }
}

TEST_F(PlayGameTest, ALinkWithoutAPageLeadsHome) {
  SiteSettingData::Instance().SpecialGameLuckySportsId = "41";
  LogIn();
  // The first link has no address, the second promises a text but brings an address, and the third
  // belongs to the sports provider set above, where an address alone isn't enough. Each opens the
  // page, says so, and goes home after the confirmation.
  for (const auto& [apiId, link] : {
           std::pair("11", R"({"type":"URL"})"),
           {"11", R"({"type":"html","url":"http://127.0.0.77/"})"},
           {"41", R"({"url":"http://127.0.0.77/?user=1"})"},
       }) {
    AnswerLinkWith(link);
    Lobby().OpenPlayGameWnd("A game", apiId, "", false);
    ASSERT_TRUE(Reaches("PlayGameWnd"));
    ASSERT_TRUE(Shows(TextOf("GameCantOpen")));
    Tap("ComfirmBtn");
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

// The fault concerns the page itself and not the link, so the game opens with a retry button. It
// is removed before the tap, and the same game then loads in place.
TEST_F(PlayGameTest, APageThatFailsOffersAnotherTry) {
  LogIn();
  Sandbox.AddFault(JsonValue::Object({{"path", "/games/play"}, {"close", true}}));
  ASSERT_TRUE(Plays("11", "1001"));
  Sandbox.ClearFaults();
  Tap("RetryButton");
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'Ruby Hall'"));
}

TEST_F(PlayGameTest, PagesGetTheirHeadersAndTheirTextAsItCame) {
  LogIn();
  ASSERT_TRUE(Plays("51", "1058"));
  EXPECT_THAT(AskPage(Page(), "document.getElementById('headers').textContent").toStdString(),
              HasSubstr("X-Game-Provider: 51"));
  Game()->Close();

  ASSERT_TRUE(Plays("51", "1059"));
  // The text contains a percent sign followed by digits and one followed by a space. If it were
  // decoded on its way into the page, 100%25 would turn into 100%.
  EXPECT_THAT(AskPage(Page(), "document.getElementById('note').textContent").toStdString(),
              HasSubstr("100%25 is no typo, and 97% go back · ₹"));
  EXPECT_TRUE(WaitForWeb([&] { return Sandbox.RequestCount("/games/play") == 2; }));
}

TEST_F(PlayGameTest, APageGetsTheFileThatThePlayerChoosesOrNone) {
  QDir::home().mkdir("Pictures");
  // The name has a space and a #, which would cut it short if the path were treated as an address.
  // The file stays open, so flush is needed for others to read its contents.
  QFile receipt(QDir::home().filePath("Pictures/receipt #1.txt"));
  ASSERT_TRUE(receipt.open(QIODevice::WriteOnly) && receipt.write("paid") && receipt.flush());
  LogIn();
  ASSERT_TRUE(Plays("51", "1058"));
  AskPage(Page(), R"(document.body.innerHTML =
      '<input type=file style="position: fixed; inset: 0; width: 100%; height: 100%; background: red">';
      field = document.querySelector('input');
      field.onchange = async () => document.title = await field.files[0].text())");
  ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, Qt::red));
  Screen.Finger.Tap(QPointF(200, 600));
  // Cancelling has to give the page an answer too; otherwise the second tap couldn't open the
  // picker again.
  Tap("PageCancelButton");
  EXPECT_EQ(AskPage(Page(), "field.files.length"), "0");
  Screen.Finger.Tap(QPointF(200, 600));
  Tap("File Pictures");
  ASSERT_TRUE(Shows("receipt #1.txt"));
  Save("lobby/play/file");
  Tap("File receipt #1.txt");
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'paid'"));

  Screen.Finger.Tap(QPointF(200, 600));
  ASSERT_TRUE(WaitForWeb([&] { return Screen.Find("PageFilePicker"); }));
  // The reload removes the document that asked. Its picker must go with it, because a file chosen
  // now would have nobody to go to.
  Page().ExecuteJavaScript("location.reload()");
  EXPECT_TRUE(WaitForWeb([&] { return !Screen.Find("PageFilePicker"); })) << "no page is left that asks";
}

TEST_F(PlayGameTest, TheGameHasItsOwnSwipesAndTheHeaderLeadsBack) {
  LogIn();
  ASSERT_TRUE(Plays("51", "1058"));
  AskPage(Page(), R"(document.body.innerHTML = '<div style="position: fixed; inset: 0; background: red">';
                     document.title = '')");
  ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, Qt::red));
  // The same stroke from right to left is used at three heights: in the game, on an open question,
  // and in the header. It leads back in the header alone.
  const auto swipe = [&](double y) {
    Screen.Finger.Press({350, y});
    Screen.Finger.Move({200, y});
    Screen.Finger.Release({50, y});
  };
  swipe(600);
  EXPECT_TRUE(Game());

  const auto answer = [&](const QString& name) {
    // The prompt suggests a name. What is typed has to replace it, since the title must become
    // Ravi and not both names together.
    Page().ExecuteJavaScript("setTimeout(() => document.title = prompt('Your name', 'Asha'))");
    ASSERT_TRUE(WaitForWeb([&] { return Screen.Find("PageQuestion"); }));
    Screen.Keys.Type(name);
  };
  answer("Ravi");
  swipe(300);
  Tap("PageConfirmButton");
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'Ravi'"));
  answer("Mira");
  Screen.Keys.Press(Qt::Key_Return);
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'Mira'"));

  swipe(30);
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

TEST_F(PlayGameTest, APageLeavesByGoingToTheApisHost) {
  LogIn();
  // A game that lies on the API's own host stays open, even if the web engine writes its address in another
  // way.
  AnswerLinkWith(R"({"type":"URL","url":")" + Sandbox.Url() + R"(/games/play?name=O'Neil"})");
  ASSERT_TRUE(Plays("11", "1001"));
  EXPECT_TRUE(PageComesTo(Page(), "location.search == '?name=O%27Neil'"));
  // This also removes the link set above, so that the next game gets its real one from the
  // sandbox.
  Sandbox.ClearFaults();
  Game()->Close();

  ASSERT_TRUE(Plays("51", "1060"));
  Page().ExecuteJavaScript("document.getElementById('leave').click()");
  ASSERT_TRUE(Shows("Leave the game?"));
  Save("lobby/play/question");
  Tap("PageConfirmButton");
  ASSERT_TRUE(WaitForWeb([] { return !Game(); }));
  EXPECT_FALSE(IsAsked("PopBetReward"));

  Globals::ApiSettings().SetIp("10.0.0.1");
  // Neither the scheme nor the port matters, but the whole host does: a longer host that merely
  // begins with the API's is a different one.
  EXPECT_TRUE(PlayGameWnd::IsApiAddress(QUrl("https://10.0.0.1:8443/home")));
  for (const char* other : {"https://10.0.0.15/", "http://10.0.0.1.example/", "http://localhost/"})
    EXPECT_FALSE(PlayGameWnd::IsApiAddress(QUrl(other))) << other;
  // The settings are shared by the whole process, so they have to lead to the sandbox again before
  // anything else sends a request.
  Globals::ApiSettings().SetIp({});
  Globals::ApiSettings().SetBaseURL(Sandbox.Url());
}

TEST_F(PlayGameTest, TheSportsPageKeepsItsTokenToItself) {
  SiteSettingData::Instance().SpecialGameLuckySportsId = "41";
  LogIn();
  const Decimal before = KnownBalance();
  ASSERT_TRUE(Plays("41", "1027"));
  ASSERT_TRUE(PageComesTo(Page(), "!!document.querySelector('button')"));
  // The page is kept in a file while the game is open, and the player's token is in it. For that
  // reason other users of the machine can't read it, and it is gone once the game is closed.
  QFile file(Paths::Data() + "/lucky.html");
  EXPECT_FALSE(file.permissions() & (QFile::ReadGroup | QFile::ReadOther));
  // A page loaded from a file might reach other files through a request of its own. The call is
  // synchronous, so a refusal is thrown and caught within the same script.
  EXPECT_EQ(
      AskPage(Page(), R"(try { const ask = new XMLHttpRequest(); ask.open('GET', 'file:///etc/passwd', false);
                                     ask.send(); 'read' } catch (error) { 'refused' })"),
      "refused");
  EXPECT_THAT(Log.join('\n').toStdString(),
              testing::Not(HasSubstr(AskPage(Page(), "ls.token").toStdString())));

  NextRound(1);
  // Both clicks come within one script, faster than any finger, and have to end in a single bet.
  AskPage(Page(), "odd = document.querySelector('button'); odd.click(); odd.click()");
  ASSERT_TRUE(PageComesTo(Page(), "document.getElementById('say').textContent.includes('won')"));
  Save("lobby/play/sports");
  // Quick taps have counted as one bet. A tap after a pause is the next.
  NextRound(1);
  AskPage(Page(), "odd.click(); setTimeout(() => odd.click(), 1100)");
  EXPECT_TRUE(WaitForWeb([&] { return Sandbox.RequestCount("/games/tip") == 2; }));
  Game()->Close();
  EXPECT_FALSE(file.exists());
  EXPECT_TRUE(Shows(Money::Figure(before + 34)));

  EXPECT_THAT(SportsPage::Html("http://h", "\"</script>\\%1").toStdString(),
              HasSubstr(R"(token: "\u0022\u003c\u002fscript\u003e\u005c\u00251",)"));
}

}  // namespace
