#include "data/RememberedPasswords.h"

#include "data/PreferenceData.h"
#include "data/account/AccountManager.h"
#include "services/account/AccountService.h"

namespace RememberedPasswords {
namespace {

// No password holds a line break.
constexpr QChar kBetween('\n');

QString SecretName(const QString& username) {
  return QStringLiteral("EitherPassword:") + username.toLower();
}

bool IsLastLogin(const QString& username) {
  return !username.isEmpty() &&
         username.compare(PreferenceData::GetLoginUserName(), Qt::CaseInsensitive) == 0;
}

// Empty unless the password is one of two that may hold.
Task<QString> OtherThan(QString username, QString password) {
  const QString kept = co_await SecretStore::Get(SecretName(username));
  const QStringList both = kept.split(kBetween);
  if (both.size() != 2 || !both.contains(password)) co_return QString();
  co_return both.first() == password ? both.last() : both.first();
}

bool IsAccepted(const ApiReply<LoginData>& reply) {
  return reply && reply->IsSuccess();
}

}  // namespace

Task<QString> Of(QString username) {
  if (IsLastLogin(username)) co_return co_await PreferenceData::GetLoginPassword();
  const auto saved = co_await AccountManager::LoadAccounts();
  const auto account = std::ranges::find(saved.Accounts, username, &AccountManager::AccountInfo::Username);
  co_return account == saved.Accounts.end() ? QString() : account->Password;
}

void Change(const QString& username, const QString& password) {
  if (username.isEmpty()) return;
  if (IsLastLogin(username)) PreferenceData::SetLoginPassword(password);
  if (AccountManager::CheckAccount(username)) AccountManager::UseAccount(username, password);
  SecretStore::Set(SecretName(username), {});
}

void KeepBoth(const QString& username, const QString& former, const QString& chosen) {
  if (IsLastLogin(username) || AccountManager::CheckAccount(username))
    SecretStore::Set(SecretName(username), former + kBetween + chosen);
}

Task<Login> LogIn(QString username, QString password, QString captchaId,
                  std::function<Task<CheckVerificationData>()> verify) {
  Login login{co_await AccountService::NormalLogin(username, password, {}, {}, captchaId), password};
  if (login.Reply && !login.Reply->IsSuccess()) {
    const QString other = co_await OtherThan(username, password);
    if (other.isEmpty()) co_return login;
    CheckVerificationData verification{.IsSuccess = true};
    if (verify) verification = co_await verify();
    if (!verification.IsSuccess) co_return login;
    const auto second = co_await AccountService::NormalLogin(username, other, {}, {}, verification.Id);
    // Of two refusals the first is about what was typed.
    if (!IsAccepted(second)) co_return login;
    login = {second, other};
  }
  if (IsAccepted(login.Reply)) Change(username, login.Password);
  co_return login;
}

Task<ApiReply<LoginData>> LogInAgain(QString username, QString password) {
  const Login login = co_await LogIn(username, password);
  co_return login.Reply;
}

}  // namespace RememberedPasswords
