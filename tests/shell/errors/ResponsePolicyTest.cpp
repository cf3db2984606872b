/*
 * Scripted answers from a test server drive the API client here, and each reply is judged by its
 * effects: an ended login, a prompt, a toast, an error page or a mere line in the log. Call sets
 * the answer for one path, posts an operation and waits for it, so its effects can be read on the
 * next line. Login, dialogs, loading screen, caches and clock are shared singletons, so tests that
 * run several cases close what one case opened before the next begins.
 */
#include "core/cache/CacheFactory.h"
#include "data/AnswerOf.h"
#include "data/AskAgain.h"
#include "data/UserNotices.h"
#include "data/activity/ActivityData.h"
#include "engine/net/Reachability.h"
#include "localization/MessageLibrary.h"
#include "services/activity/ActivityInfo.h"
#include "shell/errors/HttpErrorStatusWnd.h"
#include "shell/errors/Outage.h"
#include "shell/errors/ResponsePolicy.h"
#include "support/fixtures/DialogFixture.h"
#include "support/watch/ConsoleLines.h"
#include "ui/loading/LoadingScope.h"
#include "ui/loading/UILoading.h"

namespace {

const QByteArray kPath = "/player-api/info";
const QByteArray kExempt = "/player-api/passport/login.html";
const QString kSessionEnded = "Your session has ended. Please log in again.";

struct ResponsePolicyTest : DialogFixture {
  ResponsePolicyTest() {
    // The toast window is loaded first, so that a toast has somewhere to appear when a test reads
    // ToastText.
    Await(Dialogs().LoadToastWndAsync());
    Dialogs().AddApiConnectRequest();
    Dialogs().AddApiConnectResponse();
    // The tests use UILoading::Current() without checking it, so one has to exist from here on.
    if (!UILoading::Current()) UILoading::CreateUniversal(UIGlobal::Instance().Object());
  }

  // Any path but the given one gets an empty JSON object, so requests that the screens make by
  // themselves don't add failures of their own. The handler holds copies of path and answer
  // because it stays in place after the return, until the next one replaces it.
  Ref<ApiResponse> Call(const QByteArray& path, TestServer::Answer answer) {
    Server.Handle([=](const TestServer::Received& request) {
      return request.Path() == path ? answer : TestServer::Answer{.Body = "{}"};
    });
    const auto operation = ApiOperation::Create(QString::fromUtf8(path));
    operation->Post();
    return Await(operation);
  }
  // A login lives in several places: the cookie that the server sets, the SID and player data in
  // PlayerInformation, and the SID among the default headers. The test of a lost session checks
  // that they are gone, so another part of the login would have to be set here too. The call
  // replaces the server's handler.
  void LogIn() {
    Call("/login", {.HeaderLines = {"Set-Cookie: token=secret; Path=/"}});
    PlayerInformation::Instance().SID = "session";
    PlayerInformation::Instance().SetPlayerData(PlayerInfoData());
    Globals::ApiSettings().DefaultHeaders.Set("SID", "session");
  }
  // The number of open popups. Templates load in turn, so a prompt that was requested before has arrived by
  // then.
  int PromptCount() {
    Await(UIGlobal::LoadObject("PopPrompt", nullptr, false));
    return Dialogs().DialogBoxCount();
  }
};

}  // namespace

TEST_F(ResponsePolicyTest, EveryRequestGetsTheLimitsAndEveryReplyOneHook) {
  // The hooks are added again, once more after the UI object is destroyed. A hook that was
  // registered twice would log the status twice, and the count of 1 below would fail.
  Dialogs().AddApiConnectResponse();
  UIGlobal::Instance().Destroy();
  Dialogs().AddApiConnectResponse();
  const ConsoleLines log;
  const auto response = Call(kPath, {.Status = 404});
  EXPECT_EQ(response->Request->Timeout, 15);
  EXPECT_EQ(response->Request->MaxRetries, 2);
  EXPECT_EQ(log.CountWith("Status : 404"), 1);
}

