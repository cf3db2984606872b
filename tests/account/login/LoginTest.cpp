/*
 * Plays logins through the popup and checks who is logged in afterwards, what is remembered and
 * which actions have run. The sandbox stands in for the server, and single tests delay, refuse or
 * lose its replies. Preferences, remembered logins and the account list are reached through static
 * calls, so tests write them before they open the popup and read them after it has closed. The
 * Google tests also exchange the folder of shipped files and start the sign-in manager before
 * opening.
 */
#include "LoginFixture.h"
#include "account/login/KeyboardUIAdjuster.h"
#include "account/login/LoginRules.h"
#include "app/google/GoogleSignInManager.h"
#include "data/Balance.h"
#include "data/RememberedLogin.h"
#include "data/account/AccountManager.h"
#include "data/activity/ActivityData.h"
#include "engine/scene/ScrollViewItem.h"
#include "services/account/AccountService.h"
#include "services/activity/referral/ReferralWheel.h"
#include "support/QuickTime.h"
#include "support/servers/TestServer.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct LoginTest : LoginFixture {
  // Returns after the tap, while the login may still be running. Callers wait with Closes, Shows
  // or ComesToRest before they check the outcome.
  void Submit(const QString& account = "9000000001", const QString& password = "demo1234") {
    Type("AccountField", account);
    Type("PasswordField", password);
    Tap("SubmitButton");
  }
};

struct GoogleLoginTest : LoginFixture {
  // The sign-in manager and the shipped path are shared by the whole process. Left as a test has
  // set them, they would offer Google in tests that expect no such button.
  ~GoogleLoginTest() override {
    GoogleSignInManager::Instance() = {};
    Paths::SetShipped(Shipped);
  }
  const QString Shipped = Paths::Shipped();
};

}  // namespace

TEST_F(LoginTest, ALoginFromElsewhereLeadsOnUnlessThePlayerTypes) {
  OpenLogin();
  LogIn();
  // The popup has sent nothing itself, yet it takes over the login made elsewhere: it runs the
  // wanted action first and the closing action second.
  EXPECT_TRUE(Closes(kHub));
  EXPECT_EQ(Notes.join(','), "after 9000000001,closed");
  Dialogs().ShowPopLogin(Note("at once"));
  EXPECT_TRUE(WaitUntil([this] { return Notes.contains("at once"); }));

  LogOut();
  OpenLogin();
  // Typing an account shows that the player means to log in as somebody else, so the same login
  // from elsewhere now leaves the popup open.
  Type("AccountField", "9111111111");
  LogIn();
  EXPECT_TRUE(Dialogs().CheckOpenDialogWnd(kHub));
}

TEST_F(LoginTest, AWrongPasswordIsToldAndTheRightOneGoesOnToWhatWasWanted) {
  const ConsoleLines log;
  OpenLogin();
  EXPECT_FALSE(CanSubmit());
  Save("account/login");
  AskForCaptchas();
  // With these settings held back, the first attempt goes out before the form knows of captchas
  // and needs none. The second attempt has to solve one.
  Sandbox.AddFault(JsonValue::Object({{"path", "/player-api/captchaConfig"}, {"delay", 3000}}));
  Submit("9000000001", "wrong 1234567890");
  EXPECT_TRUE(Shows("Wrong account or password"));
  EXPECT_TRUE(ComesToRest());
  EXPECT_FALSE(LoginRules::Site().CaptchaSwitch) << "he can type before it is known";
  // The field drops the space and stops at 12 characters: of "wrong 1234567890" it keeps 5 letters
  // and 7 digits.
  EXPECT_EQ(Input("PasswordField").Text(), "wrong1234567");
  EXPECT_FALSE(AccountManager::CheckAccount("9000000001"));
  Type("PasswordField", "");
  EXPECT_FALSE(CanSubmit());

  // The requests that follow a login may fail without keeping the player out.
  Break("/activity-api/*", "no envelope");
  Submit();
  EXPECT_TRUE(IsCovered()) << "else he could leave, and the captcha would come to another page";
  SolveCaptcha();
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Notes, (QStringList{"after 9000000001", "closed"}));
  EXPECT_TRUE(WaitUntil([] { return !IsCovered(); }));
  EXPECT_EQ(Await(PreferenceData::GetLoginPassword()), "demo1234");
  EXPECT_EQ(log.CountWith("UserTracking - UserLogin"), 1);
  // The tracking line above is expected in the log, but the password must not appear in any line.
  EXPECT_EQ(log.CountWith("demo1234"), 0);

  Dialogs().ShowPopLogin({}, Note("not opened"));
  // With a player logged in the popup stays shut. Its closing action runs all the same, so a
  // caller that waits for it can go on.
  EXPECT_TRUE(WaitUntil([&] { return Notes.contains("not opened"); }));
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(kHub));
}

