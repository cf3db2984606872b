/*
 * Runs three deposit bonuses in a row, where the deposit for one stage opens the next. No progress
 * is stored: StagesOf replays the player's deposits on each call, and the status, the progress
 * records, the red dot and the rewards all rest on its result. Once a stage's bets are met, Accrue
 * offers its bonus as a reward of its own.
 */
#include "activity/offers/Terms.h"

namespace Offers::ThreeDeposits {

const QString kId = "three-deposits";
constexpr int kDaysToDeposit = 30;
constexpr int kDaysToBet = 7;
constexpr int kTurnover = 3;

struct Stage {
  const char* Name;
  int Least;
  int Percent;
  int Most;

  // Gives "three_recharge_first" for the first stage. Rewards, progress records and red dots share
  // this form.
  QString Type() const { return QStringLiteral("three_recharge_") + Name; }
};
constexpr Stage kStages[] = {
    {"first", 500, 20, 1000}, {"second", 2000, 30, 3000}, {"third", 5000, 50, 10000}};

// A stage as it stands for one player. Without Bets it waits for a deposit until Deadline; with
// Bets, Deadline no longer matters and the wager's own period applies.
struct Reached {
  Stage Terms;
  qint64 Deadline;
  // The bets that unlock the stage's bonus. Set once the player has made the stage's deposit.
  std::optional<Wager> Bets;

  bool IsOpen() const { return !Bets && PlatformTime::Now() < Deadline; }
  bool WaitsForBets(const Account& player) const {
    return Bets && !Bets->IsMet(player) && PlatformTime::Now() < Bets->Within.Until;
  }
};

// The stages that the player has reached. The deposit of each one opens the next.
std::vector<Reached> StagesOf(const Account& player) {
  // The first stage is open from registration, so the result is never empty and callers may use
  // back() unchecked.
  std::vector<Reached> stages{{kStages[0], player.CreatedAt + kDaysToDeposit * kDay, {}}};
  for (const LedgerEntry& deposit : player.Ledger.Of(Movement::Deposit)) {
    Reached& stage = stages.back();
    // A deposit that is too small is passed over, and a later one can still fill the stage. One
    // deposit fills at most one stage, however large it is.
    if (deposit.Amount < stage.Terms.Least || deposit.Time >= stage.Deadline) continue;
    // In the first stage a deposit of 3000 gives 600 and needs 1800 in bets. One of 8000 would
    // give 1600, is capped at 1000 and needs 3000.
    const Decimal bonus = std::min<Decimal>(Percent(stage.Terms.Percent, deposit.Amount), stage.Terms.Most);
    stage.Bets = Wager{bonus, bonus * kTurnover, {deposit.Time, deposit.Time + kDaysToBet * kDay}};
    // Must come before the push, since there is no entry in kStages after the third.
    if (stages.size() == std::size(kStages)) break;
    // With one stage reached, the size 1 is the index of the second. The push may move the
    // elements, so the reference to the current stage mustn't be used after it. The next stage
    // opens whether or not the bets for this one are met.
    stages.push_back({kStages[stages.size()], deposit.Time + kDaysToDeposit * kDay, {}});
  }
  return stages;
}

// Bets that were met in time stay met, so the reward is still offered after the period has ended.
// The stage's name is the key that tells the three rewards apart.
void Accrue(Platform& platform, Account& player) {
  for (const auto& [terms, deadline, bets] : StagesOf(player)) {
    if (bets && bets->IsMet(player))
      Earn(platform, player, {kId, terms.Name, bets->Bonus, terms.Type(), bets->Needed, bets->Within.From});
  }
}

// Unclaimed rewards keep the activity alive, as does a stage that can still take a deposit or
// still has time for its bets.
bool IsOver(Platform& platform, Account& player) {
  return Rewards::Due(platform, player, kId).empty() &&
         std::ranges::none_of(StagesOf(player), [&](const Reached& stage) {
           return stage.IsOpen() || stage.WaitsForBets(player);
         });
}

void AddProgress(const Account& player, JsonValue& record) {
  for (const Reached& stage : StagesOf(player)) {
    const bool isMet = stage.Bets && stage.Bets->IsMet(player);
    // The end that counts moves from the deposit's deadline to that of the bets once the deposit
    // is made. A stage whose bets are met never shows as expired.
    const qint64 end = stage.Bets ? stage.Bets->Within.Until : stage.Deadline;
    Activities::AppendTo(record, "applyTimes",
                         JsonValue::Object({{"type", stage.Terms.Name},
                                            {"canApply", stage.IsOpen()},
                                            {"finish", isMet},
                                            {"expire", !isMet && PlatformTime::Now() >= end},
                                            {"canApplyTime", stage.Deadline}}));
    if (stage.Bets)
      Activities::AppendTo(record, "effectiveProgressVos", stage.Bets->Record(player, stage.Terms.Type()));
  }
}

// A guest gets the terms of the stages without any progress.
void Describe(Platform&, Account* player, JsonValue& detail) {
  JsonValue record = JsonValue::Object({{"audit", kTurnover}, {"auditDayEnd", kDaysToBet}});
  for (const Stage& stage : kStages) {
    record.Set(stage.Name + QStringLiteral("RechargeDay"), kDaysToDeposit);
    Activities::AppendTo(record, "bonusConfig",
                         JsonValue::Object({{"type", stage.Name},
                                            {"minRecharge", stage.Least},
                                            {"bonus", stage.Percent},
                                            {"maxBonus", stage.Most},
                                            {"depositLimit", kDaysToDeposit},
                                            {"rewardUnfreezeLimit", kDaysToBet}}));
  }
  if (player) AddProgress(*player, record);
  detail.Set("threeRecharge", record);
}

SANDBOX_ACTIVITY(ThreeDeposits) {
  activity.Id = kId;
  activity.Type = "three_recharge_bonus";
  activity.Art = {
      "Triple Welcome", "20%, 30% and 50% on three deposits", Emblem::Crown, Emblem::Gem, 218, 40};
  activity.Description =
      "<p>Three deposits, three growing bonuses. Each deposit opens the next stage for 30 days.</p>"
      "<ol><li>Bet 3 times a stage's bonus within 7 days of its deposit.</li><li>The bonus then waits among "
      "your rewards.</li></ol>";
  activity.Order = 14;
  // The player places the bets before he gets the reward, so it asks for no further turnover.
  activity.AuditMultiple = 0;
  activity.IsOver = IsOver;
  activity.Detail = Describe;
  activity.Accrue = Accrue;
  // The name and type are copied at this point, so the type must be set above.
  activity.Participation = [name = activity.Name(), type = activity.Type](Platform&, Account& player,
                                                                          JsonValue& result) {
    // Looking at the last stage is enough: the ones before it have their deposit, so they can't be
    // open.
    if (!StagesOf(player).back().IsOpen()) return;
    Activities::AppendTo(result, "mapParticipationResultList",
                         JsonValue::Object({{"activityName", name}, {"activityType", type}}));
  };
  activity.RedDots = [](Platform&, Account& player, JsonValue& dots) {
    // Everybody can begin the first stage, so it has no red dot.
    const auto stages = StagesOf(player);
    if (stages.size() > 1 && stages.back().IsOpen())
      Activities::AddRedDot(dots, kId, stages.back().Terms.Type());
  };
}

}  // namespace Offers::ThreeDeposits
