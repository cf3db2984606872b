/*
 * Drives a whole lobby through lost sessions, changes of player, failed loads, swipes and the
 * timing of the last activity. LogIn fills the player data directly, without a request, and
 * Receive passes a reply body through the response hook of the API settings, as if a server had
 * sent it. Work that the lobby puts off to the main thread is awaited by WaitUntil or by a marker
 * in the same queue.
 */
#include "shell/lobby/LobbyScene.h"

#include "data/PreferenceData.h"
#include "services/account/AccountService.h"
#include "services/account/PendingLogout.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "support/fixtures/LobbyFixture.h"
#include "ui/SwipeBackGesture.h"

using namespace LobbyWindows;

namespace {

struct LobbySceneTest : LobbyFixture {
  // Sets the session, its header and the player's id together, since the tests check that a lost
  // session also removes the header. Another id stands for another player.
  static void LogIn(const QString& id = "1") {
    PlayerInformation::Instance().SID = "session";
    Globals::ApiSettings().DefaultHeaders.Set("SID", "session");
    PlayerInfoData player;
    player.Id = id;
    PlayerInformation::Instance().SetPlayerData(player);
    PreferenceData::SetIsNeverLogin(false);
  }
  static bool IsLogin() { return PlayerInformation::Instance().IsLogin(); }
  static void Receive(const QByteArray& body) {
    const auto response = Ref<ApiResponse>::Make();
    response->Request = Ref<ApiRequest>::Make();
    response->Request->MergeSettings(Globals::ApiSettings());
    response->SetBody(body);
    // The hook has to hand back the same response, whether or not it ends the login.
    EXPECT_EQ(Globals::ApiSettings().InvokeResponse(response), response);
  }

  DialogManager& dialogs = UIGlobal::DialogManager();
};

}  // namespace

