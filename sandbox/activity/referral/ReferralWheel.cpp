#include "activity/referral/ReferralWheel.h"

#include "activity/Rewards.h"
#include "activity/referral/Invitations.h"
#include "platform/Area.h"
#include "platform/Untidy.h"

namespace {

constexpr const char* kReferralWheel = "recommend-wheel";
constexpr int kReferralSpinsPerDay = 3;
constexpr int kReferralWheelBonusesPerDay = 2;
constexpr int kLargestWheelBonus = 2000;
constexpr int kReferralWheelPercents[] = {5, 30, 10, 50, 8, 20, 15, 100};
// The slices that the spins hit, one after the other.
constexpr int kReferralWheelHits[] = {5, 2, 1, 0, 6, 4, 3};

struct ReferralWheelSite {
  QString Style = "Default";
  // The pictures that a control has set for the wheel's custom style.
  JsonValue Look;
  size_t Spins = 0;
  // The percentages that visitors have won, by record id.
  QHash<QString, Decimal> Unredeemed;
};

struct ReferralWheelPlayer {
  Decimal Rate;
  bool HasRedeemed = false;
  Decimal Won;
  std::vector<qint64> SpinTimes;
  std::vector<qint64> BonusTimes;

  static int64_t Today(const std::vector<qint64>& times) {
    return std::ranges::count_if(times, [](qint64 time) { return PlatformTime::Day().Holds(time); });
  }
  int64_t SpinsLeft() const { return kReferralSpinsPerDay - Today(SpinTimes); }
  int64_t BonusesLeft() const { return kReferralWheelBonusesPerDay - Today(BonusTimes); }
  bool CanSpin() const { return SpinsLeft() > 0 && BonusesLeft() > 0; }
};

JsonValue ReferralSlice(int percent) {
  return JsonValue::Object({{"bonusType", "rate"}, {"bonusRate", percent * 0.01_m}, {"rate", 0.125_m}});
}

JsonValue ReferralWheelInfo(Platform& platform, Account* player) {
  const Activity& activity = *Activities::Find(kReferralWheel);
  JsonValue slices;
  for (const int percent : kReferralWheelPercents) slices.Append(ReferralSlice(percent));
  JsonValue pictures;
  for (const QString part : {"btn_spin", "img_disk", "img_light", "img_main", "img_main2"}) {
    const JsonValue& chosen = std::as_const(platform.State<ReferralWheelSite>().Look)[part];
    pictures.Set("roulette_" + part, chosen.IsNull() ? "/demo/wheel/" + part + ".png" : chosen.ToText());
  }
  return JsonValue::Object(
      {{"active", true},
       {"maxBonusLimit", kLargestWheelBonus},
       {"canSpin", !player || player->State<ReferralWheelPlayer>().CanSpin()},
       {"info", JsonValue::Object({{"langCode", "en_US"},
                                   {"activityName", activity.Name()},
                                   {"activityDescription", activity.Description},
                                   {"activityImage", activity.Picture()},
                                   {"linkButtonName", "Deposit"}})},
       {"details", slices},
       {"spinCount", kReferralSpinsPerDay},
       {"spinCountResetDays", 1},
       {"rewardCount", kReferralWheelBonusesPerDay},
       {"showAgainSwitch", true},
       {"wheelStyleSetting", JsonValue::Object({{"styleTemplate", platform.State<ReferralWheelSite>().Style},
                                                {"templateStyleList", pictures}})}});
}

// Spins the wheel. A visitor's result has a record, which he can redeem when he has an account.
HttpReply SpinReferralWheel(Platform& platform, const HttpRequest& request) {
  Activities::NeedRunning(platform, kReferralWheel);
  Account* player = platform.Player(request);
  if (player && !player->State<ReferralWheelPlayer>().CanSpin())
    return Refusal("You have no spins left today.");
  ReferralWheelSite& site = platform.State<ReferralWheelSite>();
  JsonValue result =
      ReferralSlice(kReferralWheelPercents[kReferralWheelHits[site.Spins++ % std::size(kReferralWheelHits)]]);
  if (player) {
    player->State<ReferralWheelPlayer>().SpinTimes.push_back(PlatformTime::Now());
    player->State<ReferralWheelPlayer>().Rate = result["bonusRate"].ToDecimal();
  } else {
    const QString id = RandomKey(16);
    site.Unredeemed[id] = result["bonusRate"].ToDecimal();
    result.Set("recordId", id);
  }
  return Success(result);
}

HttpReply RedeemReferralSpin(Platform& platform, Account& player, const HttpRequest& request) {
  auto& unredeemed = platform.State<ReferralWheelSite>().Unredeemed;
  const QString id = request.Needed("recordId").ToText();
  ReferralWheelPlayer& wheel = player.State<ReferralWheelPlayer>();
  if (!unredeemed.contains(id) || wheel.HasRedeemed)
    return Refusal("This prize has been redeemed or is not available.");
  wheel.HasRedeemed = true;
  wheel.Rate = unredeemed.take(id);
  return Success(true);
}

void PayReferralWheelBonus(Platform& platform, Account& player, const Decimal& deposit) {
  ReferralWheelPlayer& wheel = player.State<ReferralWheelPlayer>();
  const Decimal share = (deposit * std::exchange(wheel.Rate, 0)).Truncate(2);
  const JsonValue limit = JsonValue::Object({{"maxBonusLimit", kLargestWheelBonus}});
  const JsonValue told = Untidy::Told(platform, "/activity-api/activity", limit);
  const Decimal bonus = std::min(share, told["maxBonusLimit"].ToDecimal(share));
  if (bonus.IsZero()) return;
  wheel.Won += bonus;
  wheel.BonusTimes.push_back(PlatformTime::Now());
  Rewards::Grant(platform, player, kReferralWheel, bonus);
  Invitations::ShareWheelBonus(platform, player, bonus);
}

JsonValue ReferralWheelWinners(Platform& platform) {
  std::multimap<Decimal, const Account*, std::greater<>> winners;
  for (Account* account : platform.Accounts.All()) {
    const bool wonInThePast = account->IsDemoFriend && Invitations::ValidSince(*account) != 0;
    const Decimal won = account->State<ReferralWheelPlayer>().Won + (wonInThePast ? 120 : 0);
    if (won > 0) winners.emplace(won, account);
  }
  JsonValue rows = JsonValue::Array();
  for (const auto& [won, account] : winners)
    rows.Append(JsonValue::Object({{"playerCode", account->MaskedName()}, {"amount", won}}));
  return rows;
}

}  // namespace

