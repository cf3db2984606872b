#pragma once

// The popup in which a player proves his phone by a code, and gets the reward for that where there is one.

#include "ui/BasePopup.h"
#include "ui/inputs/PhoneCodeInputField.h"
#include "ui/inputs/SmsCaptcha.h"

class PopupPhoneVerification : public BasePopup {
 public:
  Part<PhoneCodeInputField> PhoneCodeObj{this, "PhoneField"};
  Part<SmsCaptcha> CaptchaObj{this, "CodeField"};
  Part<QQuickItem> PhoneError{this, "PhoneError"};
  Part<ButtonItem> RemindTextBtn{this, "RemindTextButton"};
  Part<ButtonItem> SubmitBtn{this, "VerifyPhoneButton"};

  // backAction runs only when the player gives up, closeAction then and after a success.
  void SetData(SmsCaptchaType captchaType, Action backAction, Action closeAction);
  void ClickCloseBtn() override;

 protected:
  void OnCreate() override;

 private:
  static bool CheckPhoneCode(const QString& code);
  // Whether a code may be sent to that phone number.
  static bool CheckSendPhoneCode(const QString& code);

  void OnPhoneCodeChanged(const QString& value);
  void OnPhoneCodeEndEdit();
  void ShowSubmitBtn();
  Task<> ClickSubmitBtn();

  SmsCaptchaType captchaType_{};
  Action BackAction;
  QString Phonecode;
};
