// The wheel for new players: anybody may spin, and an account redeems one prize.

#include "activity/Rewards.h"
#include "jackpot/Coins.h"
#include "platform/Area.h"

namespace {

constexpr const char* kRegisterWheel = "register-wheel";

struct RegisterSlice {
  int Bonus;
  int Coins;
};
// A slice's position, counted from 0, is what kRegisterWheelHits and Unredeemed hold; its itemId
// is one more. Moving a slice changes what the spins win: the hits 2, 7, 5, 0, 10 and 3 stand for
// a bonus of 58, 38 with 200 coins, 500 coins, 18, 88, and 8 with 50 coins.
constexpr RegisterSlice kRegisterSlices[] = {{18, 0}, {0, 100},  {58, 0},  {8, 50}, {188, 0}, {0, 500},
                                             {28, 0}, {38, 200}, {888, 0}, {0, 50}, {88, 0},  {0, 1000}};
// The slices that the spins hit, one after the other.
constexpr int kRegisterWheelHits[] = {2, 7, 5, 0, 10, 3};

struct RegisterWheelSite {
  bool SpinsByItself = false;
  // Counts the spins of all visitors together, so one visitor's spin moves the next visitor on to
  // the next hit.
  size_t Spins = 0;
  // The slices that visitors have hit, by the key of their prize.
  QHash<QString, int> Unredeemed;
};

struct RegisterWheelPlayer {
  bool HasRedeemed = false;
};

JsonValue RegisterWheelSlices() {
  JsonValue slices;
  for (const RegisterSlice& slice : kRegisterSlices) {
    // {18, 0} gives wallet, {0, 100} jackpot and {8, 50} the value for both.
    const char* currency = slice.Coins == 0 ? "wallet" : slice.Bonus == 0 ? "jackpot" : "PLATFORM_AND_WALLET";
    // The position comes from the slice's address, which works only because the loop takes the
    // slices by reference.
    slices.Append(JsonValue::Object({{"itemId", QString::number(&slice - kRegisterSlices + 1)},
                                     {"currency", currency},
                                     {"platformAmount", slice.Coins},
                                     {"walletAmount", slice.Bonus},
                                     {"liveAmount", 0}}));
  }
  return slices;
}

// No account is needed here: the random prizeKey is what links a spin to its later redemption.
HttpReply SpinRegisterWheel(Platform& platform, const HttpRequest&) {
  Activities::NeedRunning(platform, kRegisterWheel);
  RegisterWheelSite& site = platform.State<RegisterWheelSite>();
  // The first spin takes hit 2 and answers itemId 3; the seventh begins the row again.
  const int hit = kRegisterWheelHits[site.Spins++ % std::size(kRegisterWheelHits)];
  const QString key = RandomKey(16);
  site.Unredeemed[key] = hit;
  return Success(JsonValue::Object({{"prizeKey", key}, {"itemId", QString::number(hit + 1)}}));
}

HttpReply RedeemRegisterPrize(Platform& platform, Account& player, const HttpRequest& request) {
  auto& unredeemed = platform.State<RegisterWheelSite>().Unredeemed;
  const QString key = request.Needed("prizeKey").ToText();
  // An unknown key is refused before the player's flag is touched, so it doesn't cost the one
  // redemption.
  if (!unredeemed.contains(key)) return Refusal("This prize has been redeemed or is not available.");
  // The exchange sets the flag and yields its former value in one step; a demo account is refused
  // before it. Either refusal leaves the prize in the table, open to another account.
  if (player.IsDemo || std::exchange(player.State<RegisterWheelPlayer>().HasRedeemed, true))
    return Refusal("This wheel is for new players only.");
  // Taking the key out of the table keeps the prize from being redeemed twice.
  const RegisterSlice& slice = kRegisterSlices[unredeemed.take(key)];
  if (slice.Coins > 0) Coins::Change(platform, player, slice.Coins);
  if (slice.Bonus > 0) Rewards::Pay(platform, player, kRegisterWheel, slice.Bonus);
  platform.Push(player, "UPDATE_AMOUNT");
  return Success(true);
}

}  // namespace

SANDBOX_ACTIVITY(RegisterWheel) {
  activity.Id = kRegisterWheel;
  activity.Type = "register_wheel";
  activity.Art = {"Welcome Wheel", "Every spin wins", Emblem::Wheel, Emblem::Gift, 280, 45};
  activity.Description = "Spin once for free, and register to keep your prize.";
  activity.IsListed = false;
  activity.AuditMultiple = 5;
  activity.Info = [description = activity.Description](Platform& platform, Account*, JsonValue& info) {
    info.Set("registerWheelInfoResult",
             JsonValue::Object({{"isActive", true},
                                {"description", description},
                                {"wheelType", "00"},
                                {"registerWheelDetailResults", RegisterWheelSlices()},
                                {"isGoblin", platform.State<RegisterWheelSite>().SpinsByItself}}));
  };
  activity.Status = [](Platform&, Account& player, JsonValue& status) {
    status.Set("fromRegisterWheel", player.State<RegisterWheelPlayer>().HasRedeemed);
  };
}

SANDBOX_AREA(RegisterWheel) {
  router.Get("/activity-api/registerWheel/spin", std::bind_front(SpinRegisterWheel, std::ref(platform)));
  router.Post("/activity-api/registerWheel/redeem",
              platform.ForPlayer(std::bind_front(RedeemRegisterPrize, std::ref(platform))));
  // The flag is only handed on to clients as isGoblin by Info; SpinRegisterWheel doesn't look at
  // it.
  router.Control("PUT", "register-wheel", [&](const JsonValue& order) {
    platform.State<RegisterWheelSite>().SpinsByItself = order["isGoblin"].ToBool();
  });
}
