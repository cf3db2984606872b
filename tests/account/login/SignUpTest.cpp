/*
 * Plays registration, the upgrade of a guest to a member and the rewards that follow, through the
 * popups and against a sandbox server. The usual path is to open a form, fill it in, submit it and
 * wait until the popup closes; player data, preferences and recorded requests then tell what
 * happened. Faults stand for refused, lost or late answers and must be set before the request they
 * are meant for. Memory cache, preferences and dialogs are shared by the whole process, so tests
 * with several passes log out, clear faults or close popups in between.
 */
#include "LoginFixture.h"
#include "account/login/WelcomeRewards.h"
#include "core/api/ApiPaths.h"
#include "core/assets/FilePathMgr.h"
#include "data/LobbyGameListData.h"
#include "data/RememberedLogin.h"
#include "data/activity/ActivityData.h"
#include "services/account/AccountService.h"
#include "services/activity/ActivityInfo.h"
#include "services/activity/referral/ReferralWheel.h"
#include "shell/entry/PopupProcess.h"
#include "start/login/AutoLogin.h"
#include "support/EntryPopups.h"
#include "ui/text/HrefText.h"

namespace {

const QString kRegisterPath = "/player-api/register";
const QString kRedeemPath = "/activity-api/registerWheel/redeem";

struct SignUpTest : LoginFixture {
  void OpenRegister() { Open(LoginOperation::Register, "PopRegister"); }
  // Taps the box of the toggle, because the sentence beside it holds links.
  void Agree() { Screen.Finger.Tap(Screen.Find("AgreeToggle")->mapToScene({12, 22})); }
  // Fills in all that a site without verification codes asks for, so that the form can be
  // submitted at once. It taps the toggles instead of setting them, and therefore needs a form in
  // which they are still off.
  void FillIn(const QString& phone) {
    Type("MailPhoneField", phone);
    TypeNewPassword("abc123");
    Tap("RealPhoneNumberToggle");
    Agree();
  }
  void LogInAsGuest() {
    Await(AccountService::GuestRegister({}, {}));
    LogIn(AccountService::GuestName());
  }
  // Closes the popup and logs in automatically, as a restart of the program does.
  void StartAnew() {
    Dialogs().ClearAllPopupDialog();
    // Faults go before the login, so that its outcome depends on what the client has remembered
    // and not on a fault from before the restart.
    Sandbox.ClearFaults();
    CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
    PlayerInformation::EndSession();
    Await(AutoLogin::TryAutoLoginAsync());
  }
  // Fetches the code from the sandbox as the owner of the phone would read it. The refresh at the
  // end is needed for the client's own player data to learn of the verified number.
  void VerifyPhone(const QString& phone) {
    Await(AccountService::SendSmsVerifyCode(phone, "91"));
    const QString code = Sandbox.Control("GET", "code?to=" + phone)["code"].ToText();
    ASSERT_TRUE(Await(AccountService::VerifyPlayerPhone(phone, code))->IsSuccess());
    Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  }
  // Without the clearing, the activities could come from the memory cache, and a change just made
  // in the sandbox would go unnoticed.
  static void RefreshActivities() {
    CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
    Await(ActivityData::Instance().GetActivityInfo());
  }
};

}  // namespace

TEST_F(SignUpTest, ACompleteFormRegistersLogsInAndPaysTheBonus) {
  PreferenceData::SetReferrerCode("D1");
  OpenRegister();
  EXPECT_TRUE(Shows("+₹ 28"));
  Save("account/register");
  Type("MailPhoneField", "9000000001");
  TypeNewPassword("abc123");
  Tap("RealPhoneNumberToggle");
  EXPECT_FALSE(CanSubmit());
  Tap("CheckPasswordField");
  Save("account/register-rules");
  // The button is off because the terms aren't accepted yet, but the Return key still tries to
  // submit and brings up the reason.
  Screen.Keys.Press(Qt::Key_Return);
  EXPECT_TRUE(Shows("Please accept the terms"));
  Agree();
  Type("CheckPasswordField", "abc124");
  EXPECT_FALSE(CanSubmit());
  Type("CheckPasswordField", "abc123");
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("This account exists already"));

  // Only the account is typed anew. The rest of the form has to survive the refusal, or this
  // submit could not succeed.
  Type("MailPhoneField", "9111111111");
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Notes, (QStringList{"after 9111111111", "closed"}));
  EXPECT_EQ(Sent(kRegisterPath)["c"].ToText(), "D1");
  EXPECT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 1; }));
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/registerBonus/reward"), 1);
}

TEST_F(SignUpTest, TheWelcomeComesFirstAndNoPopupCoversAnother) {
  OpenRegister();
  FillIn("9111111111");
  // Stands before the submit, so that the entry popups are already on when the login goes through
  // and can compete with the welcome.
  const EntryPopupsOn entryPopups;
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  PreferenceData::SetPlayerSelectsLanguage("en_US");
  ASSERT_TRUE(Shows("28"));
  int seen = 0;
  // Each turn waits for a popup, watches for a while that no second one joins it, and closes it.
  // The loop ends when 2000 pass without a new one. At least two must have been seen, because a
  // single popup could not show that they come one after another.
  for (; WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 2000); ++seen) {
    EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 1; }, 500));
    Tap("CloseButton");
  }
  EXPECT_GT(seen, 1);
}

TEST_F(SignUpTest, ARegistrationWhoseAnswerIsLostStillLogsIn) {
  OpenRegister();
  FillIn("9111111111");
  // Break answers in place of the server, so no account has been created and the form must stay
  // ready for another try.
  Break(kRegisterPath, "no envelope");
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("doesn't seem to have gone through"));
  EXPECT_TRUE(ComesToRest() && CanSubmit());
  Sandbox.ClearFaults();
  // This time the account is created and only the answer gets lost, so the client has to find out
  // by logging in.
  Lose(kRegisterPath);
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9111111111");
}

TEST_F(SignUpTest, ARegistrationThatIsRefusedWithoutAReasonSpeaksOfNoSession) {
  OpenRegister();
  FillIn("9111111111");
  // Elsewhere a 401 means that the session is over. Here nobody has been logged in, so the message
  // must not speak of a session.
  Sandbox.AddFault(JsonValue::Object({{"path", kRegisterPath}, {"statuses", JsonValue::Array({401})}}));
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("Something went wrong"));
}

