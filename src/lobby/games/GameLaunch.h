#pragma once

// What a tap on a game does, wherever in the lobby it is shown.

#include "services/game/GameModels.h"

namespace GameLaunch {

// A player plays for real. A visitor tries the game where it allows that; else he logs in first.
void Play(const GameMachineContent& game);
// For lists that also hold providers, whose tiles lead to their games.
void PlayOrBrowse(const GameMachineContent& tile);
// For a tile of a kind that this client doesn't know.
void TellUnknownKind(const GameMachineContent& tile);

}  // namespace GameLaunch
