#pragma once

// The games that the player played last, side by side. Hidden while there are none.

#include "services/game/GameModels.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

class GameRecentPlay : public UIComponent {
 public:
  Part<ScrollerEX> ScrollerView{this, "ScrollerView"};

  Task<> RefreshData();

 protected:
  void OnCreate() override;
  // The games to show. Null hides the list.
  virtual Task<Ref<std::vector<GameMachineContent>>> FetchGames();

 private:
  LatestCall requests_;
};
