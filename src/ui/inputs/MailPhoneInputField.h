#pragma once

// An account input that the player switches between phone number and mail address. Its template is
// MailPhoneField.

#include "engine/scene/ButtonItem.h"
#include "ui/inputs/PhoneCodeInputField.h"

class MailPhoneInputField : public PhoneCodeInputField {
 public:
  Part<TextFieldItem> MailPhoneInput{this, "InputField"};
  Part<ButtonItem> SelectPhoneBtn{this, "SelectPhoneBtn", Optional};
  Part<ButtonItem> SelectMailBtn{this, "SelectMailBtn", Optional};
  Part<QQuickItem> SelectPhone{this, "SelectPhone", Optional};
  Part<QQuickItem> SelectMail{this, "SelectMail", Optional};

  std::function<void()> SwitchAction;
  std::function<void(const QString&)> InputOnValueChanged;

  // Whether the field asks for a mail address. The template's isSelectMail sets the first value.
  bool IsSelectMail() const { return isSelectMail_; }
  // Empties the input and runs SwitchAction, also when the mode stays the same.
  void SwitchType(bool isSelectMail);
  void ClickSelectMailorPhoneBtn(bool isSelectMail) { SwitchType(isSelectMail); }

  void SetInputOnValueChanged(std::function<void(const QString&)> action) {
    InputOnValueChanged = std::move(action);
  }
  void Show() { Object()->SetActive(true); }
  void Hide() { Object()->SetActive(false); }

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  bool isSelectMail_ = false;
  Subscription phoneChosen_, mailChosen_, changed_;
};
