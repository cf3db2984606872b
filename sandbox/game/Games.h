// The demonstration catalogue: every game has a cover, none is a real one.
#pragma once

#include "art/Pictures.h"

struct Game {
  QString Id;
  QString Kind;
  PosterArt Cover;
};

const std::vector<Game>& Games();
const Game* FindGame(const QString& id);
