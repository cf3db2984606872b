// The voucher scheme: a deposit that reaches a tier earns a voucher, which is larger for a higher VIP medal.

#include "activity/Activity.h"
#include "activity/vip/VipLevels.h"
#include "platform/Area.h"
#include "wallet/Vouchers.h"

namespace {

constexpr const char* kVouchers = "cash-vouchers";

// A voucher is worth either a fixed amount or a share of a deposit. The other of the two members
// is zero, on which the reply and the push rely.
struct VoucherTier {
  int Deposit;
  Decimal Amount;
  Decimal Rate;
};

// The medal must be an element of Vip::Medals() itself and not a copy, because its index is
// computed from its address. The first medal has step 0 and gets 20, 120 and 3 percent; the third
// has step 2 and gets 40, 200 and 5 percent. Tiers must stay in rising order of deposit, since
// EarnVoucher takes the last one that fits.
std::vector<VoucherTier> VoucherTiers(const Vip::Medal& medal) {
  const int step = static_cast<int>(&medal - Vip::Medals().data());
  return {{1000, 20 + 10 * step, 0}, {5000, 120 + 40 * step, 0}, {20000, 0, Decimal(3 + step) * 0.01_m}};
}

// A deposit earns one voucher at most, that of the highest tier it reaches. With the first medal,
// 6000 leaves the tiers of 1000 and 5000 and earns 120, while 999 leaves none.
void EarnVoucher(Platform& platform, Account& account, const Decimal& deposit) {
  std::vector<VoucherTier> tiers = VoucherTiers(Vip::MedalOf(Vip::GradeOf(account)));
  std::erase_if(tiers, [&](const VoucherTier& tier) { return deposit < tier.Deposit; });
  if (tiers.empty()) return;
  const auto& [least, amount, rate] = tiers.back();
  Vouchers& vouchers = account.State<Vouchers>();
  // New vouchers go to the front, so that VoucherPage lists the newest first without sorting.
  vouchers.All.insert(vouchers.All.begin(),
                      {platform.NewId("V"), amount, rate, PlatformTime::Now() + 7 * PlatformTime::kDay});
  vouchers.HasNews = true;
  platform.Push(account, "notification_bonus",
                JsonValue::Object({{"activity_type", "cash_voucher"},
                                   {"currency", rate > 0 ? "rate" : "wallet"},
                                   {"value", amount + rate}}));
}

JsonValue VoucherGroup(const Vip::Medal& medal) {
  JsonValue tiers = JsonValue::Array();
  for (const VoucherTier& tier : VoucherTiers(medal))
    tiers.Append(JsonValue::Object({{"type", tier.Rate > 0 ? "RATE" : "FIXED"},
                                    {"rechargeAmount", tier.Deposit},
                                    {"cashVoucherRate", tier.Rate},
                                    {"cashVoucherAmount", tier.Amount}}));
  return JsonValue::Object({{"vipId", medal.Range()},
                            {"vipName", medal.Range()},
                            {"medalId", medal.Id},
                            {"medalName", medal.Name},
                            {"medalIcon", medal.Icon()},
                            {"vipDetailList", tiers}});
}

JsonValue VoucherTexts(const Platform& platform) {
  JsonValue texts = JsonValue::Object();
  for (const auto& [language, name] : platform.Site["supportLanguages"].Members())
    texts.Set(language,
              JsonValue::Object({{"hasActivityDescription", true},
                                 {"activityDescription",
                                  "Every deposit of ₹ 1,000 or more earns a voucher. Choose it with "
                                  "a later deposit within seven days."}}));
  return JsonValue::Object({{"i18nData", texts}});
}

// A visitor has no grade, so his current group is that of grade 0.
JsonValue VoucherScheme(Platform& platform, const Account* player) {
  JsonValue channels = JsonValue::Array(), groups = JsonValue::Array();
  for (const QString& channel : Vouchers::Channels()) channels.Append(channel);
  for (const Vip::Medal& medal : Vip::Medals()) groups.Append(VoucherGroup(medal));
  return JsonValue::Object(
      {{"active", Activities::IsRunning(platform, kVouchers)},
       {"registerType", "FIXED"},
       {"rechargeLimit", Vouchers::kLeastDeposit},
       {"channels", channels},
       {"inRank", true},
       {"currentCashVoucher", VoucherGroup(Vip::MedalOf(player ? Vip::GradeOf(*player) : 0))},
       {"vipCashVoucherList", groups},
       {"extJson", VoucherTexts(platform)}});
}

HttpReply VoucherPage(Account& account, const HttpRequest& request) {
  const bool used = request.Needed("used").ToBool();
  std::vector<JsonValue> records;
  // Opening either list, used or unused, clears the red dot until EarnVoucher sets it again.
  account.State<Vouchers>().HasNews = false;
  for (const Voucher& voucher : account.State<Vouchers>().All)
    if ((voucher.Status() != "NOT_USE") == used) records.push_back(voucher.Record());
  return Success(
      PageOf(records, request.Needed("pageNumber").ToInt64(), request.Needed("pageSize").ToInt64()));
}

}  // namespace

SANDBOX_ACTIVITY(CashVouchers) {
  activity.Id = kVouchers;
  activity.Type = "cash_voucher";
  activity.Art = {"Cash Vouchers", "More for your deposit", Emblem::Gift, Emblem::Coins, 30, 45};
  // Without a card in the lobby, the activity still sets its red dot and hears of bookings.
  activity.IsListed = false;
  activity.RedDots = [](Platform&, Account& player, JsonValue& dots) {
    dots.Set("cashVoucher", player.State<Vouchers>().HasNews);
  };
  // Runs for every booked movement, hence the test for deposits. Unpaid orders earn nothing, as a
  // deposit is booked only when it is paid.
  activity.OnBooked = [](Platform& platform, Account& account, const LedgerEntry& entry) {
    if (entry.Kind == Movement::Deposit) EarnVoucher(platform, account, entry.Amount);
  };
}

SANDBOX_AREA(VoucherApi) {
  router.Get("/activity-api/cashVoucher/getConfig", [&](const HttpRequest& request) {
    return Success(VoucherScheme(platform, platform.Player(request)));
  });
  router.Post("/activity-api/cashVoucher/page", platform.ForPlayer(VoucherPage));
}
