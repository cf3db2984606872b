/*
 * Reduces a typed phone number to its national part, both while the player edits a field and when
 * editing ends. TakenOff strips formatting, tries the prefixes, and accepts a result only if
 * SmsCaptcha::CheckPhoneCode does. KeepOutOf ties it to a field's events and hands the
 * subscriptions to the caller.
 */
#include "ui/inputs/CallingCode.h"

#include "data/LobbyGameListData.h"
#include "ui/inputs/SmsCaptcha.h"

namespace {

bool IsPhoneNumber(const QString& text) {
  // With a minimum length of 0 an empty text could pass, and a lone "+55" would be wiped while it
  // is being typed.
  return !text.isEmpty() && SmsCaptcha::CheckPhoneCode(text);
}

}  // namespace

QString CallingCode::TakenOff(const QString& typed) {
  static const QRegularExpression formatting(R"([\s().\-/])");
  const QString number = QString(typed).remove(formatting);
  const QString code = LobbyGameListData::Instance().AreaCode();
  if (code.isEmpty()) return typed;
  // With code 55, "+55 (11) 98765-4321" becomes "+5511987654321" and yields "11987654321" if the
  // site's rule accepts that.
  for (const QString& opening : {u'+' + code, "00" + code}) {
    if (number.startsWith(opening) && IsPhoneNumber(number.mid(opening.size())))
      return number.mid(opening.size());
  }
  // Tried before the bare code, because a national number may itself begin with the code's digits.
  if (IsPhoneNumber(number)) return number;
  const bool hasCode = number.startsWith(code) && IsPhoneNumber(number.mid(code.size()));
  return hasCode ? number.mid(code.size()) : typed;
}

std::vector<Subscription> CallingCode::KeepOutOf(TextFieldItem& field) {
  using enum TextFieldItem::ContentType;
  const auto correct = [&field] {
    if (const QString number = TakenOff(field.Text()); number != field.Text()) field.SetText(number);
  };
  std::vector<Subscription> subscriptions;
  subscriptions.push_back(field.ValueChanged.Subscribe([&field, correct](const QString& text) {
    // Digits may yet become a mail address.
    const bool isNumber =
        field.TypeOfContent() == PhoneNumber ||
        (field.TypeOfContent() == EmailAddress && (text.startsWith(u'+') || text.contains(u' ')));
    if (field.IsEditing() && isNumber) correct();
  }));
  subscriptions.push_back(field.EndEdit.Subscribe([&field, correct](const QString&) {
    if (field.TypeOfContent() == EmailAddress) correct();
  }));
  return subscriptions;
}
