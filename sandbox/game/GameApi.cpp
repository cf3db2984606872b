// The lobby's categories and lists of games.
#include "game/Games.h"
#include "platform/Area.h"
#include "server/Paging.h"

namespace {

struct GameQuery {
  QString Kind;
  QString Maker;
  QString Name;
  int Page = 1;
  int PageSize = 20;
  static constexpr auto Fields() {
    return std::tuple(Field("apiTypeId", &GameQuery::Kind), Field("apiId", &GameQuery::Maker),
                      Field("gameName", &GameQuery::Name), Field("pageNumber", &GameQuery::Page),
                      Field("pageSize", &GameQuery::PageSize));
  }
};

constexpr std::pair<const char*, const char*> kinds[] = {
    {"slots", "Slots"}, {"live", "Live"}, {"crash", "Crash"}, {"table", "Tables"}, {"sports", "Sports"}};

JsonValue GameRecord(const Game& game) {
  return JsonValue::Object({{"apiId", game.Cover.Line},
                            {"apiTypeId", game.Kind},
                            {"apiTypeCode", game.Kind},
                            {"gameId", game.Id},
                            {"gameCover", "/demo/games/" + game.Id + ".webp"},
                            {"gameName", game.Cover.Title},
                            {"status", "NORMAL"},
                            {"orderNum", game.Id.toInt()},
                            {"apiName", game.Cover.Line},
                            {"gameInfoType", "GAME"},
                            {"supportTrial", true},
                            {"webview", true}});
}

JsonValue MakersOf(const QString& kind) {
  std::map<QString, int> counts;
  for (const Game& game : Games())
    if (game.Kind == kind) ++counts[game.Cover.Line];
  JsonValue makers = JsonValue::Array();
  for (const auto& [maker, count] : counts)
    makers.Append(JsonValue::Object({{"apiId", maker},
                                     {"name", maker},
                                     {"icon", "/demo/icons/" + kind + ".png"},
                                     {"horizontalCover", ""},
                                     {"child", false},
                                     {"orderNum", int(makers.Items().size())},
                                     {"gameCounts", count}}));
  return makers;
}

JsonValue Categories() {
  JsonValue categories = JsonValue::Array();
  for (const auto& [kind, name] : kinds) {
    const QString icon = QStringLiteral("/demo/icons/%1.png").arg(kind);
    categories.Append(JsonValue::Object({{"apiTypeId", kind},
                                         {"apiTypeCode", kind},
                                         {"name", name},
                                         {"indexCover", icon},
                                         {"classifyCover", icon},
                                         {"gameTypes", JsonValue::Array()},
                                         {"apiInfos", MakersOf(kind)}}));
  }
  return categories;
}

HttpReply ListGames(const HttpRequest& request) {
  const auto query = Json::Read<GameQuery>(request.Body);
  std::vector<JsonValue> found;
  for (const Game& game : Games())
    if ((query.Kind.isEmpty() || query.Kind == game.Kind) &&
        (query.Maker.isEmpty() || query.Maker == game.Cover.Line) &&
        game.Cover.Title.contains(query.Name, Qt::CaseInsensitive))
      found.push_back(GameRecord(game));
  return Success(PageOf(found, query.Page, query.PageSize));
}

}  // namespace

SANDBOX_AREA(GameApi) {
  for (const char* source : {"v2", "trial"}) {
    const QString folder = QStringLiteral("/game-api/navigation/%1/").arg(source);
    router.Get(folder + "getClassify", [](const HttpRequest&) { return Success(Categories()); });
    router.Post(folder + "getGameList", ListGames);
  }
  router.Get("/game-api/navigation/getRecentPlay",
             [](const HttpRequest&) { return Success(JsonValue::Array()); });
  router.Get("/game-api/gameCollect/get", [](const HttpRequest&) {
    return Success(JsonValue::Object({{"collects", JsonValue::Object()}}));
  });
}
