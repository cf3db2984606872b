#pragma once

// The passwords that this device remembers, of the last login and of the saved accounts. After a change whose
// answer was lost either the old or the new one holds: both are kept in the secret store, and the next login
// finds out which.

#include <functional>

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/account/AccountModels.h"

namespace RememberedPasswords {

// Empty when it isn't remembered.
Task<QString> Of(QString username);
// Both do nothing for an account that isn't remembered.
void Change(const QString& username, const QString& password);
void KeepBoth(const QString& username, const QString& former, const QString& chosen);

struct Login {
  ApiReply<LoginData> Reply;
  QString Password;  // the one that holds, after a login that was accepted
};
// A refused password that is one of two is followed by the other. `verify` gives the captcha for that.
Task<Login> LogIn(QString username, QString password, QString captchaId = {},
                  std::function<Task<CheckVerificationData>()> verify = {});
// The same for a login that nobody types.
Task<ApiReply<LoginData>> LogInAgain(QString username, QString password);

}  // namespace RememberedPasswords
