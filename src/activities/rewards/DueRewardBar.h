#pragma once

// The foot of an activity's page whose rewards wait among all others: they can be claimed here, too.

#include "activities/rewards/DueRewards.h"
#include "services/activity/ActivityDetail.h"
#include "ui/UIComponent.h"
#include "ui/art/CountUpItem.h"

class DueRewardBar : public UIComponent {
 public:
  // Without those that the page offers by itself.
  void SetData(const ActivityDetailData& activity, QStringList offeredIds = {});

 protected:
  void OnCreate() override;

 private:
  void Update();

  Part<CountUpItem> AmountText{this, "BarAmount"};
  Part<ButtonItem> ClaimBtn{this, "ClaimDueButton"};
  Property<bool> isDue_{this, "due"};

  ActivityType type_ = ActivityType::None;
  QString name_;
  QStringList offeredIds_;
  std::vector<UnclaimedReward> rewards_;
};
