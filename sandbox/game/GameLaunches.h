#pragma once

// One opening of a game, for which the token in its link stands.

#include "game/Games.h"
#include "platform/Accounts.h"

struct GameLaunch {
  // Null in trial play.
  Account* Player = nullptr;
  const GameProvider* Provider = nullptr;
  // Null when the link leads to the provider's own lobby.
  const ::Game* Game = nullptr;
  // The API's host. A game's page that ends goes there.
  QString WayBack;
  Decimal TrialCredit = 1000;

  // The money that the player can stake in this game.
  Decimal Balance() const;
};

struct GameLaunches {
  QHash<QString, GameLaunch> ByToken;
};