TEST_F(SignUpTest, BehindACaptchaALostAnswerAsksForAnotherOne) {
  AskForCaptchas();
  OpenRegister();
  FillIn("9111111111");
  Lose(kRegisterPath);
  // The registration uses up the first captcha. As its answer is lost, the login that checks for
  // the account needs a second one.
  Tap("SubmitButton");
  SolveCaptcha();
  ASSERT_TRUE(Shows("Pass one more check"));
  Save("account/second_captcha");
  // The login's reply is lost, but the server has used the captcha up. With the same one a second login would
  // be refused.
  Sandbox.AddFault(
      JsonValue::Object({{"path", kLoginPath}, {"statuses", JsonValue::Array({200})}, {"close", true}}));
  SolveCaptcha();
  ASSERT_TRUE(Shows("to see whether it went through"));
  AwaitPage("PopLogin");
  ASSERT_TRUE(Closes(DialogManager::PopupVerificationUnitAssetsName) && ComesToRest());
  // The second captcha went with the login whose reply was lost, so this login takes a third.
  Tap("SubmitButton");
  SolveCaptcha();
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9111111111");
}

TEST_F(SignUpTest, AnAccountWhoseFirstLoginFailsIsOfferedForTheNext) {
  struct Case {
    const char* Phone;
    bool IsRegistrationLost;
    JsonValue Statuses;
  };
  const Case cases[] = {{"9111111111", false, JsonValue::Array({502, 502})},
                        {"9222222222", true, JsonValue::Array({502, 502})},
                        {"9333333333", true, JsonValue::Array({429})}};
  for (const Case& each : cases) {
    SCOPED_TRACE(each.Phone);
    Sandbox.ClearFaults();
    OpenRegister();
    FillIn(each.Phone);
    Sandbox.AddFault(JsonValue::Object({{"path", kLoginPath}, {"statuses", each.Statuses}}));
    if (each.IsRegistrationLost) Lose(kRegisterPath);
    Tap("SubmitButton");
    // If the registration was answered, the client knows that the account exists. If not, it can
    // only offer the login as a way to find out.
    EXPECT_TRUE(Shows(each.IsRegistrationLost ? "to see whether it went through" : "Your account is ready"));
    AwaitPage("PopLogin");
    EXPECT_FALSE(Screen.Find("ShowPasswordBtn")) << "the form may have kept it from somebody else";
    // No fault is cleared before this second submit. It succeeds because the first login has used
    // up the listed statuses.
    Tap("SubmitButton");
    ASSERT_TRUE(Closes(kHub));
    EXPECT_EQ(Player(), each.Phone);
    Await(AccountService::Logout());
  }
}

TEST_F(SignUpTest, TheCodeGoesWhereTheSiteCanSendIt) {
  struct Case {
    bool BySms, ByMail, IsMailAccount;
    const char* Field;
    QString Receiver;
    const char* Member;
  };
  // The member is named after the kind of account, not after the way the code travels. In the
  // second case the site can only send SMS, so a mail account gets its code at 9222222222 but
  // still sends it as mailVerificationCode. The receiver becomes the account's name in each case.
  const Case cases[] = {
      {true, false, false, "MailPhoneField", "9111111111", "smsVerificationCode"},
      {true, false, true, "CodeReceiverField", "9222222222", "mailVerificationCode"},
      {false, true, false, "CodeReceiverField", "a@example.com", "smsVerificationCode"},
      {true, true, true, "MailPhoneField", "b@example.com", "mailVerificationCode"},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(qPrintable(each.Receiver));
    ChangeSite(JsonValue::Object({{"isRegisterSendSms", each.BySms}, {"isRegisterSendMail", each.ByMail}}));
    OpenRegister();
    if (each.IsMailAccount) Tap("SelectMailBtn");
    // The extra field is there only if the site can't send a code to the kind of contact the
    // account itself uses, as with a phone account on a site that only sends mail.
    EXPECT_EQ(bool(Screen.Find("CodeReceiverField")), each.Field == QLatin1String("CodeReceiverField"));
    Type(each.Field, each.Receiver);
    TypeNewPassword("abc123");
    if (!each.IsMailAccount) Tap("RealPhoneNumberToggle");
    Agree();
    Tap("SubmitButton");
    EXPECT_TRUE(Shows("Please enter the verification code"));
    TypeTheCodeSentTo(each.Receiver);
    Tap("SubmitButton");
    ASSERT_TRUE(Closes(kHub));
    EXPECT_EQ(Player(), each.Receiver);
    EXPECT_NE(Sent(kRegisterPath)[each.Member].ToText(), "");
    EXPECT_EQ(Sent(kRegisterPath)["registrationType"].ToText(), each.IsMailAccount ? "2" : "1");
    // Waits for the welcome popup before clearing. If it came later, it would open in the middle
    // of the next pass.
    ASSERT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 1; }));
    Dialogs().ClearAllPopupDialog();
    Await(AccountService::Logout());
  }
}

TEST_F(SignUpTest, AFormThatWasClosedRegistersTheSameAccount) {
  ChangeSite(JsonValue::Object({{"isRegisterSendSms", true}, {"isRegisterSendMail", false}}));
  const std::pair<const char*, const char*> account{"MailPhoneField", "b@example.com"},
      receiver{"CodeReceiverField", "9222222222"};
  // Whichever of the two contacts was typed last becomes the account's name.
  for (const auto& [first, last] : {std::pair(account, receiver), std::pair(receiver, account)}) {
    OpenRegister();
    Tap("SelectMailBtn");
    Type(first.first, first.second);
    Type(last.first, last.second);
    TypeNewPassword("abc123");
    Agree();
    // Any code will do, because the test only reads the username in the request and doesn't wait
    // for the server to accept it.
    Type("CodeField", "123456");
    Tap("CloseButton");
    ASSERT_TRUE(Closes(kHub));
    // The reopened form has to remember more than the texts: it must also know which contact was
    // typed last, since that one is sent as the username.
    OpenRegister();
    // Forgets the earlier requests, so that the wait and the check below can only see the one from
    // the reopened form.
    Sandbox.Control("DELETE", "requests");
    Tap("SubmitButton");
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kRegisterPath) > 0; }));
    EXPECT_EQ(Sent(kRegisterPath)["username"].ToText(), last.second);
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(SignUpTest, OneCaptchaServesRegistrationAndLoginAndTheWheelSpinsByItself) {
  // The wheel must be changed in the sandbox before the refresh, because that is when the client
  // learns of it.
  Sandbox.Control("PUT", "register-wheel", JsonValue::Object({{"isGoblin", true}}));
  RefreshActivities();
  OpenRegister();
  FillIn("9111111111");
  // Captchas are switched on only after the form is open. The form therefore learns of them from
  // the first refusal, and the second submit brings up the captcha.
  AskForCaptchas();
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("Solve the captcha first"));
  Tap("SubmitButton");
  // Solved once for two requests: the login that follows the registration must get by with the
  // same captcha.
  SolveCaptcha();
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9111111111");
  // The entry popups redeem the wheel's prize, too, but it may be redeemed only once.
  Await(WelcomeRewards::GiveWhatIsDue([] {}));
  EXPECT_EQ(Sandbox.RequestCount(kRedeemPath), 1);
  EXPECT_EQ(Sent(kRedeemPath)["prizeKey"].ToText(), PreferenceData::RegisterWheelPrize(Player()));
  EXPECT_TRUE(PreferenceData::RegisterWheelReceived(Player()));
  // Without a player, this reads the entry for a prize won before anybody had logged in. It has to
  // be empty once the prize belongs to an account.
  EXPECT_EQ(PreferenceData::RegisterWheelPrize(), "") << "the next one to register has his own";
}

