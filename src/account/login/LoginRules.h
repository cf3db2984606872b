#pragma once

// What may be typed into the forms of the login family, and what may be sent.

#include <QString>

struct PublicConfig;

namespace LoginRules {

// With every switch off while the site hasn't answered.
const PublicConfig& Site();

// Whether the text may stand in a field. Accounts may all: a part of one might be somebody else's.
bool CheckPassword(const QString& password);

bool CheckSendMailCode(const QString& code);
// Digits of the right length, and the site's pattern alone.
bool CheckSendPhoneCode(const QString& code);
bool CheckSendPhoneFormat(const QString& code);
bool CheckSendAccount(const QString& account);
bool CheckSendPassword(const QString& password);
bool CheckCanSignUp(const QString& account, const QString& password);
// An old account may have any name of a phone number's length.
bool CheckLoginName(const QString& name);
bool CheckCanSubmitLogin(const QString& name, const QString& password);

// How long a phone number has to be, and what an address lacks, in words.
QString PhoneCodeError();
QString MailCodeError(const QString& address);

}  // namespace LoginRules
