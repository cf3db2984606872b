// Accounts as far as a silent start needs them: guest, login, who am I, logout.
#include "account/Proofs.h"
#include "platform/Area.h"

#include <QCryptographicHash>

namespace {

// The body of guestRegister. Fields ties the JSON name to the member for Json::Read.
struct GuestRequest {
  QString HashDeviceNo;
  static constexpr auto Fields() { return std::tuple(Field("hashDeviceNo", &GuestRequest::HashDeviceNo)); }
};

// Opens a session and hands it out twice, as the header SID and as a cookie. The logout handler
// below looks for it in the SID header.
HttpReply Enter(Platform& platform, Account& account) {
  const QByteArray session = platform.Accounts.Open(account).toUtf8();
  HttpReply reply =
      Success(JsonValue::Object({{"username", account.Username}, {"wsToken", account.PushToken}}));
  reply.Headers.Add("SID", session);
  reply.Headers.Add("Set-Cookie", "SESSION=" + session + "; Path=/; HttpOnly");
  return reply;
}

// Headers carry a device id in Base64 with its first character moved to the end.
QByteArray EncodeDeviceId(const QByteArray& id) {
  // The padding is left out before the move and added again after it, so that the equals signs
  // stay at the end. The id "ab" gives "YWI", then "WIY", then "WIY="; "abc" gives "WJjY", whose
  // length is already a multiple of four.
  QByteArray text = id.toBase64(QByteArray::OmitTrailingEquals);
  if (!text.isEmpty()) text = text.mid(1) + text.front();
  return text + QByteArray((4 - text.size() % 4) % 4, '=');
}

// A guest is named after his device; its id, plain or encoded, is the password.
bool IsPassword(const Account& account, const QString& password) {
  if (!account.IsGuest) return account.Password == password;
  // The name is "U" and the MD5 of the encoded id in hexadecimal digits. The given text is hashed
  // as it is, in case it is encoded already, and once more after encoding, in case it is plain;
  // one match is enough.
  const QByteArray given = password.toUtf8();
  const auto nameOf = [](const QByteArray& encodedId) {
    return "U" + QString::fromLatin1(QCryptographicHash::hash(encodedId, QCryptographicHash::Md5).toHex());
  };
  return account.Username == nameOf(given) || account.Username == nameOf(EncodeDeviceId(given));
}

// Id and uid are the same number, and all three amounts are the one balance that an account has
// here. A null phone or e-mail goes out as an empty string.
JsonValue PlayerRecord(const Account& account) {
  return JsonValue::Object({{"Id", account.Id},
                            {"uid", account.Id},
                            {"phoneCode", "91"},
                            {"username", account.Username},
                            {"nickname", account.Nickname},
                            {"createTime", account.CreatedAt},
                            {"totalAssets", account.Balance()},
                            {"walletBalance", account.Balance()},
                            {"canWithdrawAmount", account.Balance()},
                            {"status", "1"},
                            {"vipId", "1"},
                            {"vipName", "VIP 1"},
                            {"registCode", account.ReferralCode()},
                            {"defaultCurrency", "INR"},
                            {"phone", account.Phone.isNull() ? "" : account.Phone},
                            {"email", account.Email.isNull() ? "" : account.Email},
                            {"profileIcon", account.Avatar},
                            {"isGuestPlayer", account.IsGuest},
                            {"isFromGuest", account.IsGuest}});
}

// Puts the whole balance in the platform's wallet; the game wallet, the bonuses and the
// recommended wallet are fixed at zero.
JsonValue Balances(const Account& account) {
  return JsonValue::Object(
      {{"freezeBonus", 0},
       {"usableCurrency", 0},
       {"availableTotal", account.Balance()},
       {"availableBalanceResult", JsonValue::Object({{"playerId", account.Id},
                                                     {"balance", account.Balance()},
                                                     {"platformWalletBalance", account.Balance()},
                                                     {"gameWalletBalance", 0},
                                                     {"canWithdrawAmount", account.Balance()}})},
       {"recommendWallet", JsonValue::Object({{"amount", 0}, {"bonusMultiple", 0}})}});
}

JsonValue SystemRecord(const Account& account) {
  return JsonValue::Object(
      {{"wsToken", account.PushToken}, {"sysUser", JsonValue::Object({{"username", account.Username}})}});
}

}  // namespace

// The handlers run long after this body has ended and capture by reference, so the platform has to
// outlive the router.
SANDBOX_AREA(AccountApi) {
  router.Get("/player-api/isShowGuestLogin", [&](const HttpRequest& request) {
    // Without the parameter queryItemValue gives an empty string, so the lookup is made with an
    // empty name rather than failing.
    const bool isKnown = platform.Accounts.Find(request.Query.queryItemValue("hashDeviceNo")) != nullptr;
    return Success(JsonValue::Object(
        {{"guest", isKnown}, {"showGuestLogin", platform.Site["guestLoginEnabled"].ToBool()}}));
  });

  router.Post("/player-api/guestRegister", [&](const HttpRequest& request) {
    const QString device = Json::Read<GuestRequest>(request.Body).HashDeviceNo;
    // A null means that the account was not created. The refusal comes before the credit, so
    // asking again with the same device brings no second gift.
    Account* guest = platform.Accounts.Register(device, {}, true);
    if (!guest) return Refusal("This device has a guest account already");
    platform.Credit(*guest, {Movement::Bonus, "Welcome gift", {}, 100, 1});
    return Success(true);
  });

  router.Post("/player-api/passport/login.html", [&](const HttpRequest& request) {
    Account* account = platform.Accounts.Find(request.Form("username"));
    // An unknown name and a wrong password get the same answer. The null check has to come first,
    // as IsPassword takes a reference.
    if (!account || !IsPassword(*account, request.Form("password")))
      return Refusal("Wrong account or password");
    const QString captcha = QString::fromUtf8(request.Headers.Get("captchaId"));
    // The captcha is looked up just when the switch is on and the password has matched, so a
    // mistyped password doesn't reach UsePassed.
    if (platform.Site["captchaSwitch"].ToBool() && !platform.State<Captchas>().UsePassed(captcha))
      return Refusal("Solve the captcha first");
    return Enter(platform, *account);
  });

  router.Post("/player-api/passport/logout.html", [&](const HttpRequest& request) {
    // The session comes from the SID header, not from the cookie, and the reply is a success
    // whatever the header held.
    platform.Accounts.Close(QString::fromUtf8(request.Headers.Get("SID")));
    return Success(true);
  });

  // Registers a GET whose reply is made from the player's account alone. make is captured by
  // value, because the parameter is gone once read returns while the handler lives on. As it is a
  // plain function pointer, a lambda that captures something can't be passed.
  const auto read = [&](const char* path, JsonValue (*make)(const Account&)) {
    router.Get(path, platform.ForPlayer(
                         [make](Account& account, const HttpRequest&) { return Success(make(account)); }));
  };
  read("/player-api/user/account/index", SystemRecord);
  read("/player-api/playerInfo", PlayerRecord);
  read("/activity-api/activity/getAmountInfo", Balances);
}
