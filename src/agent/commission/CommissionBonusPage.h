#pragma once

// The commission that can be claimed, and the button that claims all of it.

#include "engine/LatestCall.h"
#include "services/activity/ActivityDetail.h"
#include "ui/UIComponent.h"

class CommissionBonusPage : public UIComponent {
 public:
  Part<TextItem> BonusText{this, "BonusAmount"};
  Part<ButtonItem> GetBonusBtn{this, "GetBonusBtn"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  // Loads anew; the last known amount stays meanwhile.
  void SetData();

 protected:
  void OnCreate() override;

 private:
  Task<> LoadTerms();
  Task<> LoadBonus();
  void ShowBonus(const Decimal& amount);
  Task<> ClickGetBonusBtn();

  std::optional<Decimal> availableTotalBonus_;
  Ref<ActivityDetailData> activityDetail_;
  LatestCall loads_;
  Property<QString> phase_{this, "phase"};
};
