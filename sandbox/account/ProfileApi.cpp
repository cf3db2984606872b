// The player's own record, and changes of his nickname, picture and phone number.

#include "account/Credentials.h"
#include "account/Identity.h"
#include "activity/vip/VipLevels.h"
#include "platform/Area.h"

namespace {

constexpr int kAvatarCount = 12;

QString AvatarPath(const QString& number) {
  return "/demo/avatars/" + number + ".png";
}

QString AvatarOfPath(const QString& path) {
  for (int number = 1; number <= kAvatarCount; ++number)
    if (AvatarPath(QString::number(number)) == path) return QString::number(number);
  throw Refused("There is no such picture");
}

QString NicknameOf(const JsonValue& sent) {
  const QString nickname = sent["nickname"].ToText().trimmed();
  if (nickname.isEmpty() || nickname.size() > 50) throw Refused("A nickname has 1 to 50 characters");
  return nickname;
}

void AddDepositFigures(JsonValue& record, const Ledger& ledger) {
  const std::vector<LedgerEntry> deposits = ledger.Of(Movement::Deposit);
  const Decimal withdrawn = ledger.Sum(Movement::Withdrawal) - ledger.Sum(Movement::WithdrawalRefund);
  record.Set("rechargeCount", deposits.size());
  record.Set("rechargeTotal", ledger.Sum(Movement::Deposit));
  record.Set("withdrawCount",
             ledger.Of(Movement::Withdrawal).size() - ledger.Of(Movement::WithdrawalRefund).size());
  record.Set("withdrawTotal", withdrawn);
  record.Set("disparateSums", ledger.Sum(Movement::Deposit) - withdrawn);
  if (deposits.empty()) return;
  record.Set("firstRechargeTime", deposits.front().Time);
  record.Set("firstRechargeAmount", deposits.front().Amount);
  record.Set("lastRechargeTime", deposits.back().Time);
}

JsonValue PlayerRecord(const Platform& platform, Account& account) {
  const Identity& identity = account.State<Identity>();
  JsonValue record =
      JsonValue::Object({{"Id", account.Id},
                         {"uid", account.Id},
                         {"phoneCode", platform.Site["countryCode"]},
                         {"username", account.Username},
                         {"nickname", account.Nickname},
                         {"createTime", account.CreatedAt},
                         {"lastLoginTime", identity.LastLoginAt},
                         {"totalAssets", account.Balance()},
                         {"walletBalance", account.Balance()},
                         {"platformWalletBalance", account.Balance()},
                         {"freezeBalance", account.Ledger.Frozen()},
                         {"platformCoinBalance", account.Coins},
                         {"canWithdrawAmount", account.Ledger.Withdrawable()},
                         {"status", "1"},
                         {"vipId", Vip::NameOf(Vip::GradeOf(account))},
                         {"vipName", Vip::NameOf(Vip::GradeOf(account))},
                         {"registCode", account.ReferralCode()},
                         {"recommendUserId", account.ReferrerId},
                         {"recommendCount", QString::number(platform.Accounts.ReferredBy(account).size())},
                         {"adPromoCode", identity.PromotionCode},
                         {"defaultCurrency", platform.Site["mainCurrency"]},
                         {"phone", account.Phone.isNull() ? "" : account.Phone},
                         {"isValidPhone", identity.IsPhoneVerified},
                         {"email", account.Email.isNull() ? "" : account.Email},
                         {"isValidMail", identity.IsMailVerified},
                         {"profileIcon", AvatarPath(account.Avatar)},
                         {"isShowResetIcon", identity.NeedsNewPassword},
                         {"isShowResetPopup", identity.NeedsNewPassword},
                         {"isGuestPlayer", account.IsGuest},
                         {"isFromGuest", account.IsGuest || identity.WasGuest}});
  AddDepositFigures(record, account.Ledger);
  return record;
}

}  // namespace

SANDBOX_AREA(ProfileApi) {
  router.Get("/player-api/playerInfo", platform.ForPlayer([&](Account& account, const HttpRequest&) {
    return Success(PlayerRecord(platform, account));
  }));

  router.Get("/player-api/getProfileIconPath", [](const HttpRequest&) {
    JsonValue paths = JsonValue::Array();
    for (int number = 1; number <= kAvatarCount; ++number) paths.Append(AvatarPath(QString::number(number)));
    return Success(paths);
  });

  router.Post("/player-api/editProfile", platform.ForPlayer([](Account& account, const HttpRequest& request) {
    const auto sent = Json::Read<JsonValue>(request.Body);
    if (sent["id"].ToText() != account.Id) return Refusal("This is not your profile");
    const QString nickname = NicknameOf(sent);
    if (const QString path = sent["profileIcon"].ToText(); !path.isEmpty())
      account.Avatar = AvatarOfPath(path);
    account.Nickname = nickname;
    return Success(true);
  }));

  router.Post("/player-api/saveNickname.html",
              platform.ForPlayer([](Account& account, const HttpRequest& request) {
                const auto sent = Json::Read<JsonValue>(request.Body);
                if (sent["userId"].ToText() != account.Id) return Refusal("This is not your profile");
                account.Nickname = NicknameOf(sent);
                return Success(true);
              }));

  router.Post("/player-api/verifyPlayerPhone",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                const auto sent = Json::Read<JsonValue>(request.Body);
                const QString phone = sent["phoneNumber"].ToText();
                RequirePhoneNumber(platform, phone);
                if (const Account* owner = FindByContact(platform, phone); owner && owner != &account)
                  return Refusal("This number belongs to another account");
                RequireCode(platform, phone, sent["smsVerificationCode"].ToText());
                account.Phone = phone;
                account.State<Identity>().IsPhoneVerified = true;
                return Success(true);
              }));
}
