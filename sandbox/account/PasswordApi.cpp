// Resets a password with a code, or changes it when the player knows the old one.

#include "account/Credentials.h"
#include "account/Identity.h"
#include "account/Proofs.h"
#include "platform/Area.h"

namespace {

QString NewPasswordOf(const JsonValue& sent) {
  const QString password = sent["newPassword"].ToText();
  RequirePassword(password);
  if (password != sent["confirmNewPassword"].ToText()) throw Refused("The two passwords differ");
  return password;
}

HttpReply SetPassword(Account* account, const QString& password) {
  if (!account || account->IsGuest) return Refusal("There is no such account");
  account->Password = password;
  account->State<Identity>().NeedsNewPassword = false;
  return Success(true);
}

}  // namespace

SANDBOX_AREA(PasswordApi) {
  router.Post("/player-api/resetPassword", [&](const HttpRequest& request) {
    const auto sent = Json::Read<JsonValue>(request.Body);
    const QString phone = sent["username"].ToText();
    const QString password = NewPasswordOf(sent);
    RequireCode(platform, phone, sent["smsVerificationCode"].ToText());
    return SetPassword(FindByContact(platform, phone), password);
  });

  // The request names neither account nor code, so they are those of the code that this device ordered last.
  router.Post("/player-api/resetPasswordForMail", [&](const HttpRequest& request) {
    const QString password = NewPasswordOf(Json::Read<JsonValue>(request.Body));
    const QString mail = platform.State<MailResets>().ByDevice.take(request.Headers.Get("deviceNo"));
    RequireCode(platform, mail, platform.State<SentCodes>().Last(mail));
    return SetPassword(FindByContact(platform, mail), password);
  });

  router.Post("/player-api/changePassword",
              platform.ForPlayer([](Account& account, const HttpRequest& request) {
                const auto sent = Json::Read<JsonValue>(request.Body);
                if (sent["oldPassword"].ToText() != account.Password)
                  return Refusal("The old password is wrong");
                return SetPassword(&account, NewPasswordOf(sent));
              }));

  router.Control("POST", "ask-new-password", [&](const JsonValue& order) {
    platform.Named(order).State<Identity>().NeedsNewPassword = true;
  });
}
