/*
 * Drives the account screens through their widgets and checks what the player ends up with when
 * the answer to a write is lost. Each test brings the client to the point just before the write,
 * then hands LoseAnswer the path to lose, what is expected afterwards and a lambda that triggers
 * the request. Setup that must succeed stays outside that lambda, either as taps or as direct
 * AccountService calls. LoginWrites covers the login popups, and AccountWrites covers the windows
 * opened from the lobby once a player is logged in.
 */
#include "account/login/LoginFixture.h"
#include "account/security/SecurityScreens.h"
#include "app/google/GoogleSignInManager.h"
#include "data/SmsCaptchaManager.h"
#include "engine/scene/ButtonItem.h"
#include "engine/storage/Paths.h"
#include "services/account/AccountService.h"
#include "services/account/BonusAudits.h"
#include "ui/lists/PagedList.h"
#include "writes/LostAnswer.h"

namespace {

// The fixture for writes of the login popup, which closes with the login that follows them.
struct LoginWrites : LoginFixture {
  void FillIn(const QString& phone) {
    Type("MailPhoneField", phone);
    TypeNewPassword("abc123");
    Tap("RealPhoneNumberToggle");
    Screen.Finger.Tap(Screen.Find("AgreeToggle")->mapToScene({12, 22}));
  }
  // Suits writes that a single tap sends and that need nothing more inside the lambda. Tests that
  // must also see the popup close call LoseAnswer themselves.
  void Submit(const LostAnswer& write) {
    LoseAnswer(*this, write, [&] { Tap("SubmitButton"); });
  }
  // Registers the guest through the service instead of the screen, then logs in under the name the
  // service reports, so the registration has to finish first.
  void LogInAsGuest() {
    Await(AccountService::GuestRegister({}, {}));
    LogIn(AccountService::GuestName());
  }
};

// Taps is a base so that the fixture can serve TEST_P as well as TEST_F.
struct AccountWrites : SecurityScreens, Taps {
  // Needs a logged-in player. The new phone number is typed only once the window has been reached.
  void OpenPhoneWindow() {
    Lobby().OpenSecurityCenterPhoneEmailWnd(true);
    ASSERT_TRUE(Reaches("SecurityCenterPhoneEmailWnd"));
    Type("PhoneField", kNewPhone);
  }
};

}  // namespace

// Runs each TEST_P of AccountWrites once for every value in kTaps. The TEST_F tests of the same
// fixture run once, without a parameter.
INSTANTIATE_TEST_SUITE_P(Taps, AccountWrites, kTaps);

TEST_F(LoginWrites, Login) {
  OpenLogin();
  Type("AccountField", "9000000001");
  Type("PasswordField", "demo1234");
  Submit({.Path = ApiPaths::Login, .Says = {}, .MayBeRepeated = true});
}

TEST_F(LoginWrites, ThirdpartyLogin) {
  const QString shipped = Paths::Shipped();
  // The sandbox folder stands in for the shipped one only while Init runs. The saved path is put
  // back before any screen opens, so the rest of the test works with the usual files.
  Paths::SetShipped(qEnvironmentVariable("SOURCE_DIR") + "/sandbox/account");
  GoogleSignInManager::Instance().Init();
  Paths::SetShipped(shipped);
  OpenLogin();
  Tap("GoogleButton");
  AwaitPage("PopThirdLogin");
  Type("AccountField", "asha@example.com");
  Type("PasswordField", "abc123");
  Submit({.Path = ApiPaths::ThirdpartyLogin, .Says = {}, .MayBeRepeated = true});
  // The manager is a singleton and outlives the test, so it is reset to a default state to keep
  // this setup from reaching later tests.
  GoogleSignInManager::Instance() = {};
}

