#pragma once

// The main game area of the home page: one group for each area that the site recommends.

#include "engine/LatestCall.h"
#include "lobby/games/GameRecommendUnit.h"

class GameRecommendGroup : public UIComponent {
 public:
  Part<QQuickItem> GroupRoot{this, "GroupRoot"};
  Part<TemplateItem> GroupTemplate{this, "GroupTemplate"};

  UnitPool<GameRecommendUnit> GameRecommendUnits;

  // Reloads the lobby's activities too. After a failure the groups stay; without any, it offers a retry.
  Task<> RefreshData();
  void SetData(const std::vector<RecommendInfo>& infos);

 private:
  LatestCall requests_;
  Property<bool> hasFailed_{this, "failed"};
};
