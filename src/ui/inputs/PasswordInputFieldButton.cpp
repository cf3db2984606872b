/*
 * Masks and unmasks the password of the surrounding text field, and withholds the eye for a
 * remembered one. ShieldRemembered raises the shield; FollowText lowers it once the text is
 * emptied or replaced whole, for which it relies on the selection state noted before the edit.
 */
#include "ui/inputs/PasswordInputFieldButton.h"

#include "engine/scene/TextFieldItem.h"

REGISTER_COMPONENT(PasswordInputFieldButton);

void PasswordInputFieldButton::OnCreate() {
  clicked_ = ShowPasswordBtn->Clicked.Subscribe([this] { ClickEyeButton(); });
  TextFieldItem* const field = TextFieldItem::Around(Object());
  field->SetContentType(TextFieldItem::ContentType::Password);
  changed_ = field->ValueChanged.Subscribe([this](const QString& text) { FollowText(text); });
  // A remembered password can't be read, so it can only be replaced as a whole.
  activated_ = field->BeginEdit.Subscribe([this, field] {
    // With everything selected, the first typed character replaces the whole remembered password.
    if (isShielded_) field->selectAll();
  });
  // An edit changes the text first, and then the selection.
  QObject::connect(field, &TextFieldItem::selectedTextChanged, Object(),
                   [this, field] { isAllSelected_ = field->selectedText() == field->Text(); });
  SetOpen(false);
}

void PasswordInputFieldButton::ShieldRemembered() {
  isShielded_ = !TextFieldItem::Around(Object())->Text().isEmpty();
  // Forgets an older selection, which would otherwise let the next edit lift the shield.
  isAllSelected_ = false;
  if (isShielded_) SetOpen(false);
  ShowPasswordBtn->setVisible(!isShielded_);
}

void PasswordInputFieldButton::FollowText(const QString& text) {
  // Typing "a" over a full selection arrives here with isAllSelected_ still true and lifts the
  // shield; appending "a" to the old text doesn't.
  if (!isShielded_ || (!text.isEmpty() && !isAllSelected_)) return;
  isShielded_ = false;
  ShowPasswordBtn->setVisible(true);
}

bool PasswordInputFieldButton::IsOpen() const {
  return !TextFieldItem::Around(Object())->IsMasked();
}

void PasswordInputFieldButton::SetOpen(bool open) {
  TextFieldItem* const field = TextFieldItem::Around(Object());
  field->SetMasked(!open);
  if (EyeClose) EyeClose->setVisible(!open);
  if (EyeOpen) EyeOpen->setVisible(open);
}
