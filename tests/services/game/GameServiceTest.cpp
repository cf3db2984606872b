/*
 * Drives the game and rank services against the sandbox: category lists, pages, search, rankings,
 * game links and favourites. Request counts show which answers are kept by the client, and a
 * changed favourite must show in the lists despite that. Play is simulated by control orders, so a
 * bet appears in the winners, the provider's wallet and the recent games. The last tests use a
 * scripted server or plain JSON to check headers and the reading of odd records.
 */
#include "services/game/GameService.h"

#include <QThread>

#include "core/common/DeviceUtils.h"
#include "localization/MessageLibrary.h"
#include "services/game/RankService.h"
#include "support/fixtures/ServiceTable.h"
#include "support/watch/ConsoleLines.h"

struct GameServices : SandboxServices {
  using Source = CategoryNavigationType;

  // Adds up the games of the providers in all categories, which makes one number that can be
  // compared with the size of a source.
  static int GamesIn(const std::vector<CategoryNavigation>& categories) {
    int count = 0;
    for (const auto& category : categories)
      for (const ApiInfo& provider : category.ApiInfos) count += provider.GameCounts;
    return count;
  }
};

TEST_F(GameServices, EachSourceHasItsCategoriesAndItsGames) {
  LogIn();
  // Pairs each source with its own two routes and its number of games, which the category list and
  // the page total must both give.
  const struct {
    Source Type;
    QString Categories, Games;
    int Count;
  } sources[] = {{Source::Normal, "v2/getClassify", "v2/getGameList", 60},
                 {Source::Trial, "trial/getClassify", "trial/getGameList", 45},
                 {Source::Recommend, "recommend/getClassify", "recommend/getGameList", 20},
                 {Source::Collect, "gameCollect/getClassify", "gameCollect/get", 7}};
  for (const auto& source : sources) {
    const QString categories = "/game-api/navigation/" + source.Categories;
    // Asks twice and expects the same data, while the count below allows one request: the second
    // answer comes from the cache.
    for (int time = 0; time < 2; ++time)
      Expect("GET " + categories, {}, GameService::GetCategoryNavigationByType(source.Type),
             [&](const auto& data) { EXPECT_EQ(GamesIn(data), source.Count); });
    EXPECT_EQ(Sandbox.RequestCount(categories), 1);
    // An empty game id is sent as an empty text, whereas the other unset filters are sent as null.
    Expect(
        "POST /game-api/navigation/" + source.Games,
        {R"({"apiTypeId":null,"gameTypeId":"","apiIds":null,"pageNumber":2,"pageSize":4,"gameName":null,"apiId":null})"},
        GameService::GetGamePageInfo({}, "", {}, 2, 4, source.Type), [&](const auto& page) {
          EXPECT_EQ(page->Paging->TotalCount, source.Count);
          // This is the second page of four. Collect has 7 games, so 7 - 4 = 3 remain, while the
          // larger sources fill the page.
          EXPECT_EQ(page->GameMachineContentList.size(), std::min(4, source.Count - 4));
        });
  }
  EXPECT_EQ(Await(GameService::GetCategoryNavigation())->Data.size(), 6);

  // Creating the call with an unknown source doesn't throw. The exception comes out when the call
  // is awaited, so callers have to handle it there.
  const auto unknown = GameService::GetCategoryNavigationByType(static_cast<Source>(7));
  EXPECT_THAT([&] { Await(unknown); },
              testing::ThrowsMessage<std::exception>(
                  testing::StrEq("GetCategoryNavigationByType Can't found type, CategoryNavigationType: 7")));
}

