#pragma once

// The base of the two pages on which a visitor or a guest becomes a member. The form has a phone number or
// mail address, a code where the site asks for one, a password twice, and two confirmations.

#include <array>

#include "account/login/LoginPage.h"
#include "ui/inputs/InputFieldRuleBubble.h"
#include "ui/inputs/MailPhoneInputField.h"
#include "ui/inputs/SmsCaptcha.h"
#include "ui/text/HrefText.h"

class SignUpPage : public LoginPage {
 public:
  // The account field: the first on a site without mail accounts, the second on one with them.
  Part<PhoneCodeInputField> PhoneCodeObj{this, "PhoneField"};
  Part<MailPhoneInputField> MailPhoneObj{this, "MailPhoneField"};
  // The phone number or mail address that gets the code when the site can't send one to the account itself.
  Part<MailPhoneInputField> VCMailPhoneObj{this, "CodeReceiverField"};
  Part<SmsCaptcha> CaptchaObj{this, "CodeField"};
  Part<HrefText> RemindText{this, "RemindText"};
  Part<InputFieldButton> PasswordField{this, "PasswordField"};
  Part<InputFieldButton> CheckPasswordField{this, "CheckPasswordField"};
  Part<ButtonItem> RealPhoneNumberToggle{this, "RealPhoneNumberToggle"};
  Part<ButtonItem> AgreeToggle{this, "AgreeToggle"};
  Part<HrefText> AgreeText{this, "AgreeText"};

  Part<QQuickItem> RuleBubblePhoneObj{this, "RuleBubblePhoneObj"};
  Part<InputFieldRuleBubble> RuleBubblePhone{this, "RuleBubblePhone"};
  Part<InputFieldRuleBubble> RuleBubblePhoneFormat{this, "RuleBubblePhoneFormat"};
  Part<QQuickItem> RuleBubblePasswordObj{this, "RuleBubblePasswordObj"};
  Part<InputFieldRuleBubble> RuleBubblePassword{this, "RuleBubblePassword"};
  Part<QQuickItem> CheckRuleBubblePasswordObj{this, "CheckRuleBubblePasswordObj"};
  Part<InputFieldRuleBubble> CheckRuleBubblePassword{this, "CheckRuleBubblePassword"};

  struct Filled {
    bool IsByMail = false;
    QStringList Texts;  // the texts of all fields, from the top
    QString Account;
    bool IsRealPhoneNumber = false;
    bool IsAgreed = false;
  };

  void KeepTyped() const override;

 protected:
  using CaptchaType = SmsCaptcha::CaptchaType;

  SignUpPage(CaptchaType smsCode, CaptchaType mailCode) : smsCode_(smsCode), mailCode_(mailCode) {}

  void OnCreate() override;
  bool CanSubmit() const override;
  void TellWhatIsMissing() const override;
  Task<> Submit() override;

  // Empties the form and lays it out for the site.
  void ResetForm(bool offersMail);
  // Fills in what the form held when it was closed, if it was closed in this session.
  void FillInWhatWasKept();
  bool IsMailAccount() const { return offersMail_ && MailPhoneObj->IsSelectMail(); }
  PhoneCodeInputField& AccountField() const { return offersMail_ ? *MailPhoneObj : *PhoneCodeObj; }

  // Fills in what is known of the player. Runs whenever the form has been laid out for a kind of account.
  virtual void Prefill() {}
  virtual bool ShowsPhoneFormat() const { return !IsMailAccount(); }
  // The country code as the request for a code by SMS has to name it.
  virtual QString CountryCode() const { return PhoneCodeObj->AreaCode(); }
  virtual Task<> SignUp(SignUpData data) = 0;

  // The account that is sent: the account field's text or the code receiver's, whichever was edited last.
  QString phonecode_;
  QString password_;

 private:
  std::array<TextFieldItem*, 6> Fields() const;
  Filled WhatIsFilledIn() const;
  void FillIn(const Filled& filled);
  void BindAccountField(InputFieldButton& field, QString& text);
  void BindToggle(const Part<ButtonItem>& toggle, const Property<bool>& isOn);
  void BindLinks();
  void InitCaptcha();
  bool IsAccountRight() const;
  void ShowRules();
  void ShowRuleBubbles();

  const CaptchaType smsCode_;
  const CaptchaType mailCode_;
  Property<bool> isRealPhoneNumber_{this, "RealPhoneNumberToggle", "checked"};
  Property<bool> isAgreed_{this, "AgreeToggle", "checked"};
  QString phoneText_, mailPhoneText_, receiverText_;
  QString checkPassword_;
  bool offersMail_ = false;
  bool isUseCaptcha_ = false;
};
