// Tests what becomes of an open screen when a login ends or another begins, for each kind of screen and of
// login.

#include "core/api/ApiPaths.h"
#include "core/common/DeviceUtils.h"
#include "data/PlayerInformation.h"
#include "engine/scene/TextFieldItem.h"
#include "services/account/AccountService.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyWindows.h"
#include "support/EntryPopups.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/text/Money.h"

using namespace LobbyWindows;

namespace {

const QString kFirstPlayer = "9100000001";
const QString kNextPlayer = "9100000002";
// Not registered by the fixture: a guest takes this name in the last test.
const QString kMember = "9100000003";
const QString kPassword = "demo1234";

struct OpenScreen {
  const char* Kind;
  // The key of the page or popup.
  QString Key;
  // Tells popups from lobby windows as well: IsOpen asks the DialogManager when this is set and
  // the lobby otherwise.
  bool IsForVisitors = false;
};
const OpenScreen kScreens[] = {{"a visitor's popup", DialogManager::PopupRegisterWheelAssetsName, true},
                               {"a personal page", AccountDetailWndAssets.AssetsName},
                               {"a form", RedeemCodeWndAssets.AssetsName},
                               {"a game", PlayGameWndAssets.AssetsName}};

// The defaults describe the first player logging in again with the right password and a profile,
// so each row names just what differs.
struct Login {
  const char* How;
  QString Username = kFirstPlayer;
  bool HasProfile = true;
  bool IsRefused = false;
};
const Login kLogins[] = {
    {.How = "late"},
    {.How = "without a profile", .HasProfile = false},
    {.How = "refused", .IsRefused = true},
    {.How = "as somebody else", .Username = kNextPlayer},
    {.How = "as somebody else, without a profile", .Username = kNextPlayer, .HasProfile = false}};

struct WhoseScreenTest : PlayFixture {
  WhoseScreenTest() {
    for (const QString& name : {kFirstPlayer, kNextPlayer})
      Sandbox.Control("POST", "account", JsonValue::Object({{"username", name}, {"password", kPassword}}));
    LogIn(kFirstPlayer);
    // The deposit names no player, so it follows the login. Open later waits for these 777 on the
    // account page.
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 777}}));
  }

  // The name of the fault is itself a key of the request, such as "delay" or "body", with the
  // value beside it. A fault lasts until ClearFaults.
  void Break(const QString& path, const char* how, const JsonValue& value) const {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {how, value}}));
  }
  void WithholdProfile() const {
    // The login still succeeds, but the profile request is answered with an error code, so the
    // client knows the user name and not yet the profile.
    Break(ApiPaths::GetPlayerInfo, "body", R"({"code":"9","message":"Not now"})");
  }
  static bool IsOpen(const OpenScreen& screen) {
    return screen.IsForVisitors ? Dialogs().CheckOpenDialogWnd(screen.Key) : Lobby().IsCurrentWnd(screen.Key);
  }

  void Open(const OpenScreen& screen) {
    if (screen.IsForVisitors) {
      // A visitor's popup needs nobody to be logged in. This branch returns early because there is
      // no session to end afterwards.
      LogOut();
      Preferences::DeleteKey("FirstTimeOpenAppKey");  // the popup greets only newcomers
      EntryPopupsOn on;
      PopupProcess::InitialPlayNextStepEvent({});
      ASSERT_TRUE(Opens(screen.Key));
      return;
    }
    LogIn(kFirstPlayer);
    if (screen.Key == AccountDetailWndAssets.AssetsName) {
      Lobby().OpenAccountDetailWnd();
      // Waiting for the amount makes sure that the page really holds the first player's data
      // before his session ends.
      ASSERT_TRUE(Reaches(screen.Key) && Shows(Money::Text(777)));
    } else if (screen.Key == RedeemCodeWndAssets.AssetsName) {
      Lobby().OpenRedeemCodeWnd();
      ASSERT_TRUE(Reaches(screen.Key));
      // Typed text is what would be lost if the form were closed and opened again, so it is looked
      // for after the login.
      Type("CodeField", "MYCODE");
    } else {
      OpenPlainWnd(PlayGameWndAssets);
      ASSERT_TRUE(Reaches(screen.Key));
    }
    // Ending the session alone closes nothing; the next login decides what becomes of the screen.
    PlayerInformation::EndSession();
    ASSERT_TRUE(IsOpen(screen)) << "he may come back";
  }

  // Logs in as the client does by itself, without a form.
  static void TryLogin(const Login& login) {
    const auto reply =
        Await(AccountService::NormalLogin(login.Username, login.IsRefused ? "wrong" : kPassword));
    ASSERT_EQ(reply->IsSuccess(), !login.IsRefused);
    // The profile is asked for even after a refused login or while it is withheld, so its outcome
    // isn't checked here.
    Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  }
};

