/*
 * Combines the fixed catalogue of games with what can change while the platform runs: the status
 * of each game and the favourites of each player. Lists are made with Where, which hides disabled
 * games, and turned into the client's records by Tiles. A control order changes the status in the
 * shared shelf, and later requests see it at once.
 */
#include "game/GameShelf.h"

#include "platform/Area.h"

// A game without an entry is open.
QString GameShelf::StatusOf(const Game& game) const {
  const auto closed = Closed.find(game.Id);
  return closed == Closed.end() ? QStringLiteral("NORMAL") : closed->second;
}

// Games under maintenance stay in the list, and their tiles show the status. The pointers lead
// into the catalogue, which never changes, so they stay valid.
GameList GameShelf::Where(const std::function<bool(const Game&)>& fits) const {
  GameList found;
  for (const Game& game : Games())
    if (StatusOf(game) != "DISABLE" && fits(game)) found.push_back(&game);
  return found;
}

// The category is used without a check, because each row of the game table names an existing one.
JsonValue GameShelf::Tile(const Game& game) const {
  return JsonValue::Object({{"apiId", game.ProviderId},
                            {"apiTypeId", game.Kind},
                            {"apiTypeCode", FindCategory(game.Kind)->Code()},
                            {"gameId", game.Id},
                            {"gameCover", game.CoverPath()},
                            {"gameName", game.Cover.Title},
                            {"status", StatusOf(game)},
                            {"orderNum", game.Id.toInt()},
                            {"apiName", game.Cover.Line},
                            {"gameInfoType", "GAME"},
                            {"supportTrial", game.HasTrial},
                            {"webview", true}});
}

std::vector<JsonValue> GameShelf::Tiles(const GameList& games) const {
  std::vector<JsonValue> tiles;
  for (const Game* game : games) tiles.push_back(Tile(*game));
  return tiles;
}

// The demo account starts with some favourites, any other with none.
FavouriteGames::FavouriteGames(Account& account) {
  if (account.IsDemo) Ids = {"1001", "1003", "1013", "1019", "1032", "1038", "1054"};
}

SANDBOX_AREA(GameStatus) {
  router.Control("PUT", "game", [&](const JsonValue& order) {
    const QString id = order["gameId"].ToText();
    const QString status = order["status"].ToText();
    if (!FindGame(id) || !QStringList{"NORMAL", "MAINTAIN", "DISABLE"}.contains(status))
      throw std::runtime_error("there is no such game or status");
    // Reopening a game stores "NORMAL" instead of removing the entry. StatusOf gives the same
    // answer either way.
    platform.State<GameShelf>().Closed[id] = status;
  });
}

SANDBOX_AREA(FavouriteGames) {
  static constexpr int kMostFavourites = 100;
  // A refusal also travels in a successful reply. The client has to look at the inner "success".
  const auto outcome = [](bool isDone, const char* description) {
    return Success(JsonValue::Object({{"success", isDone}, {"description", description}}));
  };
  const auto named = [](const HttpRequest& request) {
    // The type must be present, but its value isn't used.
    request.Needed("collectType");
    return request.Needed("sourceId").ToText();
  };

  router.Get("/game-api/gameCollect/get", platform.ForPlayer([](Account& account, const HttpRequest&) {
    JsonValue collects = JsonValue::Object();
    for (const QString& id : account.State<FavouriteGames>().Ids)
      collects.Set(id, JsonValue::Object({{"collectType", "GAME"}, {"sourceId", id}}));
    return Success(JsonValue::Object({{"collects", collects}}));
  }));
  router.Post("/game-api/gameCollect/add",
              platform.ForPlayer([=](Account& account, const HttpRequest& request) {
                QStringList& ids = account.State<FavouriteGames>().Ids;
                const QString id = named(request);
                if (!FindGame(id)) return outcome(false, "There is no such game");
                if (ids.size() >= kMostFavourites) return outcome(false, "Your favourites are full");
                // Adding a game twice leaves one entry and still reports success.
                if (!ids.contains(id)) ids.append(id);
                return outcome(true, "Added to your favourites");
              }));
  router.Post("/game-api/gameCollect/remove",
              platform.ForPlayer([=](Account& account, const HttpRequest& request) {
                // Removing a game that isn't in the list is a success too.
                account.State<FavouriteGames>().Ids.removeAll(named(request));
                return outcome(true, "Removed from your favourites");
              }));
}