TEST_F(ResponsePolicyTest, ALostSessionEndsTheLoginWholeAndAsksOnce) {
  OpenLobby();
  // Each reply is paired with the text its prompt must show. A message in the body wins over the
  // status, as "Both" does over 401, but one in Chinese gives way to the standard text. Without a
  // message, code 1001 takes the text of "610". The code counts as a number and as a string.
  const std::pair<TestServer::Answer, QString> cases[] = {
      {{.Status = 401}, kSessionEnded},
      {{.Status = 606}, kSessionEnded},
      {{.Status = 403}, *MessageLibrary::Localizer().GetString("403")},
      {{.Body = R"({"code":1001,"message":"Signed out"})"}, "Signed out"},
      {{.Body = R"({"code":1001,"message":"登录已过期"})"}, kSessionEnded},
      {{.Status = 401, .Body = R"({"code":"1001","message":"Both"})"}, "Both"},
      {{.Body = R"({"code":"1001"})"}, *MessageLibrary::Localizer().GetString("610")},
  };
  for (const auto& [answer, text] : cases) {
    auto& cache = CacheFactory::GetInstance(CacheProvider::Memory);
    LogIn();
    cache.SetCache("cache:Rank", 1);
    Call(kPath, answer);
    EXPECT_FALSE(cache.GetCache<int>("cache:Rank"));
    EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
    EXPECT_FALSE(PlayerInformation::Instance().PlayerData());
    // The second call goes out after the login has ended, so its headers show whether the SID or
    // the cookie is still sent. It is refused as well, which must not put a second prompt on top
    // of the first.
    Call(kPath, answer);
    EXPECT_FALSE(Server.Last().Headers.contains("sid"));
    EXPECT_FALSE(Server.Last().Headers.value("cookie").contains("secret"));
    ASSERT_TRUE(Asks(text)) << qPrintable(text);
    EXPECT_EQ(PromptCount(), 1);
    Tap("CloseButton");
  }
}

TEST_F(ResponsePolicyTest, WhatALostSessionLeftUnderWayTellsNothingMore) {
  OpenLobby();
  LogIn();
  Call(kPath, {.Status = 401});
  // The text differs from that of the first prompt, so comparing texts wouldn't be enough to hold
  // this one back.
  Call(kPath, {.Body = R"({"code":"1001","message":"Please log in"})"});
  ASSERT_TRUE(Asks(kSessionEnded));
  EXPECT_EQ(PromptCount(), 1);
  Tap("CloseButton");
  Call(kPath, {.Body = R"({"code":"1001","message":"Please log in"})"});
  EXPECT_TRUE(Asks("Please log in")) << "he has asked for something since";
}

TEST_F(ResponsePolicyTest, ALateRefusalOfTheFormerLoginLeavesTheNewOneAlone) {
  const TestServer::Answer refusals[] = {{.Status = 401}, {.Body = R"({"code":"1001"})"}};
  for (const auto& refusal : refusals) {
    for (const bool wasVisitor : {false, true}) {
      wasVisitor ? PlayerInformation::EndSession() : LogIn();
      // This comes after LogIn, which installs a handler through Call and would replace this one.
      Server.Handle([=](const TestServer::Received&) { return refusal; });
      // The operation is posted but not awaited, so the session changes while the reply is under
      // way. Call would wait for the reply first and lose that order. A refusal that ended
      // whatever login is present would clear "next".
      const auto late = ApiOperation::Create(QString::fromUtf8(kPath))->Post();
      PlayerInformation::BeginSession("next");
      Await(late);
      EXPECT_EQ(PlayerInformation::Instance().SID, "next");
    }
  }
}

TEST_F(ResponsePolicyTest, ConfirmingOpensTheLoginWhichKeepsFurtherPromptsAway) {
  OpenLobby();
  Call(kPath, {.Status = 401});
  ASSERT_TRUE(Asks(kSessionEnded));
  Tap("ComfirmBtn");
  ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  LogIn();
  Call(kPath, {.Status = 401});
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  // The one popup counted is the login itself: the second 401 still ends the login but adds no
  // prompt.
  EXPECT_EQ(PromptCount(), 1);
}

TEST_F(ResponsePolicyTest, ARefusalOfAVisitorLeavesTheSitesActivities) {
  ActivityData& activities = ActivityData::Instance();
  activities.UpdateActivityInfoData(ActivityInfoData{.IsCashVoucher = true});
  // No LogIn comes before this, so the 401 has no login to end and must not clear what belongs to
  // the site.
  Call(kPath, {.Status = 401});
  EXPECT_TRUE(activities.IsEnableCashVoucherByRegister());
  activities.CloseActivityData();
}

TEST_F(ResponsePolicyTest, BeforeTheLobbyALostSessionIsAToast) {
  // Without OpenLobby, the same 401 that opens a prompt in the lobby has to make do with a toast.
  LogIn();
  Call(kPath, {.Status = 401});
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  EXPECT_EQ(TextOf("ToastText"), kSessionEnded);
  EXPECT_EQ(PromptCount(), 0);
}

