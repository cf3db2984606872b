#pragma once

// The home page's strip of rank panels, with a tab for each. A panel is made when it first slides into view.

#include "services/game/RankService.h"
#include "services/jackpot/JackpotRankModels.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/widgets/UITabGroupController.h"

class LobbyRank : public UIComponent {
 public:
  Part<UITabGroupController> Tabs{this, "RankTabs"};
  Part<ScrollerEX> RankEX{this, "RankPanels"};

  // Fills the panels. The winners come from the rank store; a ranking that can't be loaded stays as it was.
  Task<> Refresh();
  // Slides to the VIP ranking. Does nothing on a site without that panel.
  void JumpsToVIPRank();

 protected:
  void OnCreate() override;

 private:
  CellRows PanelsOf(bool hasVip);
  void SetData(CellRows panels);
  void SelectTab(int index);

  Ref<VIPRankData> vipRank_;
  Ref<JackpotRankData> todayRank_;
  QStringList typeKeys_;
  LatestCall loads_;
  Property<bool> isLoaded_{this, "loaded"};
  Property<bool> isLoading_{this, "loading"};
};
