#pragma once

// The main game area of the home page: one group for each area that the site recommends.

#include "engine/LatestCall.h"
#include "lobby/games/GameRecommendUnit.h"

class GameRecommendGroup : public UIComponent {
 public:
  Part<QQuickItem> GroupRoot{this, "GroupRoot"};
  Part<TemplateItem> GroupTemplate{this, "GroupTemplate"};

  UnitPool<GameRecommendUnit> GameRecommendUnits;

  // Loads the groups, and shows them once the lobby's activities have come, too. After a failure the former
  // groups stay; if there are none, the player can try again.
  Task<> RefreshData(Task<> activities);
  void SetData(const std::vector<RecommendInfo>& infos);

 private:
  LatestCall requests_;
  Property<bool> isLoading_{this, "loading"};
  Property<bool> hasFailed_{this, "failed"};
};
