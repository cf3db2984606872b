#include "account/password/ResetPasswordInputField.h"

namespace {

constexpr int kShortestPassword = 6;
constexpr int kLongestPassword = 12;

}  // namespace

REGISTER_COMPONENT(ResetPasswordInputField);

bool ResetPasswordInputField::CheckPassword(const QString& password) {
  const auto isPlain = [](QChar letter) { return letter.unicode() < 0x80 && letter.isLetterOrNumber(); };
  return !password.isEmpty() && password.size() <= kLongestPassword && std::ranges::all_of(password, isPlain);
}

void ResetPasswordInputField::OnCreate() {
  Listen(PasswordInputField->InputField->ValueChanged,
         [this](const QString& value) { OnCheckPasswordChanged(value); });
  PasswordInputField->EndInputAction = [this] { InputFieldEndEdit(); };
}

void ResetPasswordInputField::OnCheckPasswordChanged(const QString& value) {
  if (!value.isEmpty() && !CheckPassword(value)) return PasswordInputField->InputField->SetText(password_);
  password_ = value;
  if (value.isEmpty()) SetWarning(TextOf("PopLoginPasswordInput"));
  Changed.Raise();
}

// The frame has its own colour again by then.
void ResetPasswordInputField::InputFieldEndEdit() {
  TipsText->SetText({});
  if (password_.size() < kShortestPassword) SetWarning(TextOf("PopLoginPasswordInput"));
  if (CheckAction) CheckAction();
}

void ResetPasswordInputField::SetWarning(const QString& warning) {
  if (warning.isEmpty()) return;
  TipsText->SetText(warning);
  PasswordInputField->SetFirstFrameImageColor("danger");
}
