#pragma once

// What a tap on a game does, wherever in the lobby it is shown.

#include "services/game/GameModels.h"

namespace GameLaunch {

// A player plays for real. A visitor tries the game where it allows that; else he logs in first.
void Play(const GameMachineContent& game);
// Does the same for a list that also holds providers. A provider's tile leads to its games.
void PlayOrBrowse(const GameMachineContent& tile);
// Tells the player that a tile can't be opened, because this client doesn't know its kind.
void TellUnknownKind(const GameMachineContent& tile);

}  // namespace GameLaunch