TEST_F(LoginTest, AWrongPasswordThatEnterHasSentIsTypedOver) {
  OpenLogin();
  Type("AccountField", "9000000001");
  Tap("PasswordField");
  // After the refusal the field must be in use again and the new password must replace the old. If
  // it were appended, the field would hold "wrong123demo", cut at 12 characters, and the second
  // login would fail too.
  for (const char* password : {"wrong123", "demo1234"}) {
    ASSERT_TRUE(WaitUntil([&] { return Input("PasswordField").IsEditing(); }));
    Screen.Keys.Type(password);
    FingerTime::Pass(Wishes::kPauseMilliseconds);
    Screen.Keys.Press(Qt::Key_Return);
  }
  EXPECT_TRUE(Closes(kHub));
}

TEST_F(LoginTest, ALoginThatIsRefusedWithoutAReasonSpeaksOfNoFormerSession) {
  OpenLogin();
  // No session came before this login, so a bare 401 must be told as a general failure and not as
  // the end of a session.
  Sandbox.AddFault(JsonValue::Object({{"path", kLoginPath}, {"statuses", JsonValue::Array({401})}}));
  Submit();
  EXPECT_TRUE(Shows("Something went wrong"));
}

TEST_F(LoginTest, TheSessionMakesTheLoginWhateverTheAnswerSays) {
  OpenLogin();
  // This answer reports success and names a player, but it brings no session, so the popup has to
  // stay.
  Break(kLoginPath, R"({"code":"200","data":{"username":"9000000001","wsToken":"x"},"message":"Welcome"})");
  Submit();
  EXPECT_TRUE(Shows("isn't responding")) << "no session was opened";
  ASSERT_TRUE(Screen.Find("PopLogin"));
  Sandbox.ClearFaults();

  const JsonValue session =
      Sandbox.Control("POST", "session", JsonValue::Object({{"username", "9000000001"}}));
  TestServer server;
  server.Handle([&](const TestServer::Received&) {
    // Only the login request is meant for the test server. The requests after it go to the sandbox
    // again, which knows the session that the SID header hands over. The body says nothing about
    // the player.
    Globals::ApiSettings().SetBaseURL(Sandbox.Url());
    return TestServer::Answer{.Body = R"({"code":"200"})",
                              .HeaderLines = {"SID: " + session["sid"].ToText().toUtf8()}};
  });
  ASSERT_TRUE(ComesToRest());
  server.BecomeLine();
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9000000001");
  EXPECT_EQ(server.Last().Path(), kLoginPath.toUtf8());
}

TEST_F(LoginTest, AnAccountThatCannotBeSaysWhatIsWrong) {
  OpenLogin();
  // Each account stands with a word that its rule must contain. No word means that no rule may
  // show, which holds for a fitting account and for an empty field.
  for (const auto& [account, words] :
       {std::pair("900", "10 digits"), {"asha@", "address"}, {"9000000001", ""}, {"", ""}}) {
    Type("AccountField", account);
    const QQuickItem* const shown = Screen.Find("AccountRule");
    const auto* const rule = shown ? shown->findChild<TextItem*>("Text") : nullptr;
    EXPECT_EQ(rule != nullptr, QString(words) != "") << account;
    if (rule) EXPECT_TRUE(rule->Text().contains(words)) << qPrintable(rule->Text());
  }
  Type("AccountField", "900");
  Type("PasswordField", "abc");
  EXPECT_TRUE(Shows("6 to 12 letters"));
  Save("account/login-wrong");
}