TEST_F(GameServices, AKindWithoutANameGetsItsTextOnTheMainThread) {
  MessageLibrary::Instance().AddLibrary("TypeSlots", "Slots");
  // Replaces the server's answer with three kinds: one whose text is in the library, one with its
  // own name and one with neither.
  Sandbox.AddFault(JsonValue::Object(
      {{"path", "/game-api/navigation/v2/getClassify"},
       {"body", R"({"code":"200","data":[{"apiTypeCode":"SLOTS"},{"apiTypeCode":"FISH","name":"Sea"},
                                         {"apiTypeCode":"LOTTERY"}]})"}}));
  // The log of a missing text tells in which thread the text was looked up.
  std::atomic<int> here = 0, elsewhere = 0;
  // The counters are atomic because the listener may be called from another thread. TypeLottery
  // was not added above, so looking it up logs a line.
  Console::SetListener([&](ConsoleLevel, const QString& line) {
    if (line.contains("TypeLottery")) ++(QThread::currentThread() == qApp->thread() ? here : elsewhere);
  });
  const auto kinds = Await(GameService::GetCategoryNavigation())->Data;
  // The listener refers to local counters, so it must be removed before they go out of scope. The
  // library is shared as well and is cleared for the tests that follow.
  Console::SetListener(nullptr);
  MessageLibrary::Localizer().Clear();
  ASSERT_EQ(kinds.size(), 3);
  // SLOTS takes its name from the library entry TypeSlots, and FISH keeps the name that was sent.
  EXPECT_EQ(kinds[0].Name + kinds[1].Name, "SlotsSea");
  EXPECT_GT(here, 0);
  EXPECT_EQ(elsewhere, 0);
}

TEST_F(GameServices, SearchRecommendationsAndWinners) {
  LogIn();
  // The single provider and the provider list are separate filters and both appear in the body.
  Expect("POST /game-api/navigation/v2/getGameList",
         {R"("apiIds":["11","13"])", R"("gameName":"seven","apiId":"11")"},
         GameService::GetNormalGamePageInfo("slots", {}, "11", 1, 20, "seven", QStringList{"11", "13"}),
         [](const auto& page) {
           ASSERT_EQ(page->GameMachineContentList.size(), 1);
           const GameMachineContent& tile = page->GameMachineContentList[0];
           EXPECT_EQ(tile.GameName, "Velvet Sevens");
           EXPECT_EQ(tile.ApiTypeCode, "SLOTS");
           EXPECT_EQ(tile.Status, MachineStatusType::Normal);
           EXPECT_EQ(tile.GameInfoType, RecommendType::GAME);
         });
  Expect("GET /game-api/recommend/list.html", {}, GameService::GetRecommendInfo(),
         [](const std::vector<RecommendInfo>& areas) {
           // The area's type decides which record its content is read as: a Condition area holds
           // tags.
           const RecommendCustomArea& tagged = *areas.at(0).CustomArea;
           EXPECT_EQ(tagged.Type, CustomAreaType::Condition);
           EXPECT_THAT(tagged.GetContent<RecommendCustomAreaContentTag>().at(0).ConditionData,
                       testing::Not(testing::IsEmpty()));
           const RecommendCustomArea& linked = *areas.at(1).CustomArea;
           EXPECT_EQ(linked.LinkType, LinkType2::InnerLink);
           EXPECT_EQ(linked.LinkTarget, LinkTarget2::Activity);
         });

  // A win of 90500 on a stake of 1000 puts this bet first, with a multiplier of 90.5. A float
  // holds that value exactly, so it can be compared directly.
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 1000}, {"win", 90500}}));
  // Week is asked for twice. The count of two below shows that rankings are kept per type and that
  // Day and Week don't share an answer.
  for (const auto& [type, query] :
       {std::pair(RankType::Day, "type=day"), {RankType::Week, "type=week"}, {RankType::Week, "type=week"}})
    Expect("GET /game-api/rank/list.html", {query}, RankService::GetRank(type), [](const auto& wins) {
      ASSERT_GE(wins.size(), 10);
      EXPECT_EQ(wins[0].Payout, 90500);
      EXPECT_EQ(wins[0].PayoutMultiplier, 90.5f);
      EXPECT_TRUE(wins[1].Nickname.startsWith("demo-"));
    });
  EXPECT_EQ(Sandbox.RequestCount("/game-api/rank/list.html"), 2);
  Expect("GET /activity-api/vip/ranking", {}, RankService::GetVIPRank(), [](const auto& ranking) {
    EXPECT_EQ(ranking->VipRankingVoList.at(1).Rank, 2);
    EXPECT_TRUE(ranking->selfRankingVo->IsRanked);
  });
}

TEST_F(GameServices, ALinkOpensAGameAndMovesTheBalanceToItsProvider) {
  // A trial link needs no login, and an empty game id is sent as null. The real link after it is
  // refused without a player.
  Expect("POST /game-api/getTrialGameLink", {R"({"apiId":"11","gameId":null})"},
         GameService::GetTrialGameLink("11", ""), [](const auto& link) { EXPECT_FALSE(link->IsHtml()); });
  EXPECT_FALSE(Await(GameService::GetGameLink("11", "1002"))->IsSuccess());

  LogInAsNewPlayer();
  EXPECT_TRUE(Await(GameService::GetRecentPlay())->Data.empty());
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  // This refusal comes before the successful opening below, so the whole 500 is still there to be
  // moved.
  EXPECT_EQ(Await(GameService::GetGameLink("12", "1022"))->Message, "This game is under maintenance");
  Expect("POST /game-api/getGameLink.html", {R"({"apiId":"11","gameId":"1002"})"},
         GameService::GetGameLink("11", "1002"), [](const auto& link) {
           EXPECT_TRUE(link->Url.contains("token="));
           EXPECT_EQ(link->RequestHeaders()["X-Game-Provider"], "11");
         });
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 100}, {"win", 30}}));
  // Opening the game moved the 500 to provider 11, and the bet is settled there: 500 - 100 + 30 =
  // 430.
  EXPECT_EQ(Sandbox.Control("GET", "provider-wallets")["11"].ToDecimal(), 430);
  Expect("GET /game-api/navigation/getRecentPlay", {}, GameService::GetRecentPlay(), [](const auto& games) {
    ASSERT_EQ(games.size(), 2);
    EXPECT_EQ(games[1].GameId, "1002");
  });
}

