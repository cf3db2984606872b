/*
 * Keeps a clear button's visibility in step with the text field around it and empties that field
 * on a click. The click also starts editing again before the callback runs.
 */
#include "ui/inputs/InputFieldClearButton.h"

REGISTER_COMPONENT(InputFieldClearButton);

void InputFieldClearButton::OnCreate() {
  clicked_ = ClearButton->Clicked.Subscribe([this] { ClickClearButton(); });

  TextFieldItem* const field = InputField();
  ButtonItem* const button = ClearButton.Get();
  const auto update = [field, button] {
    button->setVisible(!field->Text().isEmpty() && !field->IsReadOnly() && field->isEnabled());
  };
  // Qt's own signal also tells of a text that was set without notice.
  QObject::connect(field, &TextFieldItem::textChanged, button, update);
  QObject::connect(field, &TextFieldItem::readOnlyChanged, button, update);
  QObject::connect(field, &TextFieldItem::enabledChanged, button, update);
  update();
}

void InputFieldClearButton::ClickClearButton() {
  // Copied first, because changing the text and activating the field can run handlers that replace
  // CleanAction.
  const auto cleaned = CleanAction;
  TextFieldItem* const field = InputField();
  field->SetText({});
  field->Activate();
  if (cleaned) cleaned();
}
