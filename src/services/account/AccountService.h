#pragma once

// The player's account: who he is, what he has, and how he proves it.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/account/AccountModels.h"
#include "services/account/PlayerModels.h"

namespace AccountService {

inline const QString AmountInfoCacheKey = QStringLiteral("cache:AmountInfo");
inline const QString PlayerInfoCacheKey = QStringLiteral("cache:PlayerInfo");
inline const QString CashVoucherConfigCacheKey = QStringLiteral("cache:CashVoucherConfig");
inline const QString IsShowGuestLoginCacheKey = QStringLiteral("cache:IsShowGuestLogin");

void ClearCaches();

Task<ApiReply<PlayerInfoData>> GetPlayerInfo();
Task<ApiReply<AmountInfo>> GetAmountInfo();
// Whether the site offers this device to play as a guest.
Task<ApiReply<IsShowGuestLoginData>> IsShowGuestLoginAsync();

// A refusal is an error with the server's message.
Task<ApiReply<CaptchaConfigData>> GetCaptchaConfigAsync();
Task<ApiReply<VerificationInitialData>> GetCaptchaAsync();
Task<ApiReply<bool>> CheckCaptchaAsync(const CheckCaptchaTrack& data);
Task<ApiReply<bool>> CheckCaptchaAsync(const CaptchaDigitData& data);

// From here on a refusal is a result, and a body that is no envelope gives none.
Task<ApiReply<SendSmsVerifyCodeModelData>> SendWithdrawSmsVerifyCode(const QString& phoneNumber,
                                                                     const QString& countryCode);
Task<ApiReply<SendSmsVerifyCodeModelData>> SendSmsVerifyCode(const QString& phoneNumber,
                                                             const QString& countryCode);
Task<ApiReply<SendSmsVerifyCodeModelData>> SendRegisterSmsVerifyCode(const QString& phoneNumber,
                                                                     const QString& countryCode);
Task<ApiReply<SendSmsVerifyCodeModelData>> SendSecurityCenterVerifyCode(const QString& phoneNumber,
                                                                        const QString& countryCode);
Task<ApiReply<SendSmsVerifyCodeModelData>> SendActivityVerifyCode(const QString& phoneNumber,
                                                                  const QString& countryCode);
Task<ApiReply<SendSmsVerifyCodeModelData>> SendGuestUpgradeSmsVerifyCode(const QString& phoneNumber,
                                                                         const QString& countryCode);

Task<ApiReply<bool>> SendMailVerifyCode(const QString& email);
Task<ApiReply<bool>> SendRegisterMailVerifyCode(const QString& email);
Task<ApiReply<bool>> SendGuestUpgradeMailVerifyCode(const QString& email);

Task<ApiReply<bool>> VerifyPlayerPhone(const QString& phoneNumber, const QString& smsVerificationCode);
Task<ApiReply<bool>> ResetPassword(const QString& phone, const QString& newPassword,
                                   const QString& confirmNewPassword, const QString& smsVerificationCode);
Task<ApiReply<bool>> MailResetPassword(const QString& newPassword, const QString& confirmNewPassword);
Task<ApiReply<bool>> ChangePasswordAsync(const QString& oldPassword, const QString& newPassword,
                                         const QString& confirmNewPassword);

}  // namespace AccountService
