// Journeys about sessions: how the client logs a player in by itself, and how a login ends.

#include <QClipboard>
#include <QGuiApplication>

#include "app/UIGlobal.h"
#include "app/tracking/UserTracking.h"
#include "core/api/ApiPaths.h"
#include "core/push/WebsocketManager.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/WebSocketEventManager.h"
#include "data/game/GameCollectData.h"
#include "engine/net/Reachability.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/storage/AtomicFile.h"
#include "journeys/Journey.h"
#include "journeys/Secrets.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "support/watch/ConsoleLines.h"
#include "ui/loading/UILoading.h"

namespace {

const QString kLogout = "/player-api/passport/logout.html";
const QString kMember = "9000000001";
const QString kMemberPassword = "demo1234";

// Gives an empty name while nobody is logged in, so that callers can compare it without a check of
// their own.
QString CurrentUsername() {
  const auto& profile = PlayerInformation::Instance().PlayerData();
  return profile ? profile->Username : QString();
}

bool IsLoginOffered() {
  return UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopLoginAndRegisterAssetsName);
}

// The secrets are watched from before Launch(), or the first login's would be missed. The check
// itself runs when `secrets` goes out of scope at the journey's end.
JOURNEY(Session, TheServerEndsTheLogin) {
  const SecretsSeen secrets(Player, kMemberPassword);
  Launch();
  ExpectLobby();
  Await("the channel", WebsocketManager::IsOpen);
  EXPECT_EQ(CurrentUsername(), AccountService::GuestName());

  // The fault has to stand before the push is sent, because the push is what makes the client ask
  // and meet the code 606.
  Break("/player-api/playerInfo", "body", R"({"code":"606"})");
  Sandbox.Control("POST", "push",
                  JsonValue::Object({{"text", R"({"bizType":"UPDATE_AMOUNT","content":""})"}}));
  Await("the login popup", IsLoginOffered);
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  EXPECT_EQ(Sandbox.RequestCount(kLogout), 1);
  // The sandbox's own count of open channels is asked, so the client can't just believe that it
  // has hung up.
  Await("the end of the channel", [&] { return Sandbox.Control("GET", "push")["open"].ToInt64() == 0; });

  // With the faults gone a new login would succeed. The client must still stay logged out after
  // the reload.
  Sandbox.ClearFaults();
  UIGlobal::ReloadApp();
  ExpectLobby();
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin()) << "two devices would push each other out for ever";
}

JOURNEY(Session, OneThatHasLapsedEndsWithAWord) {
  Launch();
  ExpectLobby();
  // Opens another session for the same player at the sandbox, which outdates the one the client
  // holds. The client learns of it with its next request, so the balance is asked for next.
  Sandbox.Control("POST", "session", JsonValue::Object({{"username", CurrentUsername()}}));
  AskForBalance();
  AwaitText("Your session has ended. Please log in again.");
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  Confirm();
  Await("the login popup", IsLoginOffered);
}

// The two kinds of failure are played in two places: over a half-filled form, which must survive
// them, and on the home page, where the client may start anew.
JOURNEY(Session, AFailingServerTakesNothingThatThePlayerHasBegun) {
  struct Failure {
    const char* How;
    JsonValue Value;
    QString Button;
  };
  // The sandbox hands out the listed statuses one per request. An error status brings up a page
  // with "TryAgainBtn", a closed connection a prompt with "ComfirmBtn".
  const Failure errorPage{"statuses", JsonValue::Array({500, 500, 500}), "TryAgainBtn"};
  const Failure noReply{"close", true, "ComfirmBtn"};
  // Leaves the failure's button on the screen but the server well again, so that the tap which
  // follows meets a working service.
  const auto fail = [&](const Failure& failure) {
    Break(QString(ApiPaths::GetAmountInfo), failure.How, failure.Value);
    AskForBalance();
    AwaitItem(failure.Button);
    Sandbox.ClearFaults();
  };
  Launch();
  ExpectLobby();
  Tap("DepositButton");
  AwaitWindow("DepositWnd");
  Fill("MoneyInputField", "777");
  for (const Failure& failure : {errorPage, noReply}) {
    fail(failure);
    Save(failure.Button == "TryAgainBtn" ? "error-page" : "no-reply");
    Tap(failure.Button);
    // Both conditions are needed: "777" shows that the form kept its input, and the missing button
    // that the failure's page has gone.
    Await("the form as it was", [&] { return Shows("777") && !Find(failure.Button); });
  }

  Tap("BackButton");
  AwaitWindow("LobbyHomeWnd");
  for (const Failure& failure : {errorPage, noReply}) {
    // The old scene's address is noted before the failure and later just compared, not followed,
    // since the new start replaces that scene.
    const LobbyScene* const before = LobbyScene::Instance();
    fail(failure);
    Tap(failure.Button);
    Await("a new start", [&] { return LobbyScene::Instance() != before; });
    ExpectLobby();
    EXPECT_TRUE(PlayerInformation::Instance().IsLogin());
    // The same failure straight after a new start must lead back to the lobby as well.
    fail(failure);
    Tap(failure.Button);
    ExpectLobby();
  }
}

