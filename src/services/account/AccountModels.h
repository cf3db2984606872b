#pragma once

// What registration, login, verification codes, captcha and passwords send and receive.

#include <QString>
#include <vector>

#include "core/common/Ref.h"
#include "core/json/Json.h"

enum class VerificationType {
  Slider,
  Word,
  Digit,
};
template <>
inline constexpr auto EnumTexts<VerificationType> = std::to_array<EnumText<VerificationType>>({
    {VerificationType::Slider, "SLIDER"},
    {VerificationType::Word, "WORD"},
    {VerificationType::Digit, "DIGIT_INPUT"},
});
// An unknown kind counts as Word: this client can answer neither.
template <>
inline constexpr VerificationType EnumFallback<VerificationType> = VerificationType::Word;

enum class SmsLimitType {
  Daily,
  Monthly,
  Forever,
};
template <>
inline constexpr auto EnumTexts<SmsLimitType> = std::to_array<EnumText<SmsLimitType>>({
    {SmsLimitType::Daily, "DAILY"},
    {SmsLimitType::Monthly, "MONTHLY"},
    {SmsLimitType::Forever, "FOREVER"},
});

struct RegisterModel {
  QString Username;
  QString Password;
  QString AccessToken;
  QString TokenVendor;
  QString C;
  QString V;
  QString SmsVerificationCode;
  QString MailVerificationCode;
  QString RegistrationType;
  QString ValidateSignup;
  QString VerificationType;

  static constexpr auto Fields() {
    return std::tuple(
        Field("username", &RegisterModel::Username), Field("password", &RegisterModel::Password),
        Field("accessToken", &RegisterModel::AccessToken), Field("tokenVendor", &RegisterModel::TokenVendor),
        Field("c", &RegisterModel::C), Field("v", &RegisterModel::V),
        Field("smsVerificationCode", &RegisterModel::SmsVerificationCode),
        Field("mailVerificationCode", &RegisterModel::MailVerificationCode),
        Field("registrationType", &RegisterModel::RegistrationType),
        Field("validateSignup", &RegisterModel::ValidateSignup),
        Field("verificationType", &RegisterModel::VerificationType));
  }
};

struct GuestRegisterModel {
  QString HashDeviceNo;
  QString C;
  QString V;

  static constexpr auto Fields() {
    return std::tuple(Field("hashDeviceNo", &GuestRegisterModel::HashDeviceNo),
                      Field("c", &GuestRegisterModel::C), Field("v", &GuestRegisterModel::V));
  }
};

struct UserPlayerGuestToFormalModel {
  QString Phone;
  QString Password;
  QString SmsVerificationCode;
  QString MailVerificationCode;
  QString RegistrationType;
  QString ValidateSignup;
  QString VerificationType;
  QString Username;

  static constexpr auto Fields() {
    return std::tuple(Field("phone", &UserPlayerGuestToFormalModel::Phone),
                      Field("password", &UserPlayerGuestToFormalModel::Password),
                      Field("smsVerificationCode", &UserPlayerGuestToFormalModel::SmsVerificationCode),
                      Field("mailVerificationCode", &UserPlayerGuestToFormalModel::MailVerificationCode),
                      Field("registrationType", &UserPlayerGuestToFormalModel::RegistrationType),
                      Field("validateSignup", &UserPlayerGuestToFormalModel::ValidateSignup),
                      Field("verificationType", &UserPlayerGuestToFormalModel::VerificationType),
                      Field("username", &UserPlayerGuestToFormalModel::Username));
  }
};

struct LoginData {
  QString Username;
  QString WsToken;

  static constexpr auto Fields() {
    return std::tuple(Field("username", &LoginData::Username), Field("wsToken", &LoginData::WsToken));
  }
};

struct ThirdCheckModel {
  QString AccessToken;
  QString TokenVendor;

  static constexpr auto Fields() {
    return std::tuple(Field("accessToken", &ThirdCheckModel::AccessToken),
                      Field("tokenVendor", &ThirdCheckModel::TokenVendor));
  }
};

struct SendSmsVerifyCodeModel {
  QString phoneNumber;
  QString countryCode;

  static constexpr auto Fields() {
    return std::tuple(Field("phoneNumber", &SendSmsVerifyCodeModel::phoneNumber),
                      Field("countryCode", &SendSmsVerifyCodeModel::countryCode));
  }
};

struct SendMailVerifyCodeModel {
  QString email;

  static constexpr auto Fields() { return std::tuple(Field("email", &SendMailVerifyCodeModel::email)); }
};

struct UserPlayerVerifyPhoneModel {
  QString phoneNumber;
  QString smsVerificationCode;

  static constexpr auto Fields() {
    return std::tuple(Field("phoneNumber", &UserPlayerVerifyPhoneModel::phoneNumber),
                      Field("smsVerificationCode", &UserPlayerVerifyPhoneModel::smsVerificationCode));
  }
};

struct SendSmsVerifyCodeModelData {
  bool sendSuccess = false;
  bool countLimitEnabled = false;
  SmsLimitType smsLimitType{};
  Decimal remainingCount;

  static constexpr auto Fields() {
    return AllSkipNull(
        Field("sendSuccess", &SendSmsVerifyCodeModelData::sendSuccess),
        Field("countLimitEnabled", &SendSmsVerifyCodeModelData::countLimitEnabled),
        // With an unknown type of limit the notice names no period.
        Field("smsLimitType", &SendSmsVerifyCodeModelData::smsLimitType, Fallback(SmsLimitType::Forever)),
        Field("remainingCount", &SendSmsVerifyCodeModelData::remainingCount));
  }
};

