#include "services/account/AccountService.h"

#include <QScopeGuard>

#include "core/api/ApiPaths.h"
#include "core/common/DeviceUtils.h"
#include "services/APIService.h"
#include "services/PlayerSession.h"
#include "services/ServiceCaches.h"
#include "services/ServiceCall.h"
#include "services/account/PendingLogout.h"
#include "services/site/PublicConfig.h"

namespace AccountService {
namespace {

// A write that sends a verification code, uses one up or changes the account.
ServiceCall Proof(const QString& path) {
  return ServiceCall(path).Once().MayGiveNone();
}

// Wraps a call that may change the profile, or whether there is a guest account. It drops the cached replies
// about both, also when the answer was lost.
Task<ApiReply<bool>> ChangingProfile(Task<ApiReply<bool>> call) {
  const auto changed =
      qScopeGuard([] { ServiceCaches::Drop({PlayerInfoCacheKey, IsShowGuestLoginCacheKey}); });
  co_return co_await call;
}

// Wraps a call whose code alone tells whether it was done, and puts that into the reply's data.
Task<ApiReply<bool>> ToldByCode(Task<ApiReply<bool>> call) {
  const auto reply = co_await call;
  if (reply) reply->Data = reply->IsSuccess();
  co_return reply;
}

Task<ApiReply<SendSmsVerifyCodeModelData>> SendSms(const QString& path, const QString& phoneNumber,
                                                   const QString& countryCode) {
  return Proof(path).Post<SendSmsVerifyCodeModelData>(SendSmsVerifyCodeModel{phoneNumber, countryCode});
}

Task<ApiReply<bool>> SendMail(const QString& path, const QString& email) {
  return Proof(path).Post<bool>(SendMailVerifyCodeModel{email});
}

ServiceCall BehindCaptcha(const QString& path, const QString& captchaId) {
  ServiceCall call(path);
  const auto& site = PublicConfig::Current();
  if (!captchaId.isEmpty() && site && site->CaptchaSwitch) call.Header("captchaId", captchaId);
  return call.Once();
}

void ResetDefaultHeaders() {
  Globals::ApiSettings().DefaultHeaders.Clear();
  APIService::SetGlobalUserAgent();
}

// The number of the latest login. Only its answer counts: that of an earlier try may come later, and must not
// throw the player out.
int latestLogin = 0;

Task<ApiReply<LoginData>> LogIn(QString path, NameValues fields, QString captchaId) {
  const int login = ++latestLogin;
  try {
    ServiceCall call = BehindCaptcha(path, captchaId);
    for (const auto& [name, value] : fields) call.Form(name, value);
    const auto response = co_await call.PostWithoutEnvelope();
    if (login != latestLogin || (Unasked::IsNow() && PlayerSession::IsPlayerLoggingIn())) co_return nullptr;
    const auto reply = response->Json<ApiResult<LoginData>>();
    if (!reply || !reply->IsSuccess()) co_return reply;
    // A reply without data is a login, too: it has a session, and the push channel asks for its token by
    // itself.
    if (!reply->Data) reply->Data = LoginData();
    // Until the profile comes, only the name tells whether the same player is back, and some replies lack it.
    if (reply->Data->Username.isEmpty()) reply->Data->Username = fields.Value("username");
    if (const QString sid = response->Headers.Value("SID"); !sid.isEmpty())
      PlayerSession::LogIn(sid, reply->Data->Username);
    PlayerSession::SetPushToken(reply->Data->WsToken);
    co_return reply;
  } catch (...) {
    Console::Warning(DescribeError(std::current_exception()));
  }
  co_return nullptr;
}

void ForgetLogin(const PlayerSession::Ticket& session) {
  // A late answer must not end the login that has begun since.
  if (!session.IsCurrent() && PlayerSession::IsLogin()) return;
  ResetDefaultHeaders();
  PlayerSession::LogOut();
}

// Puts the name that a verification code was sent to into the request. With a code by mail and one by SMS,
// the mail's counts.
template <class Model>
void NameWhatTheCodeConfirms(Model& model, const QString& name) {
  if (model.SmsVerificationCode.isEmpty() && model.MailVerificationCode.isEmpty()) return;
  model.ValidateSignup = name;
  model.VerificationType = model.MailVerificationCode.isEmpty() ? "phone" : "mail";
}

}  // namespace

Task<ApiReply<LoginData>> NormalLogin(const QString& username, const QString& password,
                                      const QString& captcha, const QString& randomKey,
                                      const QString& captchaId) {
  NameValues fields;
  fields.Set("username", username);
  fields.Set("password", password);
  if (!captcha.isEmpty()) fields.Set("captcha", captcha);
  if (!randomKey.isEmpty()) fields.Set("randomKey", randomKey);
  return Login(fields, captchaId);
}

Task<ApiReply<LoginData>> Login(const NameValues& fields, const QString& captchaId) {
  NameValues& headers = Globals::ApiSettings().DefaultHeaders;
  const QString session = headers.Value("SID");
  ResetDefaultHeaders();
  auto login = LogIn(ApiPaths::Login, fields, captchaId);
  // The login's request goes without a session, but a guest who becomes a member keeps his until he is logged
  // in.
  if (PlayerSession::IsLogin()) headers.Set("SID", session);
  return login;
}

Task<ApiReply<LoginData>> ThirdLogin(const QString& accessToken, const QString& tokenVendor,
                                     const QString& captchaId) {
  NameValues fields;
  fields.Set("accessToken", accessToken);
  fields.Set("tokenVendor", tokenVendor);
  return LogIn(ApiPaths::ThirdpartyLogin, fields, captchaId);
}

bool RefusesCredentials(const ApiReply<LoginData>& reply) {
  return reply && !reply->Code.isEmpty() && !reply->IsSuccess() && reply->Code != u"403" &&
         reply->Code != u"429";
}

Task<ApiReply<bool>> ThirdCheck(const QString& accessToken, const QString& tokenVendor) {
  return ServiceCall(ApiPaths::ThirdpartyCheck)
      .MayGiveNone()
      .Post<bool>(ThirdCheckModel{accessToken, tokenVendor});
}

Task<ApiReply<SystemAccountIndexData>> GetSystemAccountIndexAsync() {
  const PlayerSession::Ticket session;
  const auto reply = co_await ServiceCall(ApiPaths::GetSystemAccountIndexUrl)
                         .AsForm()
                         .FailsWith("apiOperation error ")
                         .Get<SystemAccountIndexData>();
  if (session.IsCurrent() && reply && reply->Data) PlayerSession::SetPushToken(reply->Data->WSToken);
  co_return reply;
}

Task<ApiReply<JsonValue>> Logout() {
  const PlayerSession::Ticket session;
  if (PlayerSession::IsLogin()) PendingLogout::Begin();
  ApiReply<JsonValue> reply;
  try {
    reply = co_await ServiceCall(ApiPaths::Logout).Once().Post<JsonValue>();
  } catch (...) {
    ForgetLogin(session);
    throw;
  }
  ForgetLogin(session);
  co_return reply;
}

Task<ApiReply<bool>> Register(const QString& username, const QString& password, const QString& accessToken,
                              const QString& tokenVendor, const QString& c, const QString& v,
                              const QString& smsVerificationCode, const QString& mailVerificationCode,
                              const QString& registrationType, const QString& captchaId) {
  RegisterModel model{
      username,         password, accessToken, tokenVendor, c, v, smsVerificationCode, mailVerificationCode,
      registrationType, {},       {}};
  NameWhatTheCodeConfirms(model, username);
  return BehindCaptcha(ApiPaths::Register, captchaId).Post<bool>(model);
}

Task<ApiReply<bool>> GuestRegister(const QString& c, const QString& v) {
  return ChangingProfile(
      ToldByCode(Proof(ApiPaths::GuestRegister).Post<bool>(GuestRegisterModel{GuestName(), c, v})));
}

Task<ApiReply<bool>> GuestToFormal(const QString& phone, const QString& password,
                                   const QString& smsVerificationCode, const QString& mailVerificationCode,
                                   const QString& registrationType, const QString& validateSignup,
                                   const QString& verificationType, const QString& captchaId) {
  UserPlayerGuestToFormalModel model{phone,
                                     password,
                                     smsVerificationCode,
                                     mailVerificationCode,
                                     registrationType,
                                     validateSignup,
                                     verificationType,
                                     {}};
  NameWhatTheCodeConfirms(model, phone);
  if (!mailVerificationCode.isEmpty()) model.Username = phone;
  return ChangingProfile(BehindCaptcha(ApiPaths::GuestToFormal, captchaId).Post<bool>(model));
}

QString GuestName() {
  return "U" + DeviceUtils::GetDeviceIdMD5Hash();
}

Task<ApiReply<IsShowGuestLoginData>> IsShowGuestLoginAsync() {
  return ServiceCall(ApiPaths::IsShowGuestLogin)
      .Query("hashDeviceNo", GuestName())
      .AsForm()
      .KeptWhateverItSays(IsShowGuestLoginCacheKey)
      .Get<IsShowGuestLoginData>();
}

Task<ApiReply<PlayerInfoData>> GetPlayerInfo() {
  return ServiceCall(ApiPaths::GetPlayerInfo).Kept(PlayerInfoCacheKey).Get<PlayerInfoData>();
}

Task<ApiReply<AmountInfo>> GetAmountInfo() {
  return ServiceCall(ApiPaths::GetAmountInfo).Kept(AmountInfoCacheKey).Get<AmountInfo>();
}

Task<ApiReply<bool>> EditProfileAsync(const QString& id, const QString& nickname,
                                      const QString& profileIcon) {
  return ChangingProfile(
      Proof(ApiPaths::EditProfileUrl).Post<bool>(EditNameModel{id, nickname, {}, {}, {}, profileIcon}));
}

Task<ApiReply<bool>> SaveNickname(const QString& nickname, const QString& userId) {
  return ChangingProfile(
      Proof(ApiPaths::SaveNickname).Post<bool>(EditNameModel{{}, nickname, userId, {}, {}, {}}));
}

Task<ApiReply<QStringList>> GetProfileIconPathAsync() {
  return ServiceCall(ApiPaths::GetProfileIconPathUrl)
      .AsForm()
      .FailsWith("apiOperation error ")
      .MayGiveNone()
      .Get<QStringList>();
}

Task<ApiReply<CaptchaConfigData>> GetCaptchaConfigAsync() {
  return ServiceCall(ApiPaths::GetCaptchaConfigUrl).AsForm().NeedsSuccess().Get<CaptchaConfigData>();
}

Task<ApiReply<VerificationInitialData>> GetCaptchaAsync() {
  return ServiceCall(ApiPaths::GetCaptchaUrl).NeedsSuccess().Post<VerificationInitialData>();
}

Task<ApiReply<bool>> CheckCaptchaAsync(const CheckCaptchaTrack& data) {
  return ServiceCall(ApiPaths::CheckCaptchaUrl).Once().NeedsSuccess().Post<bool>(data);
}

Task<ApiReply<bool>> CheckCaptchaAsync(const CaptchaDigitData& data) {
  return ServiceCall(ApiPaths::CheckCaptchaUrl).Once().NeedsSuccess().Post<bool>(data);
}

Task<ApiReply<SendSmsVerifyCodeModelData>> SendWithdrawSmsVerifyCode(const QString& phoneNumber,
                                                                     const QString& countryCode) {
  return SendSms(ApiPaths::SendSmsVerifyCode, phoneNumber, countryCode);
}
Task<ApiReply<SendSmsVerifyCodeModelData>> SendSmsVerifyCode(const QString& phoneNumber,
                                                             const QString& countryCode) {
  return SendSms(ApiPaths::SendSmsVerifyCode, phoneNumber, countryCode);
}
Task<ApiReply<SendSmsVerifyCodeModelData>> SendRegisterSmsVerifyCode(const QString& phoneNumber,
                                                                     const QString& countryCode) {
  return SendSms(ApiPaths::SendRegisterSmsVerifyCode, phoneNumber, countryCode);
}
Task<ApiReply<SendSmsVerifyCodeModelData>> SendSecurityCenterVerifyCode(const QString& phoneNumber,
                                                                        const QString& countryCode) {
  return SendSms(ApiPaths::SendSecurityCenterVerifyCode, phoneNumber, countryCode);
}
Task<ApiReply<SendSmsVerifyCodeModelData>> SendActivityVerifyCode(const QString& phoneNumber,
                                                                  const QString& countryCode) {
  return SendSms(ApiPaths::SendActivityVerifyCode, phoneNumber, countryCode);
}
Task<ApiReply<SendSmsVerifyCodeModelData>> SendGuestUpgradeSmsVerifyCode(const QString& phoneNumber,
                                                                         const QString& countryCode) {
  return SendSms(ApiPaths::SendGuestUpgradeSmsVerifyCode, phoneNumber, countryCode);
}

Task<ApiReply<bool>> SendMailVerifyCode(const QString& email) {
  return SendMail(ApiPaths::SendMailVerifyCodeUrl, email);
}
Task<ApiReply<bool>> SendRegisterMailVerifyCode(const QString& email) {
  return SendMail(ApiPaths::SendRegisterMailVerifyCodeUrl, email);
}
Task<ApiReply<bool>> SendGuestUpgradeMailVerifyCode(const QString& email) {
  return SendMail(ApiPaths::SendGuestUpgradeMailVerifyCode, email);
}

Task<ApiReply<bool>> VerifyPlayerPhone(const QString& phoneNumber, const QString& smsVerificationCode) {
  return ChangingProfile(Proof(ApiPaths::VerifyPlayerPhoneUrl)
                             .Post<bool>(UserPlayerVerifyPhoneModel{phoneNumber, smsVerificationCode}));
}

Task<ApiReply<bool>> ResetPassword(const QString& phone, const QString& newPassword,
                                   const QString& confirmNewPassword, const QString& smsVerificationCode) {
  return ToldByCode(
      Proof(ApiPaths::ResetPassword)
          .Post<bool>(ResetPasswordModel{phone, newPassword, confirmNewPassword, smsVerificationCode}));
}

Task<ApiReply<bool>> MailResetPassword(const QString& newPassword, const QString& confirmNewPassword) {
  return ToldByCode(Proof(ApiPaths::ResetPasswordForMailUrl)
                        .Post<bool>(ResetPasswordModel{{}, newPassword, confirmNewPassword, {}}));
}

Task<ApiReply<bool>> ChangePasswordAsync(const QString& oldPassword, const QString& newPassword,
                                         const QString& confirmNewPassword) {
  return ChangingProfile(
      Proof(ApiPaths::ChangePasswordUrl)
          .Post<bool>(ChangePlayerPasswordModel{oldPassword, newPassword, confirmNewPassword}));
}

}  // namespace AccountService
