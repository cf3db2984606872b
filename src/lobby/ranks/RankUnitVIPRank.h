#pragma once

// The ranking of the VIP players. The player's own row stands below the list, or an invitation to deposit
// while he has no place.

#include "engine/scene/Property.h"
#include "lobby/ranks/RankUnitVIPRankUnit.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

struct RankUnitVIPRankCellViewData {
  Ref<::VIPRankData> VIPRankData;  // none after a failure
  std::function<Task<>()> Retry;
};

class RankUnitVIPRank : public RecordCell<RankUnitVIPRankCellViewData> {
 public:
  Part<ScrollerEX> RankEX{this, "VIPRankList"};
  Part<RankUnitVIPRankUnit> RankUnitVIPRankUnitSelf{this, "OwnVIPRank"};
  Part<QQuickItem> GoToRechargeArea{this, "GoToRechargeArea"};
  Part<ButtonItem> GoToRechargeBtn{this, "GoToRechargeBtn"};
  Part<ButtonItem> RetryButton{this, "RankRetryButton"};

 protected:
  void OnCreate() override;
  void Show(const RankUnitVIPRankCellViewData& panel) override;

 private:
  Property<bool> isEmpty_{this, "empty"};
  Property<bool> hasFailed_{this, "failed"};
};