TEST_F(LoginTest, RememberedAccountsFillTheFormAndCanBeForgotten) {
  // Puts a second account in the list beside the one that Submit logs in with, so that there is
  // another to choose.
  AccountManager::UseAccount("old@example.com", "secret12");
  OpenLogin();
  Submit();
  ASSERT_TRUE(Closes(kHub));
  Await(AccountService::Logout());

  OpenLogin();
  Tap("AccountField");
  ASSERT_TRUE(Shows("old@example.com"));
  Save("account/login-accounts");
  Tap("SelectBtn");
  EXPECT_EQ(Input("AccountField").Text(), "old@example.com");
  EXPECT_EQ(Input("PasswordField").Text(), "secret12");
  // A password filled in from memory can't be made visible, neither right after the choice nor
  // when the popup opens again.
  EXPECT_FALSE(Screen.Find("ShowPasswordBtn"));
  Tap("CloseButton");
  OpenLogin();
  EXPECT_EQ(Input("PasswordField").Text(), "secret12");
  EXPECT_FALSE(Screen.Find("ShowPasswordBtn"));

  Tap("AccountField");
  Tap("SelectBtn");
  EXPECT_EQ(Input("AccountField").Text(), "9000000001");
  Tap("AccountField");
  // The form shows 9000000001, and this deletes the other account, so the fields stay as they are.
  // The next deletion takes the shown account: both fields are emptied, and the bubble goes
  // because nothing is left to list.
  Tap("DeleteBtn");
  EXPECT_FALSE(AccountManager::CheckAccount("old@example.com"));
  EXPECT_TRUE(CanSubmit()) << "the form shows another";
  Tap("DeleteBtn");
  EXPECT_FALSE(Screen.Find("AccountBubble"));
  EXPECT_EQ(Input("AccountField").Text() + Input("PasswordField").Text(), "");
  Tap("CloseButton");
  // Opening once more proves that the deleted login isn't filled in again from what was
  // remembered.
  OpenLogin();
  EXPECT_EQ(Input("AccountField").Text() + Input("PasswordField").Text(), "");
}

TEST_F(LoginTest, ADeletedAccountIsInNoFormAgain) {
  RememberedLogin::OfMember("9000000001", "demo1234");
  // The first account is also the remembered login, while the second was put only in the account
  // list. Deleting has to empty the form in both cases.
  for (const char* account : {"9000000001", "9000000002"}) {
    AccountManager::UseAccount(account, "secret12");
    OpenLogin();
    Tap("AccountField");
    Tap("SelectBtn");
    EXPECT_EQ(Input("AccountField").Text(), account);
    Tap("CloseButton");
    OpenLogin();
    Tap("AccountField");
    Tap("DeleteBtn");
    EXPECT_FALSE(AccountManager::CheckAccount(account));
    // The first tap beside the popup ends the typing, the second closes the popup.
    for (int tap = 0; tap < 2; ++tap) Screen.Finger.Tap(QPointF(4, 4));
    ASSERT_TRUE(Closes(kHub));
    OpenLogin();
    EXPECT_EQ(Input("AccountField").Text() + Input("PasswordField").Text(), "");
    Tap("CloseButton");
  }
}