JsonValue ReferralWheel::Wallet(Platform& platform, Account& player) {
  const ReferralWheelPlayer& wheel = player.State<ReferralWheelPlayer>();
  const Decimal rate = Activities::IsRunning(platform, kReferralWheel) ? wheel.Rate : Decimal();
  return JsonValue::Object({{"amount", wheel.Won}, {"bonusType", "rate"}, {"bonusMultiple", rate}});
}

SANDBOX_ACTIVITY(ReferralWheel) {
  activity.Id = kReferralWheel;
  activity.Type = "recommend_wheel";
  activity.Art = {"Bonus Wheel", "Up to 100% on your next deposit", Emblem::Wheel, Emblem::Coins, 0, 45};
  activity.Description =
      "<ol><li>Spin up to three times a day. Your latest result is added to your next deposit, up to "
      "₹ 2,000.</li>"
      "<li>Two deposits a day can get this bonus. It needs a turnover of 5 times its amount.</li>"
      "<li>Whoever invited you gets a tenth of it on top.</li></ol>";
  activity.Order = 70;
  activity.AuditMultiple = 5;
  activity.Info = [](Platform& platform, Account* player, JsonValue& info) {
    info.Set("recommendWheel", ReferralWheelInfo(platform, player));
  };
  activity.OnBooked = [](Platform& platform, Account& player, const LedgerEntry& entry) {
    if (entry.Kind == Movement::Deposit) PayReferralWheelBonus(platform, player, entry.Amount);
  };
}

SANDBOX_AREA(ReferralWheel) {
  router.Get("/activity-api/recommendWheel/spin", std::bind_front(SpinReferralWheel, std::ref(platform)));
  router.Get("/activity-api/recommendWheel/redeem",
             platform.ForPlayer(std::bind_front(RedeemReferralSpin, std::ref(platform))));
  router.Get("/activity-api/recommendWheel/getPlayerInfo",
             platform.ForPlayer([](Account& player, const HttpRequest&) {
               const ReferralWheelPlayer& wheel = player.State<ReferralWheelPlayer>();
               return Success(JsonValue::Object({{"spinCount", wheel.SpinsLeft()},
                                                 {"rewardCount", wheel.BonusesLeft()},
                                                 {"nextSpinTime", PlatformTime::Day().Until}}));
             }));
  router.Get("/activity-api/recommendWheel/rankings",
             [&](const HttpRequest&) { return Success(ReferralWheelWinners(platform)); });
  router.Control("PUT", "referral-wheel", [&](const JsonValue& order) {
    platform.State<ReferralWheelSite>().Style = order["style"].ToText();
    platform.State<ReferralWheelSite>().Look = order["pictures"];
  });
}
