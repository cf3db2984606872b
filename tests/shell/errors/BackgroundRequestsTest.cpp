// Tests that requests which a push or a timer has set off fail without bothering the player.

#include <QElapsedTimer>

#include "app/push/PushDispatcher.h"
#include "core/api/ApiPaths.h"
#include "data/AskAgain.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "shell/bars/Sidebar.h"
#include "support/fixtures/PlayFixture.h"
#include "support/stage/SourceAssets.h"

namespace {

// A test breaks the server with FailAll, lets the app send requests of its own accord, and ends
// with ExpectSilence. Silence would also hold if nothing had been sent, so tests check Asked or a
// request count as well.
struct BackgroundRequestsTest : PlayFixture {
  // Makes all later requests to the path fail.
  void FailAll(const QString& path = "/*") {
    // Requests still under way would otherwise run into the fault or be counted after the list is
    // emptied.
    ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
    JsonValue failures = JsonValue::Array();
    while (failures.Items().size() < 1000) failures.Append(503);
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"statuses", failures}}));
    // Asked counts this list, so after FailAll it starts from 0 and tells only what was sent under
    // the fault.
    Sandbox.Control("DELETE", "requests");
    // An answer kept in memory could take the place of a request, and the failure would never
    // happen.
    CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  }
  // Waits for the requests to die down before looking, since the last failure could still bring
  // something up. Then it rules out the error page, a prompt with its confirm button, and a toast.
  void ExpectSilence() {
    EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }, 20'000));
    EXPECT_FALSE(Dialogs().HttpErrorStatusWndInstance());
    EXPECT_FALSE(Screen.Find("ComfirmBtn"));
    EXPECT_FALSE(Screen.Find("ToastText"));
  }
  int Asked() { return static_cast<int>(Sandbox.Control("GET", "requests").Members().size()); }
};

// Reads the type names from the header's source text, so a type added there is tested without a
// change here. From text such as Name Foo{"BAR"} it keeps BAR. Without SOURCE_DIR the header does
// not open, which fails the expectation and leaves the list empty.
QStringList PushTypes() {
  QFile header(qEnvironmentVariable("SOURCE_DIR") + "/src/data/WebSocketEventManager.h");
  EXPECT_TRUE(header.open(QIODevice::ReadOnly));
  static const QRegularExpression kName(R"re(Name \w+\{"(\w+)"\})re");
  QStringList names;
  for (const auto& name : kName.globalMatch(QString::fromUtf8(header.readAll()))) names << name.captured(1);
  return names;
}

}  // namespace

TEST_F(BackgroundRequestsTest, NoPushTakesTheScreen) {
  LogIn();
  FailAll();
  const auto dispatcher = std::make_shared<PushDispatcher>();
  const QStringList types = PushTypes();
  // If the header's style changed and the pattern no longer matched, the loops below would send
  // next to nothing.
  ASSERT_GT(types.size(), 15);
  // Together these contents have the members that the types of pushes need.
  for (const char* content :
       {R"("25")", R"({"activityType": "", "walletType": "", "activity_type": "5", "value": 0, "status": 0})",
        R"([{"first": false, "data": "{\"value\": 5}"}])"}) {
    // Each type gets all three contents, so 16 types make 48 messages. The content goes in without
    // added quotes, which is why the first one, a JSON string, brings its own.
    for (const QString& type : types)
      dispatcher->Receive(QStringLiteral(R"({"bizType": "%1", "content": %2})").arg(type, content));
  }
  ExpectSilence();
  // Shows that the pushes did reach code that asks the server, without which the silence would
  // mean nothing.
  EXPECT_GT(Asked(), 5);
}

