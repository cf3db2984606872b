/*
 * Checks the stores of favourite games and of ranks against a test server. Favourites change at
 * once when the player adds or removes a game, and a fetched list replaces them only if it is
 * neither older than such a change nor meant for a former player. The ranks keep their last list
 * when a later fetch is refused.
 */
#include "data/game/GameCollectData.h"
#include "data/game/RankData.h"
#include "services/ServiceCaches.h"
#include "services/game/GameService.h"
#include "support/QuickTime.h"
#include "support/fixtures/ServiceFixture.h"

struct GameStoresTest : ServiceFixture {
  // The store is one shared instance, while the counter and its subscription are new in each test.
  // Changes comes first because the handler adds to it.
  GameCollectData& Favourites = GameCollectData::Instance();
  int Changes = 0;
  Subscription Listener = Favourites.OnDataChangeEvent.Subscribe([this] { ++Changes; });
};

TEST_F(GameStoresTest, FavouritesAnnounceEveryChangeAndKnowTheirLimit) {
  for (int id = 1; id <= 99; ++id) Favourites.AddData("GAME", QString::number(id));
  // A repeated id is announced but doesn't count towards the limit of 100.
  Favourites.AddData("GAME", "99");
  EXPECT_FALSE(Favourites.IsMaxLimit());
  Favourites.AddData("GAME", "100");
  EXPECT_TRUE(Favourites.IsMaxLimit());
  Favourites.RemoveData("7");
  Favourites.RemoveData("7");
  EXPECT_FALSE(Favourites.IsCollect("7"));
  EXPECT_TRUE(Favourites.IsCollect("8"));
  // 99 additions, the repeated 99, the 100 and two removals make 103, so calls without effect are
  // announced as well.
  EXPECT_EQ(Changes, 103);
}

TEST_F(GameStoresTest, FavouritesGoWithTheirPlayer) {
  const QByteArray path = "/game-api/gameCollect/get";
  const QByteArray body = R"({"code":"200","data":{"collects":{"7":{"sourceId":"7"}}}})";
  Server.Reply(path, {.Body = body});
  Server.Reply(path, {.Body = body, .DelayMilliseconds = 100});
  Favourites.GetGameCollectList();
  ASSERT_TRUE(WaitUntil([&] { return Server.CountOf(path) == 1; }));
  PlayerInformation::EndSession();
  // This request gets the reply that takes 100 ms, which leaves the former player's reply time to
  // arrive. It must not fill the store.
  Await(GameService::GetGameCollectList());
  EXPECT_FALSE(Favourites.IsCollect("7"));

  Favourites.GetGameCollectList();
  EXPECT_TRUE(WaitUntil([&] { return Favourites.IsCollect("7"); }));
  PlayerInformation::EndSession();
  EXPECT_FALSE(Favourites.IsCollect("7"));
}

TEST_F(GameStoresTest, AFetchDoesNotUndoWhatThePlayerHasChangedMeanwhile) {
  const QByteArray path = "/game-api/gameCollect/get";
  Server.Reply(path, {.Body = R"({"code":"200","data":{"collects":{"7":{"sourceId":"7"}}}})"});
  Server.Reply(path, {.Body = R"({"code":"200","data":{"collects":{"8":{"sourceId":"8"}}}})"});
  Favourites.GetGameCollectList();
  Favourites.AddData("GAME", "8");
  // Drops the kept replies, so that the service can't answer with the list from before the
  // addition.
  ServiceCaches::Clear();
  // One change is the addition and the other the fetched list. The reply with 7 alone was asked
  // for before 8 was added, and must not replace it.
  EXPECT_TRUE(WaitUntil([&] { return Changes == 2; }));
  EXPECT_TRUE(Favourites.IsCollect("8"));
  EXPECT_FALSE(Favourites.IsCollect("7"));
}

TEST_F(GameStoresTest, FavouritesAreReadOnceTheServerKnowsTheLastChange) {
  const QByteArray path = "/game-api/gameCollect/get";
  Server.Reply(path, {.Body = R"({"code":"200","data":{"collects":{"7":{"sourceId":"7"}}}})"});
  const QuickTime time;
  Favourites.AddData("GAME", "8");
  Favourites.GetGameCollectList();
  // The fetch holds back after a change: 2.9 s later the server hasn't been asked, and the added 8
  // shows meanwhile.
  Clock::Instance().Advance(2900);
  EXPECT_FALSE(WaitUntil([&] { return Server.CountOf(path) > 0; }, 100));
  EXPECT_TRUE(Favourites.IsCollect("8"));
  // Once the time goes on, the list is fetched and the server's 7 appears.
  time.SecondsUntil([&] { return Favourites.IsCollect("7"); });
  EXPECT_TRUE(Favourites.IsCollect("7"));
}

TEST_F(GameStoresTest, WinnersStayWhenAFetchIsRefused) {
  RankData ranks;
  Server.Reply("/game-api/rank/list.html",
               {.Body = R"({"code":"200","data":[{"nickname":"a","payout":null}]})"});
  Server.Reply("/game-api/rank/list.html", {.Body = R"({"code":"500"})"});
  Await(ranks.GetRankData(RankType::Week));
  // Without this the kept reply would answer the second call, and the refusal would not be met.
  ServiceCaches::Clear();
  Await(ranks.GetRankData(RankType::Week));
  Await(ranks.GetRankData(RankType::Day));
  // The week's winners outlast the refusal, even with a payout of null. The day's list never had
  // any and stays unset.
  EXPECT_EQ(ranks.rankUnitWeeklyEliteData.value().at(0).Nickname, "a");
  EXPECT_FALSE(ranks.rankUnitRecentWinnerData);
}