TEST_F(LobbySceneTest, ABurstOfRejectedRepliesEndsTheLoginOnce) {
  Await(dialogs.LoadToastWndAsync());
  const QByteArray logout = "/player-api/passport/logout.html";
  // The logout request is itself answered by a rejection or by something that isn't JSON. Neither
  // may start another logout.
  Server.Reply(logout, {.Body = R"({"code":"606"})"});
  Server.Reply(logout, {.Body = "<html>"});
  int logouts = 0;
  // The code comes once as a string and once as a number; both have to end the login.
  for (const char* body : {R"({"code":"606"})", R"({"code":403,"data":[1]})"}) {
    LogIn();
    OpenPlainWnd(CouponWndAssets, [] { ADD_FAILURE() << "cleared windows run no close action"; });
    ASSERT_TRUE(Reaches("CouponWnd"));
    Receive(body);
    Receive(body);

    ASSERT_TRUE(Reaches("PersonalWnd"));
    // Two rejections came in, yet the count rises by one: 1 after the first pass, 2 after the
    // second.
    EXPECT_EQ(Server.CountOf(logout), ++logouts);
    EXPECT_FALSE(IsLogin());
    EXPECT_FALSE(Globals::ApiSettings().DefaultHeaders.Contains("SID"));
    EXPECT_TRUE(
        WaitUntil([&] { return dialogs.CheckOpenDialogWnd(DialogManager::PopLoginAndRegisterAssetsName); }));
    EXPECT_FALSE(Lobby().CheckLobbyComponentInstanceDict("LobbyHomeWnd"));
    EXPECT_TRUE(PreferenceData::IsNeverLogin());
    EXPECT_EQ(Lobby().Menu(), MenuType::Account);
    // Taking the log empties it, so that the second pass counts its own entry alone.
    EXPECT_EQ(std::exchange(Log, {}).count("我被搶登"), 1);
  }
  Screen.Save("lobby/kicked-out");
  dialogs.ClearAllPopupDialog();
  Screen.Tap("BackButton");
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

TEST_F(LobbySceneTest, OtherRepliesAndThoseWhileLoggedOutPass) {
  Receive(R"({"code":"606"})");
  LogIn();
  // None of these is a rejection: the code is nested in the data, merely begins with 403, stands
  // in HTML, is a bare number, or is missing altogether.
  for (const char* body :
       {R"({"code":"200","data":{"code":"606"}})", R"({"code":"4030"})", "<h1>403</h1>", "606", ""}) {
    const int sent = ApiOperation::Counter;
    Receive(body);
    EXPECT_EQ(ApiOperation::Counter, sent) << "a logout was posted for " << body;
  }
  Server.Reply("/player-api/passport/login.html", {.Body = R"({"code":"403"})"});
  Await(AccountService::NormalLogin("asha", "secret"));
  EXPECT_FALSE(PendingLogout::IsUnderWay()) << "a guest stays in when his login as a member is refused";
  // The counterpart to the bodies above: with the code at the top level, this same login does end.
  Receive(R"({"code":"606"})");
  EXPECT_TRUE(WaitUntil([] { return !IsLogin(); }));
}

TEST_F(LobbySceneTest, AnotherPlayerFindsNothingOfTheOneWhoseSessionWasLost) {
  LogIn("1");
  const QPointer<SceneObject> home = Lobby().GetLobbyObject("LobbyHomeWnd");
  ASSERT_TRUE(home);
  OpenPlainWnd(CouponWndAssets, [] {});
  ASSERT_TRUE(Reaches("CouponWnd"));
  // The first pass brings the same player back, and the second finds CouponWnd still open after
  // the session has ended again. Player 2 then causes the clearing that is checked below.
  for (const char* id : {"1", "2"}) {
    PlayerInformation::EndSession();
    EXPECT_EQ(Lobby().GetCurrentWndName(), "CouponWnd");
    LogIn(id);
  }
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_FALSE(Lobby().CheckLobbyComponentInstanceDict("CouponWnd"));
  // The home page is the same object as before, so it was kept and not built again.
  EXPECT_EQ(Lobby().GetLobbyObject("LobbyHomeWnd"), home.get());
}

TEST_F(LobbySceneTest, TheCleanUpOfALobbyThatIsGoneDoesNotRun) {
  LogIn();
  Receive(R"({"code":"606"})");
  bool queueRan = false;
  // This marker is queued behind the rejection. Once it has run, the clean-up has had its turn,
  // and the missing log entry means something.
  UIGlobal::AddMainThreadExecutionQueue([&] { queueRan = true; });
  LoadLobby();
  ASSERT_TRUE(WaitUntil([&] { return queueRan; }));
  EXPECT_FALSE(Log.contains("我被搶登"));
}

TEST_F(LobbySceneTest, WhoIsBackBeforeTheCleanUpKeepsHisLogin) {
  LogIn();
  Receive(R"({"code":"606"})");
  ASSERT_TRUE(WaitUntil([] { return !IsLogin(); }));
  bool queueRan = false;
  UIGlobal::AddMainThreadExecutionQueue([&] { queueRan = true; });
  // The login has ended but its clean-up is still to come. Logging in between the two must keep
  // that clean-up from touching the new session.
  LogIn();
  ASSERT_TRUE(WaitUntil([&] { return queueRan; }));
  EXPECT_FALSE(Log.contains("我被搶登") || PreferenceData::IsNeverLogin());
}

TEST_F(LobbySceneTest, AGameClearsThePopups) {
  dialogs.ShowPopLogin();
  ASSERT_TRUE(WaitUntil([&] { return dialogs.DialogBoxCount() == 1; }));
  OpenPlainWnd(PlayGameWndAssets);
  EXPECT_EQ(dialogs.DialogBoxCount(), 0);
}

TEST_F(LobbySceneTest, AHomePageThatCannotBeLoadedAsksForARetry) {
  const QString home = "LobbyHomeWnd-Layout_Mode1";
  Screen.Assets.Remove(home);
  // Clearing the windows makes the lobby open its home page, whose template has just been taken
  // away.
  Lobby().ClearWnd();
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("ComfirmBtn"); }));
  // The template has to be back before the tap, or the retry would fail as well.
  Screen.Assets.AddTemplate(home, "assets/templates/lobby/home/" + home + ".qml");
  Screen.Window.grabWindow();
  Screen.Tap("ComfirmBtn");
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

TEST_F(LobbySceneTest, ASwipeOpensTheSideMenuOnTheHomePageAndClosesAWindowAboveIt) {
  int sideMenus = 0;
  UIGlobal::SwipeBackGesture().OpenLobbySidebar = [&] { ++sideMenus; };
  Swipe({5, 500}, {300, 0});
  EXPECT_EQ(sideMenus, 1);
  Lobby().OpenPersonalWnd();
  ASSERT_TRUE(Reaches("PersonalWnd"));
  // Above a window the same swipe from the left leaves the count at 1.
  Swipe({5, 700}, {300, 0});
  EXPECT_EQ(sideMenus, 1);
  Swipe({380, 600}, {-300, 0});
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

TEST_F(LobbySceneTest, TheLastActivityIsKeptForASecondAfterItsLastOpening) {
  Clock::Instance().SetManual(UtcTime());
  // Each opening starts the second anew. The second opening comes at 999 ms and the id is still
  // there at 1998 ms, which a timer running from the first opening would not allow; it is gone at
  // 1999 ms.
  for (int opening = 0; opening < 2; ++opening) {
    Lobby().ITempCurrOpenActivityId("7");
    Clock::Instance().Advance(999);
    EXPECT_EQ(Lobby().LastOpenActivityId, "7");
  }
  Clock::Instance().Advance(1);
  EXPECT_EQ(Lobby().LastOpenActivityId, "");
}
