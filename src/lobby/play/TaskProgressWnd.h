#pragma once

// The exchange's running task, above a game.

#include "ui/BasePopup.h"
#include "vip/jackpot/exchange/JackpotTaskProgressComponent.h"

class TaskProgressWnd : public BasePopup {
 public:
  Part<::JackpotTaskProgressComponent> JackpotTaskProgressComponent{this, "TaskProgress"};

  // After a task was given up both run, the close action last.
  void SetActions(Action giveUpFinishAction, Action closeAction);
};
