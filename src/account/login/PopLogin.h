#pragma once

// The login page: account and password, the remembered accounts, and the ways to the other pages.

#include "account/login/LoginPage.h"
#include "account/login/MemorizeAccountBubble.h"
#include "ui/inputs/InputFieldRuleBubble.h"
#include "ui/inputs/PhoneCodeInputField.h"

class PopLogin : public LoginPage {
 public:
  Part<PhoneCodeInputField> PhoneCodeObj{this, "AccountField"};
  // What is wrong with what was typed.
  Part<QQuickItem> AccountRuleObj{this, "AccountRuleObj"};
  Part<QQuickItem> PasswordRuleObj{this, "PasswordRuleObj"};
  Part<InputFieldRuleBubble> AccountRule{this, "AccountRule"};
  Part<InputFieldButton> PasswordField{this, "PasswordField"};
  Part<MemorizeAccountBubble> AccountBubble{this, "AccountBubble"};
  Part<ButtonItem> RegisterButton{this, "RegisterButton"};
  Part<ButtonItem> ForgetPasswordButton{this, "ForgetPasswordButton"};
  Part<QQuickItem> OtherLoginArea{this, "OtherLoginArea"};
  Part<ButtonItem> GuestLoginBtn{this, "GuestLoginBtn"};
  Part<ButtonItem> GoogleButton{this, "GoogleButton"};

  // What is given goes before what was last typed here, and that before the remembered login.
  Task<> SetData(QString account, QString password);
  void KeepTyped() const override;

 protected:
  void OnCreate() override;
  bool CanSubmit() const override;
  Task<> Submit() override;

 private:
  Task<> ShowOtherLogins();
  void Fill(const QString& account, const QString& password);
  Task<> ShowMemorizeAccountBubble();
  bool IsAccountWrong() const;
  bool IsPasswordWrong() const;
  void ClickForgetPasswordButton();
  Task<> ClickGuestLoginBtn();

  QString account_;
  QString password_;
  // With which the form opened: who empties it wants that forgotten.
  QString shownAccount_;
  bool isSentByKey_ = false;
  bool isInit_ = false;
};
