#include "account/Coupons.h"

#include "game/Games.h"
#include "platform/Area.h"

namespace {

struct CouponBook {
  explicit CouponBook(const Account& account) {
    if (!account.IsDemo) return;
    for (int daysAgo = 23; daysAgo >= 0; --daysAgo)
      Add(Decimal(10 + daysAgo % 4 * 5), PlatformTime::Day(-daysAgo).From).IsUsed = daysAgo % 3 == 2;
  }

  GameCoupon& Add(const Decimal& amount, qint64 time) {
    return All.emplace_front(
        GameCoupon{"C" + QString::number(All.size() + 1), Games().front().Kind, "Slots", amount, time});
  }

  std::deque<GameCoupon> All;  // newest first
};

JsonValue GameCouponRecord(const GameCoupon& coupon) {
  return JsonValue::Object({{"id", coupon.Id},
                            {"apiTypeId", coupon.ApiTypeId},
                            {"apiTypeName", coupon.ApiTypeName},
                            {"amount", coupon.Amount},
                            {"createTime", coupon.CreatedAt},
                            {"expiredTime", coupon.ExpiresAt()},
                            {"status", coupon.IsUsed       ? "ALREADY_RECEIVED"
                                       : coupon.IsUsable() ? "AVAILABLE"
                                                           : "EXPIRED"}});
}

}  // namespace

const GameCoupon& GiveCoupon(Account& account, const Decimal& amount) {
  return account.State<CouponBook>().Add(amount, PlatformTime::Now());
}

SANDBOX_AREA(CouponApi) {
  router.Get("/activity-api/roulette/coupon/record", platform.ForPlayer([](Account& account,
                                                                           const HttpRequest& request) {
    std::vector<JsonValue> records;
    for (const GameCoupon& coupon : account.State<CouponBook>().All)
      records.push_back(GameCouponRecord(coupon));
    return Success(PageOf(records, request.Needed("pageNo").ToInt64(), request.Needed("pageSize").ToInt64()));
  }));

  router.Post("/activity-api/roulette/coupon/usedCoupon", platform.ForPlayer([&](Account& account,
                                                                                 const HttpRequest& request) {
    const auto sent = Json::Read<JsonValue>(request.Body);
    auto& coupons = account.State<CouponBook>().All;
    const auto coupon = std::ranges::find(coupons, sent["id"].ToText(), &GameCoupon::Id);
    if (coupon == coupons.end() || !coupon->IsUsable() || sent["amount"].ToDecimal() != coupon->Amount ||
        sent["apiTypeId"].ToText() != coupon->ApiTypeId)
      return Refusal("This coupon can't be used");
    coupon->IsUsed = true;
    platform.Credit(account, {Movement::Bonus, "Coupon", coupon->Id, coupon->Amount, Decimal(1)});
    return Success(true);
  }));
}
