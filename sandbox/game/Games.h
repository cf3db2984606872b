#pragma once

// The demonstration games, none of which exists elsewhere.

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
  // The cover's picture. Its title is the game's name, its line the provider's.
  PosterArt Cover;
  QString ProviderId;
  // One of the category's types, or empty when the category has none.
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
