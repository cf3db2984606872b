#pragma once

// The popup that shows the exchange's running task above a game.

#include "ui/BasePopup.h"
#include "vip/jackpot/exchange/JackpotTaskProgressComponent.h"

class TaskProgressWnd : public BasePopup {
 public:
  Part<::JackpotTaskProgressComponent> JackpotTaskProgressComponent{this, "TaskProgress"};

  // When the player has given up the task both actions run, the close action last.
  void SetActions(Action giveUpFinishAction, Action closeAction);
};
