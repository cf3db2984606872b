/*
 * Checks who is logged in after a start, given what the device remembers, what lies on the
 * clipboard and how the server behaves. Start() ends the session, runs AutoLogin and returns the
 * resulting user name, so most tests set up preferences, copied text or faults and compare that
 * name with the member, the guest or nobody. The sandbox server counts requests, which shows
 * whether a step was repeated, shared or left out. Several tests hold an answer back and let
 * somebody else act meanwhile, because a late login must not replace a newer one.
 */
#include "start/login/AutoLogin.h"

#include <QClipboard>
#include <QGuiApplication>

#include "core/api/ApiPaths.h"
#include "core/cache/CacheFactory.h"
#include "core/common/DeviceUtils.h"
#include "core/common/LocalSettingData.h"
#include "data/FcmManager.h"
#include "data/PreferenceData.h"
#include "data/RememberedLogin.h"
#include "engine/storage/SecretService.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "support/EntryPopups.h"
#include "support/fixtures/PlayFixture.h"

namespace {

TEST(ParseCopiedTextTest, TakesOnlyWholePairsOfAWholeText) {
  const std::pair<const char*, QHash<QString, QString>> cases[] = {
      {"KX@[c:=AB12,v:=P9]", {{"c", "AB12"}, {"v", "P9"}}},
      {"KX@[ sid := s1 ]", {{"sid", "s1"}}},
      {"KX@[c:=A:=B,v,c:=1,c:=2,x:=]", {{"c", "2"}, {"x", ""}}},
      {"KX@[c:=A", {}},
      {"kx@[c:=A]", {}},
      {"KX@[]", {}},
      {"", {}}};
  for (const auto& [text, pairs] : cases) EXPECT_EQ(AutoLogin::ParseCopiedText(text), pairs) << text;
}

struct AutoLoginTest : PlayFixture {
  // The clipboard and both stores outlive the fixture, so a session or token left there would
  // change the next test's start.
  ~AutoLoginTest() override {
    Copy({});
    LocalSettingData::ClearData();
    FcmManager::ClearData();
  }

  static void Copy(const QString& text) { QGuiApplication::clipboard()->setText(text); }
  void CopySessionOfMember() {
    const auto session = Sandbox.Control("POST", "session", JsonValue::Object({{"username", member}}));
    Copy("KX@[sid:=" + session["sid"].ToText() + ']');
  }
  // Starts anew and returns who is logged in. If the client asks whether to take over a copied session, it
  // gets this answer.
  QString Start(const char* answer = nullptr) {
    PlayerInformation::EndSession();
    // The login has to be running already when the question is answered. Awaiting it first would
    // block for good, as it waits for that very tap.
    const Task<> login = AutoLogin::TryAutoLoginAsync();
    if (answer) {
      EXPECT_TRUE(Shows(member));
      EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
      Tap(answer);
    }
    Await(login);
    const PlayerInformation& player = PlayerInformation::Instance();
    // The session ID is kept in two places, and requests use the one in the headers. Checking here
    // makes every start prove that the two agree.
    EXPECT_EQ(player.SID, Globals::ApiSettings().DefaultHeaders.Value("SID"));
    return player.IsLogin() ? player.PlayerData()->Username : QString();
  }

  // Leaves the preferences as a member's successful login would. The password is the one the
  // sandbox accepts for him.
  void RememberMember() const {
    PreferenceData::SetIsNeverLogin(false);
    PreferenceData::SetIsGuestLogin(false);
    PreferenceData::SetLoginUserName(member);
    PreferenceData::SetLoginPassword("demo1234");
  }

