/*
 * Switches one input between phone and mail on top of the phone field's behaviour. Buttons,
 * template and callers all go through SwitchType, which clears the text, sets the look and then
 * tells the screen.
 */
#include "ui/inputs/MailPhoneInputField.h"

#include "localization/MessageLibrary.h"

REGISTER_COMPONENT(MailPhoneInputField);

void MailPhoneInputField::OnCreate() {
  // Goes first, because the base picks a mode from the site's data, which SwitchType below then
  // overrides.
  PhoneCodeInputField::OnCreate();
  if (SelectPhoneBtn) phoneChosen_ = SelectPhoneBtn->Clicked.Subscribe([this] { SwitchType(false); });
  if (SelectMailBtn) mailChosen_ = SelectMailBtn->Clicked.Subscribe([this] { SwitchType(true); });
  changed_ = MailPhoneInput->ValueChanged.Subscribe([this](const QString& text) {
    if (const auto changed = InputOnValueChanged) changed(text);
  });
  SwitchType(Object()->property("isSelectMail").toBool());
}

// The screen hears of the first mode, and keeps what it has filled in since the field was made.
void MailPhoneInputField::OnStart() {
  if (const auto switched = SwitchAction) switched();
}

void MailPhoneInputField::SwitchType(bool isSelectMail) {
  isSelectMail_ = isSelectMail;
  MailPhoneInput->SetText({});
  if (SelectPhone) SelectPhone->setVisible(!isSelectMail);
  if (SelectMail) SelectMail->setVisible(isSelectMail);
  SetState(!isSelectMail);
  // Has to follow SetState, which names the field for phone or mail alike; here only an address is
  // wanted.
  if (isSelectMail) SetText(MessageLibrary::GetTextString("PopLoginEmailAddress"));
  if (const auto switched = SwitchAction) switched();
}
