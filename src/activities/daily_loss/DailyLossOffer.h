#pragma once

// DailyLossOffer shows the daily loss compensation in its window and in its popup: the time until the site's
// midnight, the free bonuses, and those that a deposit earns.

#include "kit/activity/RechargeRebateUnit.h"
#include "kit/activity/RewardHero.h"
#include "services/activity/ActivityDetail.h"
#include "ui/lists/UnitGroup.h"
#include "ui/text/CountdownText.h"

class DailyLossFreeBonusUnit : public UIComponent {
 public:
  void SetData(const Decimal& bonus, RechargeRebateUnit::Claiming receiveAction);

 private:
  Part<TextItem> BonusText{this, "FreeBonusText"};
  Part<ButtonItem> ReceiveBtn{this, "ReceiveBtn"};
};

class DailyLossOffer : public UIComponent {
 public:
  using Bonus = EffectiveRechargeBonusResultUnit;

  std::function<void(Decimal amount)> OpenDeposit;
  std::function<Task<>(Bonus)> GetReceive;

  static bool IsDailyLoss(const Ref<ActivityDetailData>& detail);
  // Whether something can be claimed or earned.
  static bool HasRewards(const ProfitLossDetailData& detail);
  // The ids of the rewards that the activity offers.
  static QStringList IdsOf(const ProfitLossDetailData& detail);

  void SetData(const ProfitLossDetailData& detail);

 protected:
  void OnCreate() override;

 private:
  void ShowHead(const ProfitLossDetailData& detail, const EffectiveRechargeBonusResult& bonuses);
  void WantDeposit(Decimal amount);
  void CountDownToMidnight();

  RewardHero Hero{this};
  Part<CountdownText> TimeText{this, "TimeText"};
  Part<TextItem> RemindText{this, "RemindText"};
  Part<ButtonItem> DepositBtn{this, "DepositButton"};
  UnitGroup<DailyLossFreeBonusUnit> BonusUnits{this, "FreeBonusTemplate"};
  UnitGroup<RechargeRebateUnit> RechargeUnits{this, "TierTemplate"};
  Property<bool> hasRewards_{this, "hasRewards"};
  Property<bool> hasDeposit_{this, "hasDeposit"};
};
