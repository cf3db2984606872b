/*
 * Turns an activity's details into at most three deposit stages and puts each of them into words.
 * AllOf gathers what belongs to one deposit from separate lists: configuration, apply time,
 * progress, day and custom texts. The other methods only read the finished stage. GetState derives
 * the state anew on each call, and Condition chooses its text by it. The examples with amounts go
 * through ExampleText, so the highest bonus is applied in one place.
 */
#include "activities/three_deposits/ThreeRechargeStage.h"

#include "core/common/EnumExtensions.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"

namespace {

// The bonus of the example in the terms.
constexpr int kExampleStageBonus = 50;

// A later entry of the same type replaces an earlier one. The result is empty when there is none.
template <class Entry, class Type>
std::optional<Entry> LastOfType(const std::vector<Entry>& entries, const Type& type) {
  std::optional<Entry> last;
  for (const Entry& entry : entries) {
    if (entry.Type == type) last = entry;
  }
  return last;
}

// Keeps "switched off" apart from "switched on but blank": a blank condition that is on still
// replaces the standard text in Condition().
std::optional<QString> TextIfOn(bool isOn, const QString& text) {
  return isOn ? std::optional(text) : std::nullopt;
}

}  // namespace

std::vector<ThreeRechargeStage> ThreeRechargeStage::AllOf(const ActivityDetailData& detail) {
  const auto data = detail.ThreeRechargeBonusDetailData;
  // An activity without this data gives an empty list, on which the window closes.
  if (!data) return {};
  const ExtJsonDetailData own = detail.ExtJson();
  // The arrays below share one order, first to third, and the loop turns the same index into a
  // ThreeRechargeApplyType. The enumerators must therefore count from 0 in that order.
  const std::array days{data->FirstRechargeDay, data->SecondRechargeDay, data->ThirdRechargeDay};
  const std::array conditions{TextIfOn(own.IsCustomCondition_First, own.CustomCondition_First),
                              TextIfOn(own.IsCustomCondition_Second, own.CustomCondition_Second),
                              TextIfOn(own.IsCustomCondition_Third, own.CustomCondition_Third)};
  const std::array rules{TextIfOn(own.IsCustomRules_First, own.CustomActivityRules_First),
                         TextIfOn(own.IsCustomRules_Second, own.CustomActivityRules_Second),
                         TextIfOn(own.IsCustomRules_Third, own.CustomActivityRules_Third)};

  std::vector<ThreeRechargeStage> stages;
  for (size_t index = 0; index < days.size(); ++index) {
    const auto type = static_cast<ThreeRechargeApplyType>(index);
    const auto config = LastOfType(data->ConfigDatas, type);
    // A stage that isn't configured is left out, so a place in the result doesn't tell which
    // deposit it is. Config.Type does.
    if (!config) continue;
    ThreeRechargeStage stage{.Config = *config,
                             .ApplyTime = LastOfType(data->ApplyTimeDatas, type),
                             .Day = days[index],
                             .Audit = data->Audit,
                             .BonusSendWay = detail.BonusSendWay,
                             .CustomCondition = conditions[index],
                             .CustomRules = rules[index]};
    // Set after the rest, because Key() needs Config. The progress entries carry this key as their
    // type.
    stage.Progress = LastOfType(data->ProgressData, stage.Key());
    stages.push_back(std::move(stage));
  }
  return stages;
}

ThreeRechargeStage::State ThreeRechargeStage::GetState() const {
  // The order of the checks settles overlapping flags. CanApply goes before Finish, and Finish
  // before Expire, so a stage that is finished and has progress stays at EarnReward even when it
  // has expired. Without progress, a finished stage can't be claimed, and one with no flag set
  // counts as not started.
  if (!ApplyTime) return State::NotStart;
  if (ApplyTime->CanApply) return State::Apply;
  if (ApplyTime->Finish) return Progress ? State::EarnReward : State::UnableClaim;
  if (ApplyTime->Expire) return State::UnableClaim;
  if (!Progress) return State::NotStart;
  return Progress->EffectiveEnough ? State::EarnReward : State::BetProgress;
}

QString ThreeRechargeStage::Key() const {
  // The same text finds the stage's progress and names its stored red dot, so a change here would
  // break both.
  return "three_recharge_" + EnumExtensions::GetEnumMemberValue(Config.Type);
}

QString ThreeRechargeStage::Title() const {
  static constexpr std::array kKeys{"ThreeRechargeBonusWndFirst", "ThreeRechargeBonusWndSecond",
                                    "ThreeRechargeBonusWndThird"};
  // Number() counts from 1. at() throws if it falls outside 1 to 3.
  return TextOf(kKeys.at(Number() - 1));
}