  const QString member = "9000000001";
  const QString guest = AccountService::GuestName();
  // A null string, equal to what Start() returns when nobody is logged in.
  const QString nobody;
};

TEST_F(AutoLoginTest, AfterALostChangeOfThePasswordItFindsOutWhichOneHoldsAndSaysSo) {
  const std::tuple<QString, QString, const char*> cases[] = {
      {"demo1234", "never123", "your old password still holds"},
      {"former12", "demo1234", "your new password"}};
  for (const auto& [remembered, chosen, words] : cases) {
    RememberMember();
    PreferenceData::SetLoginPassword(remembered);
    RememberedLogin::PutInDoubt(member, chosen);
    EXPECT_EQ(Start(), member);
    EXPECT_TRUE(Shows(words));
    Tap("ComfirmBtn");
    EXPECT_EQ(Await(PreferenceData::GetLoginPassword()), "demo1234");
  }
  PreferenceData::SetLoginPassword("former12");
  // The doubt was settled above, so a wrong password is now simply refused. No guest has been
  // registered on this device who could stand in.
  EXPECT_EQ(Start(), nobody) << "there is no doubt any more";
}

TEST_F(AutoLoginTest, ANewDeviceRegistersOneGuestWithItsReferral) {
  Copy("KX@[c:=AB12,v:=P9]");
  FcmManager::Instance().FirebaseToken = "of-this-device";
  EXPECT_EQ(Start(), guest);
  ExpectRequest("POST /player-api/guestRegister", {R"("c":"AB12")", R"("v":"P9")"});
  EXPECT_FALSE(PreferenceData::IsFirstTimeOpenApp()) << "he has been welcomed";
  for (const QString path : {ApiPaths::EditAutoAllocation, ApiPaths::DeviceFcmTokenRegisterRequest}) {
    // Both requests follow the login without holding it up, so they have to be waited for. They
    // must carry the new session's ID.
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) == 1; })) << qPrintable(path);
    EXPECT_EQ(Sandbox.LastRequest(path)["headers"]["sid"].ToText(), PlayerInformation::Instance().SID);
  }

  EXPECT_EQ(Start(), guest);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GuestRegister), 1);
  Await(AccountService::Logout());
  // Logging out is remembered, so the next start doesn't bring the guest back by itself.
  EXPECT_EQ(Start(), nobody);
}

TEST_F(AutoLoginTest, TheGuestGetsInWhicheverFormOfHisPasswordTheServerTakes) {
  // Makes the server take either the plain or the encoded form of the guest's password, and refuse
  // the other.
  const auto takePlain = [&](bool isPlain) {
    Sandbox.Control("PUT", "guest-passwords", JsonValue::Object({{"plain", isPlain}, {"encoded", !isPlain}}));
  };
  const auto playAsGuest = [&] {
    PlayerInformation::EndSession();
    Dialogs().ShowPopLogin();
    Tap("GuestLoginBtn");
    EXPECT_TRUE(Closes(DialogManager::PopLoginAndRegisterAssetsName));
    EXPECT_TRUE(PlayerInformation::Instance().IsLogin());
  };
  takePlain(true);
  EXPECT_EQ(Start(), guest);
  EXPECT_EQ(Start(), guest);
  // The first start tries the encoded form, is refused and tries the plain one. The second start
  // begins with the plain one, which makes three.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::Login), 3) << "the one that has worked goes first";

  takePlain(false);
  // The plain form has worked before, so its refusal doesn't set off a try with the other form:
  // one more request and nobody logged in. The button in the login dialog does get the guest in
  // with the encoded form, and later starts then use that.
  EXPECT_EQ(Start(), nobody);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::Login), 4) << "what has worked is refused for another reason";
  playAsGuest();
  EXPECT_EQ(Start(), guest);
  takePlain(true);
  playAsGuest();
}

TEST_F(AutoLoginTest, ADeviceThatCantKeepItsIdRegistersNoGuest) {
  const QString file = Paths::Data() + "/device-id";
  QFile::remove(file);
  // A folder in place of the file keeps the ID from being written. A guest registered now would be
  // lost at the next start, when the device had another ID.
  QDir().mkpath(file);
  EXPECT_EQ(Start(), nobody);
  Dialogs().ShowPopLogin();
  // Waits until the form is there. Before that, a missing guest button would prove nothing.
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("AccountField"); }));
  EXPECT_FALSE(Screen.Find("GuestLoginBtn"));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GuestRegister), 0);
  Dialogs().ClearAllPopupDialog();

  QDir().rmdir(file);
  EXPECT_EQ(Start(), guest);
  EXPECT_EQ(AtomicFile::Read(file), DeviceUtils::GetEngineDeviceIdRaw().toLatin1());
}

