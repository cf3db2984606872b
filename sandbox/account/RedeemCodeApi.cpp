// Redeem codes, each of which pays an account once.

#include <QSet>

#include "account/Coupons.h"
#include "jackpot/Coins.h"
#include "platform/Area.h"

namespace {

// The code must be in capitals, because the request's code is converted to capitals before the
// comparison. Zero coins or a zero coupon mean that the offer has no such part.
struct RedeemOffer {
  const char* Code;
  int Bonus;
  int AuditMultiple;
  int Coins;
  int Coupon;
};
constexpr RedeemOffer kRedeemOffers[] = {
    {"WELCOME50", 50, 0, 0, 0}, {"TURNOVER200", 200, 5, 0, 0}, {"GIFTBOX", 25, 1, 100, 10}};

struct RedeemedCodes {
  QSet<QString> Codes;
};

// Books the offer's parts and returns one entry for each, for the reply. GIFTBOX gives three: a
// bonus of 25, 100 coins and a coupon of 10. The popup type follows the offer's audit multiple, so
// all entries of one offer share it.
JsonValue PayRedeemOffer(Platform& platform, Account& account, const RedeemOffer& offer) {
  JsonValue rewards = JsonValue::Array();
  const auto tell = [&](const char* type, int amount) -> JsonValue {
    return JsonValue::Object(
        {{"id", platform.NewId("R")},
         {"type", type},
         {"amount", amount},
         {"bonusType", "fixed"},
         {"receiveStatus", true},
         {"popupType", offer.AuditMultiple > 0 ? "WITHDRAWN_BONUS" : "AUDIT_FREE_BONUS"}});
  };

  platform.Credit(account, {Movement::Bonus, "Redeem code", offer.Code, Decimal(offer.Bonus),
                            Decimal(offer.AuditMultiple)});
  JsonValue bonus = tell("bonus", offer.Bonus);
  bonus.Set("auditMultiple", offer.AuditMultiple);
  bonus.Set("bonusSendWay", "withdraw");
  rewards.Append(bonus);

  if (offer.Coins > 0) {
    Coins::Change(platform, account, offer.Coins);
    rewards.Append(tell("platform_coin", offer.Coins));
  }
  if (offer.Coupon > 0) {
    const GameCoupon& given = GiveCoupon(account, Decimal(offer.Coupon));
    JsonValue coupon = tell("coupon", offer.Coupon);
    coupon.Set("apiTypeId", given.ApiTypeId);
    coupon.Set("apiTypeName", given.ApiTypeName);
    rewards.Append(coupon);
  }
  return rewards;
}

}  // namespace

SANDBOX_AREA(RedeemCodeApi) {
  router.Get("/activity-api/redeemCode/submit",
             platform.ForPlayer([&](Account& account, const HttpRequest& request) {
               // Trimming and capitals let " giftbox " match GIFTBOX. They also give the set of
               // used codes a single spelling, without which another spelling would pay again.
               const QString code = request.Needed("code").ToText().trimmed().toUpper();
               const auto offer = std::ranges::find_if(
                   kRedeemOffers, [&](const RedeemOffer& known) { return code == known.Code; });
               if (offer == std::end(kRedeemOffers)) return Refusal("There is no such code");
               QSet<QString>& redeemed = account.State<RedeemedCodes>().Codes;
               if (redeemed.contains(code)) return Refusal("You have used this code already");
               // The code is noted only once both checks have passed, so a refused request leaves
               // the set as it was, and before PayRedeemOffer runs.
               redeemed.insert(code);
               return Success(JsonValue::Object({{"errorMessage", JsonValue::Array()},
                                                 {"list", PayRedeemOffer(platform, account, *offer)}}));
             }));
}
