/*
 * Stores in password_ only text that LoginRules::CheckPassword accepts or the empty text, and the
 * window reads it through Password(). When an edit ends, CheckSendPassword judges the stored text
 * as a whole.
 */
#include "account/password/ResetPasswordInputField.h"

#include "account/login/LoginRules.h"

REGISTER_COMPONENT(ResetPasswordInputField);

void ResetPasswordInputField::OnCreate() {
  Listen(PasswordInputField->InputField->ValueChanged,
         [this](const QString& value) { OnCheckPasswordChanged(value); });
  PasswordInputField->EndInputAction = [this] { InputFieldEndEdit(); };
}

void ResetPasswordInputField::OnCheckPasswordChanged(const QString& value) {
  // Refused input is replaced by the last accepted text, so password_ never holds what the rule
  // rejects.
  if (!value.isEmpty() && !LoginRules::CheckPassword(value))
    return PasswordInputField->InputField->SetText(password_);
  password_ = value;
  if (value.isEmpty()) SetWarning(TextOf("PopLoginPasswordInput"));
  Changed.Raise();
}

// Checks the password anew, because the end of an edit gives the frame its own colour again.
void ResetPasswordInputField::InputFieldEndEdit() {
  TipsText->SetText({});
  if (!LoginRules::CheckSendPassword(password_)) SetWarning(TextOf("PopLoginPasswordInput"));
  // The owner's action runs last, so that its warning can replace the one above.
  if (CheckAction) CheckAction();
}

void ResetPasswordInputField::SetWarning(const QString& warning) {
  if (warning.isEmpty()) return;
  TipsText->SetText(warning);
  PasswordInputField->SetFirstFrameImageColor("danger");
}