TEST_F(SignUpTest, AHeldPrizeSpinsNoMoreUntilItIsRefused) {
  Sandbox.Control("PUT", "register-wheel", JsonValue::Object({{"isGoblin", true}}));
  RefreshActivities();
  // The second turn finds the prize of the first one and must not spin again, which leaves one
  // request for two calls.
  for (int turn = 0; turn < 2; ++turn) Await(WelcomeRewards::LoginTaskRegisterWheelAutoSpinAsync());
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/registerWheel/spin"), 1);
  Break(kRedeemPath, R"({"code":"REGISTER_WHEEL_006","message":"used"})");
  Await(WelcomeRewards::AfterRegisterLogin());
  EXPECT_TRUE(Shows("can't be redeemed any more"));
  // A final refusal drops the prize but doesn't mark it as received, because nothing was paid out.
  EXPECT_EQ(PreferenceData::RegisterWheelPrize(Player()), "");
  EXPECT_FALSE(PreferenceData::RegisterWheelReceived(Player()));
}

TEST_F(SignUpTest, APrizeThatIsNotGrantedIsClaimedOnceForEachLogin) {
  Sandbox.Control("PUT", "register-wheel", JsonValue::Object({{"isGoblin", true}}));
  RefreshActivities();
  Await(WelcomeRewards::LoginTaskRegisterWheelAutoSpinAsync());
  // The call itself succeeds, but "data" says that the prize wasn't granted. That is neither a
  // payment nor a final refusal, so the prize is kept for another claim.
  Break(kRedeemPath, R"({"code":"200","data":false})");
  // The count runs on over both logins. Each login makes three calls that could claim, one to
  // AfterRegisterLogin and two to GiveWhatIsDue, but may add only one request: 1 after the first
  // login, 2 after the second.
  for (const int claims : {1, 2}) {
    LogIn();
    Await(WelcomeRewards::AfterRegisterLogin());
    for (int visit = 0; visit < 2; ++visit) Await(WelcomeRewards::GiveWhatIsDue([] {}));
    EXPECT_EQ(Sandbox.RequestCount(kRedeemPath), claims);
    Await(AccountService::Logout());
  }
}

TEST_F(SignUpTest, APrizeWithoutAnAnswerWaitsForItsWinnerAndNobodyElse) {
  Sandbox.Control("PUT", "register-wheel", JsonValue::Object({{"isGoblin", true}}));
  RefreshActivities();
  const auto registerAs = [&](const QString& phone) {
    OpenRegister();
    FillIn(phone);
    Tap("SubmitButton");
    ASSERT_TRUE(Closes(kHub));
    // The rewards are still being claimed when the popup has closed. Only after they fall silent
    // are the saved prizes final and the popups safe to count as complete.
    ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100); }));
    Dialogs().ClearAllPopupDialog();
  };
  // A single status, so only the first winner's redemption fails and the later ones get through
  // without clearing the fault.
  Sandbox.AddFault(JsonValue::Object({{"path", kRedeemPath}, {"statuses", JsonValue::Array({500})}}));
  registerAs("9111111111");
  const QString prize = PreferenceData::RegisterWheelPrize("9111111111");
  EXPECT_NE(prize, "");
  EXPECT_FALSE(PreferenceData::RegisterWheelReceived("9111111111"));

  Await(AccountService::Logout());
  registerAs("9222222222");
  // The second player must redeem a prize of his own, not the one still waiting for 9111111111.
  EXPECT_NE(Sent(kRedeemPath)["prizeKey"].ToText(), prize);
  EXPECT_TRUE(PreferenceData::RegisterWheelReceived("9222222222"));

  Await(AccountService::Logout());
  LogIn("9111111111");
  Await(WelcomeRewards::GiveWhatIsDue([] {}));
  // Back in his account, the first winner claims with the same key as before, so his prize was
  // neither lost nor replaced by a new spin.
  EXPECT_EQ(Sent(kRedeemPath)["prizeKey"].ToText(), prize);
  EXPECT_TRUE(PreferenceData::RegisterWheelReceived("9111111111"));
}

TEST_F(SignUpTest, APrizeThatIsRefusedForWantOfASessionStaysHis) {
  Sandbox.Control("PUT", "register-wheel", JsonValue::Object({{"isGoblin", true}}));
  RefreshActivities();
  Await(WelcomeRewards::LoginTaskRegisterWheelAutoSpinAsync());
  // The logout takes 500 and the refusal below only 100, so the 401 arrives while the logout is
  // still under way.
  Sandbox.AddFault(JsonValue::Object({{"path", "/player-api/passport/logout.html"}, {"delay", 500}}));
  const std::pair<JsonValue, bool> refusals[] = {
      {JsonValue::Object({{"statuses", JsonValue::Array({401})}, {"delay", 100}}), true},
      {JsonValue::Object({{"body", R"({"code":"606"})"}}), false}};
  // The first refusal comes during a logout that the test starts. In the second case nobody logs
  // out, and the refusal itself has to end the session. The prize must outlive both.
  for (auto [fault, logsOut] : refusals) {
    LogIn();
    // Kept here because Player() no longer gives the name once the session is over, while the
    // prize is filed under it.
    const QString player = Player();
    fault.Set("path", kRedeemPath);
    Sandbox.AddFault(fault);
    Sandbox.Control("DELETE", "requests");
    const Task<> redeeming = WelcomeRewards::AfterRegisterLogin();
    // The redemption must have reached the server before the logout begins, otherwise it might be
    // sent without a session or not at all.
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kRedeemPath) > 0; }));
    if (logsOut) Await(AccountService::Logout());
    Await(redeeming);
    ASSERT_TRUE(WaitUntil([] { return !PlayerInformation::Instance().IsLogin(); }));
    EXPECT_NE(PreferenceData::RegisterWheelPrize(player), "") << logsOut;
  }
}

