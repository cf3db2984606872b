/*
 * Gives 10% on top of one deposit to a player who applies after his first seven days, deposits
 * within 3 days and bets 5 times the bonus within 30. Only the time of the application is stored
 * here; BetsOf and StatusOf derive the rest from the ledger on each call. Where the site freezes
 * bonuses, OnBooked grants a card as soon as the deposit is booked, and from then on the card
 * decides the status. Without a card, Accrue offers the reward once the bets are placed.
 */
#include "activity/offers/Terms.h"

namespace Offers::SevenDays {

const QString kId = "seven-days";
const QString kType = "seven_day_bonus";
constexpr int kUnlockDays = 7;
constexpr int kDaysToDeposit = 3;
constexpr int kDaysToBet = 30;
constexpr int kPercent = 10;
constexpr int kMostBonus = 1000;
constexpr int kTurnover = 5;

// The player's status, as the client expects it.
const QString kCanApply = "00";
const QString kCanDeposit = "01";
const QString kOver = "02";
const QString kLocked = "03";
const QString kCanBet = "04";
const QString kNoDeposit = "99";
const QString kEarned = "EarnRewards";

// A Time of 0 means that the player hasn't applied.
struct Application {
  qint64 Time = 0;

  Period ToDeposit() const { return {Time, Time + kDaysToDeposit * kDay}; }
};

// Counts from the moment of registration, not from midnight: an account created on the 1st at
// 15:00 opens on the 8th at 15:00.
qint64 OpeningOf(const Account& player) {
  return player.CreatedAt + kUnlockDays * kDay;
}

// The bets that unlock the bonus. They count from the first deposit after the application on.
std::optional<Wager> BetsOf(Account& player) {
  const Application& application = player.State<Application>();
  if (application.Time == 0) return std::nullopt;
  const auto deposits = player.Ledger.Of(Movement::Deposit, application.ToDeposit());
  if (deposits.empty()) return std::nullopt;
  // Later deposits in the period change nothing, even larger ones. A deposit of 5000 gives a bonus
  // of 500 and needs 2500 in bets. One of 20000 would give 2000, is capped at 1000 and needs 5000.
  const LedgerEntry& deposit = deposits.front();
  const Decimal bonus = std::min<Decimal>(Percent(kPercent, deposit.Amount), kMostBonus);
  return Wager{bonus, bonus * kTurnover, {deposit.Time, deposit.Time + kDaysToBet * kDay}};
}

// The bonus as a card of the bonus wallet, or null on a site without one. The wallet counts the bets itself.
const Audit* CardOf(const Account& player) {
  // The result points into the ledger's own list, so it mustn't be kept while that list changes.
  const auto& audits = player.Ledger.Audits;
  const auto card = std::ranges::find(audits, kId, &Audit::Source);
  return card == audits.end() ? nullptr : &*card;
}

// Goes from the latest step back to the earliest, and the first that applies decides. Bets that
// were met in time still count as earned after the period, because IsMet is asked before the
// deadline. A player who hasn't applied must have made some deposit before, or he gets kNoDeposit
// even after the opening.
QString StatusOf(Account& player) {
  const qint64 now = PlatformTime::Now();
  if (const Audit* const card = CardOf(player))
    return card->IsOpen() ? kCanBet : card->Left() > 0 ? kOver : kEarned;
  if (const auto bets = BetsOf(player))
    return bets->IsMet(player) ? kEarned : now < bets->Within.Until ? kCanBet : kOver;
  if (const Application& application = player.State<Application>(); application.Time > 0)
    return application.ToDeposit().Holds(now) ? kCanDeposit : kOver;
  if (now < OpeningOf(player)) return kLocked;
  return player.Ledger.Of(Movement::Deposit).empty() ? kNoDeposit : kCanApply;
}

bool IsOver(Platform& platform, Account& player) {
  const QString status = StatusOf(player);
  // With a card no reward is due from Accrue, so the offer is over as soon as the card's bets are
  // done.
  return status == kOver || (status == kEarned && Rewards::Due(platform, player, kId).empty());
}

void Describe(Platform& platform, Account* player, JsonValue& detail) {
  const JsonValue terms =
      JsonValue::Object({{"bonus", kPercent}, {"amount", 0}, {"minBet", 0}, {"maxBonus", kMostBonus}});
  JsonValue record = JsonValue::Object({{"applyStatus", player ? StatusOf(*player) : kNoDeposit},
                                        {"bonusConfig", terms},
                                        {"unlockDays", kUnlockDays},
                                        {"finishDays", kDaysToDeposit}});
  if (player) {
    record.Set("canApplyTime", OpeningOf(*player));
    if (StatusOf(*player) == kCanDeposit)
      record.Set("expiredTime", player->State<Application>().ToDeposit().Until);
    if (const auto bets = BetsOf(*player)) {
      JsonValue progress = bets->Record(*player, kType);
      // The card keeps its own count, so its figures replace those that Record took from the
      // ledger.
      if (const Audit* const card = CardOf(*player)) {
        progress.Set("effectiveNow", card->Done);
        progress.Set("effectiveEnough", card->Left() == 0);
      }
      record.Set("effectiveNeedProgressVo", progress);
    }
  }
  detail.Set("audit", kTurnover);
  detail.Set("bonusSendWay", platform.FreezesBonuses() ? "freeze" : "withdraw");
  detail.Set("sevenRecharge", record);
}

// Works once for each player: with a time set, StatusOf can't return kCanApply again.
HttpReply Apply(Account& player) {
  if (StatusOf(player) != kCanApply) return Refusal("You can't apply for this bonus now.");
  player.State<Application>().Time = PlatformTime::Now();
  return Success(true);
}

SANDBOX_ACTIVITY(SevenDays) {
  activity.Id = kId;
  activity.Type = kType;
  activity.Art = {"Seven-Day Bonus", "Apply, deposit, get 10% extra", Emblem::Seven, Emblem::Coins, 348, 40};
  activity.Description =
      "<p>After your first seven days, one deposit earns 10% extra, up to ₹ 1,000.</p>"
      "<ol><li>Apply from the eighth day on.</li><li>Deposit within 3 days.</li><li>Bet 5 times the bonus "
      "within 30 days, and it is yours.</li></ol>";
  activity.Order = 16;
  // The player places the bets before he gets the reward, so it asks for no further turnover.
  activity.AuditMultiple = 0;
  activity.IsOver = IsOver;
  activity.Detail = Describe;
  activity.Accrue = [](Platform& platform, Account& player) {
    const auto bets = BetsOf(player);
    // A card already holds the bonus, so a reward beside it would pay the same bonus twice.
    if (bets && !CardOf(player) && bets->IsMet(player))
      Earn(platform, player, {kId, kType, bets->Bonus, kType});
  };
  activity.RedDots = [](Platform&, Account& player, JsonValue& dots) {
    if (StatusOf(player) == kCanApply) Activities::AddRedDot(dots, kId, kType);
  };
  // BetsOf looks for the deposit in the ledger, so the entry must be booked before this runs. The
  // test for a card keeps a second deposit from granting the bonus again, and a deposit without an
  // application ends at the empty bets.
  activity.OnBooked = [](Platform& platform, Account& player, const LedgerEntry& entry) {
    if (entry.Kind != Movement::Deposit || !platform.FreezesBonuses() || CardOf(player)) return;
    const auto bets = BetsOf(player);
    if (!bets) return;
    Rewards::Grant(platform, player,
                   {.Title = Activities::Find(kId)->Name(),
                    .Source = kId,
                    .Amount = bets->Bonus,
                    .Multiple = kTurnover,
                    .IsFrozen = true,
                    .DaysOpen = kDaysToBet});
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
