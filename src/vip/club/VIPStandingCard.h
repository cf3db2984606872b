#pragma once

// The head of the club's page: the player's medal, grade and rank, and the way to the next grade.

#include "services/activity/vip/VIPStanding.h"
#include "ui/widgets/FillItem.h"
#include "vip/club/VIPMedal.h"

class VIPStandingCard : public UIComponent {
 public:
  Part<VIPMedal> LevelIcon{this, "LevelIcon"};
  Part<TextItem> LevelText{this, "LevelText"};
  Part<TextItem> LevelNameText{this, "LevelNameText"};
  Part<TextItem> CurrentRank{this, "CurrentRank"};
  Part<TextItem> RankingChange{this, "RankingChange"};
  Part<FillItem> DepositBarImage{this, "DepositBarImage"};
  Part<TextItem> DepositProportionText{this, "DepositProportionText"};
  Part<FillItem> BetBarImage{this, "BetBarImage"};
  Part<TextItem> BetProportionText{this, "BetProportionText"};
  Part<TextItem> RemindText{this, "RemindText"};
  Part<ButtonItem> CheckVipRank{this, "CheckVipRank"};
  Part<ButtonItem> GoToRechargeBtn{this, "GoToRechargeBtn"};

  // Shows the player's standing. Its medal must be one of the levels.
  void ShowVIPInfo(const VIPLevels& levels, const MyVIPInfoData& standing);

 protected:
  void OnCreate() override;

 private:
  Property<int> trend_{this, "trend"};
};
