#include "ui/inputs/PasswordInputFieldButton.h"

#include "engine/scene/TextFieldItem.h"

REGISTER_COMPONENT(PasswordInputFieldButton);

void PasswordInputFieldButton::OnCreate() {
  clicked_ = ShowPasswordBtn->Clicked.Subscribe([this] { ClickEyeButton(); });
  TextFieldItem::Around(Object())->SetContentType(TextFieldItem::ContentType::Password);
  SetOpen(false);
}

bool PasswordInputFieldButton::IsOpen() const {
  return !TextFieldItem::Around(Object())->IsMasked();
}

void PasswordInputFieldButton::SetOpen(bool open) {
  TextFieldItem::Around(Object())->SetMasked(!open);
  if (EyeClose) EyeClose->setVisible(!open);
  if (EyeOpen) EyeOpen->setVisible(open);
}
