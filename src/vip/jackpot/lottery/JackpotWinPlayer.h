#pragma once

// Shows the lottery's latest winners, one after another. It hides when there are too few of them.

#include "services/jackpot/JackpotLotteryModels.h"
#include "ui/UIComponent.h"

class JackpotWinPlayer : public UIComponent {
 public:
  void SetData(const std::vector<JackpotLotteryWinningPlayer>& players);

 private:
  Property<QStringList> lines_{this, "lines"};
};
