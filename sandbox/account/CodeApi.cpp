// Makes the codes that a player gets by SMS or mail. None is sent: the sandbox prints it.

#include <cstdio>

#include "account/Proofs.h"
#include "platform/Area.h"

namespace {

struct CodeRequest {
  QString PhoneNumber;
  QString Email;
  static constexpr auto Fields() {
    return std::tuple(Field("phoneNumber", &CodeRequest::PhoneNumber), Field("email", &CodeRequest::Email));
  }
};

void Send(Platform& platform, const QString& receiver) {
  std::printf("code for %s: %s\n", qPrintable(receiver),
              qPrintable(platform.State<SentCodes>().Send(receiver)));
  std::fflush(stdout);
}

}  // namespace

SANDBOX_AREA(CodeApi) {
  for (const char* path :
       {"sendSmsVerifyCode.html", "sendRegisterSmsVerifyCode.html", "sendSecurityCenterVerifyCode",
        "sendActivityVerifyCode", "sendWithdrawValidVerifyCode", "sendGuestUpgradeSmsVerifyCode"})
    router.Post(QStringLiteral("/player-api/") + path, [&](const HttpRequest& request) {
      const QString phone = Json::Read<CodeRequest>(request.Body).PhoneNumber;
      if (phone.isEmpty()) return Refusal("Enter a phone number");
      Send(platform, phone);
      return Success(JsonValue::Object({{"sendSuccess", true},
                                        {"countLimitEnabled", true},
                                        {"smsLimitType", "DAILY"},
                                        {"remainingCount", 9}}));
    });

  for (const char* path :
       {"sendMailVerifyCode", "sendRegisterMailVerifyCode", "sendGuestUpgradeMailVerifyCode"})
    router.Post(QStringLiteral("/player-api/") + path, [&](const HttpRequest& request) {
      const QString mail = Json::Read<CodeRequest>(request.Body).Email;
      if (!mail.contains('@')) return Refusal("Enter a mail address");
      Send(platform, mail);
      const QByteArray device = request.Headers.Get("deviceNo");
      if (request.Path.endsWith("/sendMailVerifyCode") && !device.isEmpty())
        platform.State<MailResets>().ByDevice[device] = mail;
      return Success(true);
    });

  router.Control("GET", "code", [&](const JsonValue& order) {
    return JsonValue::Object({{"code", platform.State<SentCodes>().Last(order["to"].ToText())}});
  });
}
