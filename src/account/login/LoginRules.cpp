/*
 * Judges accounts and passwords for the login forms and words the hints about wrong ones. The
 * checks build on each other: those for a whole form join one for the account with one for the
 * password. The phone pattern comes from the site's settings, so its check can turn stricter once
 * they have loaded.
 */
#include "account/login/LoginRules.h"

#include <QRegularExpression>

#include "data/LobbyGameListData.h"
#include "localization/MessageLibrary.h"
#include "ui/inputs/SmsCaptcha.h"

namespace LoginRules {

constexpr int kShortestPassword = 6;

const PublicConfig& Site() {
  static const PublicConfig none;
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site ? *site : none;
}

bool CheckPassword(const QString& password) {
  // Takes 1 to 12 letters or digits, since a password is checked while it is still being typed; \z
  // also refuses a line break at the end.
  static const QRegularExpression rule(R"(\A[A-Za-z0-9]{1,12}\z)");
  return rule.match(password).hasMatch();
}

bool CheckSendMailCode(const QString& code) {
  return SmsCaptcha::CheckSendMailCode(code);
}

bool CheckSendPhoneCode(const QString& code) {
  return !code.isEmpty() && SmsCaptcha::HasPhoneLength(code);
}

bool CheckSendPhoneFormat(const QString& code) {
  // Without a pattern the empty rule matches any text, and a pattern that isn't valid is passed
  // over, so neither locks a player out.
  const QRegularExpression rule(Site().PhonePattern ? Site().PhonePattern->Regex : QString());
  return !rule.isValid() || rule.match(code).hasMatch();
}

bool CheckSendAccount(const QString& account) {
  return CheckSendMailCode(account) || CheckSendPhoneCode(account);
}

bool CheckSendPassword(const QString& password) {
  // abc12 may stand in the field but is too short to be sent; abc123 passes.
  return CheckPassword(password) && password.size() >= kShortestPassword;
}

bool CheckCanSignUp(const QString& account, const QString& password) {
  return CheckSendAccount(account) && CheckSendPassword(password);
}

bool CheckLoginName(const QString& name) {
  const auto [min, max] = SmsCaptcha::GetPhoneCodeCount();
  // The empty name is refused by itself, because a lower limit of 0 would let it through.
  return CheckSendMailCode(name) || (!name.isEmpty() && min <= name.size() && name.size() <= max);
}

bool CheckCanSubmitLogin(const QString& name, const QString& password) {
  return CheckLoginName(name) && CheckSendPassword(password);
}

QString PhoneCodeError() {
  const auto [min, max] = SmsCaptcha::GetPhoneCodeCount();
  if (min == max)
    return MessageLibrary::GetTextString("PopLoginPhoneCodeInput", {{"PopLoginPhoneCode", min}});
  // A site may set no limits, but the text needs two numbers.
  return MessageLibrary::GetTextString(
      "PopLoginPhoneCodeError",
      {{"Min", std::max(min, 1)}, {"Max", std::min(max, SmsCaptcha::LONGEST_MAIL_ADDRESS)}});
}

QString MailCodeError(const QString& address) {
  constexpr int most = SmsCaptcha::LONGEST_MAIL_ADDRESS;
  return address.size() > most ? MessageLibrary::GetTextString("EmailAddressTooLong", {{"Max", most}})
                               : MessageLibrary::GetTextString("EmailAddressError");
}

}  // namespace LoginRules
