#pragma once

// What a tap on a game does, wherever in the lobby it is shown.

#include "services/game/GameModels.h"

namespace GameLaunch {

// A player plays for real. A visitor tries the game where it allows that; else he logs in first.
void Play(const GameMachineContent& game);
// Plays a game, or opens a provider's list of games, for lists whose tiles can be either.
void PlayOrBrowse(const GameMachineContent& tile);
// Tells the player that a tile can't be opened, because this client doesn't know its kind.
void TellUnknownKind(const GameMachineContent& tile);

}  // namespace GameLaunch
