#pragma once

// SmsCaptchaManager keeps until when no new verification code may be asked for, per account and kind of code.
// It keeps that in a file, so that closing a window or the application doesn't end the wait.

#include <QString>
#include <optional>
#include <vector>

#include "core/json/Json.h"

// The numbers are stored in the file, so they must not change.
enum class SmsCaptchaType : int32_t {
  Withdraw_SmsVerifyCode = 0,
  Generally_SmsVerifyCode = 1,
  Register_SmsVerifyCode = 2,
  SecurityCenter_SmsVerifyCode = 3,
  Activity_SmsVerifyCode = 4,
  GuestUpgrade_SmsVerifyCode = 5,
  Generally_MailVerifyCode = 6,
  Register_MailVerifyCode = 7,
  GuestUpgrade_MailVerifyCode = 8,
};

namespace SmsCaptchaManager {

struct SmsCaptchaInfo {
  QString Username;
  int32_t Type = 0;
  int64_t Expiration = 0;  // in ticks of LocalTime

  static constexpr auto Fields() {
    return std::tuple(Field("Username", &SmsCaptchaInfo::Username), Field("Type", &SmsCaptchaInfo::Type),
                      Field("Expiration", &SmsCaptchaInfo::Expiration));
  }
};

struct SmsCaptchaList {
  std::vector<SmsCaptchaInfo> SmsCaptchas;  // the most recent first

  static constexpr auto Fields() { return std::tuple(Field("SmsCaptchas", &SmsCaptchaList::SmsCaptchas)); }
};

// Empty when the file is missing or unreadable.
SmsCaptchaList LoadSmsCaptchas();
void SaveSmsCaptchas(const SmsCaptchaList& list);

void UseSmsCaptcha(const QString& username, SmsCaptchaType type, int64_t expiration);
void DeleteSmsCaptcha(const QString& username, SmsCaptchaType type);
// The entry of that account and kind, even if its wait is over.
std::optional<SmsCaptchaInfo> GetSmsCaptcha(const QString& username, SmsCaptchaType type);

}  // namespace SmsCaptchaManager
