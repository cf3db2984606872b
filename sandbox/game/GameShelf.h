#pragma once

// Which games are open, which a player likes, and how a game travels as a tile.

#include "game/Games.h"
#include "platform/Platform.h"

using GameList = std::vector<const Game*>;

struct GameShelf {
  // "MAINTAIN" or "DISABLE", by the game's id.
  std::map<QString, QString> Closed = {{"1022", "MAINTAIN"}};

  QString StatusOf(const Game& game) const;
  // A disabled game is in no list.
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
