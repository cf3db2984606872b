#pragma once

// One stage of the three-deposit bonus: how it stands for the player, and what it says.

#include "services/activity/ActivityDetail.h"
#include "services/site/PublicConfig.h"

struct ThreeRechargeStage {
  enum class State { NotStart, Apply, BetProgress, EarnReward, UnableClaim };

  // The activity's stages in their order, without those that have no configuration.
  static std::vector<ThreeRechargeStage> AllOf(const ActivityDetailData& detail);

  ThreeRechargeBonusConfigData Config;
  std::optional<ThreeRechargeApplyTimeData> ApplyTime;
  std::optional<EffectiveProgressData> Progress;
  // The number of days in which the stage's deposit counts.
  Decimal Day;
  Decimal Audit;
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::None;
  // The operator's own texts, plain or HTML. Absent where he has none.
  std::optional<QString> CustomCondition;
  std::optional<QString> CustomRules;

  State GetState() const;
  int Number() const { return static_cast<int>(Config.Type) + 1; }
  // Names the stage in the server's progress data and in the store of red dots, such as
  // "three_recharge_first".
  QString Key() const;

  QString Title() const;
  // The deposit with its bonus in percent of the deposit, such as "120".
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
