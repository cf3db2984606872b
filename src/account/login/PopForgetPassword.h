#pragma once

// The page on which a code by SMS or mail lets the player choose a new password.

#include "account/login/LoginPage.h"
#include "ui/inputs/InputFieldRuleBubble.h"
#include "ui/inputs/MailPhoneInputField.h"
#include "ui/inputs/SmsCaptcha.h"

class PopForgetPassword : public LoginPage {
 public:
  Part<TextItem> DescriptionText{this, "DescriptionText"};
  // The account field: the first on a site that can't send mails, the second on one that can.
  Part<PhoneCodeInputField> PhoneCodeObj{this, "PhoneField"};
  Part<MailPhoneInputField> MailPhoneObj{this, "MailPhoneField"};
  // Says what is wrong with the typed account.
  Part<InputFieldRuleBubble> AccountRule{this, "AccountRule"};
  Part<SmsCaptcha> CaptchaObj{this, "CodeField"};
  Part<InputFieldButton> PasswordField{this, "PasswordField"};
  Part<InputFieldButton> CheckPasswordField{this, "CheckPasswordField"};
  Part<ButtonItem> UserEmailNoPhoneButton{this, "UserEmailNoPhoneButton"};
  Part<ButtonItem> RemindBtn{this, "RemindBtn"};
  Part<ButtonItem> LoginButton{this, "LoginButton"};

  void SetData();

 protected:
  void OnCreate() override;
  bool CanSubmit() const override;
  Task<> Submit() override;

 private:
  void ShowMarks();
  void SetCaptcha();
  bool IsByMail() const { return offersMail_ && MailPhoneObj->IsSelectMail(); }

  QString accountNumber_;
  QString password_;
  QString checkPassword_;
  bool offersMail_ = false;
};