TEST_F(SignUpTest, ThePromiseIsTheSitesHintElseItsBonusElseTheRookies) {
  // Each row holds the site's hint, the state of the activities and the expected promise. "5-99"
  // wins over an active bonus and is shown without a plus sign. "0" counts as no hint, so the
  // bonus of 2401 / 2 = 1200.5 is promised. With neither, the rookie amount of 7 is used, unless
  // the player has already recharged.
  const std::tuple<const char*, const char*, const char*> cases[] = {
      {"5-99", R"({"A":true})", "₹ 5-99"},
      {"0", R"({"A":true})", "+₹ 1,200.5"},
      {"", R"({"R":true})", "+₹ 7"},
      {"", R"({"R":true,"paid":true})", ""},
      {"", "{}", ""},
  };
  for (const auto& [hint, state, promise] : cases) {
    const auto is = Json::Read<JsonValue>(QByteArray(state));
    const auto info = std::make_shared<ActivityInfoData>();
    info->RegisterBonusData =
        std::make_shared<RegisterBonus>(RegisterBonus{is["A"].ToBool(), Decimal(2401) / Decimal(2)});
    info->RookieConfigData = std::make_shared<RookieConfigInfo>(
        RookieConfigInfo{.IsActive = is["R"].ToBool(), .HasRecharged = is["paid"].ToBool(), .Amount = 7});
    ActivityData::Instance().ActivityInfoData = info;
    LobbyGameListData::Instance().SiteData->RegistrationHintMessage = hint;
    EXPECT_EQ(Await(WelcomeRewards::PromisedBonus()), promise) << state;
  }
  LobbyGameListData::Instance().SiteData->RegistrationHintMessage = "5";
  // For this site tag even the hint "5" must not be promised. The tag is static, so the old value
  // is kept and put back for the tests that follow.
  const QString site = std::exchange(FilePathMgr::SiteTag, "621007");
  EXPECT_EQ(Await(WelcomeRewards::PromisedBonus()), "");
  FilePathMgr::SiteTag = site;
}

TEST_F(SignUpTest, ABannerLeavesTheFormOpenOrFilledIn) {
  const QString banners = "/cms-api/playerCarousel/loginPopUpCttCarousel";
  // Replaces the banners with a single one for the register page, whose link members are put in at
  // %1. The cache is cleared first, or the page could go on showing the banner offered before.
  const auto offer = [&](const char* link) {
    CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
    Break(banners, QStringLiteral(R"({"code":"200","data":{"model":[
        {"status":true,"useStatus":"using","placement":"register",
         "i18nJson":"[{\"cover\":\"/demo/a.webp\",\"language\":\"en_US\"}]",%1}]}})")
                       .arg(link));
  };
  // The password is part of what is kept, since the form can be submitted at once. It must not be
  // possible to make it visible, though, because somebody else may have opened the form.
  const auto expectFilledIn = [&](const char* when) {
    AwaitPage("PopRegister");
    EXPECT_EQ(Input("MailPhoneField").Text(), "9111111111") << when;
    EXPECT_TRUE(CanSubmit()) << when;
    EXPECT_FALSE(Screen.Find("ShowPasswordBtn")) << when;
  };
  offer(R"("linkType":"customLink","linkOpenWay":"thisWin","link":"")");
  OpenRegister();
  FillIn("9111111111");
  Tap("Carousel");
  EXPECT_EQ(Notes, QStringList()) << "it leads nowhere";
  // A visitor's request that is refused for want of a login does this.
  PlayerInformation::EndSession();
  Tap("CloseButton");
  OpenRegister();
  expectFilledIn("closed and opened again");
  // A tap beside the popup closes it.
  Screen.Finger.Tap(QPointF(4, 4));
  ASSERT_TRUE(Closes(kHub));

  offer(R"("linkType":"innerLink","linkTarget":"Deposit")");
  OpenRegister();
  expectFilledIn("closed by a tap beside it");
  Notes.clear();
  Tap("Carousel");
  // Only "closed" is noted and no login, so the popup has closed for the banner's sake before the
  // form comes back.
  ASSERT_TRUE(WaitUntil([&] { return Notes == QStringList{"closed"}; }));
  expectFilledIn("its page wants a login first");
  // The banner's target must be remembered through the registration, so that the new player lands
  // where he wanted to go.
  Tap("SubmitButton");
  EXPECT_TRUE(Reaches("DepositWnd"));
  Await(AccountService::Logout());
  OpenRegister();
  EXPECT_EQ(Input("MailPhoneField").Text(), "") << "it was that player's";
}

TEST_F(SignUpTest, WhatWasTypedGoesAlongToTheLoginPage) {
  // A different login is remembered beforehand, to show that its password doesn't end up beside
  // the newly typed account.
  PreferenceData::SetLoginUserName("old@example.com");
  PreferenceData::SetLoginPassword("secret12");
  Set("isMail", false);
  OpenRegister();
  Type("PhoneField", "9000000001");
  Tap("LoginButton");
  AwaitPage("PopLogin");
  // Both fields are read together: the number must have replaced the old address, and the password
  // field must be empty, as none was typed yet.
  EXPECT_EQ(Input("AccountField").Text() + Input("PasswordField").Text(), "9000000001");
  Tap("RegisterButton");
  AwaitPage("PopRegister");
  Type("PhoneField", "9000000001");
  Type("PasswordField", "demo1234");
  Tap("LoginButton");
  AwaitPage("PopLogin");
  // Nothing is typed on the login page this time, so the login works only if the password came
  // along with the number.
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9000000001");
}

TEST_F(SignUpTest, AGuestsNumberMustFitThePatternAndOnlyTheServerSaysDone) {
  ChangeSite(Json::Read<JsonValue>(QByteArray(
      R"({"isRegisterSendSms":true,"phonePattern":{"regex":"^9\\d+$","minLength":10,"maxLength":10}})")));
  LogInAsGuest();
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  // This number has the right ten digits but begins with 8, which the pattern doesn't allow.
  // 9111111111 satisfies both the pattern and the length.
  FillIn("8111111111");
  EXPECT_FALSE(CanSubmit());
  Type("MailPhoneField", "9111111111");
  EXPECT_TRUE(CanSubmit());
  Save("account/guest-upgrade");
  TypeTheCodeSentTo("9111111111");
  EXPECT_EQ(Sent("/player-api/sendGuestUpgradeSmsVerifyCode")["countryCode"].ToText(), "91");

  // Both answers carry the code 200 but say in "data" that nothing was done. A message that
  // explains the failure is shown as it is, while "success" would contradict it and gives way to a
  // general one.
  for (const auto& [message, told] :
       {std::pair("Not done", "Not done"), {"success", "Something went wrong"}}) {
    Break("/player-api/guestToFormal",
          QStringLiteral(R"({"code":"200","data":false,"message":"%1"})").arg(message));
    Tap("CodeField");
    Screen.Keys.Press(Qt::Key_Return);
    EXPECT_TRUE(Shows(told));
    ASSERT_TRUE(ComesToRest());
  }
  // Counted over both answers: a login may follow only an upgrade that the server has confirmed.
  EXPECT_EQ(Sandbox.RequestCount(kLoginPath), 0);
}

