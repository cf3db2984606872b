#pragma once

// The login page: account and password, the remembered accounts, and the ways to the other pages.

#include "account/login/LoginPage.h"
#include "account/login/MemorizeAccountBubble.h"
#include "ui/inputs/InputFieldRuleBubble.h"
#include "ui/inputs/PhoneCodeInputField.h"

class PopLogin : public LoginPage {
 public:
  Part<PhoneCodeInputField> PhoneCodeObj{this, "AccountField"};
  // The notices that say what is wrong with the typed account and password.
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

  // Fills the form with the given account, else what was typed here last, else the remembered login.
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
  // The account with which the form opened. It is forgotten if the player empties the form and closes it.
  QString shownAccount_;
  bool isSentByKey_ = false;
  bool isInit_ = false;
};
