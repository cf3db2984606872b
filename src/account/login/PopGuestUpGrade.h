#pragma once

// The page on which a guest becomes a member. The form is filled in with what his profile knows.

#include "account/login/SignUpPage.h"

class PopGuestUpGrade : public SignUpPage {
 public:
  Part<ButtonItem> LoginButton{this, "LoginButton"};

  PopGuestUpGrade()
      : SignUpPage(CaptchaType::GuestUpgrade_SmsVerifyCode, CaptchaType::GuestUpgrade_MailVerifyCode) {}

  Task<> SetData();

 protected:
  void OnCreate() override;
  void Prefill() override;
  bool ShowsPhoneFormat() const override;
  // The country code without the "+" that a registration sends.
  QString CountryCode() const override;
  bool CanSubmit() const override;
  Task<> SignUp(SignUpData data) override;

 private:
  void ClickLoginButton();

  bool isOfThisDevice_ = false;
};
