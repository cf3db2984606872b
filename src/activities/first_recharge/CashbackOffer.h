#pragma once

// What window and popup of the first deposit's cashback both show: the amount with its count-down, and a row
// for each tier.

#include "kit/activity/RechargeRebateUnit.h"
#include "kit/activity/RewardHero.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityDetail.h"
#include "ui/lists/UnitGroup.h"
#include "ui/text/CountdownText.h"

class CashbackOffer : public UIComponent {
 public:
  // With the tier's amount.
  Event<Decimal> DepositWanted;
  Event<ClaimOutcome> ClaimEnded;

  void SetData(const Ref<ActivityDetailData>& detail);

 protected:
  void OnCreate() override;

 private:
  using Tier = FirstRechargeCashbackConfigData;

  void ShowHead(const std::vector<Tier>& tiers);
  void ShowCountdown(const Decimal& minutes);
  void WantDeposit(Decimal amount);
  Task<> Receive(Decimal bonus);

  RewardHero Hero{this};
  Part<CountdownText> Countdown{this, "CountdownText"};
  Part<ButtonItem> ClaimBtn{this, "ClaimButton"};
  Part<ButtonItem> DepositBtn{this, "DepositButton"};
  UnitGroup<RechargeRebateUnit> Rows{this, "TierTemplate"};
  Property<bool> hasTiers_{this, "hasTiers"};

  Ref<ActivityDetailData> detail_;
  Decimal due_;
};