TEST_F(SignUpTest, AGuestFindsTheFormAsHeLeftItUntilHeVerifiesAnotherNumber) {
  ChangeSite(JsonValue::Object({{"isRegisterSendSms", true}, {"isRegisterSendMail", false}}));
  LogInAsGuest();
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  FillIn("9111111111");
  Type("CodeField", "123456");
  const std::pair<const char*, std::function<void()>> ways[] = {
      {"its link to customer service",
       [&] {
         // The link replaces the form with customer service, so the first wait is for the form and
         // the close button after it belongs to the other popup.
         Screen.Find<HrefText>("RemindText")->OnHrefClick.Raise("CustomerService");
         ASSERT_TRUE(Closes(kHub));
         Tap("CloseButton");
       }},
      {"the close button", [&] { Tap("CloseButton"); }},
      {"a tap beside the card", [&] { Screen.Finger.Tap(QPointF(4, 4)); }}};
  for (const auto& [way, close] : ways) {
    SCOPED_TRACE(way);
    close();
    ASSERT_TRUE(Closes(kHub));
    Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
    EXPECT_EQ(Input("MailPhoneField").Text() + ' ' + Input("CodeField").Text(), "9111111111 123456");
    EXPECT_TRUE(CanSubmit());
    EXPECT_FALSE(Screen.Find("ShowPasswordBtn")) << "whoever opens the form needn't have typed them";
  }

  Tap("CloseButton");
  ASSERT_TRUE(Closes(kHub));
  // From here on the guest has a verified number. The form shows it in PhoneField and must prefer
  // it to the 9111111111 that was typed before.
  VerifyPhone("9222222222");
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  EXPECT_EQ(Input("PhoneField").Text(), "9222222222");
  EXPECT_EQ(Input("CodeField").Text(), "") << "it went to the other number";
  Type("CodeField", "123456");
  Tap("SubmitButton");
  // The code is made up, so the test waits for the request and not for a successful upgrade.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount("/player-api/guestToFormal") > 0; }));
  EXPECT_EQ(Sent("/player-api/guestToFormal")["phone"].ToText(), "9222222222");
}

TEST_F(SignUpTest, ACodeThatWentToAGuestsMailAccountDoesntConfirmHisPhone) {
  ChangeSite(JsonValue::Object({{"isRegisterSendSms", false}, {"isRegisterSendMail", true}}));
  LogInAsGuest();
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  Tap("SelectMailBtn");
  Type("MailPhoneField", "a@example.com");
  Type("CodeField", "123456");
  Tap("CloseButton");
  ASSERT_TRUE(Closes(kHub));
  VerifyPhone("9222222222");
  // In the first pass receiver and code must be empty, because they belonged to the upgrade by
  // mail account and not to the phone verified since. That pass then types a new pair, which the
  // second pass must find again because the phone is still the same.
  for (const auto& [receiver, code] : {std::pair("", ""), std::pair("b@example.com", "654321")}) {
    Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
    EXPECT_EQ(Input("PhoneField").Text(), "9222222222");
    EXPECT_EQ(Input("CodeReceiverField").Text(), receiver);
    EXPECT_EQ(Input("CodeField").Text(), code);
    Type("CodeReceiverField", "b@example.com");
    Type("CodeField", "654321");
    Tap("CloseButton");
    ASSERT_TRUE(Closes(kHub));
  }
}

TEST_F(SignUpTest, WhatAGuestHasTypedIsShownToNobodyElse) {
  const auto close = [&] { Tap("CloseButton"); };
  const auto logOut = [] { Await(AccountService::Logout()); };
  const auto becomeMember = [&] {
    Tap("SubmitButton");
    ASSERT_TRUE(Closes(kHub));
  };
  // Each row is a way for the guest's time to end, split in two steps whose order matters. In the
  // second row the session ends while the form is still open, and the form is closed only
  // afterwards.
  const std::tuple<const char*, std::function<void()>, std::function<void()>> ends[] = {
      {"he has closed the form and logged out", close, logOut},
      {"his session has ended in the form", PlayerInformation::EndSession, close},
      {"he has become a member", becomeMember, logOut}};
  for (const auto& [what, first, second] : ends) {
    SCOPED_TRACE(what);
    LogInAsGuest();
    // From the second pass on, this opening also checks that nothing is left over from the guest
    // of the pass before.
    Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
    EXPECT_EQ(Input("MailPhoneField").Text(), "") << "it was another guest's";
    FillIn("9111111111");
    first();
    second();
    ASSERT_TRUE(Closes(kHub));
    Dialogs().ClearAllPopupDialog();
    OpenRegister();
    EXPECT_EQ(Input("MailPhoneField").Text() + Input("PasswordField").Text(), "");
    Tap("CloseButton");
    ASSERT_TRUE(Closes(kHub));
  }
}

TEST_F(SignUpTest, AGuestWhoHasAnAccountIsLoggedOutAndCanLogIn) {
  LogInAsGuest();
  const QString guest = Player();
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  Tap("LoginButton");
  ASSERT_TRUE(Shows("Your balance stays with this guest"));
  EXPECT_FALSE(Shows("Upgrade account\" first"));
  Save("account/guest-login");
  Tap("CancelBtn");
  EXPECT_TRUE(Screen.Find("PopGuestUpGrade"));
  EXPECT_EQ(Player(), guest);

  // Even if the logout's answer never arrives, the guest has to be logged out on this device and
  // led to the login page.
  Lose(ApiPaths::Logout);
  Tap("LoginButton");
  Tap("ComfirmBtn");
  AwaitPage("PopLogin");
  EXPECT_EQ(Player(), "");
  Type("AccountField", "9000000001");
  Type("PasswordField", "demo1234");
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9000000001");
}

TEST_F(SignUpTest, AGuestWhoseLoginFailsAfterTheUpgradeCanFinishIt) {
  LogInAsGuest();
  PreferenceData::SetIsWelcomeBonusDue(AccountService::GuestName(), false);
  // Saved without a player's name, as for a guest. At the end it must be found under the name of
  // the member he has become.
  PreferenceData::SetRegisterWheelPrize("prize");
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  FillIn("9111111111");
  // The upgrade itself goes through and only the login after it is refused, which leaves a
  // finished account with an unfinished form.
  Refuse(kLoginPath);
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("Your account is ready"));
  AwaitPage("PopLogin");
  EXPECT_TRUE(WaitUntil([] { return Player() == "9111111111"; })) << "his session is the member's by now";
  Sandbox.ClearFaults();
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(PreferenceData::GetLoginUserName(), "9111111111");
  EXPECT_EQ(PreferenceData::RegisterWheelPrize("9111111111"), "prize");
}

