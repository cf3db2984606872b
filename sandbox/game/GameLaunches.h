#pragma once

// What the token in a game's link stands for.

#include "game/Games.h"
#include "platform/Accounts.h"

struct GameLaunch {
  // None in trial play.
  Account* Player = nullptr;
  const GameProvider* Provider = nullptr;
  // None for the provider's own lobby.
  const ::Game* Game = nullptr;
  // The API's host, to which a page goes when it is done.
  QString WayBack;
  Decimal TrialCredit = 1000;

  // What can be played with.
  Decimal Balance() const;
};

struct GameLaunches {
  QHash<QString, GameLaunch> ByToken;
};
