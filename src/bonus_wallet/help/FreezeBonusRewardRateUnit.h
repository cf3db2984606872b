#pragma once

// A row of the help: the share of a friend's deposit that is paid in unlock coins, from an amount on.

#include "services/activity/offers/RecommendCoin.h"
#include "ui/UIComponent.h"

class FreezeBonusRewardRateUnit : public UIComponent {
 public:
  Part<TextItem> AmountText{this, "AmountText"};
  Part<TextItem> RewardRateText{this, "RewardRateText"};

  void SetData(const RecommendCoinRewardRateData& data);
};