TEST_F(LoginTest, AnEmptiedFormForgetsTheLoginThatItShowed) {
  const auto emptyAndClose = [this] {
    Type("AccountField", "");
    Type("PasswordField", "");
    Tap("CloseButton");
  };
  RememberedLogin::OfMember("9000000001", "demo1234");
  OpenLogin();
  // The form now shows an account that was only typed. Emptying it after reopening must leave the
  // remembered login of 9000000001 alone.
  Type("AccountField", "9000000002");
  Tap("CloseButton");
  OpenLogin();
  emptyAndClose();
  EXPECT_FALSE(Await(RememberedLogin::Load()).Passwords.empty()) << "it showed another";

  OpenLogin();
  // Waits until the remembered login stands in the form. Emptied any sooner, the form wouldn't
  // have shown that login yet, and there would be nothing to forget.
  ASSERT_TRUE(WaitUntil([this] { return CanSubmit(); }));
  emptyAndClose();
  EXPECT_TRUE(Await(RememberedLogin::Load()).Passwords.empty());
  OpenLogin();
  EXPECT_EQ(Input("AccountField").Text() + Input("PasswordField").Text(), "");
}

TEST_F(LoginTest, TheAccountCanBeTypedAboveTheRememberedOnes) {
  AccountManager::UseAccount("old@example.com", "secret12");
  OpenLogin();
  // The second tap finds the field already in use, and must not close the bubble that the first
  // has opened.
  for (int tap = 0; tap < 2; ++tap) {
    Tap("AccountField");
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("AccountBubble"); }));
  }
  Screen.Keys.Press(Qt::Key_Tab);
  EXPECT_TRUE(Input("PasswordField").IsEditing()) << "or the password would be typed where all can read it";
  EXPECT_FALSE(Screen.Find("AccountBubble"));
  Tap("AccountField");
  // The bubble belongs to the empty field here: the first typed characters hide it, and clearing
  // the field brings it back.
  Screen.Keys.Type("90");
  EXPECT_FALSE(Screen.Find("AccountBubble"));
  Tap("ClearButton");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("AccountBubble"); }));
  Screen.Keys.Type("91");
  EXPECT_EQ(Input("AccountField").Text(), "91");
  Screen.Keys.Press(Qt::Key_Return);
  EXPECT_TRUE(Input("PasswordField").IsEditing());

  Tap("ClearButton");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("AccountBubble"); }));
  // A tap beside the fields has to end both the choice and the typing.
  Screen.Finger.Tap(QPointF(195, 820));
  EXPECT_FALSE(Screen.Find("AccountBubble") || Input("AccountField").IsEditing());
}

TEST_F(LoginTest, NothingIsSentUntilTheCaptchaIsPassed) {
  AskForCaptchas();
  OpenLogin();
  Submit();
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("DigitPage"); }));
  // A tap beside the captcha gives it up. The submit button has to become free again, or the
  // player couldn't try a second time.
  Screen.Finger.Tap(QPointF(4, 4));
  ASSERT_TRUE(ComesToRest());

  // The login ends unsent when its captcha popup is removed without an answer.
  Tap("SubmitButton");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("DigitPage"); }));
  Dialogs().GetOpenDialogWnd("VerificationUnit")->Destroy();
  Dialogs().RemoveDialogInstanceDict("VerificationUnit");
  ASSERT_TRUE(ComesToRest());
  // Covers both abandoned attempts: neither may have reached the login path.
  EXPECT_EQ(Sandbox.RequestCount(kLoginPath), 0);

  Tap("SubmitButton");
  SolveCaptcha();
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9000000001");
}

TEST_F(LoginTest, APasswordLoginReplacesTheSignInThatALostSessionLeft) {
  // These stand for a Google sign-in that was never properly ended. The password login has to
  // clear both type and token, or they would remain beside an account they don't belong to.
  PreferenceData::SetThirdLoginType("GOOGLE");
  PreferenceData::SetThirdLoginToken("of the player before");
  OpenLogin();
  Submit();
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(PreferenceData::GetThirdLoginType(), "");
  EXPECT_EQ(Await(PreferenceData::GetThirdLoginToken()), "");
}

