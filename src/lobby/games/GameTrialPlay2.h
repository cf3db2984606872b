#pragma once

// A few games that a visitor can try without an account. A player never sees it.

#include "engine/LatestCall.h"
#include "lobby/games/MachineGroupUnit02.h"

class GameTrialPlay2 : public UIComponent {
 public:
  Part<ButtonItem> MoreButton{this, "TrialMoreButton"};
  Part<MachineGroupUnit02> Games{this, "Games"};

  Task<> RefreshData();
  static void OpenAll();

 protected:
  void OnCreate() override;

 private:
  LatestCall requests_;
  Property<int> tileCount_{this, "tileCount"};
};