QString ThreeRechargeStage::TotalPercent() const {
  // The deposit and its bonus together, as a share of the deposit: a Bonus of 50 gives 150.
  return Money::Figure(Config.Bonus + 100);
}

QString ThreeRechargeStage::MaxBonusText() const {
  if (!HasCap()) return {};
  return TextOf(
      "ThreeRechargeBonusWndMaxBonus",
      {{"Currency", Money::Sign()}, {"Money", Money::Figure(Config.MaxBonus)}, {"Bonus", TotalPercent()}});
}

QString ThreeRechargeStage::Condition() const {
  const State state = GetState();
  // Once the stage has moved past applying, there is no condition left to tell, not even a custom
  // one.
  if (state != State::NotStart && state != State::Apply) return {};
  if (CustomCondition) return *CustomCondition;
  // Without a highest bonus the usual text would have no figure for MaxMoney, so the example of
  // the least deposit takes its place.
  if (state == State::Apply && !HasCap())
    return ExampleText("ThreeRechargeTermsMinDepositBonus", "MinMoney", Config.MinRecharge).trimmed();
  if (state == State::Apply)
    return TextOf("ThreeRechargeBonusWndDepositMin", {{"Currency", Money::Sign()},
                                                      {"MinMoney", Money::Figure(Config.MinRecharge)},
                                                      {"MaxMoney", Money::Figure(Config.MaxBonus)},
                                                      {"Bonus", TotalPercent()}});
  if (Config.Type == ThreeRechargeApplyType::Second) return TextOf("ThreeRechargeTermsFirstStart");
  return TextOf("ThreeRechargeBonusWndDay", {{"Day", PatternExtensions::ToCustomString(Day, "#")}});
}

QString ThreeRechargeStage::ExampleText(const char* key, const char* name, const Decimal& deposit) const {
  // A deposit of 200 at a Bonus of 50 earns 100. If the highest bonus is 80, the example tells 80.
  const Decimal bonus = deposit * Config.Bonus / 100;
  return TextOf(key, {{"Currency", Money::Sign()},
                      {name, Money::Figure(deposit)},
                      {"BonusMoney", Money::Figure(HasCap() ? std::min(bonus, Config.MaxBonus) : bonus)}});
}

QString ThreeRechargeStage::OverviewText() const {
  const QString least = ExampleText("ThreeRechargeTermsMinDepositBonus", "MinMoney", Config.MinRecharge);
  // Without a highest bonus the example stands alone, with no heading and no number before it.
  if (!HasCap()) return least.trimmed();
  const QString overview =
      TextOf("ThreeRechargeTermsMaxDepositBonus", {{"Currency", Money::Sign()},
                                                   {"Money", Money::Figure(Config.MaxBonus)},
                                                   {"Bonus", TotalPercent()}}) +
      "\n(1)" + least;
  // The second example deposits as much as the highest bonus, which may be no more than the least deposit.
  if (Config.MaxBonus <= Config.MinRecharge) return overview;
  // With a least deposit of 20, a highest bonus of 100 and a Bonus of 50, the first example tells
  // of 10 for 20 and the second of 50 for 100.
  return overview + "\n(2)" + ExampleText("ThreeRechargeTermsMaxBonusMoney", "MaxMoney", Config.MaxBonus);
}

QString ThreeRechargeStage::WageringText(WithdrawAuditModel model) const {
  // Empty when nothing has to be wagered. The terms page then blanks its validity period too.
  if (Audit <= 0) return {};
  const QString sign = Money::Sign();
  const QString audit = Money::Figure(Audit);
  if (model == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT)
    return TextOf("ThreeRechargeBonusTermsDABAGetBonus", {{"Audit", audit}});
  if (model == WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT)
    return TextOf("ThreeRechargeBonusTermsFABAGetBonusFreeze",
                  {{"Currency1", sign}, {"Currency2", sign}, {"Audit1", audit}, {"Audit2", audit}});
  // ValidMoney is the betting that the example bonus calls for: an Audit of 3 gives 3 * 50 = 150.
  const TextData bets{
      {"ValidBet", audit}, {"Currency", sign}, {"ValidMoney", Money::Figure(Audit * kExampleStageBonus)}};
  if (Config.Type == ThreeRechargeApplyType::First)
    return "(1) " + TextOf("ThreeRechargeTermsValidBetFirst", bets);
  // The later stages get a second point, worded differently for the second and the third.
  const bool isSecond = Config.Type == ThreeRechargeApplyType::Second;
  return "(1) " + TextOf("ThreeRechargeTermsValidBet", bets) + "\n(2) " +
         TextOf(isSecond ? "ThreeRechargeTermsUndoneSecond" : "ThreeRechargeTermsUndone", bets);
}
