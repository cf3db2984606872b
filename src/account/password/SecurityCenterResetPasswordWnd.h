/*
 * Compares the texts of three password fields and lets CanSubmit decide, at each change, whether
 * EditBtn can be pressed. SetData must run before use, since it connects the fields and the
 * button.
 */
#pragma once

// The window in which a player who knows his password changes it.

#include "account/password/ResetPasswordInputField.h"
#include "ui/BaseCanvasWnd.h"

class SecurityCenterResetPasswordWnd : public BaseCanvasWnd {
 public:
  Part<ResetPasswordInputField> OldPasswordInput{this, "OldPasswordInput"};
  Part<ResetPasswordInputField> NewPasswordInput{this, "NewPasswordInput"};
  Part<ResetPasswordInputField> ConfirmPasswordInput{this, "ConfirmPasswordInput"};
  Part<ButtonItem> EditBtn{this, "EditBtn"};

  void SetData(Action backAction);

 private:
  void CheckNewPasswordInput();
  void CheckConfirmPasswordInput();
  bool CanSubmit() const;
  Task<> ClickEditBtn();
};