TEST_F(GameServices, AChangedFavouriteShowsAtOnceInTheKeptLists) {
  LogInAsNewPlayer();
  // Checks the same count in two separate lists, the Collect categories and the plain favourites,
  // as a change has to reach both.
  const auto expectFavourites = [&](int count) {
    EXPECT_EQ(GamesIn(Await(GameService::GetCategoryNavigationByType(Source::Collect))->Data), count);
    Expect("GET /game-api/gameCollect/get", {}, GameService::GetGameCollectList(),
           [&](const auto& data) { EXPECT_EQ(data->Collects.size(), count); });
  };
  const auto isDone = [](const auto& result) { EXPECT_TRUE(result->IsSuccess); };
  const QString body = R"({"collectType":"GAME","sourceId":"1005"})";
  // Loads the lists before the first change. Without this, the next check would pass even if a
  // kept list were never renewed.
  expectFavourites(0);
  Expect("POST /game-api/gameCollect/add", {body}, GameService::GameCollectAdd("GAME", "1005"), isDone);
  expectFavourites(1);
  Expect("POST /game-api/gameCollect/remove", {body}, GameService::GameCollectRemove("GAME", "1005"), isDone);
  expectFavourites(0);
}

using GameLinks = ServiceFixture;

TEST_F(GameLinks, AreAskedForWithAUserAgentOfTheirOwn) {
  Server.Reply("/game-api/getGameLink.html", {.Body = R"({"code":"200","data":{"type":"html"}})"});
  EXPECT_TRUE(Await(GameService::GetGameLink("1", "2"))->Data->IsHtml());
  const std::string sent = Server.Last().Headers["user-agent"].toStdString();
  // The agent has a fixed beginning, then a run of at least 16 hex digits between separators, and
  // ends with the raw device id.
  EXPECT_THAT(sent, testing::ContainsRegex(R"(^app_qv_android\$.*\.\$[0-9a-f]{16,}\+\$)"));
  EXPECT_THAT(sent, testing::EndsWith(DeviceUtils::GetEngineDeviceIdRaw().toStdString()));
}

TEST(GameModelsTest, AnOddTileLeavesItsPageReadable) {
  // The unknown type of the first tile and the nulls of the second must not cost the page any
  // tile. The unknown type becomes Default.
  const auto page = Json::Read<GamePageInfo>(QByteArray(R"({"model":[
      {"gameId":"1","gameInfoType":"TOURNAMENT"},
      {"gameId":"2","gameInfoType":null,"status":null,"orderNum":null,"supportTrial":null},
      {"gameId":"3","gameInfoType":"GAME"}]})"));
  const auto& tiles = page.GameMachineContentList;
  ASSERT_EQ(tiles.size(), 3);
  EXPECT_EQ(tiles[0].GameInfoType, RecommendType::Default);
  EXPECT_EQ(tiles[2].GameInfoType, RecommendType::GAME);
}

TEST(GameModelsTest, WhatIsUnreadableIsLeftOutAndLoggedWithoutItsValues) {
  const ConsoleLines errors(ConsoleLevel::Error);
  const auto area =
      Json::Read<RecommendCustomArea>(QByteArray(R"({"content":[{"gameId":1},7,{"gameId":3}]})"));
  // The 7 is no object, so it is left out and logged once. The entries around it survive, and the
  // numeric id 3 reads as "3".
  const auto games = area.GetContent<GameMachineContent>();
  ASSERT_EQ(games.size(), 2);
  EXPECT_EQ(games[1].GameId, "3");
  EXPECT_EQ(errors.All().size(), 1);

  // A link without headers gives an empty set and logs nothing, as the total of two errors below
  // shows.
  EXPECT_TRUE(GameLink().RequestHeaders().empty());
  // One header that isn't text voids the whole set, the readable one included. The log must not
  // repeat the value, because headers can carry credentials.
  EXPECT_TRUE(
      Json::Read<GameLink>(QByteArray(R"({"header":{"a":"hush","b":["hush"]}})")).RequestHeaders().empty());
  EXPECT_EQ(errors.All().size(), 2);
  EXPECT_EQ(errors.CountWith("hush"), 0);
}
