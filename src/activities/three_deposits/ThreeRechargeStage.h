#pragma once

// One stage of the three-deposit bonus: how it stands for the player, and what it says.

#include "services/activity/ActivityDetail.h"
#include "services/site/PublicConfig.h"

struct ThreeRechargeStage {
  enum class State { NotStart, Apply, BetProgress, EarnReward, UnableClaim };

  // In their order, without those that have no configuration.
  static std::vector<ThreeRechargeStage> AllOf(const ActivityDetailData& detail);

  ThreeRechargeBonusConfigData Config;
  std::optional<ThreeRechargeApplyTimeData> ApplyTime;
  std::optional<EffectiveProgressData> Progress;
  // The days in which its deposit counts.
  Decimal Day;
  Decimal Audit;
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::None;
  // The operator's own, plain or HTML.
  std::optional<QString> CustomCondition;
  std::optional<QString> CustomRules;

  State GetState() const;
  int Number() const { return static_cast<int>(Config.Type) + 1; }
  // "three_recharge_first": the type of its progress, and its red dot.
  QString Key() const;

  QString Title() const;
  // "120": the deposit with its bonus.
  QString TotalPercent() const;
  // Empty without a cap.
  QString MaxBonusText() const;
  // Empty once the deposit is made or missed.
  QString Condition() const;
  QString OverviewText() const;
  QString WageringText(WithdrawAuditModel model) const;

 private:
  bool HasCap() const { return Config.MaxBonus > 0; }
  QString ExampleText(const char* key, const char* name, const Decimal& deposit) const;
};
