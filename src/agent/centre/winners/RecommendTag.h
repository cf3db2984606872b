#pragma once

// The player's referral wallet, and who has won on the referral wheel.

#include "agent/centre/AgentTab.h"
#include "agent/centre/winners/RecommendWinners.h"
#include "ui/loading/PageFigures.h"

class RecommendTag : public AgentTab {
 public:
  Part<TextItem> MoreMoneyText{this, "MoreMoneyText"};
  Part<ButtonItem> HelpButton{this, "HelpButton"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};
  Part<RecommendWinners> Winners{this, "Winners"};

  AgentTagType TagType() const override { return AgentTagType::Recommended; }
  void OnSelect() override { Run(LoadData()); }

 protected:
  void OnCreate() override;

 private:
  // Loads the wallet and the winners, unless they have come already.
  Task<> LoadData();
  Task<> LoadWallet();

  PageFigures figures_{this};
};