TEST_F(LoginTest, ALostProfileLeavesNobodyLoggedOut) {
  Lobby().OpenPersonalWnd();
  ASSERT_TRUE(Reaches("PersonalWnd"));
  OpenLogin();
  // The login itself succeeds, and only the profile is refused. The popup must still close, and
  // the personal page must offer to log out instead of treating the player as a visitor.
  Refuse("/player-api/playerInfo");
  Submit();
  ASSERT_TRUE(Closes(kHub));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("LogoutBtn") && !Screen.Find("PlayerNoLogin"); }));
  Save("account/personal-without-profile");
  Sandbox.ClearFaults();
  // The test asks for nothing here: the profile has to be fetched again without the player's help.
  EXPECT_TRUE(WaitUntil([] { return Player() == "9000000001"; }));
}

TEST_F(LoginTest, ATypedPasswordStandsForItselfAfterALostChange) {
  const QString holds = "demo1234", other = "never123";
  // Two passwords are on record in each round, and the valid one is first the stored one, then the
  // one in doubt. Typing never123 must fail both times. If the login tried the other password on
  // record as well, it would let in somebody who had typed the wrong one.
  for (const bool isChanged : {false, true}) {
    PreferenceData::SetLoginUserName("9000000001");
    PreferenceData::SetLoginPassword(isChanged ? other : holds);
    RememberedLogin::PutInDoubt("9000000001", isChanged ? holds : other);
    OpenLogin();
    Submit("9000000001", other);
    EXPECT_TRUE(Shows("Wrong account or password"));
    Submit("9000000001", holds);
    ASSERT_TRUE(Closes(kHub));
    EXPECT_EQ(Await(RememberedLogin::Load()).Passwords, std::vector{holds}) << "there is no doubt any more";
    Await(AccountService::Logout());
  }
}

TEST_F(LoginTest, WhatWasOnlyTypedLogsNobodyIn) {
  OpenLogin();
  Submit();
  ASSERT_TRUE(Closes(kHub));
  Await(AccountService::Logout());
  OpenLogin();
  Type("AccountField", "9000000002");
  Tap("CloseButton");
  // Closing keeps the typed account for the form alone. The remembered login is still the last one
  // that succeeded, with its own password.
  const auto remembered = Await(RememberedLogin::Load());
  EXPECT_EQ(remembered.Username + remembered.Passwords.front(), "9000000001demo1234");
  OpenLogin();
  EXPECT_EQ(Input("AccountField").Text(), "9000000002") << "the form still knows it";
}

TEST_F(LoginTest, AMemberGetsWhatHeHasWonOnTheReferralWheelAsAVisitor) {
  // The spin is made before anybody has logged in, and its result is kept on the device. The login
  // redeems it once and then drops it, so that the next login doesn't redeem it again.
  PreferenceData::SetGuestRecommendWheelSpinResult(
      Await(ActivityService::GetRecommendRouletteSpinAsync())->Data);
  OpenLogin();
  Submit();
  ASSERT_TRUE(Closes(kHub));
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount("/activity-api/recommendWheel/redeem") == 1; }));
  EXPECT_FALSE(PreferenceData::GetGuestRecommendWheelSpinResult());
}

TEST_F(LoginTest, AMemberKeepsTheBetterOfHisRateAndWhatHeWinsAsAVisitor) {
  const auto spin = [] { return Await(ActivityService::GetRecommendRouletteSpinAsync())->Data; };
  LogIn();
  Decimal best = spin()->BonusRate;
  // After the member's own spin the sandbox gives a rate that isn't higher, then a higher one,
  // then again one that isn't. The assertion in the loop holds it to that order, and best carries
  // the highest rate so far.
  for (const bool isBetter : {false, true, false}) {
    LogOut();
    const auto won = spin();
    ASSERT_EQ(won->BonusRate > best, isBetter);
    best = std::max(best, won->BonusRate);
    PreferenceData::SetGuestRecommendWheelSpinResult(won);
    OpenLogin();
    Submit();
    ASSERT_TRUE(Closes(kHub));
    // The popup can close before the result is redeemed. The rate is therefore read after the
    // requests have ended and the kept balances are dropped, or it could be the one from before.
    EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
    DropKeptBalances();
    EXPECT_EQ(Await(AccountService::GetAmountInfo())->Data->RecommendWalletData->BonusMultiple, best);
    EXPECT_FALSE(PreferenceData::GetGuestRecommendWheelSpinResult(Player()));
  }
}

