// Answers the lobby's requests for game categories, lists and searches, and for the home page's
// recommendations.

#include "game/GameShelf.h"
#include "platform/Area.h"

namespace {

// The filters in the body of a list request. A filter left empty lets every game through.
struct GameQuery {
  QString Kind;
  QString Type;
  QString Provider;
  QStringList Providers;
  QString Name;

  // A game must pass all filters at once. CategoriesOf gives out type ids in lower case, so the
  // game's type is lowered before it is compared. Joining the provider ids makes a list that holds
  // nothing but empty strings count as no filter. The name may stand anywhere in the title, in any
  // case, and spaces around it don't matter.
  bool Fits(const Game& game) const {
    return (Kind.isEmpty() || Kind == game.Kind) && (Type.isEmpty() || Type == game.Type.toLower()) &&
           (Provider.isEmpty() || Provider == game.ProviderId) &&
           (Providers.join(QString()).isEmpty() || Providers.contains(game.ProviderId)) &&
           game.Cover.Title.contains(Name.trimmed(), Qt::CaseInsensitive);
  }

  // Pairs the names in the request's JSON with the members, for Json::Read in PageOfGames.
  static constexpr auto Fields() {
    return std::tuple(Field("apiTypeId", &GameQuery::Kind), Field("gameTypeId", &GameQuery::Type),
                      Field("apiId", &GameQuery::Provider), Field("apiIds", &GameQuery::Providers),
                      Field("gameName", &GameQuery::Name));
  }
};

// Lists the providers that have a game in the given list, each with its number of games there. The
// order is that of GameProviders().
JsonValue ProvidersIn(const GameList& games) {
  JsonValue providers = JsonValue::Array();
  for (const GameProvider& provider : GameProviders()) {
    const auto count = std::ranges::count(games, provider.Id, &Game::ProviderId);
    // A provider without a game is skipped before its number is taken from the size of the array,
    // so the order numbers run on without gaps.
    if (count == 0) continue;
    providers.Append(JsonValue::Object({{"apiId", provider.Id},
                                        {"name", provider.Name},
                                        {"icon", IconPath(provider.Icon)},
                                        {"horizontalCover", ""},
                                        {"child", true},
                                        {"orderNum", providers.Items().size()},
                                        {"gameCounts", count}}));
  }
  return providers;
}

// Groups the games by category and leaves out categories that would be empty. Both the catalogue's
// and the favourites' routes use it, so the categories reflect whichever list comes in.
HttpReply CategoriesOf(const GameList& games) {
  JsonValue categories = JsonValue::Array();
  for (const GameCategory& category : GameCategories()) {
    // Each category filters a copy of its own, because erasing from the shared list would take
    // away the games of the categories that follow.
    GameList own = games;
    std::erase_if(own, [&](const Game* game) { return game->Kind != category.Id; });
    if (own.empty()) continue;
    JsonValue types = JsonValue::Array();
    // Offers only the types that occur among these games. The id in lower case is what
    // GameQuery::Fits expects back as the type filter.
    for (const QString& type : category.Types)
      if (std::ranges::count(own, type, &Game::Type) > 0)
        types.Append(JsonValue::Object({{"gameTypeId", type.toLower()}, {"gameTypeName", type}}));
    categories.Append(JsonValue::Object({{"apiTypeId", category.Id},
                                         {"apiTypeCode", category.Code()},
                                         {"name", category.Name},
                                         {"indexCover", IconPath(category.Id)},
                                         {"classifyCover", IconPath(category.Id)},
                                         {"gameTypes", types},
                                         {"apiInfos", ProvidersIn(own)}}));
  }
  return Success(categories);
}

// Filters first and cuts the page afterwards, so that page numbers count matching games only. The
// list comes by value and can be thinned out freely.
HttpReply PageOfGames(const GameShelf& shelf, GameList games, const HttpRequest& request) {
  const auto query = Json::Read<GameQuery>(request.Body);
  std::erase_if(games, [&](const Game* game) { return !query.Fits(*game); });
  return Success(PageOf(shelf.Tiles(games), request.Needed("pageNumber").ToInt64(),
                        request.Needed("pageSize").ToInt64()));
}

// The icon's name serves twice, as the id of the area and as the name of its cover picture.
JsonValue RecommendedArea(const char* icon, const char* name, JsonValue area) {
  return JsonValue::Object({{"areaId", icon},
                            {"name", name},
                            {"cover", IconPath(icon)},
                            {"type", "CUSTOM"},
                            {"customArea", area}});
}

// Builds the home page's areas from the games on the shelf. The first area holds one tab for each
// category, the other two hold a single list with a link.
JsonValue Recommendations(const GameShelf& shelf) {
  JsonValue tags = JsonValue::Array();
  for (const GameCategory& category : GameCategories()) {
    // Only games with an odd id count as popular, such as 1001 and 1003. A category whose odd
    // games are all disabled still gets its tab, with no content.
    const auto games =
        shelf.Where([&](const Game& game) { return game.Kind == category.Id && game.Id.toInt() % 2 == 1; });
    tags.Append(JsonValue::Object({{"name", category.Name},
                                   {"orderNum", tags.Items().size()},
                                   {"content", JsonValue::Array(shelf.Tiles(games))}}));
  }
  // Makes an area's content from the games that fit, together with a captioned link to another
  // place in the client.
  const auto linked = [&](const char* caption, const char* target,
                          const std::function<bool(const Game&)>& fits) {
    return JsonValue::Object({{"type", "REDIRECT"},
                              {"value", caption},
                              {"destinationType", "INTERNAL"},
                              {"linkType", target},
                              {"content", JsonValue::Array(shelf.Tiles(shelf.Where(fits)))}});
  };
  // The areas appear in this order. The last one takes the ids above 1048, which are the twelve
  // last rows of the game table, 1049 to 1060.
  return JsonValue::Array({
      RecommendedArea("hot", "Popular", JsonValue::Object({{"type", "CONDITION"}, {"content", tags}})),
      RecommendedArea(
          "jackpot", "Jackpot Games",
          linked("All offers", "activity", [](const Game& game) { return game.Type == "Jackpot"; })),
      RecommendedArea(
          "gem", "New Releases",
          linked("Deposit and play", "deposit", [](const Game& game) { return game.Id.toInt() > 1048; })),
  });
}

}  // namespace