TEST_F(SignUpTest, AGuestWhoseUpgradeIsTurnedAwayByAFirewallPlaysOnAndCanTryAgain) {
  LogInAsGuest();
  const QString guest = Player();
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  FillIn("9111111111");
  // The body is a web page and not the server's own JSON, so it says nothing about the account.
  // The guest must keep his session and can submit the same form again.
  Sandbox.AddFault(JsonValue::Object({{"path", "/player-api/guestToFormal"},
                                      {"statuses", JsonValue::Array({403})},
                                      {"body", "<html>Forbidden</html>"}}));
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("can't be used from where you are"));
  ASSERT_TRUE(ComesToRest());
  EXPECT_EQ(Player(), guest);
  // The fault held one status and is used up by now, so this submit reaches the server.
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9111111111");
}

TEST_F(SignUpTest, AGuestBecomesAMemberWithHisPhoneAndHisMoneyThoughTheAnswerIsLost) {
  LogInAsGuest();
  // Read before the upgrade and compared at the end, to show that the same account goes on with
  // its money.
  const Decimal balance = Ledger()["balance"].ToDecimal();
  Await(AccountService::SendSmsVerifyCode("9111111111", "91"));
  const QString code = Sandbox.Control("GET", "code?to=9111111111")["code"].ToText();
  ASSERT_TRUE(Await(AccountService::VerifyPlayerPhone("9111111111", code))->IsSuccess());
  Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  EXPECT_TRUE(Input("PhoneField").IsReadOnly());
  Break(ApiPaths::ActivityInfoUrl, R"({"code":"200","data":{"cashVoucher":true}})");
  RefreshActivities();
  // The request is carried out but the connection is closed before the answer, so the client must
  // find out by itself that the guest is a member.
  Sandbox.AddFault(JsonValue::Object({{"path", "/player-api/guestToFormal"}, {"close", true}}));
  // FillIn doesn't fit here, because the verified number is already in place and can't be edited.
  TypeNewPassword("abc123");
  Tap("RealPhoneNumberToggle");
  Agree();
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_TRUE(Shows("You are a member now"));
  EXPECT_EQ(Player(), "9111111111");
  EXPECT_EQ(Ledger()["balance"].ToDecimal(), balance);
  EXPECT_TRUE(PreferenceData::RegisterWheelReceived("9111111111")) << "he is told of the voucher";
}

TEST_F(SignUpTest, AGuestWhoseUpgradeIsInterruptedFindsHisOwnMoneyAgain) {
  const QString upgrade = "/player-api/guestToFormal", guest = AccountService::GuestName();
  struct Interruption {
    const char* What;
    std::function<void()> Begin;
    QString Phone;
    // Whether the server has carried out the upgrade. It decides who must be logged in after the
    // restart and under whose name the prize is kept.
    bool IsTaken;
    // Whether he submits once more after the lost answer and is then told by the server that the
    // account is no guest any more.
    bool IsSentAgain = false;
  };
  // The faults differ in what the server has done. After Refuse or Break on the upgrade he is
  // still a guest; after Lose he is a member without knowing it. Each case has its own number,
  // because a number that was taken can't be used again.
  const Interruption cases[] = {
      {"the upgrade was refused", [&] { Refuse(upgrade); }, "9111111111", false},
      {"it never arrived", [&] { Break(upgrade, ""); }, "9111111112", false},
      {"the login after it failed", [&] { Refuse(kLoginPath); }, "9111111113", true},
      {"neither was answered",
       [&] {
         Lose(upgrade);
         Lose(kLoginPath);
       },
       "9111111114", true},
      {"the first one wasn't answered, and the next one was refused",
       [&] {
         Lose(upgrade);
         Refuse(kLoginPath);
       },
       "9111111115", true, true},
  };
  StartAnew();
  for (const auto& [what, begin, phone, isTaken, isSentAgain] : cases) {
    // A refused upgrade leaves the same guest for the next case. After one that was taken, his
    // account is a member's, so a new guest is registered and logs in with the button.
    if (Player() != guest) {
      Await(AccountService::Logout());
      Await(AccountService::GuestRegister({}, {}));
      OpenLogin();
      Tap("GuestLoginBtn");
      ASSERT_TRUE(Closes(kHub));
    }
    // The name changes with the upgrade but the id stays, so the id shows after the restart that
    // he has got his own account back and not a new one.
    const QString player = PlayerInformation::Instance().PlayerData()->Id;
    PreferenceData::SetRegisterWheelPrize("prize");
    Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
    FillIn(phone);
    begin();
    Tap("SubmitButton");
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(upgrade) > 0; }));
    ASSERT_TRUE(ComesToRest()) << what;
    if (isSentAgain) {
      Sandbox.ClearFaults();
      Tap("SubmitButton");
      ASSERT_TRUE(Shows("This account is no guest"));
      ASSERT_TRUE(ComesToRest());
    }
    // The next pass waits for its own upgrade request and must not be satisfied by this one.
    Sandbox.Control("DELETE", "requests");
    StartAnew();
    EXPECT_EQ(Player(), isTaken ? phone : guest) << what;
    EXPECT_EQ(PlayerInformation::Instance().PlayerData()->Id, player) << what;
    EXPECT_EQ(PreferenceData::RegisterWheelPrize(isTaken ? phone : QString()), "prize") << what;
  }
}