TEST_F(LoginTest, WithoutAGuestAccountPlayingAsAGuestMakesOne) {
  // The server registers the guest, but its reply gets lost. The player must end up in that guest
  // account nevertheless.
  Lose("/player-api/guestRegister");
  OpenLogin();
  Tap("GuestLoginBtn");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), AccountService::GuestName());
  EXPECT_FALSE(PreferenceData::IsFirstTimeOpenApp()) << "he has been welcomed";
}

TEST_F(LoginTest, AGuestLeavesNoRememberedLogin) {
  // The guest account exists before the popup opens, and a member's login is stored after it.
  // Playing as a guest must clear that name and password although the form was ready to send them.
  Await(AccountService::GuestRegister({}, {}));
  PreferenceData::SetLoginUserName("9000000001");
  PreferenceData::SetLoginPassword("demo1234");
  OpenLogin();
  EXPECT_TRUE(CanSubmit());
  Tap("GuestLoginBtn");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), AccountService::GuestName());
  EXPECT_EQ(PreferenceData::GetLoginUserName() + Await(PreferenceData::GetLoginPassword()), "");
}

TEST_F(LoginTest, OpensWithoutWhatFailedToLoad) {
  Set("googleLogin", false);
  for (const char* path :
       {"/player-api/captchaConfig", "/player-api/isShowGuestLogin", "/cms-api/playerCarousel/*"})
    Break(path, "no envelope");
  OpenLogin();
  // With Google switched off and no answer about guest logins there is no other way in to offer,
  // so the whole area is missing instead of standing empty.
  EXPECT_FALSE(Screen.Find("OtherLoginArea"));
  EXPECT_FALSE(Screen.Find("Carousel"));
  Tap("RegisterButton");
  AwaitPage("PopRegister");
  Screen.Finger.Tap(QPointF(4, 4));
  // The popup was opened for a login and closed from the register page. The closing action still
  // runs, and runs once.
  EXPECT_EQ(Notes, QStringList{"closed"});
}

TEST_F(LoginTest, NoBannerStandsInItsWay) {
  // The banners fail once with an error and once by coming late. Neither may raise the error
  // window or keep the popup from opening.
  const std::pair<QString, JsonValue> failures[] = {{"statuses", JsonValue::Array({500})}, {"delay", 14'000}};
  for (const auto& failure : failures) {
    Sandbox.AddFault(JsonValue::Object({{"path", "/cms-api/playerCarousel/*"}, failure}));
    OpenLogin();
    EXPECT_FALSE(Dialogs().HttpErrorStatusWndInstance());
    EXPECT_FALSE(Screen.Find("Carousel"));
    Tap("CloseButton");
  }
}

TEST_F(LoginTest, ClosingWhileItLoadsTakesTheOverlayAlong) {
  const QString banners = "/cms-api/playerCarousel/loginPopUpCttCarousel";
  Sandbox.AddFault(JsonValue::Object({{"path", banners}, {"delay", 5000}}));
  // Opened without OpenLogin, which would wait until the overlay has gone. The test needs the
  // moment in which the banners are still on their way.
  Dialogs().ShowPopLogin();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(banners) == 1; }));
  EXPECT_TRUE(IsCovered());
  Dialogs().ClearAllPopupDialog();
  EXPECT_FALSE(IsCovered());
}

TEST_F(LoginTest, WhereNobodyWaitsTheLobbyStaysInUseUntilThePageHasLoaded) {
  const QString captchas = "/player-api/captchaConfig";
  Sandbox.AddFault(JsonValue::Object({{"path", captchas}, {"delay", 5000}}));
  {
    // The mark lasts only for the call that opens the popup. The loading goes on after it has
    // ended, and must still leave the lobby uncovered.
    const Unasked unasked;  // a push has revealed the end of the session
    Dialogs().ShowPopLogin();
  }
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(captchas) == 1; }));
  Lobby().OpenPersonalWnd();
  Tap("FAQBtn");
  EXPECT_TRUE(Reaches("QNAWnd"));
}