TEST_F(BackgroundRequestsTest, NoTimerTakesTheScreen) {
  LogIn();
  const QString lottery = ApiPaths::GetJackpotLotteryInfo;
  // The draw ends three seconds from now, in milliseconds, so the countdown runs out while the
  // window is open. FailAll has to be done before that.
  const qint64 drawEnds = QDateTime::currentMSecsSinceEpoch() + 3000;
  Sandbox.AddFault(JsonValue::Object(
      {{"path", lottery},
       {"body", QStringLiteral(R"({"code":"200","data":{"lotteryPool":[{"poolType":"HOUR","endTime":%1}]}})")
                    .arg(drawEnds)}}));
  Lobby().OpenJackpotWnd();
  ASSERT_TRUE(Reaches("JackpotWnd") && Screen.Find("TimeText"));
  // The made-up lottery answer is no longer needed once the countdown shows, and the request that
  // follows the draw should meet the failure instead.
  Sandbox.ClearFaults();
  FailAll();
  // Nothing is tapped after FailAll, so a request counted here was sent by the app itself.
  ASSERT_TRUE(WaitUntil([&] { return Asked() > 0; }));
  ExpectSilence();
}

TEST_F(BackgroundRequestsTest, NothingThatScrollsIntoSightTakesTheScreen) {
  LogIn();
  // Gives the history enough bets that scrolling has more of them to load.
  for (int bet = 0; bet < 30; ++bet) Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 1}}));
  // Only the given path fails. The wheel is turned inside the condition, so each time WaitUntil
  // tries it the page moves on, until the request for the next part is sent.
  const auto scroll = [&](const QString& path) {
    FailAll(path);
    EXPECT_TRUE(WaitUntil([&] {
      Screen.Finger.Wheel({195, 500}, {0, -200});
      return Sandbox.RequestCount(path) > 0;
    })) << qPrintable(path);
    ExpectSilence();
  };
  scroll(ApiPaths::GetJackpotTodayRank);
  Lobby().OpenHistoryBetWnd();
  ASSERT_TRUE(Reaches("HistoryBetWnd"));
  scroll(ApiPaths::GetHistoryBet);
}

TEST_F(BackgroundRequestsTest, NothingOnTheHomePageTakesTheScreen) {
  LogIn();
  for (const auto& layout : EnumTexts<VersionInfo::Layout>) {
    SCOPED_TRACE(EnumExtensions::GetEnumName(layout.Value).toStdString());
    VersionSetup::Version.UseLayout = layout.Value;
    // The faults of the three calls add up, and each call empties the request list again, so the
    // last one leaves the count at 0.
    for (const char* path : {"/game-api/*", "/cms-api/*", "/merchant-api/*"}) FailAll(path);
    Lobby().ClearWnd();
    Lobby().OpenLobbyHomeWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd") && WaitUntil([&] { return Asked() > 0; }));
    ExpectSilence();
    // The fault is already in place, but this call resets the count and the cache, so the wait
    // below sees only what showing the window again sends.
    FailAll("/game-api/*");
    Lobby().GetLobbyObject("LobbyHomeWnd")->SetActive(false);
    Lobby().GetLobbyObject("LobbyHomeWnd")->SetActive(true);
    ASSERT_TRUE(WaitUntil([&] { return Asked() > 0; }));
    ExpectSilence();
  }
  // The games' service answers again while the other two still fail, so the retry button must go
  // although the rest of the page has nothing.
  Sandbox.ClearFaults();
  for (const char* path : {"/cms-api/*", "/merchant-api/*"}) FailAll(path);
  Tap("HomeRetryButton");
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("HomeRetryButton"); })) << "the games are back";
  ExpectSilence();
}

TEST_F(BackgroundRequestsTest, WhatOnlyDecoratesAPageTakesNoScreen) {
  LogIn();
  const auto invite = [] {
    const QString agent = ActivityData::Instance().GetCustomUniversalAgentActivityId();
    Lobby().OpenAgentActivityPage(agent, {}, AgentTagType::ALL);
  };
  // Each case pairs the services that fail with the way to open a page that uses them.
  const struct {
    std::vector<const char*> Services;
    std::function<void()> Open;
  } cases[] = {{{"/activity-api/*", "/merchant-api/*"}, Sidebar::Open},
               {{"/merchant-api/*"}, invite},
               {{"/cms-api/*"}, [] { Lobby().OpenPersonalWnd(); }}};
  for (const auto& [services, open] : cases) {
    SCOPED_TRACE(services.back());
    for (const char* service : services) FailAll(service);
    open();
    ASSERT_TRUE(WaitUntil([&] { return Asked() > 0; }));
    ExpectSilence();
    Sandbox.ClearFaults();
  }
}