TEST_F(ResponsePolicyTest, OtherRepliesLeaveTheLoginAloneAndNoBodyIsLogged) {
  const ConsoleLines log(ConsoleLevel::Warning);
  LogIn();
  Call(kExempt, {.Status = 401, .Body = "private"});
  Call("/logo.png", {.Status = 403, .Body = "private"});
  Call(kExempt, {.ClosesUnanswered = true});
  // Each body contains 1001, but none as the value of a top-level "code": it is part of a longer
  // text, nested, beside a null code, in an array or outside JSON. Searching the body for the
  // number would end the login.
  for (const char* body : {R"({"code":"private 1001"})", R"({"data":{"code":1001},"private":1})",
                           R"({"code":null,"private":1001})", R"([1001,"code"])", "private code 1001"}) {
    Call(kPath, {.Body = body});
  }
  EXPECT_TRUE(PlayerInformation::Instance().IsLogin());
  EXPECT_EQ(PromptCount(), 0);
  EXPECT_EQ(log.CountWith("private"), 0);
}

TEST_F(ResponsePolicyTest, AProxysPageOpensTheErrorPageOnce) {
  UILoading::Current()->Show();
  // The status decides here, although the page mentions code 1001. The 503 that follows must not
  // replace the page, so ErrorStatus stays 502.
  Call(kPath, {.Status = 502, .Body = "<html>error code 1001</html>"});
  Call(kPath, {.Status = 503});
  ASSERT_TRUE(Dialogs().HttpErrorStatusWndInstance());
  EXPECT_EQ(Dialogs().HttpErrorStatusWndInstance()->ErrorStatus, 502);
  EXPECT_FALSE(UILoading::Current()->IsShow());
}

TEST_F(ResponsePolicyTest, AnyOtherStatusIsAToastWhenItHasAText) {
  Call(kPath, {.Status = 418});
  // A 404 has a text, as the last call shows, yet a missing picture must not raise it. The 418
  // before it stays silent for want of a text.
  Call("/cover.webp", {.Status = 404});
  EXPECT_FALSE(Find("ToastText"));
  Call(kPath, {.Status = 404});
  EXPECT_EQ(TextOf("ToastText"), "This content is no longer here.");
}

TEST_F(ResponsePolicyTest, AWriteThatWasTurnedAwayIsRefusedAndOneThatGotStuckIsUnknown) {
  const struct {
    TestServer::Answer Answer;
    // The text of the refusal, or nullopt where nobody can tell whether the write took effect. An
    // empty message falls back to the text of the status, and a 504 stays unknown even with a code
    // in its body.
    std::optional<QString> Refusal;
  } cases[] = {
      {{.Status = 400, .Body = "<html>"}, MessageLibrary::GetTextString("CommonErrorMessage")},
      {{.Status = 404}, "This content is no longer here."},
      {{.Status = 404, .Body = R"({"code":"404","message":""})"}, "This content is no longer here."},
      {{.Status = 422, .Body = R"({"code":"7","message":"Too late"})"}, "Too late"},
      {{.Status = 602}, MessageLibrary::Localizer().GetString("602")},
      {{.Status = 204}, std::nullopt},
      {{.Status = 408}, std::nullopt},
      {{.Status = 504, .Body = R"({"code":"7"})"}, std::nullopt},
  };
  for (const auto& [answer, refusal] : cases) {
    Server.Handle([=](const TestServer::Received&) { return answer; });
    const auto outcome =
        Await(AnswerOf("a write", ServiceCall(QString::fromUtf8(kPath)).Once().Post<JsonValue>()));
    EXPECT_EQ(outcome.IsUnknown(), !refusal) << answer.Status;
    // An unknown outcome holds no answer, so it must not be dereferenced below.
    if (!outcome) continue;
    EXPECT_FALSE(outcome->IsSuccess());
    EXPECT_EQ(outcome->Message, *refusal);
  }
  EXPECT_FALSE(Find("ToastText")) << "the write's screen tells it";
}

TEST_F(ResponsePolicyTest, WhatLoadsNeverCoversAPrompt) {
  OpenLobby();
  LogIn();
  UILoading::Current()->Show();
  Call(kPath, {.Body = R"({"code":1001,"message":"Signed out"})"});
  EXPECT_FALSE(UILoading::Current()->IsShow());
  ASSERT_TRUE(Asks("Signed out"));
  // Loading that begins while the prompt is open lasts to the end of the test. If it covered the
  // prompt, the tap would not reach the button.
  const LoadingScope loading;
  Tap("ComfirmBtn");
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
}

TEST_F(ResponsePolicyTest, OnlyADeviceWithoutANetworkIsOffline) {
  // The request goes unanswered both times, and only the state of the network differs. False comes
  // last, so the tests that follow find the device connected.
  for (const bool isOffline : {true, false}) {
    Reachability::SetUnplugged(isOffline);
    Call(kPath, {.ClosesUnanswered = true});
    ASSERT_TRUE(Says("TitleText", isOffline ? "You're offline" : "Notice"));
    EXPECT_EQ(TextOf("ContentText"),
              MessageLibrary::GetTextString(isOffline ? "NetworkConnenctFail" : "ServiceConnenctFail"));
    // Otherwise the second round could read the texts of the first prompt.
    Dialogs().ClearAllDialog();
  }
}

