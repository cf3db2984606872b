#pragma once

// What may be typed into the forms of the login family, and what may be sent.

#include <QString>

struct PublicConfig;

namespace LoginRules {

// With every switch off while the site hasn't answered.
const PublicConfig& Site();

// Whether the text may stand in a field.
bool CheckMailCode(const QString& code);
bool CheckPhoneMailCode(const QString& code);
bool CheckPassword(const QString& password);

bool CheckSendMailCode(const QString& code);
// The length alone, and the site's pattern alone.
bool CheckSendPhoneCode(const QString& code);
bool CheckSendPhoneFormat(const QString& code);
bool CheckSendAccount(const QString& account);
bool CheckSendPassword(const QString& password);
bool CheckCanSubmitLogin(const QString& account, const QString& password);

// How long a phone number has to be, in words.
QString PhoneCodeError();

}  // namespace LoginRules