TEST_F(SignUpTest, AGuestWhoStandsInForAMemberIsUpgradedJustAsSafely) {
  // Neither of these logins works: the password isn't the account's own, and the token is named as
  // expired. The automatic login therefore falls back to the guest while the device still
  // remembers somebody else.
  const auto ofMember = [] { RememberedLogin::OfMember("9000000001", "changed1"); };
  const auto ofGoogle = [] { RememberedLogin::OfThirdParty("expired", "GOOGLE"); };
  struct Case {
    QString Phone;
    std::function<void()> Remember;
    bool StartsAnew;  // restarts the client, or else taps "Play as guest"
  };
  for (const auto& [phone, remember, startsAnew] :
       {Case{"9111111111", ofMember, true}, Case{"9111111112", ofMember, false},
        Case{"9111111113", ofGoogle, true}, Case{"9111111114", ofGoogle, false}}) {
    Await(AccountService::GuestRegister({}, {}));
    PreferenceData::SetIsNeverLogin(false);
    remember();
    const QString vendor = PreferenceData::GetThirdLoginType();
    QString guest;
    // First the upgrade is refused, and the device must go back to remembering the login it had
    // before. Then the upgrade is taken but the login after it fails, so the new account must be
    // remembered instead.
    for (const bool isTaken : {false, true}) {
      StartAnew();
      guest = PlayerInformation::Instance().PlayerData()->Id;
      Tap("CancelBtn");
      Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
      FillIn(phone);
      isTaken ? Refuse(kLoginPath) : Refuse("/player-api/guestToFormal");
      Tap("SubmitButton");
      ASSERT_TRUE(Shows(isTaken ? "Your account is ready" : "Not today"));
      ASSERT_TRUE(ComesToRest());
      if (!isTaken) EXPECT_EQ(Await(RememberedLogin::Load()).Vendor, vendor) << "the device is his again";
    }
    Sandbox.ClearFaults();
    // Both ways back have to lead to the upgraded account: the automatic login of a restart, and
    // the button that would otherwise start a guest.
    if (startsAnew) {
      StartAnew();
    } else {
      Tap("GuestLoginBtn");
      ASSERT_TRUE(Closes(kHub));
    }
    EXPECT_EQ(Player(), phone);
    EXPECT_EQ(PlayerInformation::Instance().PlayerData()->Id, guest);
    LogOut();
  }
}

TEST_F(SignUpTest, WhoWasUpgradedWithoutHearingOfItGetsNoNewGuest) {
  Await(AutoLogin::TryAutoLoginAsync());
  const Decimal balance = Ledger()["balance"].ToDecimal();
  // The upgrade is noted first and then sent through the service, past the form, so the client has
  // only this note to tell it that the guest may be a member.
  RememberedLogin::OfUpgrade("9111111111", "abc123");
  Await(AccountService::GuestToFormal("9111111111", "abc123", {}, {}, "1", {}, {}, {}));
  LogOut();

  OpenLogin();
  // While the login to the upgraded account fails, the guest button must lead to the login page.
  // Registering a new guest instead would separate the player from his balance.
  for (const JsonValue& fault :
       {JsonValue::Object({{"path", kLoginPath}, {"close", true}}),
        JsonValue::Object({{"path", kLoginPath}, {"statuses", JsonValue::Array({429, 429})}})}) {
    Sandbox.AddFault(fault);
    Tap("GuestLoginBtn");
    EXPECT_TRUE(Shows("Your account is ready"));
    AwaitPage("PopLogin");
    ASSERT_TRUE(ComesToRest());
    Sandbox.ClearFaults();
  }
  Tap("GuestLoginBtn");
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Player(), "9111111111");
  EXPECT_EQ(Ledger()["balance"].ToDecimal(), balance);
  // The one request comes from the automatic login at the start. None of the three taps on the
  // guest button may add another.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GuestRegister), 1);
}

TEST_F(SignUpTest, AGuestWhoClosesTheFormHearsThatHisSessionHasEndedInIt) {
  for (const bool hasEnded : {false, true}) {
    Await(AutoLogin::TryAutoLoginAsync());
    Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
    if (hasEnded) {
      // Starting a session for the same guest elsewhere ends the one of this client. It notices
      // only when it asks the server, which is why the cache is cleared before the refresh.
      Sandbox.Control("POST", "session", JsonValue::Object({{"username", AccountService::GuestName()}}));
      CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
      Await(PlayerInformation::Instance().RefreshPlayerInfoData());
      ASSERT_FALSE(PlayerInformation::Instance().IsLogin());
    }
    Tap("CloseButton");
    ASSERT_TRUE(Closes(kHub));
    // In the first pass nothing may remain after closing. In the second the news of the ended
    // session appears, and the checks after the loop look at the dialog left by that pass.
    EXPECT_EQ(Dialogs().IsLoadingDialog(), hasEnded);
  }
  EXPECT_TRUE(Shows("Your session has ended"));
  Tap("ComfirmBtn");
  AwaitPage("PopLogin");
}

TEST_F(SignUpTest, AGuestWhoseSessionEndsInTheFormFinishesIt) {
  // The pass without captchas has to come first, because it relies on their not having been asked
  // for yet.
  for (const bool hasCaptchas : {false, true}) {
    const QString phone = hasCaptchas ? "9222222222" : "9111111111";
    Await(AccountService::GuestRegister({}, {}));
    LogIn(AccountService::GuestName());
    const QString player = PlayerInformation::Instance().PlayerData()->Id;
    Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
    FillIn(phone);
    if (hasCaptchas) AskForCaptchas();
    Set("captchaSwitch", hasCaptchas);
    // A login on another device ends the guest's session.
    Sandbox.Control("POST", "session", JsonValue::Object({{"username", AccountService::GuestName()}}));
    CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
    Tap("SubmitButton");
    // Without captchas the form finishes with no further step. With them he is told why he is
    // asked, and solves two before it goes through.
    if (hasCaptchas) {
      ASSERT_TRUE(Shows("Your session has ended"));
      SolveCaptcha();
      SolveCaptcha();
    }
    ASSERT_TRUE(Closes(kHub));
    EXPECT_EQ(Player(), phone);
    // The same id means that the form upgraded the guest who began it and didn't register a new
    // account.
    EXPECT_EQ(PlayerInformation::Instance().PlayerData()->Id, player);
    Await(AccountService::Logout());
  }
}

TEST_F(SignUpTest, TheWelcomeBonusStaysDueUntilTheServerHasAnswered) {
  const QString claimPath = "/activity-api/registerBonus/reward";
  struct Case {
    const char* Phone;
    JsonValue Fault;
    // Whether the repeated claim is celebrated. After the 500 nothing was paid, so the repeat pays
    // and tells him. After the closed connection the bonus is already paid, and the repeat only
    // settles that it is no longer due.
    bool IsTold;
  };
  const Case cases[] = {{"9111111111", JsonValue::Object({{"statuses", JsonValue::Array({500})}}), true},
                        {"9222222222", JsonValue::Object({{"close", true}}), false}};
  // Taken by value, because the path is added to the fault.
  for (Case each : cases) {
    SCOPED_TRACE(each.Phone);
    each.Fault.Set("path", claimPath);
    Sandbox.AddFault(each.Fault);
    OpenRegister();
    FillIn(each.Phone);
    Tap("SubmitButton");
    ASSERT_TRUE(Closes(kHub));
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(claimPath) > 0; }));
    EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 300));
    // A claim without an answer from the server must stay due, or nobody would ask again after the
    // next login.
    EXPECT_TRUE(PreferenceData::IsWelcomeBonusDue(each.Phone));
    LogOut();
    Sandbox.ClearFaults();

    LogIn(each.Phone);
    PreferenceData::SetPlayerSelectsLanguage("en_US");
    {
      const EntryPopupsOn entryPopups;
      PopupProcess::InitialPlayNextStepEvent({});
      EXPECT_TRUE(WaitUntil([&] { return !PreferenceData::IsWelcomeBonusDue(each.Phone); }));
      EXPECT_EQ(Shows("Congratulations!"), each.IsTold);
      PopupProcess::Stop();
    }
    // Exactly one bonus of 28 in both cases: the repeat must neither miss it nor pay it twice.
    EXPECT_EQ(Ledger()["balance"].ToDecimal(), Decimal(28));
    Dialogs().ClearAllPopupDialog();
    LogOut();
  }
}

