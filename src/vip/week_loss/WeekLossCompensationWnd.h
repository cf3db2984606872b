#pragma once

// The page of the activity that returns a share of a week's loss in the next week: what can be claimed now,
// what is building up, and the terms.

#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/RewardHero.h"
#include "kit/activity/TierTable.h"

class WeekLossCompensationWnd : public ActivityPageWnd {
 public:
  RewardHero ThisWeekEligible{this};
  Part<TextItem> NextWeekEligibalAmountText{this, "NextWeekEligibalAmountText"};
  Part<TextItem> ThisWeekLossText{this, "ThisWeekLossText"};
  Part<TierTable> ExtraRewardArea{this, "ExtraRewardArea"};
  Part<ButtonItem> ThisWeekEligibleReciveBtn{this, "ThisWeekEligibleReciveBtn"};
  Part<ButtonItem> HistoryBtn{this, "HistoryBtn"};

 protected:
  void OnCreate() override;
  Task<> Draw(Ref<ActivityDetailData> detail) override;
  QString DescriptionOf(const ActivityDetailData& detail) const override;

 private:
  void SetAmountDetail(const ProfitLossWeekData& week);
  void SetBonusConfig(const ProfitLossWeekData& week);
  void SetApiCompany(const ProfitLossWeekData& week);
  Task<> ClickReciveBtn();
  Task<> ClickHistoryBtn();

  Ref<ActivityDetailData> ActivityDetail;
  // Last week's bonus while it waits to be claimed, else null.
  Ref<LastWeekBonusData> due_;
  // "none", "due" or "received"
  Property<QString> status_{this, "status"};
  Property<QVariant> providers_{this, "providers"};
};