TEST_F(LoginTest, ASilentActivityServiceHoldsUpNoLogin) {
  OpenLogin();
  // Added once the popup is open, so that it slows down only what the login itself asks for.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/*"}, {"delay", 60'000}}));
  bool isAnnounced = false;
  // Declared after isAnnounced and so destroyed before it, because the callback writes to that
  // variable.
  const auto login = PlayerInformation::Instance().LoginStateChange.Subscribe([&] { isAnnounced = true; });
  const QuickTime time;
  Submit();
  EXPECT_LT(time.SecondsUntil([&] { return !Screen.Find("PopLogin"); }), 3);
  EXPECT_LT(time.SecondsUntil([&] { return isAnnounced; }), 5);
}

TEST_F(LoginTest, TheDaysFirstLoginShowsItsBonus) {
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "login-bonus"}, {"on", true}}));
  // The activity was switched on behind the app's back. The cache is emptied and the list fetched
  // again, so that the login works with the new state.
  CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  Await(ActivityData::Instance().GetActivityInfo());
  OpenLogin();
  Submit();
  ASSERT_TRUE(Closes(kHub));
  EXPECT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 1; }));
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/loginBonus/reward"), 1);
}

TEST_F(LoginTest, TheCardRisesWithTheKeyboardButNotOverTheEdge) {
  OpenLogin();
  const QQuickItem* const panel = Screen.Find("Panel");
  const double rest = panel->y();
  // Advances the clock in steps of 50 milliseconds with a frame for each, so 500 milliseconds make
  // ten frames. A single jump would skip the positions in between.
  const auto play = [](bool isVisible, int milliseconds) {
    KeyboardUIAdjuster::SetKeyboardVisible(isVisible);
    for (int passed = 0; passed < milliseconds; passed += 50) {
      Clock::Instance().Advance(50);
      Clock::Instance().StepFrame(0.05);
    }
  };
  Clock::Instance().SetManual(Clock::Instance().Now());
  play(true, 500);
  EXPECT_EQ(panel->y(), 0);
  // The keyboard is back after 200 milliseconds, where a full return is given 800. The second rise
  // may start from halfway, but it has to end at the edge like the first.
  play(false, 200);
  play(true, 500);
  EXPECT_EQ(panel->y(), 0);
  play(false, 800);
  EXPECT_EQ(panel->y(), rest);
  play(true, 500);
  // Hiding the page while the keyboard is up must put the card back at once, with no frame played.
  Screen.Find("PopLogin")->setVisible(false);
  EXPECT_EQ(panel->y(), rest);
  // The setting is static and would outlast the test, so it is withdrawn here.
  KeyboardUIAdjuster::SetKeyboardVisible(std::nullopt);
}

TEST_F(LoginTest, EveryPageFitsASmallScreenInLongLanguages) {
  using enum VersionInfo::Languages;
  Set("isRegisterSendSms", true);
  Resize({360, 640});
  for (const auto& [language, name] : {std::pair(Lang_pt_BR, "pt"), std::pair(Lang_BN_BD, "bn")}) {
    Stage::UseLanguage(language);
    for (const auto& [operation, page] :
         {std::pair(LoginOperation::Login, "PopLogin"), std::pair(LoginOperation::Register, "PopRegister"),
          std::pair(LoginOperation::ForgetPassword, "PopForgetPassword"),
          std::pair(LoginOperation::GuestUpgrade, "PopGuestUpGrade")}) {
      Open(operation, page);
      Save(QStringLiteral("account/small-%1-%2").arg(name, page));
      // The register page is saved a second time with three unfit entries, to show the small
      // screen with wrong input as well.
      if (operation == LoginOperation::Register) {
        Type("MailPhoneField", "98");
        Type("PasswordField", "ab");
        Type("CheckPasswordField", "c");
        Save(QStringLiteral("account/small-%1-wrong").arg(name));
      }
      Tap("CloseButton");
    }
  }
}