SANDBOX_AREA(GameLists) {
  // Each source is a folder in the path and the test that a game must pass to be listed there. The
  // tests capture nothing, so they fit into plain function pointers.
  const std::pair<const char*, bool (*)(const Game&)> sources[] = {
      {"v2", [](const Game&) { return true; }},
      {"trial", [](const Game& game) { return game.HasTrial; }},
      {"recommend", [](const Game& game) { return game.IsRecommended; }},
  };
  for (const auto& source : sources) {
    const QString folder = QStringLiteral("/game-api/navigation/%1/").arg(source.first);
    // The handler copies the function pointer, because it runs long after the array and the loop
    // variable are gone.
    router.Get(folder + "getClassify", [&platform, fits = source.second](const HttpRequest&) {
      return CategoriesOf(platform.State<GameShelf>().Where(fits));
    });
    router.Post(folder + "getGameList", [&platform, fits = source.second](const HttpRequest& request) {
      const GameShelf& shelf = platform.State<GameShelf>();
      return PageOfGames(shelf, shelf.Where(fits), request);
    });
  }

  // Looks the favourites up anew for each request. They come in the order of the catalogue, not in
  // that of their adding, and disabled games drop out in Where.
  const auto favourites = [&platform](Account& account) {
    const QStringList& ids = account.State<FavouriteGames>().Ids;
    return platform.State<GameShelf>().Where([&](const Game& game) { return ids.contains(game.Id); });
  };
  router.Get("/game-api/navigation/gameCollect/getClassify",
             platform.ForPlayer([favourites](Account& account, const HttpRequest&) {
               return CategoriesOf(favourites(account));
             }));
  router.Post("/game-api/navigation/gameCollect/get",
              platform.ForPlayer([&platform, favourites](Account& account, const HttpRequest& request) {
                return PageOfGames(platform.State<GameShelf>(), favourites(account), request);
              }));

  router.Get("/game-api/recommend/list.html",
             [&](const HttpRequest&) { return Success(Recommendations(platform.State<GameShelf>())); });
}
