#pragma once

// The strip of channels on the withdrawal page.

#include "engine/LatestCall.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"
#include "wallet/withdraw/WithdrawChannel.h"

class WithdrawalChannelMenu : public UIComponent {
 public:
  Part<ScrollerEX> LoopScroller{this, "LoopScroller"};

  // At every tap, and for the first channel, which is chosen without one.
  Event<const WithdrawChannel&> Chosen;

  void SetData(const std::vector<WithdrawChannel>& channels);
  // Of all channels. They show whenever they come.
  Task<> LoadBonuses();

 protected:
  void OnCreate() override;

 private:
  void ClickWithdrawOption(int index);

  std::vector<PayAccountMaxBonuData> maxBonuses_;
  LatestCall bonusLoads_;
};
