#include "services/account/AccountService.h"

#include "core/api/ApiPaths.h"
#include "core/common/DeviceUtils.h"
#include "services/ServiceCall.h"

namespace AccountService {
namespace {

// Sends a code, uses one up or changes a password.
ServiceCall Proof(const QString& path) {
  return ServiceCall(path).Once().MayGiveNone();
}

Task<ApiReply<SendSmsVerifyCodeModelData>> SendSms(const QString& path, const QString& phoneNumber,
                                                   const QString& countryCode) {
  return Proof(path).Post<SendSmsVerifyCodeModelData>(SendSmsVerifyCodeModel{phoneNumber, countryCode});
}

Task<ApiReply<bool>> SendMail(const QString& path, const QString& email) {
  return Proof(path).Post<bool>(SendMailVerifyCodeModel{email});
}

}  // namespace

void ClearCaches() {
  auto& cache = CacheFactory::GetInstance(CacheProvider::Memory);
  for (const auto& key :
       {AmountInfoCacheKey, PlayerInfoCacheKey, CashVoucherConfigCacheKey, IsShowGuestLoginCacheKey}) {
    cache.RemoveCache(key);
  }
}

Task<ApiReply<PlayerInfoData>> GetPlayerInfo() {
  return ServiceCall(ApiPaths::GetPlayerInfo).Kept(PlayerInfoCacheKey).Get<PlayerInfoData>();
}

Task<ApiReply<AmountInfo>> GetAmountInfo() {
  return ServiceCall(ApiPaths::GetAmountInfo).Kept(AmountInfoCacheKey).Get<AmountInfo>();
}

Task<ApiReply<IsShowGuestLoginData>> IsShowGuestLoginAsync() {
  return ServiceCall(ApiPaths::IsShowGuestLogin)
      .Query("hashDeviceNo", QString("U" + DeviceUtils::GetDeviceIdMD5Hash()))
      .KeptWhateverItSays(IsShowGuestLoginCacheKey)
      .Get<IsShowGuestLoginData>();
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
  return Proof(ApiPaths::VerifyPlayerPhoneUrl)
      .Post<bool>(UserPlayerVerifyPhoneModel{phoneNumber, smsVerificationCode});
}

Task<ApiReply<bool>> ResetPassword(const QString& phone, const QString& newPassword,
                                   const QString& confirmNewPassword, const QString& smsVerificationCode) {
  return Proof(ApiPaths::ResetPassword)
      .Post<bool>(ResetPasswordModel{phone, newPassword, confirmNewPassword, smsVerificationCode});
}

Task<ApiReply<bool>> MailResetPassword(const QString& newPassword, const QString& confirmNewPassword) {
  return Proof(ApiPaths::ResetPasswordForMailUrl)
      .Post<bool>(ResetPasswordModel{{}, newPassword, confirmNewPassword, {}});
}

Task<ApiReply<bool>> ChangePasswordAsync(const QString& oldPassword, const QString& newPassword,
                                         const QString& confirmNewPassword) {
  return Proof(ApiPaths::ChangePasswordUrl)
      .Post<bool>(ChangePlayerPasswordModel{oldPassword, newPassword, confirmNewPassword});
}

}  // namespace AccountService
