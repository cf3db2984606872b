#pragma once

// Tells which games are open and which ones a player likes, and writes the records from which the client
// makes tiles.

#include "game/Games.h"
#include "platform/Platform.h"

using GameList = std::vector<const Game*>;

struct GameShelf {
  // The games that are closed, by id, each as "MAINTAIN" or "DISABLE".
  std::map<QString, QString> Closed = {{"1022", "MAINTAIN"}};

  QString StatusOf(const Game& game) const;
  // The games that fit, without those that are disabled.
  GameList Where(const std::function<bool(const Game&)>& fits) const;
  JsonValue Tile(const Game& game) const;
  std::vector<JsonValue> Tiles(const GameList& games) const;
};

struct FavouriteGames {
  explicit FavouriteGames(Account& account);

  QStringList Ids;
};

inline QString IconPath(const QString& name) {
  return "/demo/icons/" + name + ".png";
}