// The client finds out whether the registration was made by logging in with it.
TEST_F(LoginWrites, Register) {
  Open(LoginOperation::Register, "PopRegister");
  FillIn("9111111111");
  // Login is listed as the request that follows the lost one. The lambda also waits for the popup
  // to close back to the hub, so the tap alone doesn't complete the step.
  LoseAnswer(*this, {ApiPaths::Register, {ApiPaths::Login}, {}}, [&] {
    Tap("SubmitButton");
    EXPECT_TRUE(Closes(kHub));
  });
  EXPECT_EQ(Player(), "9111111111");
}

TEST_F(LoginWrites, GuestToFormal) {
  // The upgrade popup is for a player who is already a guest, so the guest session has to exist
  // before it opens.
  LogInAsGuest();
  Open(LoginOperation::GuestUpgrade, "PopGuestUpGrade");
  FillIn("9111111111");
  LoseAnswer(*this, {ApiPaths::GuestToFormal, {ApiPaths::Login}, "You are a member now"}, [&] {
    Tap("SubmitButton");
    EXPECT_TRUE(Closes(kHub));
  });
}

TEST_F(LoginWrites, GuestRegister) {
  OpenLogin();
  ASSERT_TRUE(Screen.Find("GuestLoginBtn"));
  LoseAnswer(*this, {ApiPaths::GuestRegister, {ApiPaths::Login}, {}}, [&] { Tap("GuestLoginBtn"); });
  EXPECT_TRUE(PlayerInformation::Instance().IsLogin());
}

TEST_F(LoginWrites, ResetPassword) {
  Open(LoginOperation::ForgetPassword, "PopForgetPassword");
  Type("MailPhoneField", "9000000001");
  TypeNewPassword("fresh123");
  TypeTheCodeSentTo("9000000001");
  LoseAnswer(*this, {ApiPaths::ResetPassword, {ApiPaths::Login}, {}}, [&] {
    Tap("SubmitButton");
    EXPECT_TRUE(Closes(kHub));
  });
}

TEST_F(LoginWrites, ResetPasswordForMailUrl) {
  Globals::ApiSettings().DefaultHeaders.Set("deviceNo", "this-device");
  // Creates the mail account that the popup then resets. The header is set beforehand so that this
  // request already carries it.
  Await(AccountService::Register("a@example.com", "abc123", {}, {}, {}, {}, {}, {}, "2", {}));
  Open(LoginOperation::ForgetPassword, "PopForgetPassword");
  Tap("SelectMailBtn");
  Type("MailPhoneField", "a@example.com");
  TypeTheCodeSentTo("a@example.com");
  TypeNewPassword("fresh123");
  LoseAnswer(*this, {ApiPaths::ResetPasswordForMailUrl, {ApiPaths::Login}, {}}, [&] {
    Tap("SubmitButton");
    EXPECT_TRUE(Closes(kHub));
  });
}

// The lost check has used the captcha up, so the player gets another one.
TEST_F(LoginWrites, CheckCaptchaUrl) {
  // Captchas are switched on before the login screen opens, so that the submit below leads to one.
  AskForCaptchas();
  OpenLogin();
  Type("AccountField", "9000000001");
  Type("PasswordField", "demo1234");
  // This tap stays outside LoseAnswer because it only brings up the captcha. The request to lose
  // is the check sent by solving it.
  Tap("SubmitButton");
  LoseAnswer(*this, {ApiPaths::CheckCaptchaUrl, {ApiPaths::GetCaptchaUrl}, {}, true},
             [&] { SolveCaptcha(); });
}

TEST_F(AccountWrites, Logout) {
  LogIn();
  Lobby().OpenPersonalWnd();
  ASSERT_TRUE(Reaches("PersonalWnd"));
  // This press only opens the confirmation. The logout itself is sent by the confirm button, which
  // is why that tap alone is in the lambda.
  Press("LogoutBtn");
  ASSERT_TRUE(Appears("ComfirmBtn"));
  LoseAnswer(*this, {.Path = ApiPaths::Logout, .Says = {}, .MayBeRepeated = true},
             [&] { Tap("ComfirmBtn"); });
  EXPECT_TRUE(Appears("PlayerNoLogin"));
}

