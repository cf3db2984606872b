#pragma once

// A share of a week's loss comes back in the next: what can be claimed now, what is building up, and the
// terms.

#include "kit/activity/ActivityPageWnd.h"

class WeekLossCompensationWnd : public ActivityPageWnd {
 public:
  Part<TextItem> ThisWeekEligibleAmountText{this, "ThisWeekEligibleAmountText"};
  Part<TextItem> LastWeekLossAmountText{this, "LastWeekLossAmountText"};
  Part<TextItem> NextWeekEligibalAmountText{this, "NextWeekEligibalAmountText"};
  Part<TextItem> ThisWeekLossAmountText{this, "ThisWeekLossAmountText"};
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
  // Null unless it waits to be claimed.
  Ref<LastWeekBonusData> due_;
  // "none", "due" or "received"
  Property<QString> status_{this, "status"};
  Property<QVariant> tiers_{this, "tiers"};
  Property<QVariant> providers_{this, "providers"};
};
