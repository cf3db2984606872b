#pragma once

// WithdrawalChannelMenu is the strip of channels on the withdrawal page.

#include "engine/LatestCall.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"
#include "wallet/withdraw/WithdrawChannel.h"

class WithdrawalChannelMenu : public UIComponent {
 public:
  Part<ScrollerEX> LoopScroller{this, "LoopScroller"};

  // Raised at every tap on a channel, and by SetData.
  Event<const WithdrawChannel&> Chosen;

  // Shows the channels, and selects the one that was chosen last, or else the first.
  void SetData(const std::vector<WithdrawChannel>& channels);
  // Loads the greatest bonus of each channel. The bonuses show as soon as they have come.
  Task<> LoadBonuses();

 protected:
  void OnCreate() override;

 private:
  void ClickWithdrawOption(int index);

  QString chosenCode_;
  std::vector<PayAccountMaxBonuData> maxBonuses_;
  LatestCall bonusLoads_;
};
