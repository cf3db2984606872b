/*
 * Resets a forgotten password through the popup against the sandbox server, then checks the
 * screen, the remembered login and the requests that were sent. The path runs from the login page
 * to the reset page, where an account, a code and a new password are submitted. Depending on
 * captchas, the reset then ends either in a login or back at the login page.
 */
#include "LoginFixture.h"
#include "services/account/AccountService.h"

namespace {

struct ResetPasswordTest : LoginFixture {
  void OpenReset() {
    OpenLogin();
    Tap("ForgetPasswordButton");
    AwaitPage("PopForgetPassword");
  }
};

}  // namespace

TEST_F(ResetPasswordTest, ACodeBySmsSetsTheNewPasswordAndLogsIn) {
  OpenReset();
  Type("MailPhoneField", "9000000001");
  TypeNewPassword("fresh123");
  Save("account/reset-password");
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("Please enter the verification code"));
  Type("CodeField", "1");
  Tap("SubmitButton");
  ASSERT_TRUE(ComesToRest());
  // With the code "1" the reset must stop before any login is tried.
  EXPECT_EQ(Sandbox.RequestCount(kLoginPath), 0);

  TypeTheCodeSentTo("9000000001");
  Tap("CodeField");
  Screen.Keys.Press(Qt::Key_Return);
  ASSERT_TRUE(Closes(kHub));
  EXPECT_EQ(Notes, (QStringList{"after 9000000001", "closed"}));
  EXPECT_EQ(Await(PreferenceData::GetLoginPassword()), "fresh123");
}

TEST_F(ResetPasswordTest, ACodeNeverGoesToAPartOfWhatWasPasted) {
  Resize({360, 640});
  OpenReset();
  // Starts each time from an empty field and tells whether a code could be asked for once the
  // field is left.
  const auto paste = [&](const QString& account) {
    Input("MailPhoneField").SetText({});
    Input("MailPhoneField").Activate();
    Screen.Keys.Paste(account);
    Input("MailPhoneField").Deactivate();
    return bool(Screen.Find("CaptchaButton"));
  };
  // The first number has eleven digits. The second text begins with a valid number, so cutting it
  // to ten digits would send the code to 9000000001.
  EXPECT_FALSE(paste("+1 202 555 0123"));
  EXPECT_FALSE(paste("9000000001 9000000002"));
  EXPECT_TRUE(Shows("10 digits"));
  Save("account/reset-password-wrong");
  ASSERT_TRUE(paste("+91 90000 00001"));
  TypeTheCodeSentTo("9000000001");

  Tap("SelectMailBtn");
  // This address has 41 characters. Cut to 36 it would end in "@example.c" and still look like an
  // address.
  EXPECT_FALSE(paste("a.name.that.is.rather.long@example.com.br"));
  EXPECT_TRUE(Shows("At most 36 characters"));
  EXPECT_FALSE(paste("asha mail@example.com"));
  EXPECT_TRUE(paste(" asha@example.com\n"));
}

TEST_F(ResetPasswordTest, BehindACaptchaAResetByMailReturnsToTheLoginPage) {
  Globals::ApiSettings().DefaultHeaders.Set("deviceNo", "this-device");
  Await(AccountService::Register("a@example.com", "abc123", {}, {}, {}, {}, {}, {}, "2", {}));
  AskForCaptchas();
  PreferenceData::SetLoginUserName("a@example.com");
  PreferenceData::SetLoginPassword("abc123");
  // Opens the login page once while the old password is remembered, so a form that keeps its old
  // content would be caught below.
  OpenLogin();
  Tap("CloseButton");
  OpenReset();
  Tap("SelectMailBtn");
  Type("MailPhoneField", "a@example.com");
  TypeTheCodeSentTo("a@example.com");
  TypeNewPassword("fresh123");
  Tap("SubmitButton");
  // The first pass looks at the page the reset leads to, the second at the one opened at the end
  // of the first.
  for (const char* when : {"after the reset", "opened anew"}) {
    AwaitPage("PopLogin");
    // The login form must hold the new password, not the one that was remembered before the reset.
    EXPECT_EQ(Input("AccountField").Text(), "a@example.com") << when;
    EXPECT_EQ(Input("PasswordField").Text(), "fresh123") << when;
    Screen.Finger.Tap(QPointF(4, 4));
    ASSERT_TRUE(Closes(kHub));
    OpenLogin();
  }
  EXPECT_EQ(Sandbox.RequestCount("/player-api/resetPasswordForMail"), 1);
  EXPECT_EQ(Sandbox.RequestCount(kLoginPath), 0);
}

TEST_F(ResetPasswordTest, AResetWhoseAnswerIsLostIsFoundOutBehindACaptchaToo) {
  Sandbox.Control("POST", "account",
                  JsonValue::Object({{"username", "9000000002"}, {"password", "old12345"}}));
  for (const QString account : {"9000000001", "9000000002"}) {
    const bool asksForCaptcha = account == "9000000002";
    if (asksForCaptcha) AskForCaptchas();
    OpenReset();
    Type("MailPhoneField", account);
    TypeTheCodeSentTo(account);
    TypeNewPassword("fresh123");
    // The server carries out the reset and only its answer is missing, so the login has to prove
    // the new password.
    Lose("/player-api/resetPassword");
    Tap("SubmitButton");
    if (asksForCaptcha) SolveCaptcha();
    ASSERT_TRUE(Closes(kHub));
    EXPECT_EQ(Player(), account);
    EXPECT_EQ(Await(PreferenceData::GetLoginPassword()), "fresh123");
    Await(AccountService::Logout());
  }
}

TEST_F(ResetPasswordTest, WhatTheSiteCannotDoLeadsToItsCustomerService) {
  Set("isMailServer", false);
  OpenReset();
  EXPECT_TRUE(Screen.Find("PhoneField") && Screen.Find("UserEmailNoPhoneButton"));
  Set("showForgotPwd", false);
  Tap("LoginButton");
  AwaitPage("PopLogin");
  Tap("ForgetPasswordButton");
  EXPECT_TRUE(Shows("Customer service"));
}