TEST_F(AutoLoginTest, ASandboxWithAGuestBookKnowsTheGuestInItsNextRun) {
  for (const int registrations : {1, 0}) {
    // Each round runs a new server process that shares only the guest book with the last. The
    // first has to register the guest, the second finds him there and needs no registration.
    const SandboxProcess run({"--guest-book", Folder.Path("guests")});
    Globals::ApiSettings().SetBaseURL(run.Url());
    EXPECT_EQ(Start(), guest);
    EXPECT_EQ(run.RequestCount(ApiPaths::GuestRegister), registrations);
  }
}

TEST_F(AutoLoginTest, TheStoredSignInIsRepeated) {
  const QString token = "sandbox-google-test-identity", vendor = "GOOGLE";
  Await(AccountService::Register("9000000002", "second12", token, vendor, {}, {}, {}, {}, "1", {}));
  RememberMember();
  // The stored sign-in goes before the remembered account, so the start leads to 9000000002
  // although the member's password is right.
  RememberedLogin::OfThirdParty(token, vendor);
  EXPECT_EQ(Start(), "9000000002");
}

TEST_F(AutoLoginTest, AMemberIsToldThatAGuestStandsInForHimAtEveryStart) {
  // Gives the device a guest first. Without one nobody could stand in for the member later.
  Start();
  RememberMember();
  EXPECT_EQ(Start(), member);

  PreferenceData::SetThirdLoginType("GOOGLE");
  for (const char* token : {"lapsed", ""}) {
    PreferenceData::SetThirdLoginToken(token);
    EXPECT_EQ(Start(), guest) << "the token goes before the remembered account";
    EXPECT_TRUE(Shows("You are playing as a guest"));
    Tap("CancelBtn");
  }
  // Only "lapsed" was sent. An empty token is known to be useless without asking the server.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ThirdpartyLogin), 1);

  PreferenceData::SetThirdLoginType({});
  const EntryPopupsOn popups;
  // Neither another greeting nor the guest's bonus comes before the notice.
  const auto greetings = PopupProcess::HoldBack();
  PreferenceData::SetIsWelcomeBonusDue(guest, false);
  for (const char* password : {"changed", ""}) {
    PreferenceData::SetLoginPassword(password);
    EXPECT_EQ(Start(), guest);
    EXPECT_TRUE(Shows("You are playing as a guest"));
    Save("start/guest-stands-in");
    Tap("ComfirmBtn");
    ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
    // Accepting the notice ends the guest's session, so the member logs in from a clean state.
    EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
    EXPECT_FALSE(PopupProcess::IsDue(PlayEventType::PopLogin))
        << "it would greet him again once he closes it";
    Dialogs().ClearAllPopupDialog();
  }
  Lobby().OpenDepositWnd({}, false);
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_EQ(Start(), guest);
  EXPECT_TRUE(Shows("your deposits go there")) << "before he deposits";
  Dialogs().ClearAllPopupDialog();
  ChangeSite(JsonValue::Object({{"guestLoginEnabled", false}}));
  EXPECT_EQ(Start(), nobody);
}

TEST_F(AutoLoginTest, WhoeverTakesOverIsntPushedAsideByALateLogin) {
  // Holds back one answer of this path by 1.5 seconds but lets it succeed, which leaves time for
  // somebody else to act first.
  const auto delay = [&](const QString& path) {
    Sandbox.AddFault(
        JsonValue::Object({{"path", path}, {"delay", 1500}, {"statuses", JsonValue::Array({200})}}));
  };
  const auto begin = [&](const QString& path) {
    PlayerInformation::EndSession();
    delay(path);
    // Counted before the start, so that requests from earlier in the test don't end the wait
    // below.
    const int before = Sandbox.RequestCount(path);
    const Task<> login = AutoLogin::TryAutoLoginAsync();
    EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) > before; }));
    return login;
  };
  const auto openLogin = [&] {
    Dialogs().ShowPopLogin();
    ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  };

  Task<> late = begin(ApiPaths::GuestRegister);
  openLogin();
  // Typing shows that a person is at the form, so the late login has to give way. At the end of
  // the test an untouched form doesn't stop it.
  Type("AccountField", "98");
  Await(late);
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  Tap("GuestLoginBtn");
  ASSERT_TRUE(Closes(DialogManager::PopLoginAndRegisterAssetsName));
  // The registration did succeed on the server, so the button only logs that guest in and doesn't
  // register another. His bonus is still due, as he hadn't been welcomed.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GuestRegister), 1);
  EXPECT_TRUE(PreferenceData::IsWelcomeBonusDue(guest));
  EXPECT_FALSE(PreferenceData::IsFirstTimeOpenApp());

  late = begin(ApiPaths::Login);
  openLogin();
  Type("AccountField", "98");
  Await(late);
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  Dialogs().ClearAllPopupDialog();

  late = begin(ApiPaths::Login);
  openLogin();
  Await(late);
  EXPECT_TRUE(PlayerInformation::Instance().IsLogin()) << "an untouched form is no sign of him";
}