struct ResetPasswordModel {
  QString Username;
  QString NewPassword;
  QString ConfirmNewPassword;
  QString SmsVerificationCode;

  static constexpr auto Fields() {
    return std::tuple(Field("username", &ResetPasswordModel::Username),
                      Field("newPassword", &ResetPasswordModel::NewPassword),
                      Field("confirmNewPassword", &ResetPasswordModel::ConfirmNewPassword),
                      Field("smsVerificationCode", &ResetPasswordModel::SmsVerificationCode));
  }
};

struct ResetPasswordData {
  QString ConfirmNewPassword;
  QString SmsVerificationCode;
  QString OldPassword;
  QString NewPassword;
  QString Username;

  static constexpr auto Fields() {
    return std::tuple(Field("confirmNewPassword", &ResetPasswordData::ConfirmNewPassword),
                      Field("smsVerificationCode", &ResetPasswordData::SmsVerificationCode),
                      Field("oldPassword", &ResetPasswordData::OldPassword),
                      Field("newPassword", &ResetPasswordData::NewPassword),
                      Field("username", &ResetPasswordData::Username));
  }
};

struct ChangePlayerPasswordModel {
  QString oldPassword;
  QString newPassword;
  QString confirmNewPassword;

  static constexpr auto Fields() {
    return std::tuple(Field("oldPassword", &ChangePlayerPasswordModel::oldPassword),
                      Field("newPassword", &ChangePlayerPasswordModel::newPassword),
                      Field("confirmNewPassword", &ChangePlayerPasswordModel::confirmNewPassword));
  }
};

struct EditNameModel {
  QString id;
  QString nickname;
  QString userId;
  QString phone;
  QString email;
  QString profileIcon;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &EditNameModel::id), Field("nickname", &EditNameModel::nickname),
                      Field("userId", &EditNameModel::userId), Field("phone", &EditNameModel::phone),
                      Field("email", &EditNameModel::email),
                      Field("profileIcon", &EditNameModel::profileIcon));
  }
};

struct CaptchaConfigData {
  bool IsCaptchaSwitch = false;
  VerificationType CaptchaType{};

  static constexpr auto Fields() {
    return std::tuple(Field("captchaSwitch", &CaptchaConfigData::IsCaptchaSwitch),
                      Field("captchaType", &CaptchaConfigData::CaptchaType));
  }
};

struct CaptchaData {
  VerificationType Type{};
  QString BackgroundImage;
  QString SliderImage;
  float BgImageWidth = 0;
  float BgImageHeight = 0;
  float SliderImageWidth = 0;
  float SliderImageHeight = 0;
  JsonValue Data;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("type", &CaptchaData::Type), Field("backgroundImage", &CaptchaData::BackgroundImage),
        Field("sliderImage", &CaptchaData::SliderImage), Field("bgImageWidth", &CaptchaData::BgImageWidth),
        Field("bgImageHeight", &CaptchaData::BgImageHeight),
        Field("sliderImageWidth", &CaptchaData::SliderImageWidth),
        Field("sliderImageHeight", &CaptchaData::SliderImageHeight), Field("data", &CaptchaData::Data));
  }
};

struct VerificationInitialData {
  QString Id;
  Ref<::CaptchaData> CaptchaData;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &VerificationInitialData::Id),
                      Field("captcha", &VerificationInitialData::CaptchaData));
  }
};

// What a captcha popup reports: passed or not needed, and the id to log in or register with.
struct CheckVerificationData {
  bool IsSuccess = false;
  QString Id;
};

// One point of the drag that answers a slider captcha, in pixels and milliseconds from its start.
struct CaptchaTrackData {
  int32_t x = 0;
  int32_t y = 0;
  int64_t t = 0;
  QString type;

  static constexpr auto Fields() {
    return std::tuple(Field("x", &CaptchaTrackData::x), Field("y", &CaptchaTrackData::y),
                      Field("t", &CaptchaTrackData::t), Field("type", &CaptchaTrackData::type));
  }
};

struct CheckCaptchaTrack {
  QString id;
  int32_t bgImageWidth = 0;
  int32_t bgImageHeight = 0;
  int32_t templateImageWidth = 0;
  int32_t templateImageHeight = 0;
  QString startSlidingTime;
  QString endSlidingTime;
  std::vector<CaptchaTrackData> trackList;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &CheckCaptchaTrack::id),
                      Field("bgImageWidth", &CheckCaptchaTrack::bgImageWidth),
                      Field("bgImageHeight", &CheckCaptchaTrack::bgImageHeight),
                      Field("templateImageWidth", &CheckCaptchaTrack::templateImageWidth),
                      Field("templateImageHeight", &CheckCaptchaTrack::templateImageHeight),
                      Field("startSlidingTime", &CheckCaptchaTrack::startSlidingTime),
                      Field("endSlidingTime", &CheckCaptchaTrack::endSlidingTime),
                      Field("trackList", &CheckCaptchaTrack::trackList));
  }
};

struct CaptchaDigitData {
  QString id;
  QString data;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &CaptchaDigitData::id), Field("data", &CaptchaDigitData::data));
  }
};

// Whether the server knows a guest account of this device, and whether the site offers to play as a guest.
struct IsShowGuestLoginData {
  bool guest = false;
  bool showGuestLogin = false;

  static constexpr auto Fields() {
    return AllSkipNull(Field("guest", &IsShowGuestLoginData::guest),
                       Field("showGuestLogin", &IsShowGuestLoginData::showGuestLogin));
  }
};