TEST_F(SignUpTest, AWelcomeBonusThatIsPaidDuringAnotherLoginIsToldWhenHeIsBack) {
  const QString claimPath = "/activity-api/registerBonus/reward", player = "9111111111";
  // The delay leaves time to log out while the claim is still on its way.
  Sandbox.AddFault(JsonValue::Object({{"path", claimPath}, {"delay", 1000}}));
  OpenRegister();
  FillIn(player);
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(claimPath) > 0; }));
  LogOut();
  // The wait of 1500 is longer than the delay of 1000, so the answer arrives while nobody is
  // logged in. The popup has to be held back until this player returns.
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 1500));
  LogIn(player);
  EXPECT_TRUE(Opens("PopupActivityBonus"));
}

TEST_F(SignUpTest, AClaimEndsWithTheServersWordAndNotWithAGatewaysAndIsRepeatedAtHome) {
  const char* const claims[] = {"registerBonus/reward", "loginBonus/reward", "registerWheel/redeem",
                                "recommendWheel/redeem"};
  Sandbox.Control("PUT", "register-wheel", JsonValue::Object({{"isGoblin", true}}));
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "login-bonus"}, {"on", true}}));
  RefreshActivities();
  struct Case {
    const char* Phone;
    JsonValue Fault;
    // Whether the answer is the server's own decision. Such an answer ends the claim, while a bare
    // status such as 429 or 404 leaves it open.
    bool IsWord;
  };
  const Case cases[] = {
      {"9111111111", JsonValue::Object({{"statuses", JsonValue::Array({429})}}), false},
      {"9222222222", JsonValue::Object({{"statuses", JsonValue::Array({404})}}), false},
      {"9333333333", JsonValue::Object({{"body", R"({"code":"7","message":"No"})"}}), true}};
  for (const Case& each : cases) {
    SCOPED_TRACE(each.Phone);
    Sandbox.Control("DELETE", "requests");
    // The recommend wheel's prize has to be held before the registration, so that all four claims
    // are made after it.
    PreferenceData::SetGuestRecommendWheelSpinResult(
        Await(ActivityService::GetRecommendRouletteSpinAsync())->Data);
    // Waits for silence before counting, so that a claim too many would be noticed as well as a
    // missing one. The counts start anew with each pass.
    const auto expectClaims = [&](int times) {
      ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
      for (const QString claim : claims)
        EXPECT_EQ(Sandbox.RequestCount("/activity-api/" + claim), times) << qPrintable(claim);
    };
    for (const QString claim : claims) {
      JsonValue fault = each.Fault;
      fault.Set("path", "/activity-api/" + claim);
      Sandbox.AddFault(fault);
    }
    OpenRegister();
    FillIn(each.Phone);
    Tap("SubmitButton");
    ASSERT_TRUE(Closes(kHub));
    expectClaims(1);
    const auto isTold = [&] { return Screen.Find("ToastText") != nullptr; };
    EXPECT_EQ(isTold(), each.IsWord);
    Sandbox.ClearFaults();

    // Read before the visits redeem the prize, because the balance at the end is checked against
    // its amount.
    const auto prize = PreferenceData::RegisterWheelDetail(each.Phone);
    PreferenceData::SetPlayerSelectsLanguage("en_US");
    for (const char* visit : {"first", "second"}) {
      SCOPED_TRACE(visit);
      const EntryPopupsOn entryPopups;
      PopupProcess::InitialPlayNextStepEvent({});
      // An open claim is repeated by the first visit, which makes 2, and the second visit must
      // leave it at that. A claim the server has decided stays at 1.
      expectClaims(each.IsWord ? 1 : 2);
      EXPECT_TRUE(each.IsWord || !isTold());
      PopupProcess::Stop();
      Dialogs().ClearAllPopupDialog();
    }
    // After the server's refusal nothing has been paid. Otherwise the repeated claims add up to
    // the wheel's amount plus 28 plus 3, each paid once.
    EXPECT_EQ(Ledger()["balance"].ToDecimal(), each.IsWord ? Decimal() : prize->WalletAmount + 28 + 3);
    LogOut();
  }
}

TEST_F(SignUpTest, TheHomePageRepeatsOnlyTheClaimThatHadNoAnswer) {
  const QString unanswered = "/activity-api/registerBonus/reward";
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "login-bonus"}, {"on", true}}));
  RefreshActivities();
  Sandbox.AddFault(JsonValue::Object({{"path", unanswered}, {"statuses", JsonValue::Array({429})}}));
  OpenRegister();
  FillIn("9111111111");
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(kHub));
  // The login bonus is answered and shown although the claim for the welcome bonus has failed: the
  // two don't depend on each other.
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  Dialogs().ClearAllPopupDialog();

  PreferenceData::SetPlayerSelectsLanguage("en_US");
  // Slows the repeated claim down, so that the second visit begins while the claim of the first is
  // still unanswered. It must not send a third request.
  Sandbox.AddFault(JsonValue::Object({{"path", unanswered}, {"delay", 300}}));
  const EntryPopupsOn entryPopups;
  for (int visits : {1, 2}) {
    PopupProcess::InitialPlayNextStepEvent({});
    EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(unanswered) == 2; })) << visits;
  }
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  EXPECT_EQ(Sandbox.RequestCount(unanswered), 2);
  // This claim was answered at registration, so neither visit may repeat it.
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/loginBonus/reward"), 1);
}

TEST_F(SignUpTest, ALoginsBonusWaitsUntilItIsKnownToBeThere) {
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "login-bonus"}, {"on", true}}));
  LogIn();
  // Without activity data it isn't known whether there is a login bonus. The call below must then
  // leave the bonus open and not tick it off, so that the home page can still claim it once the
  // data is there.
  ActivityData::Instance().ActivityInfoData = nullptr;
  Await(WelcomeRewards::ShowLoginBonus());
  RefreshActivities();
  PreferenceData::SetPlayerSelectsLanguage("en_US");
  const EntryPopupsOn entryPopups;
  PopupProcess::InitialPlayNextStepEvent({});
  EXPECT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/loginBonus/reward"), 1);
}
