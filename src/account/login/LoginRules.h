#pragma once

// The rules for accounts and passwords in the forms for logging in and signing up: what may be typed, and
// what may be sent.

#include <QString>

struct PublicConfig;

namespace LoginRules {

// The site's settings. Every switch is off until the site has answered.
const PublicConfig& Site();

// Whether the text may stand in a password field. Account fields take any text: if one were cut short, it
// might be somebody else's account.
bool CheckPassword(const QString& password);

bool CheckSendMailCode(const QString& code);
// The first checks a phone number's digits and length, the second only the site's pattern for it.
bool CheckSendPhoneCode(const QString& code);
bool CheckSendPhoneFormat(const QString& code);
bool CheckSendAccount(const QString& account);
bool CheckSendPassword(const QString& password);
bool CheckCanSignUp(const QString& account, const QString& password);
// Accepts a mail address or any name as long as a phone number, because old accounts may have such names.
bool CheckLoginName(const QString& name);
bool CheckCanSubmitLogin(const QString& name, const QString& password);

// The texts that say how long a phone number has to be, and what is wrong with a mail address.
QString PhoneCodeError();
QString MailCodeError(const QString& address);

}  // namespace LoginRules