TEST_F(LoginTest, AnArrowPointsToFieldsBelowTheEdgeUntilTheyAreInSight) {
  // The register form fits into 390 by 844 but not into 320 by 568, so the arrow is expected on
  // the second size only.
  for (const auto& [size, isCut] : {std::pair(QSize(390, 844), false), std::pair(QSize(320, 568), true)}) {
    Resize(size);
    Open(LoginOperation::Register, "PopRegister");
    EXPECT_EQ(bool(Screen.Find("MoreBelow")), isCut);
    Screen.Find<ScrollViewItem>("Form")->ScrollTo({0, 1000});
    EXPECT_FALSE(Screen.Find("MoreBelow"));
    Tap("CloseButton");
    ASSERT_TRUE(Closes(kHub));
  }
}

TEST_F(GoogleLoginTest, IsOfferedWhereTheDeviceHasItAndSaysWhenItFails) {
  OpenLogin();
  EXPECT_FALSE(Screen.Find("GoogleButton"));
  Tap("RegisterButton");
  AwaitPage("PopRegister");
  EXPECT_FALSE(Screen.Find("GoogleButton"));
  Dialogs().ClearAllPopupDialog();

  const DataFolder services;
  // The file makes Google available once Init has run, but its identity is of no use for signing
  // in. The failure has to be told, and the overlay has to go with it.
  AtomicFile::Write(services.Path("google-services.json"), R"({"sandbox_test_identity":"nobody"})");
  Paths::SetShipped(services.Path());
  GoogleSignInManager::Instance().Init();
  OpenLogin();
  Tap("GoogleButton");
  EXPECT_TRUE(Shows("Google sign-in didn't work"));
  EXPECT_FALSE(IsCovered());
}

TEST_F(GoogleLoginTest, ANewIdentityRegistersAndAKnownOneLogsIn) {
  const ConsoleLines log;
  const QString token = "sandbox-google-test-identity";
  Paths::SetShipped(qEnvironmentVariable("SOURCE_DIR") + "/sandbox/account");
  GoogleSignInManager::Instance().Init();
  OpenLogin();
  // The first check is refused, and the popup must remain usable: the second tap asks again, which
  // makes two requests.
  Refuse("/player-api/thirdparty/check");
  Tap("GoogleButton");
  EXPECT_TRUE(Shows("Not today"));
  Sandbox.ClearFaults();
  Tap("GoogleButton");
  AwaitPage("PopThirdLogin");
  EXPECT_EQ(Sandbox.RequestCount("/player-api/thirdparty/check"), 2);
  EXPECT_FALSE(Screen.Find("PopLogin"));
  // The identity is still without an account, so nothing of it may be stored yet. The token is
  // kept only after the registration below.
  EXPECT_EQ(PreferenceData::GetThirdLoginType(), "");
  Type("AccountField", "asha@example.com");
  Type("PasswordField", "abc123");
  Save("account/login-google");
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Await(PreferenceData::GetThirdLoginToken()), token);
  EXPECT_EQ(log.CountWith("UserTracking - UserRegistrationComplete"), 1);
  EXPECT_TRUE(Shows("₹ 28")) << "the bonus that was held out";
  Dialogs().ClearAllPopupDialog();

  Await(AccountService::Logout());
  EXPECT_EQ(log.CountWith("Google sign out called."), 1);
  // The identity now has an account, so the same button logs in directly, without the page that
  // asks for account and password. The wanted action has then run twice, once for each way.
  OpenLogin();
  Tap("GoogleButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Notes.count("after asha@example.com"), 2);
  EXPECT_EQ(PreferenceData::GetThirdLoginType(), "GOOGLE");
  EXPECT_EQ(log.CountWith(token), 0);
}
