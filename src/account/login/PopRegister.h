#pragma once

// The register page: the form, with the site's banners and the bonus that a new player can expect.

#include "account/login/SignUpPage.h"

class PopRegister : public SignUpPage {
 public:
  Part<ButtonItem> LoginButton{this, "LoginButton"};
  Part<ButtonItem> GoogleButton{this, "GoogleButton"};
  Part<TextItem> AddBonusText{this, "AddBonusText"};

  PopRegister() : SignUpPage(CaptchaType::Register_SmsVerifyCode, CaptchaType::Register_MailVerifyCode) {}

  Task<> SetData();

  // Whether the player is just following a banner of this page. If the banner asks for a login, the register
  // page opens again instead.
  static bool IsLeavingForBanner();

 protected:
  void OnCreate() override;
  void LeaveForBanner() override;
  Task<> SignUp(SignUpData data) override;

 private:
  Task<> ShowBonus();
  void ClickLoginButton();

  bool isInit_ = false;
};
