#pragma once

// The player's referral coins, how friends bring more of them, and the way to the bonuses that they unlock.

#include "agent/centre/AgentTab.h"
#include "agent/centre/winners/RecommendWinners.h"
#include "services/activity/offers/RecommendCoin.h"

class UnCoinsTag : public AgentTab {
 public:
  Part<TextItem> CoinsText{this, "CoinsAmount"};
  Part<TextItem> CurrentMoneyReferralCoins{this, "CurrentMoneyReferralCoins"};
  Part<ButtonItem> GotoUserButton{this, "GotoUserButton"};
  Part<ButtonItem> RewardRatioButton{this, "RewardRatioButton"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};
  Part<RecommendWinners> Winners{this, "Winners"};

  AgentTagType TagType() const override { return AgentTagType::UnlockCoins; }
  void OnSelect() override { Run(LoadData()); }

 protected:
  void OnCreate() override;

 private:
  // Loads the ratios, the coins and the winners, as far as they haven't come yet.
  Task<> LoadData();
  Task<> LoadRatios();
  Task<> LoadWallet();
  void ClickGotoUserButton();

  Ref<RecommendCoinDetailVoData> ratios_;
  PageFigures figures_{this};
  Property<bool> hasRatios_{this, "hasRatios"};
};