// One place in the client sends all these codes, so one of them is tested.
TEST_P(AccountWrites, VerificationCodes) {
  // The loop checks only that every path is set. The one request actually lost is the security
  // center's.
  for (const QString path :
       {ApiPaths::SendSecurityCenterVerifyCode, ApiPaths::SendSmsVerifyCode,
        ApiPaths::SendRegisterSmsVerifyCode, ApiPaths::SendActivityVerifyCode,
        ApiPaths::SendGuestUpgradeSmsVerifyCode, ApiPaths::SendMailVerifyCodeUrl,
        ApiPaths::SendRegisterMailVerifyCodeUrl, ApiPaths::SendGuestUpgradeMailVerifyCode})
    ASSERT_FALSE(path.isEmpty());
  LogInAsNewPlayer();
  OpenPhoneWindow();
  LoseAnswer(*this, {.Path = ApiPaths::SendSecurityCenterVerifyCode, .After = LostAnswer::Button::Lives},
             [&] { Tap("CaptchaButton"); });
}

TEST_F(AccountWrites, VerifyPlayerPhoneUrl) {
  LogInAsNewPlayer();
  OpenPhoneWindow();
  Tap("CaptchaButton");
  // The tap returns before the code has been sent, so the test waits for it. Without the wait, an
  // empty code could be typed into the field.
  ASSERT_TRUE(WaitUntil([&] { return !SentCode().isEmpty(); }));
  Type("CodeField", SentCode());
  LoseAnswer(*this,
             {ApiPaths::VerifyPlayerPhoneUrl,
              {ApiPaths::GetPlayerInfo},
              LostAnswer::OrUnknown(TextOf("BindSuccessful") + "|₹")},
             [&] { Tap("EditBtn"); });
}

// Loses the same write as the test above and expects the same reload and message, but reaches it
// through the popup and its own button.
TEST_F(AccountWrites, VerifyPlayerPhoneUrlInThePopup) {
  LogInAsNewPlayer();
  Dialogs().ShowPopupPhoneVerification(SmsCaptchaType::Activity_SmsVerifyCode, {}, {});
  Type("PhoneField", kNewPhone);
  Tap("CaptchaButton");
  ASSERT_TRUE(WaitUntil([&] { return !SentCode().isEmpty(); }));
  Type("CodeField", SentCode());
  LoseAnswer(*this,
             {ApiPaths::VerifyPlayerPhoneUrl,
              {ApiPaths::GetPlayerInfo},
              LostAnswer::OrUnknown(TextOf("BindSuccessful") + "|₹")},
             [&] { Tap("VerifyPhoneButton"); });
}

TEST_P(AccountWrites, ChangePasswordUrl) {
  LogIn();
  Lobby().OpenSecurityCenterResetPasswordWnd();
  ASSERT_TRUE(Reaches("SecurityCenterResetPasswordWnd"));
  // Must be the current password of the player that LogIn uses.
  Type("OldPasswordInput", "demo1234");
  Type("NewPasswordInput", "fresh567");
  Type("ConfirmPasswordInput", "fresh567");
  LoseAnswer(*this, {.Path = ApiPaths::ChangePasswordUrl, .After = LostAnswer::Button::Lives},
             [&] { Tap("EditBtn"); });
}

TEST_P(AccountWrites, EditProfileUrl) {
  LogInAsNewPlayer();
  Lobby().OpenPersonalWnd();
  ASSERT_TRUE(Reaches("PersonalWnd"));
  Tap("EditNameButton");
  ASSERT_TRUE(Opens("EditNameWnd"));
  Type("NameField", "Asha");
  LoseAnswer(*this,
             {.Path = ApiPaths::EditProfileUrl,
              .Reloads = {ApiPaths::GetPlayerInfo},
              .Says = LostAnswer::OrUnknown("Asha|₹"),
              .After = LostAnswer::Button::Lives},
             [&] { Tap("ConfirmButton"); });
}