// The player has become a visitor. If his open page loaded again, the server would refuse it, and a prompt
// would ask him to log in.
TEST_F(BackgroundRequestsTest, APlayerWhoseSessionWasLostIsLeftAloneAfterAnOutage) {
  const std::pair<const char*, void (LobbyScene::*)(LobbyScene::Action)> pages[] = {
      {"WithdrawWnd", &LobbyScene::OpenWithdrawWnd},
      {"SecurityCenterWnd", &LobbyScene::OpenSecurityCenterWnd},
      {"PersonalWnd", &LobbyScene::OpenPersonalWnd}};
  for (const auto& [page, open] : pages) {
    SCOPED_TRACE(page);
    // The round before ended the session, so each page needs a new login.
    LogIn();
    (Lobby().*open)({});
    ASSERT_TRUE(Reaches(page));
    // The page must finish loading while the session is still valid, or its own late requests
    // would be refused.
    ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
    PlayerInformation::EndSession();
    Quietly([] { AskAgain().Raise(); });
    ExpectSilence();
    // Silence would also hold if the player had been led to another window, so the page must still
    // be the current one.
    EXPECT_TRUE(Lobby().IsCurrentWnd(page));
    Lobby().ClearWnd();
  }
}

TEST_F(BackgroundRequestsTest, TheErrorPageGoesWhenTheServerAnswersAgain) {
  LogIn();
  Clock::Instance().SetManual(Clock::Instance().Now());
  // Puts the real clock back even where an ASSERT leaves the test early, as the clock is shared
  // with later tests.
  const auto restore = qScopeGuard([] { Clock::Instance().SetReal(); });
  // Moves the clock fast, but slowly enough for the server to answer.
  const auto hasErrorPageWithin = [](int seconds, bool isWanted) {
    const int64_t begin = Clock::Instance().Milliseconds();
    const int64_t end = begin + seconds * 1000;
    QElapsedTimer real;
    real.start();
    return WaitUntil(
               [&] {
                 // The clock's target is begin plus twenty times the real time passed, and the
                 // step is what is still missing to it. After 500 ms it stands at begin + 10,000,
                 // so 400 seconds take about 20 real ones, within the limit of 30.
                 Clock::Instance().Advance(begin + 20 * real.elapsed() - Clock::Instance().Milliseconds());
                 // The wait also ends when the time is up, so the state is compared once more
                 // after it to tell the two endings apart.
                 return bool(Dialogs().HttpErrorStatusWndInstance()) == isWanted ||
                        Clock::Instance().Milliseconds() > end;
               },
               30'000) &&
           bool(Dialogs().HttpErrorStatusWndInstance()) == isWanted;
  };
  const struct {
    void (LobbyScene::*Open)(LobbyScene::Action);
    const char* Window;
    int Delay;
  } cases[] = {{&LobbyScene::OpenHistoryBetWnd, "HistoryBetWnd", 0},
               {&LobbyScene::OpenWithdrawWnd, "WithdrawWnd", 500}};
  for (const auto& [open, window, delay] : cases) {
    FailAll();
    (Lobby().*open)({});
    ASSERT_TRUE(hasErrorPageWithin(10, true));
    // False means that the page never went during 30 seconds of the clock, as it must not while
    // everything still fails.
    EXPECT_FALSE(hasErrorPageWithin(30, false)) << "it has answered nothing yet";
    Sandbox.ClearFaults();
    // The second case also delays the answers, so the page must go for a slow server too.
    Sandbox.AddFault(JsonValue::Object({{"path", "/*"}, {"delay", delay}}));
    EXPECT_TRUE(hasErrorPageWithin(400, false)) << "answers after " << delay;
    EXPECT_TRUE(Reaches(window));
    Sandbox.ClearFaults();
  }
}
