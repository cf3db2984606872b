#include "account/login/LoginRules.h"

#include <QRegularExpression>

#include "data/LobbyGameListData.h"
#include "localization/MessageLibrary.h"
#include "ui/inputs/SmsCaptcha.h"

namespace LoginRules {

constexpr int kLongestAccount = 36;
constexpr int kShortestPassword = 6;

const PublicConfig& Site() {
  static const PublicConfig none;
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site ? *site : none;
}

bool CheckMailCode(const QString& code) {
  return code.size() <= kLongestAccount;
}

bool CheckPhoneMailCode(const QString& code) {
  return CheckMailCode(code) || SmsCaptcha::CheckPhoneCode(code);
}

bool CheckPassword(const QString& password) {
  static const QRegularExpression rule(R"(\A[A-Za-z0-9]{1,12}\z)");
  return rule.match(password).hasMatch();
}

bool CheckSendMailCode(const QString& code) {
  return SmsCaptcha::CheckSendMailCode(code);
}

bool CheckSendPhoneCode(const QString& code) {
  const auto [min, max] = SmsCaptcha::GetPhoneCodeCount();
  return !code.isEmpty() && min <= code.size() && code.size() <= max;
}

bool CheckSendPhoneFormat(const QString& code) {
  const QRegularExpression rule(Site().PhonePattern ? Site().PhonePattern->Regex : QString());
  return !rule.isValid() || rule.match(code).hasMatch();
}

bool CheckSendAccount(const QString& account) {
  return CheckSendMailCode(account) || CheckSendPhoneCode(account);
}

bool CheckSendPassword(const QString& password) {
  return CheckPassword(password) && password.size() >= kShortestPassword;
}

bool CheckCanSubmitLogin(const QString& account, const QString& password) {
  return CheckSendAccount(account) && CheckSendPassword(password);
}

QString PhoneCodeError() {
  const auto [min, max] = SmsCaptcha::GetPhoneCodeCount();
  if (min == max)
    return MessageLibrary::GetTextString("PopLoginPhoneCodeInput", {{"PopLoginPhoneCode", min}});
  // A site may name no limits.
  return MessageLibrary::GetTextString("PopLoginPhoneCodeError",
                                       {{"Min", std::max(min, 1)}, {"Max", std::min(max, kLongestAccount)}});
}

}  // namespace LoginRules
