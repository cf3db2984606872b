#pragma once

// The strip of channels on the withdrawal page.

#include "engine/LatestCall.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"
#include "wallet/withdraw/WithdrawChannel.h"

class WithdrawalChannelMenu : public UIComponent {
 public:
  Part<ScrollerEX> LoopScroller{this, "LoopScroller"};

  // At every tap, and by SetData.
  Event<const WithdrawChannel&> Chosen;

  // The chosen channel stays. The first choice is the first channel with an account, else the first.
  void SetData(const std::vector<WithdrawChannel>& channels);
  // Of all channels. They show whenever they come.
  Task<> LoadBonuses();

 protected:
  void OnCreate() override;

 private:
  void ClickWithdrawOption(int index);

  QString chosenCode_;
  std::vector<PayAccountMaxBonuData> maxBonuses_;
  LatestCall bonusLoads_;
};
