#pragma once

// One win, written out for the strip and its popup.

#include "services/game/GameModels.h"
#include "services/game/RankService.h"

struct LobbyRecentWinUnitCellViewData {
  static LobbyRecentWinUnitCellViewData Of(const RankUnitData& win);

  GameMachineContent Game;
  QString PlayerImageUrl;
  QString PlayerName;
  QString BetAmt;
  QString ProfitAmt;
  QString BetTime;
  QString WinRate;
};
