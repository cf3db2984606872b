/*
 * Pays a one-time bonus for a player's very first deposit, if it comes within three days of
 * joining. The ledger and the account's creation time decide everything, so the offer keeps no
 * state of its own. Accrue turns a fitting deposit into a reward, Describe shows the tiers that
 * are still of use to the player, and the route claims the reward. The offer is over once it is
 * neither open nor has a reward due.
 */
#include "activity/offers/Terms.h"

namespace Offers::Cashback {

const QString kId = "cashback";
const QString kKey = "first";
const Tier kTiers[] = {{200, 38}, {500, 108}, {1000, 238}, {5000, 888}, {10000, 1888}};
constexpr int kRecommended = 1000;
constexpr int kAudit = 5;
constexpr int kDaysOpen = 3;

// The period runs from the moment of joining, not from midnight: an account made at noon on Monday
// has until noon on Thursday.
Period TimeOf(const Account& player) {
  return {player.CreatedAt, player.CreatedAt + kDaysOpen * kDay};
}

// Whether the player can still earn the cashback, by a first deposit in time.
bool IsOpen(const Account& player) {
  return player.Ledger.Of(Movement::Deposit).empty() && TimeOf(player).Holds(PlatformTime::Now());
}

// Only the first deposit counts, so a larger one later doesn't raise the bonus. Its own time is
// tested, not the present, so a deposit made in time still earns when this runs after the period.
// A first deposit of 700 falls in the tier from 500 and earns 108.
void Accrue(Platform& platform, Account& player) {
  const auto deposits = player.Ledger.Of(Movement::Deposit);
  if (!deposits.empty() && TimeOf(player).Holds(deposits.front().Time))
    Earn(platform, player, {kId, kKey, BonusAt(kTiers, deposits.front().Amount)});
}

// Whether the player has claimed the cashback, or missed it by a first deposit that was too late or too
// small.
bool IsOver(Platform& platform, Account& player) {
  return !IsOpen(player) && Rewards::Due(platform, player, kId).empty();
}

void Describe(Platform& platform, Account* player, JsonValue& detail) {
  const auto due = player ? Rewards::Due(platform, *player, kId) : std::vector<Reward>();
  const bool isOpen = !player || IsOpen(*player);
  JsonValue tiers = JsonValue::Array();
  for (const Tier& tier : kTiers) {
    // The tier of a waiting reward is found by its amount, which works as long as no two tiers
    // have the same bonus. After the first deposit just that tier is listed, and once it is
    // claimed none is. Guests see them all.
    const bool canReceive = std::ranges::count(due, tier.Bonus, &Reward::Amount) > 0;
    if (isOpen || canReceive)
      tiers.Append(JsonValue::Object({{"recharge", tier.From},
                                      {"bonus", tier.Bonus},
                                      {"recommended", isOpen && tier.From == kRecommended},
                                      {"canReceive", canReceive}}));
  }
  detail.Set("firstRechargeCashback",
             JsonValue::Object(
                 {{"bonusConfig", tiers}, {"audit", kAudit}, {"siteName", platform.Site["siteName"]}}));
  if (!player || !isOpen) return;
  const qint64 left = TimeOf(*player).Until - PlatformTime::Now();
  // The member is read, extended and set again, so that entries already in "extJson" are kept.
  JsonValue extra = detail["extJson"];
  extra.Set("firstRechargeCashback", JsonValue::Object({{"countdown", left / PlatformTime::kMinute}}));
  detail.Set("extJson", extra);
}

SANDBOX_ACTIVITY(Cashback) {
  activity.Id = kId;
  activity.Type = "first_recharge_cashback";
  activity.Art = {"First Deposit Cashback", "Get up to ₹ 1,888 back", Emblem::Gift, Emblem::Coins, 280, 40};
  activity.Description =
      "<p>Make your very first deposit within three days of joining, and claim the cashback of its tier.</p>"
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
               // No key is passed, since the offer has a single reward for each player.
               return Rewards::ClaimOf(platform, player, kId);
             }));
}

}  // namespace Offers::Cashback
