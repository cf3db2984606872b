// Logs players in by password, as a guest or with the Google test identity, and out again.

#include <QCryptographicHash>

#include "account/Credentials.h"
#include "account/Identity.h"
#include "account/Proofs.h"
#include "platform/Area.h"

namespace {

HttpReply Enter(Platform& platform, Account& account) {
  const QByteArray session = platform.Accounts.Open(account).toUtf8();
  account.State<Identity>().LastLoginAt = PlatformTime::Now();
  HttpReply reply =
      Success(JsonValue::Object({{"username", account.Username}, {"wsToken", account.PushToken}}));
  reply.Headers.Add("SID", session);
  reply.Headers.Add("Set-Cookie", "SESSION=" + session + "; Path=/; HttpOnly");
  return reply;
}

// The device id as request headers carry it: in Base64, with the first character moved to the end.
QByteArray EncodeDeviceId(const QByteArray& id) {
  QByteArray text = id.toBase64(QByteArray::OmitTrailingEquals);
  if (!text.isEmpty()) text = text.mid(1) + text.front();
  return text + QByteArray((4 - text.size() % 4) % 4, '=');
}

struct GuestPasswords {
  bool TakePlain = true;
  bool TakeEncoded = true;
};

// A guest is named after his device; its id, plain or encoded, is the password.
bool IsPassword(const Account& account, const QString& password, const GuestPasswords& guests) {
  if (!account.IsGuest) return !password.isEmpty() && account.Password == password;
  const QByteArray given = password.toUtf8();
  const auto nameOf = [](const QByteArray& encodedId) {
    return "U" + QString::fromLatin1(QCryptographicHash::hash(encodedId, QCryptographicHash::Md5).toHex());
  };
  return (guests.TakeEncoded && account.Username == nameOf(given)) ||
         (guests.TakePlain && account.Username == nameOf(EncodeDeviceId(given)));
}

Account* LinkedAccount(const Platform& platform, const QString& token, const QString& vendor) {
  if (!IsGoogleTestIdentity(token, vendor)) throw Refused("This sign-in is not valid");
  return FindGoogleAccount(platform);
}

}  // namespace

SANDBOX_AREA(LoginApi) {
  router.Get("/player-api/isShowGuestLogin", [&](const HttpRequest& request) {
    const bool isKnown = platform.Accounts.Find(request.Query.queryItemValue("hashDeviceNo")) != nullptr;
    return Success(JsonValue::Object(
        {{"guest", isKnown}, {"showGuestLogin", platform.Site["guestLoginEnabled"].ToBool()}}));
  });

  router.Post("/player-api/passport/login.html", [&](const HttpRequest& request) {
    Account* account = FindByContact(platform, request.Form("username"));
    if (!account || !IsPassword(*account, request.Form("password"), platform.State<GuestPasswords>()))
      return Refusal("Wrong account or password");
    const QString captcha = QString::fromUtf8(request.Headers.Get("captchaId"));
    if (platform.Site["captchaSwitch"].ToBool() && !platform.State<Captchas>().UsePassed(captcha))
      return Refusal("Solve the captcha first");
    return Enter(platform, *account);
  });

  router.Post("/player-api/thirdparty/check", [&](const HttpRequest& request) {
    const auto sent = Json::Read<JsonValue>(request.Body);
    return Success(LinkedAccount(platform, sent["accessToken"].ToText(), sent["tokenVendor"].ToText()) !=
                   nullptr);
  });

  router.Post("/player-api/passport/thirdpart.html", [&](const HttpRequest& request) {
    Account* account = LinkedAccount(platform, request.Form("accessToken"), request.Form("tokenVendor"));
    return account ? Enter(platform, *account) : Refusal("No account is linked to this sign-in");
  });

  router.Get("/player-api/user/account/index", platform.ForPlayer([](Account& account, const HttpRequest&) {
    const JsonValue user = JsonValue::Object({{"id", account.Id},
                                              {"username", account.Username},
                                              {"createTime", account.CreatedAt},
                                              {"enabled", true}});
    return Success(JsonValue::Object({{"wsToken", account.PushToken}, {"sysUser", user}}));
  }));

  router.Post("/player-api/passport/logout.html", [&](const HttpRequest& request) {
    platform.Accounts.Close(request.Session());
    return Success(true);
  });

  router.Control("PUT", "guest-passwords", [&](const JsonValue& order) {
    platform.State<GuestPasswords>() = {order["plain"].ToBool(), order["encoded"].ToBool()};
  });
}
