// Opens accounts for members and guests, and turns a guest's account into a member's.

#include <QCommandLineParser>
#include <QFile>

#include "account/Credentials.h"
#include "account/Identity.h"
#include "account/Proofs.h"
#include "platform/Area.h"

namespace {

struct Signup {
  QString Name;
  QString Password;
  bool IsByMail = false;
  bool IsVerified = false;
};

// Refuses a registration that breaks a rule. The code is checked last, so that a refusal for another reason
// doesn't use it up. A guest may have bound the new name to his account already.
Signup CheckSignup(Platform& platform, const HttpRequest& request, const JsonValue& sent, const char* nameKey,
                   const Account* guest = nullptr) {
  Signup signup{sent[nameKey].ToText(), sent["password"].ToText()};
  // The captcha isn't used up here: the login that follows shows the same one.
  const QString captcha = QString::fromUtf8(request.Headers.Get("captchaId"));
  if (platform.Site["captchaSwitch"].ToBool() && !platform.State<Captchas>().HasPassed(captcha))
    throw Refused("Solve the captcha first");

  signup.IsByMail = signup.Name.contains('@');
  if (!signup.IsByMail) RequirePhoneNumber(platform, signup.Name);
  RequirePassword(signup.Password);
  if (const Account* owner = FindByContact(platform, signup.Name); owner && owner != guest)
    throw Refused("This account exists already");

  // Clients name the field after the kind of account, not after the way in which the code was sent.
  const QString mailCode = sent["mailVerificationCode"].ToText();
  const QString code = mailCode.isEmpty() ? sent["smsVerificationCode"].ToText() : mailCode;
  const bool needsCode =
      platform.Site[signup.IsByMail ? "isRegisterSendMail" : "isRegisterSendSms"].ToBool() &&
      sent["accessToken"].ToText().isEmpty();
  signup.IsVerified = needsCode || !code.isEmpty();
  if (signup.IsVerified)
    RequireCode(platform, sent["validateSignup"].ToText() == signup.Name ? signup.Name : QString(), code);
  return signup;
}

void MakeMember(Account& account, const Signup& signup) {
  Identity& identity = account.State<Identity>();
  identity.WasGuest = std::exchange(account.IsGuest, false);
  if (account.Nickname.startsWith("Guest ")) account.Nickname.replace(0, 5, "Player");
  account.Username = signup.Name;
  account.Password = signup.Password;
  QString& contact = signup.IsByMail ? account.Email : account.Phone;
  bool& isVerified = signup.IsByMail ? identity.IsMailVerified : identity.IsPhoneVerified;
  isVerified = signup.IsVerified || (isVerified && contact == signup.Name);
  contact = signup.Name;
}

// Notes the promotion code and the referrer. A referral code that nobody has is ignored.
void NoteOrigin(const Platform& platform, Account& account, const JsonValue& sent) {
  account.State<Identity>().PromotionCode = sent["v"].ToText();
  for (const Account* other : platform.Accounts.All())
    if (other != &account && other->ReferralCode() == sent["c"].ToText()) account.ReferrerId = other->Id;
}

Account* WelcomeGuest(Platform& platform, const QString& name) {
  Account* account = platform.Accounts.Register(name, {}, true);
  if (account) platform.Credit(*account, {Movement::Bonus, "Welcome gift", {}, 100, 1});
  return account;
}

// Opens the guests' accounts of earlier runs: a client registers its guest only once, at its first start.
void ReadGuestBook(Platform& platform) {
  QFile book(platform.Options.value("guest-book"));
  if (!book.exists() || !book.open(QIODevice::ReadOnly)) return;
  while (!book.atEnd()) WelcomeGuest(platform, QString::fromUtf8(book.readLine().trimmed()));
}

void SignGuestBook(const Platform& platform, const Account& guest) {
  QFile book(platform.Options.value("guest-book"));
  if (platform.Options.isSet("guest-book") && book.open(QIODevice::Append))
    book.write(guest.Username.toUtf8() + '\n');
}

}  // namespace

SANDBOX_AREA(RegisterApi) {
  ReadGuestBook(platform);

  router.Post("/player-api/register", [&](const HttpRequest& request) {
    const auto sent = Json::Read<JsonValue>(request.Body);
    const QString token = sent["accessToken"].ToText();
    if (!token.isEmpty()) {
      if (!IsGoogleTestIdentity(token, sent["tokenVendor"].ToText()))
        return Refusal("This sign-in is not valid");
      if (FindGoogleAccount(platform)) return Refusal("This sign-in has an account already");
    }
    const Signup signup = CheckSignup(platform, request, sent, "username");
    Account& account = *platform.Accounts.Register(signup.Name, signup.Password, false);
    MakeMember(account, signup);
    account.State<Identity>().IsLinkedToGoogle = !token.isEmpty();
    NoteOrigin(platform, account, sent);
    return Success(true);
  });

  router.Post("/player-api/guestRegister", [&](const HttpRequest& request) {
    if (!platform.Site["guestLoginEnabled"].ToBool()) return Refusal("This site has no guest accounts");
    const auto sent = Json::Read<JsonValue>(request.Body);
    Account* account = WelcomeGuest(platform, request.Needed("hashDeviceNo").ToText());
    if (!account) return Refusal("This device has a guest account already");
    NoteOrigin(platform, *account, sent);
    SignGuestBook(platform, *account);
    return Success(true);
  });

  router.Post("/player-api/guestToFormal",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                if (!account.IsGuest) return Refusal("This account is no guest");
                const auto sent = Json::Read<JsonValue>(request.Body);
                MakeMember(account, CheckSignup(platform, request, sent, "phone", &account));
                return Success(true);
              }));
}
