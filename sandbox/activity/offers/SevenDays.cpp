#include "activity/offers/Terms.h"

namespace Offers::SevenDays {

const QString kId = "seven-days";
const QString kType = "seven_day_bonus";
constexpr int kDepositDays = 7;
constexpr int kUnlockDays = 8;
constexpr int kFinishDays = 30;
constexpr int kPercent = 10;
constexpr int kLeastDeposits = 500;
constexpr int kMostBonus = 1000;
constexpr int kTurnover = 5;

// As they travel.
const QString kCanApply = "00";
const QString kCollecting = "01";
const QString kOver = "02";
const QString kLocked = "03";
const QString kApplied = "04";
const QString kNoDeposit = "99";

struct Application {
  std::optional<Wager> Bets;
};

Period FirstWeek(const Account& player) {
  return {player.CreatedAt, player.CreatedAt + kDepositDays * kDay};
}

Period TimeToApply(const Account& player) {
  const qint64 from = player.CreatedAt + kUnlockDays * kDay;
  return {from, from + kFinishDays * kDay};
}

QString StatusOf(Account& player) {
  const qint64 now = PlatformTime::Now();
  if (const auto& bets = player.State<Application>().Bets)
    return bets->IsMet(player) || now < bets->Within.Until ? kApplied : kOver;
  if (now < FirstWeek(player).Until) return kCollecting;
  if (player.Ledger.Sum(Movement::Deposit, FirstWeek(player)) < kLeastDeposits) return kNoDeposit;
  if (now < TimeToApply(player).From) return kLocked;
  return TimeToApply(player).Holds(now) ? kCanApply : kOver;
}

void Describe(Platform&, Account* player, JsonValue& detail) {
  const JsonValue terms = JsonValue::Object(
      {{"bonus", kPercent}, {"amount", kLeastDeposits}, {"minBet", 0}, {"maxBonus", kMostBonus}});
  JsonValue record = JsonValue::Object({{"applyStatus", player ? StatusOf(*player) : kNoDeposit},
                                        {"bonusConfig", terms},
                                        {"unlockDays", kUnlockDays},
                                        {"finishDays", kFinishDays}});
  if (player) {
    const Period open = StatusOf(*player) == kCollecting ? FirstWeek(*player) : TimeToApply(*player);
    const auto& bets = player->State<Application>().Bets;
    record.Set("canApplyTime", TimeToApply(*player).From);
    record.Set("expiredTime", bets ? bets->Within.Until : open.Until);
    if (bets) record.Set("effectiveNeedProgressVo", bets->Record(*player, kType));
  }
  detail.Set("audit", kTurnover);
  detail.Set("sevenRecharge", record);
}

HttpReply Apply(Account& player) {
  if (StatusOf(player) != kCanApply) return Refusal("You can't apply for this bonus now.");
  const Decimal deposits = player.Ledger.Sum(Movement::Deposit, FirstWeek(player));
  const Decimal bonus = std::min<Decimal>(Percent(kPercent, deposits), kMostBonus);
  const qint64 now = PlatformTime::Now();
  player.State<Application>().Bets = Wager{bonus, bonus * kTurnover, {now, now + kFinishDays * kDay}};
  return Success(true);
}

SANDBOX_ACTIVITY(SevenDays) {
  activity.Id = kId;
  activity.Type = kType;
  activity.Art = {"Seven-Day Bonus", "10% on your whole first week", Emblem::Seven, Emblem::Coins, 348, 40};
  activity.Description =
      "<p>Everything you deposit in your first seven days earns 10% extra, up to 1,000.</p>"
      "<ol><li>Deposit at least 500 in that week.</li><li>Apply from the eighth day on.</li><li>Bet 5 times "
      "the bonus within 30 days, and it is yours.</li></ol>";
  activity.Order = 16;
  activity.Detail = Describe;
  activity.Accrue = [](Platform& platform, Account& player) {
    const auto& bets = player.State<Application>().Bets;
    if (bets && bets->IsMet(player)) Earn(platform, player, {kId, kType, bets->Bonus, kType});
  };
  activity.RedDots = [](Platform&, Account& player, JsonValue& dots) {
    if (StatusOf(player) == kCanApply) Activities::AddRedDot(dots, kId, kType);
  };
}

SANDBOX_AREA(SevenDays) {
  router.Post("/activity-api/sevenDayRecharge/apply",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                CheckRunning(platform, kId, request.Needed("id"));
                return Apply(player);
              }));
}

}  // namespace Offers::SevenDays
