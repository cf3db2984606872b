#pragma once

// A password field that takes only what a password may hold, and says below itself what is wrong.

#include "ui/UIComponent.h"
#include "ui/inputs/InputFieldButton.h"

class ResetPasswordInputField : public UIComponent {
 public:
  Part<InputFieldButton> PasswordInputField{this, "PasswordInputField"};
  Part<TextItem> TipsText{this, "TipsText"};

  Event<> Changed;

  // The action runs at the end of each edit, after the field's own check.
  void SetData(Action checkAction) { CheckAction = std::move(checkAction); }
  const QString& Password() const { return password_; }
  void SetWarning(const QString& warning);

 protected:
  void OnCreate() override;

 private:
  void OnCheckPasswordChanged(const QString& value);
  void InputFieldEndEdit();

  QString password_;
  Action CheckAction;
};
