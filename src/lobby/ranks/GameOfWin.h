/*
 * Copies the fields that describe a win's game, so that a tap on the win can start it.
 */
#pragma once

#include "services/game/GameModels.h"
#include "services/game/RankService.h"

inline GameMachineContent GameOfWin(const RankUnitData& win) {
  GameMachineContent game;
  game.ApiId = win.ApiId;
  game.GameId = win.GameId;
  game.GameCover = win.GameCover;
  game.GameName = win.GameName;
  game.ApiName = win.ApiName;
  game.SupportTrial = win.SupportTrial;
  return game;
}
