/*
 * Prepares a field for a phone number or, on sites with mail accounts, for either kind of account.
 * SetState keeps calling code, content type and wording in agreement, and the content type in turn
 * decides how the CallingCode subscriptions correct the text.
 */
#include "ui/inputs/PhoneCodeInputField.h"

#include "data/LobbyGameListData.h"
#include "localization/MessageLibrary.h"
#include "ui/inputs/CallingCode.h"

REGISTER_COMPONENT(PhoneCodeInputField);

void PhoneCodeInputField::OnCreate() {
  // Subscribes before the screen does, so that the text is corrected before the screen judges it.
  corrections_ = CallingCode::KeepOutOf(*PhoneCodeInput);
  InputFieldButton::OnCreate();
  const auto& site = LobbyGameListData::Instance().SiteData;
  // Mail is offered only if both flags are set; without site data the field starts as a phone
  // field.
  SetState(!(site && site->IsMail && site->IsMailServer));
}

void PhoneCodeInputField::SetState(bool showPhoneCode) {
  using enum TextFieldItem::ContentType;
  AreaCodeText->SetText(u'+' + LobbyGameListData::Instance().AreaCode());
  AreaCodeText->setVisible(showPhoneCode);
  PhoneCodeInput->SetContentType(showPhoneCode ? PhoneNumber : EmailAddress);
  SetText(MessageLibrary::GetTextString(showPhoneCode ? "PopLoginPhoneCode" : "PopLoginPhoneEmailCode"));
}

void PhoneCodeInputField::SetText(const QString& text) {
  PhoneCodeInput->SetPlaceholder(text);
  if (TitleText) TitleText->SetText(text);
}
