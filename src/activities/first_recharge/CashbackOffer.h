#pragma once

// CashbackOffer shows the first deposit's cashback in its window and in its popup: the amount with its
// countdown, and a row for each tier.

#include "kit/activity/RechargeRebateUnit.h"
#include "kit/activity/RewardHero.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityDetail.h"
#include "ui/lists/UnitGroup.h"
#include "ui/text/CountdownText.h"

class CashbackOffer : public UIComponent {
 public:
  // Raised when the player wants to deposit, with the tier's amount.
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