TEST_F(AutoLoginTest, AReloadDuringTheRegistrationStillLeadsToTheGuest) {
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GuestRegister)}, {"delay", 1500}}));
  const Task<> first = AutoLogin::TryAutoLoginAsync();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GuestRegister) == 1; }));
  // Empties the memory cache as a reload does, while the registration is still unanswered. The
  // second start has to join that registration: a request of its own would raise the counts below
  // to two.
  CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  EXPECT_EQ(Start(), guest);
  Await(first);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GuestRegister), 1);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::Login), 1);
}

TEST_F(AutoLoginTest, ALateRegistrationLeavesTheMemberAlone) {
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GuestRegister)}, {"delay", 1500}}));
  PlayerInformation::EndSession();
  const Task<> late = AutoLogin::TryAutoLoginAsync();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GuestRegister) == 1; }));
  Await(AccountService::NormalLogin(member, "demo1234"));
  Await(late);
  // The one login is the member's. Once he is in, the late registration must not go on to log the
  // guest in.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::Login), 1);
}

TEST_F(AutoLoginTest, ALockedSecretStoreLeavesTheMemberLoggedOutUntilItIsOpened) {
  Start();
  RememberMember();
  const Completion<QString> unlocked;
  // Reading from this vault doesn't end until the test sets the value, as with a store that waits
  // to be unlocked. The lambda's copy shares its state with the original, so setting one releases
  // the other.
  SecretStore::SetVault(
      {[unlocked](QString) { return unlocked.GetTask(); }, [](QString, QString) -> Task<> { co_return; }});
  for (const bool isInTime : {false, true}) {
    PlayerInformation::EndSession();
    const Task<> login = AutoLogin::TryAutoLoginAsync();
    // While the password can't be read, the login neither ends nor lets the guest in. The device
    // does have a guest, but he would displace a member whose password may be fine.
    EXPECT_FALSE(WaitUntil([&] { return login.IsDone() || PlayerInformation::Instance().IsLogin(); }, 500));
    if (!isInTime) continue;
    unlocked.Set(QStringLiteral("demo1234"));
    Await(login);
    EXPECT_EQ(PlayerInformation::Instance().PlayerData()->Username, member);
  }
}

TEST_F(AutoLoginTest, ACaptchaStopsItAndABrokenOfferToGuestsOnlyTheGuest) {
  ChangeSite(JsonValue::Object({{"captchaSwitch", true}}));
  EXPECT_EQ(Start(), nobody);
  ChangeSite(JsonValue::Object({{"captchaSwitch", false}}));
  // An answer that can't be read doesn't count as an offer, so no guest is registered. The
  // member's login below doesn't depend on it.
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::IsShowGuestLogin)}, {"body", "<html>"}}));
  EXPECT_EQ(Start(), nobody);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GuestRegister), 0);

  RememberMember();
  EXPECT_EQ(Start(), member);
}

TEST_F(AutoLoginTest, TheLastLoginIsRepeatedWhateverElseIsSilent) {
  Start();
  for (const QString path : {ApiPaths::GetLoginPopUpCttCarouselUrl, ApiPaths::IsShowGuestLogin})
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"close", true}}));
  // This guest is known already, so he gets in without the offer. Only registering a new one needs
  // it.
  EXPECT_EQ(Start(), guest);
  RememberMember();
  EXPECT_EQ(Start(), member);
  EXPECT_GE(Sandbox.RequestCount(ApiPaths::GetLoginPopUpCttCarouselUrl), 3);
}

