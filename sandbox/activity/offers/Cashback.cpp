#include "activity/offers/Terms.h"

namespace Offers::Cashback {

const QString kId = "cashback";
const QString kKey = "first";
const Tier kTiers[] = {{200, 38}, {500, 108}, {1000, 238}, {5000, 888}, {10000, 1888}};
constexpr int kRecommended = 1000;
constexpr int kAudit = 5;
constexpr int kCountdownMinutes = 30;

void Accrue(Platform& platform, Account& player) {
  const auto deposits = player.Ledger.Of(Movement::Deposit);
  if (!deposits.empty()) Earn(platform, player, {kId, kKey, BonusAt(kTiers, deposits.front().Amount)});
}

// Claimed, or missed by a first deposit that was too small.
bool IsOver(Platform& platform, Account& player) {
  return !player.Ledger.Of(Movement::Deposit).empty() && Rewards::Due(platform, player, kId).empty();
}

void Describe(Platform& platform, Account* player, JsonValue& detail) {
  const auto reward = player ? Earned(platform, *player, kId, kKey) : std::nullopt;
  JsonValue tiers;
  for (const Tier& tier : kTiers) {
    tiers.Append(
        JsonValue::Object({{"recharge", tier.From},
                           {"bonus", tier.Bonus},
                           {"recommended", tier.From == kRecommended},
                           {"canReceive", reward && reward->IsDue() && reward->Amount == tier.Bonus}}));
  }
  detail.Set("firstRechargeCashback",
             JsonValue::Object(
                 {{"bonusConfig", tiers}, {"audit", kAudit}, {"siteName", platform.Site["siteName"]}}));
  JsonValue extra = detail["extJson"];
  extra.Set("firstRechargeCashback", JsonValue::Object({{"countdown", kCountdownMinutes}}));
  detail.Set("extJson", extra);
}

SANDBOX_ACTIVITY(Cashback) {
  activity.Id = kId;
  activity.Type = "first_recharge_cashback";
  activity.Art = {"First Deposit Cashback", "Get up to 1,888 back", Emblem::Gift, Emblem::Coins, 280, 40};
  activity.Description =
      "<p>Make your very first deposit and claim the cashback of its tier.</p>"
      "<ol><li>Once for each player.</li><li>Wager the cashback 5 times before withdrawing.</li></ol>";
  activity.Order = 10;
  activity.PopsUp = true;
  activity.AuditMultiple = kAudit;
  activity.Accrue = Accrue;
  activity.IsOver = IsOver;
  activity.Detail = Describe;
  activity.Texts = [](Platform&, Account*, JsonValue& texts) {
    texts.Set("firstRechargeCashback",
              JsonValue::Object({{"hasSubCopywriting", true},
                                 {"subCopywriting", "A welcome gift with your first deposit"}}));
  };
  activity.Status = [](Platform& platform, Account& player, JsonValue& status) {
    status.Set("hasReceiveCashBackReceive", IsOver(platform, player));
  };
}

SANDBOX_AREA(Cashback) {
  router.Get("/activity-api/recharge/cashBackReceive",
             platform.ForPlayer([&](Account& player, const HttpRequest&) {
               return Rewards::ClaimOf(platform, player, kId);
             }));
}

}  // namespace Offers::Cashback
