#pragma once

// The player's account: who he is, what he has, and how he proves it.

#include "core/api/ApiResult.h"
#include "core/api/NameValues.h"
#include "engine/Event.h"
#include "engine/Task.h"
#include "services/account/AccountModels.h"
#include "services/account/PlayerModels.h"

namespace AccountService {

inline const QString AmountInfoCacheKey = QStringLiteral("cache:AmountInfo");
inline const QString PlayerInfoCacheKey = QStringLiteral("cache:PlayerInfo");
inline const QString CashVoucherConfigCacheKey = QStringLiteral("cache:CashVoucherConfig");
inline const QString IsShowGuestLoginCacheKey = QStringLiteral("cache:IsShowGuestLogin");

// These three log the player in. A success begins his session. A login without an answer is logged and gives
// null.
Task<ApiReply<LoginData>> NormalLogin(const QString& username, const QString& password,
                                      const QString& captcha = {}, const QString& randomKey = {},
                                      const QString& captchaId = {});
Task<ApiReply<LoginData>> Login(const NameValues& fields, const QString& captchaId = {});
Task<ApiReply<LoginData>> ThirdLogin(const QString& accessToken, const QString& tokenVendor,
                                     const QString& captchaId = {});
// Whether the reply to a login refuses the credentials. A firewall or a limit on logins turns away whoever
// comes, and says nothing of his account.
bool RefusesCredentials(const ApiReply<LoginData>& reply);
// Whether an account is linked to this third-party login.
Task<ApiReply<bool>> ThirdCheck(const QString& accessToken, const QString& tokenVendor);
// Fetches the push token of a session that was handed over.
Task<ApiReply<SystemAccountIndexData>> GetSystemAccountIndexAsync();
// Ends the session on this device whatever the server says.
Task<ApiReply<JsonValue>> Logout();
// Raised when a logout has ended a third-party login, so that its provider signs out, too.
inline Event<> ThirdLoginEnded;

// These three register a player, but don't log him in. `c` is the referrer's code, `v` the build's promotion
// code.
Task<ApiReply<bool>> Register(const QString& username, const QString& password, const QString& accessToken,
                              const QString& tokenVendor, const QString& c, const QString& v,
                              const QString& smsVerificationCode, const QString& mailVerificationCode,
                              const QString& registrationType, const QString& captchaId);
Task<ApiReply<bool>> GuestRegister(const QString& c, const QString& v);
// Makes the guest a member. With a mail code, `phone` is the mail address.
Task<ApiReply<bool>> GuestToFormal(const QString& phone, const QString& password,
                                   const QString& smsVerificationCode, const QString& mailVerificationCode,
                                   const QString& registrationType, const QString& validateSignup,
                                   const QString& verificationType, const QString& captchaId);
// The user name of this device's guest account.
QString GuestName();
// Whether the site offers this device to play as a guest.
Task<ApiReply<IsShowGuestLoginData>> IsShowGuestLoginAsync();

Task<ApiReply<PlayerInfoData>> GetPlayerInfo();
Task<ApiReply<AmountInfo>> GetAmountInfo();
Task<ApiReply<bool>> EditProfileAsync(const QString& id, const QString& nickname, const QString& profileIcon);
// Nothing in the client calls it.
Task<ApiReply<bool>> SaveNickname(const QString& nickname, const QString& userId);
// The avatars to choose from.
Task<ApiReply<QStringList>> GetProfileIconPathAsync();

// For the captcha's calls a refusal is an error with the server's message.
Task<ApiReply<CaptchaConfigData>> GetCaptchaConfigAsync();
Task<ApiReply<VerificationInitialData>> GetCaptchaAsync();
Task<ApiReply<bool>> CheckCaptchaAsync(const CheckCaptchaTrack& data);
Task<ApiReply<bool>> CheckCaptchaAsync(const CaptchaDigitData& data);

// For all calls below a refusal is a result, and a body that is no envelope gives null.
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
