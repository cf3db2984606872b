#pragma once

// A popup with the share of a friend's deposit that comes back as referral coins, tier by tier.

#include "core/common/Ref.h"
#include "services/activity/offers/RecommendCoin.h"
#include "ui/BasePopup.h"

class ProxyRewardRatioPop : public BasePopup {
 public:
  Part<TextItem> RechargeModeText{this, "RechargeModeText"};
  Part<TextItem> Tip1{this, "Tip1"};
  Part<TextItem> ExampleDownlineDeposits{this, "ExampleDownlineDeposits"};

  void SetData(const Ref<RecommendCoinDetailVoData>& coinDatas, Action closeAction);

 private:
  Property<QVariantList> tiers_{this, "tiers"};
};
