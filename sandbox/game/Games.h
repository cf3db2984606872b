#pragma once

// The demonstration catalogue: every game has a cover, none is a real one.

#include "art/Pictures.h"

struct GameCategory {
  QString Id;
  QString Name;
  QStringList Types;

  QString Code() const { return Id.toUpper(); }
};

struct GameProvider {
  QString Id;
  QString Name;
  QString Icon;
};

struct Game {
  QString Id;
  // The id of its category.
  QString Kind;
  // Its title, and as the line its provider's name.
  PosterArt Cover;
  QString ProviderId;
  // One of its category's types, if that has any.
  QString Type;
  bool HasTrial = false;
  bool IsRecommended = false;

  QString CoverPath() const { return "/demo/games/" + Id + ".webp"; }
};

const std::vector<GameCategory>& GameCategories();
const std::vector<GameProvider>& GameProviders();
const std::vector<Game>& Games();

const GameCategory* FindCategory(const QString& id);
const GameProvider* FindProvider(const QString& id);
const Game* FindGame(const QString& id);