TEST_F(ResponsePolicyTest, WhatNobodyWaitsForIsOnlyLogged) {
  const ConsoleLines log(ConsoleLevel::Error);
  for (const TestServer::Answer& answer :
       {TestServer::Answer{.ClosesUnanswered = true}, {.Status = 503}, {.Status = 404}}) {
    // It lives for one round and, as Call waits for the reply, is still there when the reply is
    // handled.
    const Unasked unasked;
    Call(kPath, answer);
  }
  EXPECT_EQ(log.CountWith("Api Url : " + kPath), 3);

  bool hasArrived = false;
  Server.Handle([&](const TestServer::Received&) {
    hasArrived = true;
    // The delay of 400 ms keeps the request open well past the reload, which is raised about 20 ms
    // after the server has received it.
    return TestServer::Answer{.DelayMilliseconds = 400, .ClosesUnanswered = true};
  });
  const auto late = ApiOperation::Create(QString::fromUtf8(kPath))->Post();
  ASSERT_TRUE(WaitUntil([&] { return hasArrived; }));
  // Requests that begin in the same millisecond as the reload count as later ones, so it comes a little
  // after.
  Await(Delay(20));
  UIGlobal::Reloading.Raise();
  Await(late);
  EXPECT_FALSE(Dialogs().HttpErrorStatusWndInstance());
  EXPECT_FALSE(Find("ToastText"));
  EXPECT_EQ(PromptCount(), 0);
}

TEST_F(ResponsePolicyTest, NoReplyAsksOnceAndReloads) {
  const auto reloading = UIGlobal::Reloading.Subscribe(Note("reload"));
  Call(kPath, {.ClosesUnanswered = true});
  Call(kPath, {.ClosesUnanswered = true});
  ASSERT_TRUE(Says("ContentText", MessageLibrary::GetTextString("ServiceConnenctFail")));
  UserNotices::ToastRefusal({});
  EXPECT_EQ(TextOf("ToastText"), "") << "the prompt has said it";
  // A tap beside the prompt must not close it: the only way on is the button, which reloads.
  TapBackground();
  EXPECT_EQ(PromptCount(), 1);
  Tap("ComfirmBtn");
  EXPECT_EQ(Notes, QStringList{"reload"});
}

TEST_F(ResponsePolicyTest, ATimeOutAsksOnAnExemptPathToo) {
  const auto response = Call(kExempt, {.ClosesUnanswered = true});
  // Set by hand and passed to the policy directly, since a real time-out would take the 15 seconds
  // of the request's limit.
  response->IsTimeout = true;
  ResponsePolicy::OnResponse(response);
  EXPECT_TRUE(Says("ContentText", MessageLibrary::GetTextString("ServiceConnenctFail")));
}

TEST_F(ResponsePolicyTest, AServiceThatStaysSilentHasAllAskedAnewEverMoreRarelyTheNextOutageSoon) {
  Clock& clock = Clock::Instance();
  clock.SetManual(clock.Now());
  // The guard gives the real clock back on every way out of the test.
  const auto restore = qScopeGuard([&] { clock.SetReal(); });
  bool isAsked = false;
  const Subscription asking = AskAgain().Subscribe([&] { isAsked = true; });
  // Reports a missing answer, then moves the clock on by one second at a time until everything is
  // asked anew. With a pause of 5, the fifth step sets isAsked and the loop ends with seconds at
  // 5. If nothing is asked, it gives up at 100.
  const auto secondsUntilAsked = [&] {
    Outage::Current().TakeMissingAnswer();
    int seconds = 0;
    for (isAsked = false; !isAsked && seconds < 100; ++seconds) clock.Advance(1000);
    return seconds;
  };
  const Ref<ApiRequest> read = ResponsePolicy::OnRequest(Ref<ApiRequest>::Make());
  for (const int pause : {5, 10, 20, 40}) {
    EXPECT_EQ(secondsUntilAsked(), pause);
    // A request can take 15 seconds for each of its 1 + 2 tries, so 45 seconds pass before the
    // next missing answer. That must still count as the same outage, or the pause would not
    // double.
    clock.Advance(1000 * read->Timeout * (1 + read->MaxRetries));
  }
  // With the 45 seconds of the last round, a minute has gone by since the last asking. The next
  // missing answer then starts a new outage, with the first pause of 5 again.
  clock.Advance(15'000);
  EXPECT_EQ(secondsUntilAsked(), 5);
}
