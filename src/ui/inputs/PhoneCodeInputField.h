#pragma once

// A phone number behind the site's calling code. On a site with mail accounts it begins without the code and
// takes an address, too. Neither is ever cut: what is no number or address stays, and the screen marks it.
// Its template is PhoneField.

#include "ui/inputs/InputFieldButton.h"

class PhoneCodeInputField : public InputFieldButton {
 public:
  Part<TextFieldItem> PhoneCodeInput{this, "InputField"};
  Part<TextItem> AreaCodeText{this, "AreaCodeText"};

  // The calling code with its "+".
  QString AreaCode() const { return AreaCodeText->Text(); }
  QString PhoneCode() const { return PhoneCodeInput->Text(); }
  QString AreaPhoneCode() const { return AreaCode() + PhoneCode(); }

  // Shows or hides the calling code. While it shows, the field takes digits only.
  void SetState(bool showPhoneCode);
  // Names what the field asks for, in its title and its placeholder.
  void SetText(const QString& text);

 protected:
  void OnCreate() override;

 private:
  std::vector<Subscription> corrections_;
};