TEST_F(WhoseScreenTest, ALoginFindsNothingOfAnotherAndNothingUntrue) {
  for (const OpenScreen& screen : kScreens) {
    for (const Login& login : kLogins) {
      SCOPED_TRACE(std::string(screen.Kind) + ", and a login " + login.How);
      Break(ApiPaths::Login, "delay", 100);
      // An ASSERT inside Open returns from Open alone. This wrapper ends the test too, instead of
      // going on with a screen that didn't open.
      ASSERT_NO_FATAL_FAILURE(Open(screen));
      if (!login.HasProfile) WithholdProfile();
      TryLogin(login);

      // A refused login changes nothing. A successful one closes the visitor's popup whoever logs
      // in, and keeps the other screens for the first player. The user name is enough to decide:
      // without a profile, the first player keeps his game and the next player still finds it
      // closed.
      const bool stays = login.IsRefused || (!screen.IsForVisitors && login.Username == kFirstPlayer);
      EXPECT_EQ(IsOpen(screen), stays);
      // The amount must be gone from the scene, not just covered by another window.
      if (screen.Key == AccountDetailWndAssets.AssetsName)
        EXPECT_EQ(bool(Screen.Find("TotalMoneyText")), stays);

      Sandbox.ClearFaults();
      // Now the profile arrives. It must neither bring back a closed screen nor close one that
      // stayed.
      Await(PlayerInformation::Instance().RefreshPlayerInfoData());
      EXPECT_EQ(IsOpen(screen), stays) << "when the profile has come";
      if (screen.Key == RedeemCodeWndAssets.AssetsName && stays)
        EXPECT_EQ(Screen.Find("CodeField")->findChild<TextFieldItem*>()->Text(), "MYCODE");
      Dialogs().ClearAllDialog();
      Lobby().BackToLobbyHomeWnd();
      ASSERT_TRUE(Reaches("LobbyHomeWnd"));
    }
  }
}

TEST_F(WhoseScreenTest, TheLoginPopupThatOpenedByItselfGoesUnlessTheVisitorTypesInIt) {
  for (const bool isTyping : {false, true}) {
    LogOut();
    const EntryPopupsOn on;
    PopupProcess::MakeDue({PlayEventType::PopLogin});
    // Plays the login step alone. For other steps WhenAll gets an empty list and so has nothing to
    // wait for, which lets the run pass on to the popup under test.
    EntryRun::PlayStep = [](EntryRun& run, PlayEventType step) {
      return step == PlayEventType::PopLogin ? EntrySteps::Play(run, step) : WhenAll({});
    };
    PopupProcess::InitialPlayNextStepEvent({});
    ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
    if (isTyping) Type("AccountField", "9000000001");
    // Empty braces take the defaults: the first player with the right password.
    TryLogin({});
    EXPECT_EQ(Dialogs().CheckOpenDialogWnd(DialogManager::PopLoginAndRegisterAssetsName), isTyping);
    Dialogs().ClearAllDialog();
  }
}

TEST_F(WhoseScreenTest, NewsOfMoneyWaitsForThePlayerWhoseItIs) {
  for (const QString& next : {kFirstPlayer, kNextPlayer}) {
    LogIn(kFirstPlayer);
    // The open prompt holds the turn, so the news has to queue behind it and is still waiting when
    // the session ends.
    Dialogs().ShowPopPrompt({.Content = "A question"});
    ASSERT_TRUE(Shows("A question"));
    // Shared with the callback, which may outlive this pass: in the second one it isn't expected
    // to run at all.
    const auto isTold = std::make_shared<bool>();
    PopupProcess::ShowRewardInTurn([isTold](PopupProcess::Action) { *isTold = true; });
    PlayerInformation::EndSession();
    Dialogs().ClearAllPopupDialog();
    EXPECT_FALSE(WaitUntil([&] { return *isTold; }, 300)) << "nobody is there to read it";
    TryLogin({.Username = next});
    const bool isHe = next == kFirstPlayer;
    // For the right player the wait ends as soon as the news is told, within 10 seconds. For the
    // other one the full second passes, since nothing may come.
    EXPECT_EQ(WaitUntil([&] { return *isTold; }, isHe ? 10'000 : 1000), isHe);
  }
}

TEST_F(WhoseScreenTest, AGuestWhoHasBecomeAMemberFindsHisPage) {
  ChangeSite(JsonValue::Object({{"isRegisterSendSms", false}, {"isRegisterSendMail", false}}));
  // In the first pass the guest turns into kMember and logs in under that name; in the second he
  // stays a guest and somebody else logs in.
  for (const bool isHe : {true, false}) {
    LogOut();
    Await(AccountService::GuestRegister({}, {}));
    Await(AccountService::NormalLogin(AccountService::GuestName(), DeviceUtils::GetPreferredDeviceIdRaw()));
    Await(PlayerInformation::Instance().RefreshPlayerInfoData());
    Lobby().OpenAccountDetailWnd();
    ASSERT_TRUE(Reaches(AccountDetailWndAssets.AssetsName) && Shows(Money::Text(100)));
    if (isHe)
      ASSERT_TRUE(
          Await(AccountService::GuestToFormal(kMember, kPassword, {}, {}, "1", {}, {}, {}))->IsSuccess());

    WithholdProfile();
    // The user name differs from the guest's in both passes, so without a profile the two cases
    // look alike and the page has to give way to the home page.
    TryLogin({.Username = isHe ? kMember : kNextPlayer});
    EXPECT_TRUE(Reaches("LobbyHomeWnd")) << "whose page it is isn't clear yet";
    Sandbox.ClearFaults();
    // The profile settles it: the page comes back with its amount for the former guest and stays
    // away for the other player.
    Await(PlayerInformation::Instance().RefreshPlayerInfoData());
    EXPECT_EQ(Lobby().IsCurrentWnd(AccountDetailWndAssets.AssetsName), isHe);
    EXPECT_EQ(Screen.Find("TotalMoneyText") != nullptr, isHe);
  }
}

}  // namespace