// One request without a reply leaves the form as it is, as the journey above shows. Here two fail
// in a row with no reply between them, and the client leaves the line, unless the device itself
// has no network.
JOURNEY(Session, ALineThatStaysSilentIsLeftUnlessTheDeviceHasNoNetwork) {
  const LobbyScene* before = nullptr;
  // Notes the current scene in `before` once the form is open, so that the caller can tell
  // afterwards whether the client has started anew.
  const auto tryTwiceInVain = [&] {
    Tap("DepositButton");
    AwaitWindow("DepositWnd");
    before = LobbyScene::Instance();
    // Every path fails, because any reply would show the client that the line is alive.
    Break("/*", "close");
    for (int turn = 0; turn < 2; ++turn) {
      AskForBalance();
      Confirm();
    }
    Sandbox.ClearFaults();
  };
  Launch();
  ExpectLobby();
  tryTwiceInVain();
  Await("a new start", [&] { return LobbyScene::Instance() != before; });
  ExpectLobby();

  // The helper clears its faults in both rounds, so the missing network is what makes the
  // difference to the first round.
  Reachability::SetUnplugged(true);
  tryTwiceInVain();
  AwaitWindow("DepositWnd");
  // The same scene with its form still open means that there was no new start.
  EXPECT_EQ(LobbyScene::Instance(), before);
}

JOURNEY(Session, TwoPlayersTakeTurnsOnOneDevice) {
  const SecretsSeen secrets(Player, kMemberPassword);
  const PlayerInformation& player = PlayerInformation::Instance();
  QStringList heard;
  const auto listening = WebSocketEventManager::Instance().RegisterEventHandler(
      "note", [&](const QString& content) { heard << content; });
  // Checks that the client shows this player's balance and hears this player's pushes alone. The
  // other player's push goes out first: if it reached the client, `heard` would begin with the
  // wrong name. With the guest logged in and the member as the other, the list has to be exactly
  // the guest's name. The exchange empties it for the next call.
  const auto expectOnly = [&](const QString& username, const QString& other) {
    Await(username, [&] { return CurrentUsername() == username && WebsocketManager::IsOpen(); });
    EXPECT_EQ(player.PlayerData()->WalletBalance,
              Sandbox.Control("GET", "ledger?username=" + username)["balance"].ToDecimal());
    for (const QString& to : {other, username})
      Sandbox.Control("POST", "push",
                      JsonValue::Object({{"username", to}, {"bizType", "note"}, {"content", to}}));
    Await("a push", [&] { return !heard.isEmpty(); });
    EXPECT_EQ(std::exchange(heard, {}), QStringList{username});
  };
  // The leading colons pick the free function that waits for a task, because the journey's own
  // Await() hides it here. Afterwards nothing of the player may be left in memory.
  const auto logOut = [&] {
    ::Await(AccountService::Logout());
    EXPECT_FALSE(player.PlayerData() || player.AmountInfo || WebsocketManager::IsOpen());
    EXPECT_TRUE(GameCollectData::Instance().DicData().empty());
  };
  // Popups left from the logout are cleared first. The fields are filled once the loading screen
  // has gone, and the login counts as done when its page has closed.
  const auto logIn = [&](const QString& username, const QString& password) {
    UIGlobal::DialogManager().ClearAllPopupDialog();
    UIGlobal::DialogManager().ShowPopLogin();
    Await("the login page", [&] { return Find("PopLogin") && !UILoading::Current()->IsShow(); });
    Find("AccountField")->findChild<TextFieldItem*>()->SetText(username);
    Find("PasswordField")->findChild<TextFieldItem*>()->SetText(password);
    Tap("SubmitButton");
    Await("the end of the login page", [&] { return !Find("PopLogin"); });
  };
  const QString second = "9000000002";
  Sandbox.Control("POST", "account",
                  JsonValue::Object({{"username", second}, {"password", kMemberPassword}}));

  Launch();
  ExpectLobby();
  const QString guest = AccountService::GuestName();
  expectOnly(guest, kMember);
  logOut();
  logIn(kMember, kMemberPassword);
  expectOnly(kMember, guest);

  // After the reload the client must come back by itself as the member who logged in last, not as
  // the device's guest.
  UIGlobal::ReloadApp();
  ExpectLobby();
  expectOnly(kMember, guest);
  // Gives the logout something to clear. Without an entry its check for an empty collection would
  // pass for nothing.
  GameCollectData::Instance().AddData("GAME", "a favourite");
  logOut();
  logIn(second, kMemberPassword);
  expectOnly(second, kMember);
}

