#pragma once

// The bar at the foot of an activity's page that claims the activity's waiting rewards, which can also be
// claimed in the events-and-rewards popup.

#include "activities/rewards/DueRewards.h"
#include "services/activity/ActivityDetail.h"
#include "ui/UIComponent.h"
#include "ui/art/CountUpItem.h"

class DueRewardBar : public UIComponent {
 public:
  // `offeredIds` names the rewards that the page offers by itself. The bar leaves them out. `proof` is what
  // proves a payment on that page.
  void SetData(const ActivityDetailData& activity, QStringList offeredIds = {},
               PaymentProof proof = PaymentProof::Data);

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
  PaymentProof proof_ = PaymentProof::Data;
  std::vector<UnclaimedReward> rewards_;
};
