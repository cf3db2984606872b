#pragma once

// The games that a visitor can try, side by side; the home page shows them as a block instead. Nothing in the
// client places it.

#include "lobby/games/GameRecentPlay.h"

class GameTrialPlay : public GameRecentPlay {
 public:
  Part<ButtonItem> MoreButton{this, "TrialMoreButton"};

 protected:
  void OnCreate() override;
  Task<Ref<std::vector<GameMachineContent>>> FetchGames() override;
};