// The first start gives the device its own guest account. The copied session belongs to another
// player, so the client has to ask before it changes over.
JOURNEY(Session, ACopiedSessionIsOfferedToADeviceWithItsOwnAccount) {
  const SecretsSeen secrets(Player, kMemberPassword);
  Launch();
  ExpectLobby();
  const JsonValue session = Sandbox.Control("POST", "session", JsonValue::Object({{"username", kMember}}));
  // The text must be on the clipboard before the reload, as the offer comes during the start. A
  // sid of "abc" would be copied as "KX@[sid:=abc]".
  QGuiApplication::clipboard()->setText("KX@[sid:=" + session["sid"].ToText() + ']');
  UIGlobal::ReloadApp();
  AwaitText(kMember);
  Save("copied-session");
  Confirm();
  ExpectLobby();
  EXPECT_EQ(CurrentUsername(), kMember);
  Await("the channel", WebsocketManager::IsOpen);
}

JOURNEY(Session, TheAdvertiserHearsOfEachEventOnce) {
  const SecretsSeen secrets(Player, kMemberPassword);
  // Both the address and the site's tracking settings have to be in place before Launch(). The
  // address leads to the sandbox, which records what it is sent.
  AtomicFile::Write(Player.Path("shipped/userTrackingConfig.json"),
                    R"({"addresses":{"facebookApi":")" + Sandbox.Url().toUtf8() + R"(/conversions"}})");
  Sandbox.Control("PUT", "site-setting",
                  Json::Read<JsonValue>(QByteArray(R"({"userTracking":{"trackingType":"META","facebookAds":
      {"eventTrackingID":"7","eventTrackingToken":"sandbox-token","eventTrackingVersion":"v1"}}})")));
  // Waits for at least `count` events but returns the whole list, so that an event sent twice
  // makes the comparison fail. One that comes too late for the first comparison still shows up in
  // the last.
  const auto events = [&](size_t count) {
    Await("the events", [&] { return Sandbox.Control("GET", "conversions").Items().size() >= count; });
    return Json::Write(Sandbox.Control("GET", "conversions"));
  };
  Launch();
  ExpectLobby();
  EXPECT_EQ(events(2), R"(["CompleteRegistration","pixel_login"])");

  UIGlobal::ReloadApp();
  ExpectLobby();
  // The reload's login event has to arrive before the deposit is reported, or the order of the
  // last two entries would be left to chance.
  events(3);
  UserTracking::Instance().FirstDepositSuccess(500, "INR");
  EXPECT_EQ(events(4), R"(["CompleteRegistration","pixel_login","pixel_login","Purchase"])");
}

}  // namespace
