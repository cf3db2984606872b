#pragma once

// The lottery's latest winners, one after another. Too few of them hide it.

#include "services/jackpot/JackpotLotteryModels.h"
#include "ui/UIComponent.h"

class JackpotWinPlayer : public UIComponent {
 public:
  void SetData(const std::vector<JackpotLotteryWinningPlayer>& players);

 private:
  Property<QStringList> lines_{this, "lines"};
};