// Takes the same steps as EditProfileUrl but loses a different request. The name change gets its
// answer, so the window must still close, while the reward's message and the reload of the amounts
// are what is checked.
TEST_F(AccountWrites, PlayerBonusRewardUrl) {
  LogInAsNewPlayer();
  Lobby().OpenPersonalWnd();
  ASSERT_TRUE(Reaches("PersonalWnd"));
  Tap("EditNameButton");
  ASSERT_TRUE(Opens("EditNameWnd"));
  Type("NameField", "Asha");
  LoseAnswer(*this,
             {ApiPaths::PlayerBonusRewardUrl, {ApiPaths::GetAmountInfo}, "couldn't confirm your reward"},
             [&] {
               Tap("ConfirmButton");
               EXPECT_TRUE(Closes("EditNameWnd"));
             });
}

TEST_P(AccountWrites, SetFirstAudit) {
  LogInAsNewPlayer();
  // Two bonuses, 100 and then 50, give the list more than one entry, so there is an order to
  // change.
  for (const int amount : {100, 50})
    Sandbox.Control("POST", "bonus", JsonValue::Object({{"amount", amount}, {"multiple", 3}}));
  Lobby().OpenBonusDetailWnd();
  ASSERT_TRUE(Reaches("BonusDetailWnd") && Appears("SetFirstButton"));
  // The path to lose contains an audit's id, so the list is fetched before the tap. The id comes
  // from the last entry of page 1.
  const auto audits = Await(AccountService::GetBonusDetailProgress(1, {}))->Data;
  LoseAnswer(
      *this,
      {ApiPaths::With(ApiPaths::SetFirstAudit, audits->Datas.back().Id), {ApiPaths::GetBonusDetailProgress}},
      [&] { Tap("SetFirstButton"); });
}

TEST_P(AccountWrites, UseCoupon) {
  LogIn();
  Lobby().OpenCouponWnd();
  ASSERT_TRUE(Reaches("CouponWnd") && Appears("SendBtn"));
  LoseAnswer(*this, {ApiPaths::UseCoupon, {ApiPaths::GetCouponRecord, ApiPaths::GetAmountInfo}},
             [&] { Tap("SendBtn"); });
}

TEST_P(AccountWrites, SubmitRedeemCode) {
  LogIn();
  Lobby().OpenRedeemCodeWnd();
  ASSERT_TRUE(Reaches("RedeemCodeWnd") && Appears("Rules"));
  Type("CodeField", "WELCOME50");
  LoseAnswer(*this,
             {.Path = ApiPaths::SubmitRedeemCode,
              .Reloads = {ApiPaths::GetAmountInfo},
              .After = LostAnswer::Button::Lives},
             [&] { Tap("SubmitButton"); });
}

TEST_P(AccountWrites, RookieApply) {
  LogInAsNewPlayer();
  Lobby().OpenRookieWnd("rookie");
  ASSERT_TRUE(Reaches("RookieWnd"));
  Press("Channel swiftpay", "UnitBtn");
  FillWallet();
  Press("EditBtn");
  CloseReward();
  // The phone is verified through the service, without its window. Awaiting the send means the
  // code is there to read on the next line, with no polling as after a tap.
  Await(AccountService::SendActivityVerifyCode(kNewPhone, "+91"));
  Await(AccountService::VerifyPlayerPhone(kNewPhone, SentCode()));
  // The direct calls above bypass the screens, so the player's data is refreshed by hand before
  // the claim button is expected.
  Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  ASSERT_TRUE(Appears("ClaimRewardBtn"));
  LoseAnswer(*this,
             {.Path = ApiPaths::RookieApply,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "{}"},
             [&] { Tap("ClaimRewardBtn"); });
}