TEST_F(AutoLoginTest, ALostAnswerIsAskedForAgainAndMakesNobodyAGuest) {
  Start();
  RememberMember();
  for (const int status : {502, 403, 429}) {
    // The list holds one status, so one answer is spoilt and the repeated request succeeds. The
    // closed connection further down has no such list and lasts until the faults are cleared,
    // which leaves nobody logged in, not the guest.
    Sandbox.AddFault(
        JsonValue::Object({{"path", QString(ApiPaths::Login)}, {"statuses", JsonValue::Array({status})}}));
    EXPECT_EQ(Start(), member) << status;
  }
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::Login)}, {"close", true}}));
  EXPECT_EQ(Start(), nobody);
  Sandbox.ClearFaults();
  EXPECT_EQ(Start(), member);
}

TEST_F(AutoLoginTest, OfTwoLoginsTheOneThatWasBegunLastCounts) {
  Start();
  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::Login)}, {"delay", 1500}, {"statuses", JsonValue::Array({200})}}));
  PlayerInformation::EndSession();
  const Task<> late = AutoLogin::TryAutoLoginAsync();
  // The first request came from the start that registered the guest, the second is the delayed
  // one. Waiting for it makes sure that the member's login begins later.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::Login) == 2; }));
  EXPECT_TRUE(Await(AccountService::NormalLogin(member, "demo1234")));
  const QString sid = PlayerInformation::Instance().SID;
  Await(late);
  // The delayed login was answered last but begun first, so its session must be dropped.
  EXPECT_EQ(PlayerInformation::Instance().SID, sid);
}

TEST_F(AutoLoginTest, ALogoutThatIsAnsweredLateLeavesTheNextLoginAlone) {
  Start();
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::Logout)}, {"delay", 1500}}));
  // Not awaited yet: the new login has to finish while the logout is still unanswered.
  const auto logout = AccountService::Logout();
  EXPECT_EQ(Start(), guest);
  Await(logout);
  EXPECT_TRUE(PlayerInformation::Instance().IsLogin());
}

TEST_F(AutoLoginTest, ANewDeviceAsksWhetherACopiedSessionIsThePlayers) {
  CopySessionOfMember();
  EXPECT_EQ(Start("CancelBtn"), guest) << "who declines gets his guest as usual";
  // The session is still on the clipboard, but having been declined it isn't asked about again.
  EXPECT_EQ(Start(), guest);

  Await(AccountService::Logout());
  ChangeSite(JsonValue::Object({{"captchaSwitch", true}}));
  CopySessionOfMember();
  // A captcha stops logins by password, but a copied session needs none. Once accepted it also
  // serves the next start, without a question.
  EXPECT_EQ(Start("ComfirmBtn"), member);
  EXPECT_FALSE(PlayerInformation::Instance().WsToken.isEmpty());
  EXPECT_FALSE(PreferenceData::IsNeverLogin());
  EXPECT_EQ(Start(), member);
}

TEST_F(AutoLoginTest, ARefusedSessionLeavesNoTrace) {
  // A stale ID, one with a line break that would start a header of its own, and an empty one. Only
  // the first is sent to the server, as the request count below shows.
  for (const char* text : {"KX@[sid:=stale]", "KX@[sid:=a\r\nX: b]", "KX@[sid:=]"}) {
    Copy(text);
    EXPECT_EQ(Start(), nobody);
    EXPECT_TRUE(PreferenceData::IsNeverLogin());
  }
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetSystemAccountIndexUrl), 1);
  Copy({});
  EXPECT_EQ(Start(), guest);
  Copy("KX@[sid:=stale]");
  // With a guest known to the device a refused session does no harm: the start goes on to him. On
  // a new device it leaves nobody logged in.
  EXPECT_EQ(Start(), guest);
}

TEST_F(AutoLoginTest, ACopiedSessionServesOnlyWhomItWasTakenFor) {
  CopySessionOfMember();
  EXPECT_EQ(Start("ComfirmBtn"), member);
  Copy({});
  // Taking over a session makes the device remember the member but gives it no password, so
  // without the copied text there is nothing to log in with.
  EXPECT_EQ(Start(), nobody) << "his password isn't known";

  CopySessionOfMember();
  EXPECT_EQ(Start(), member) << "the device remembers him";
  // A remembered logout outweighs the session on the clipboard, even though the server would still
  // accept that session.
  PreferenceData::SetIsNeverLogin(true);
  EXPECT_EQ(Start(), nobody) << "he has logged out, though the server hasn't heard of it";
}

}  // namespace
