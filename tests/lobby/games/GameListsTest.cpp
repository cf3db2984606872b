/*
 * Tests the places where games are listed: the recommended groups of the home page with their
 * tiles, the search, the list window with its filters, and the strip of trial games. Most tests
 * set an answer or a fault in the sandbox, act on the page and then wait for a certain number of
 * games, as these arrive after the tap. LoadLobby builds the page anew, so groups and tiles must
 * be fetched again after it. GameFilter is tested alone, on categories read from JSON.
 */
#include "data/game/GameCollectData.h"
#include "lobby/HomeFixture.h"
#include "lobby/games/GameTrialPlay.h"
#include "lobby/games/LobbyGameWnd.h"
#include "shell/popups/DialogManager.h"
#include "support/QuickTime.h"

namespace {

struct GameListsTest : HomeFixture {
  // Looked up at each call and dereferenced at once, so the window must have been opened before.
  static LobbyGameWnd& List() { return *Lobby().GetLobbyComponent<LobbyGameWnd>("LobbyGameWnd"); }
  static LobbySearchGame& Search() { return *Home().LobbySearchGame; }

  [[nodiscard]] static bool Lists(size_t count) {
    // An exact number also tells that a filter or a further page has taken effect, not just that
    // some games are there.
    return WaitUntil([&] { return List().Games().size() == count; });
  }
  [[nodiscard]] static bool Finds(size_t count) {
    return WaitUntil([&] { return Search().SearchGameGroup->Count() == count; });
  }

  void OpenList(const QString& apiTypeId = {}, const QString& apiId = {}) {
    Lobby().OpenLobbyGameWnd(apiTypeId, apiId);
    ASSERT_TRUE(Reaches("LobbyGameWnd"));
  }

  // The rows of the popup are found by their text, which must match in full, including a count
  // such as "(4)". The first match is tapped and ends the method, so FAIL is reached when no row
  // fits.
  void Choose(const QString& filter, const QString& choice) {
    Tap(filter);
    ASSERT_TRUE(Opens("PopListSelect"));
    // Grabbing the window renders a frame, so the rows are in place before they are searched and
    // tapped.
    Screen.Window.grabWindow();
    for (QQuickItem* item : Below(Dialogs().GetOpenDialogWnd("PopListSelect"))) {
      const auto* const text = qobject_cast<TextItem*>(item);
      if (text && text->Text() == choice) return Screen.Finger.Tap(item);
    }
    FAIL() << "no choice " << qPrintable(choice);
  }

  // Lists a parent before its children. A hidden child is left out with everything below it, and
  // the starting item isn't part of the result.
  static QList<QQuickItem*> Below(QQuickItem* item) {
    QList<QQuickItem*> items;
    for (QQuickItem* child : item->childItems())
      if (child->isVisible()) items << child << Below(child);
    return items;
  }
};

}  // namespace

TEST(GameFilterTest, MergesProvidersAndDropsNarrowerChoices) {
  const auto categories = Json::Read<std::vector<CategoryNavigation>>(QByteArray(R"([
      {"apiTypeId": "a", "gameTypes": [{"gameTypeId": "x"}],
       "apiInfos": [{"apiId": "1", "gameCounts": 2}, {"apiId": "2", "gameCounts": 5}]},
      {"apiTypeId": "b", "apiInfos": [{"apiId": "1", "gameCounts": 3}]}])"));
  // Provider 1 stands in both categories with 2 and 3 games. Without a chosen category it is
  // listed once with 2 + 3 = 5. Game types belong to a category, so none are offered here.
  const GameFilter all(categories, {}, {}, {});
  ASSERT_EQ(all.Providers().size(), 2U);
  EXPECT_EQ(all.Providers()[0].GameCounts, 5);
  EXPECT_TRUE(all.GameTypes().empty());

  // An id that no category has is dropped, but the providers stay empty too, unlike in the filter
  // without a category above.
  const GameFilter unknown(categories, "c", {}, "1");
  EXPECT_TRUE(unknown.ApiTypeId().isEmpty() && unknown.Providers().empty());

  GameFilter filter(categories, "a", {}, "2");
  EXPECT_EQ(filter.ApiIds(), QStringList{"2"});
  // Counted from 1, so this is "x", the first type. The broader choice drops the provider "2" that
  // was chosen below it.
  filter.ChooseGameType(1);
  EXPECT_EQ(filter.GameTypeId(), "x");
  EXPECT_TRUE(filter.ApiIds().isEmpty());
  filter.ChooseCategory(2);
  // The joined ids are just "b", which shows that the new category has dropped the game type as
  // well.
  EXPECT_EQ(filter.ApiTypeId() + filter.GameTypeId(), "b");
}

TEST_F(GameListsTest, AGroupFoldsToTwoRowsAndKeepsItsStateAcrossTags) {
  GameRecommendUnit& group = Group(0);
  EXPECT_EQ(group.ListGroup->Count(), 6U);
  // The folded group shows 6 of its 12 games.
  TapOnPage(group.ExpandBtn.Get());
  EXPECT_EQ(group.ListGroup->Count(), 12U);
  TapOnPage(group.TagButtonList[1].Button.Get());
  EXPECT_EQ(group.ListGroup->Tile(0).ViewData().ApiTypeId, "live");
  TapOnPage(group.TagButtonList[0].Button.Get());
  // The first tag is still unfolded after the visit to the second one. With no games left to
  // unfold, the button is hidden.
  EXPECT_EQ(group.ListGroup->Count(), 12U);
  EXPECT_FALSE(group.ExpandBtn->isVisible());

  LogIn();
  // The login folds the group again, and the reference taken before it still holds.
  EXPECT_EQ(group.ListGroup->Count(), 6U);
  TapOnPage(Group(2).LinkBtn.Get());
  EXPECT_TRUE(Reaches("DepositWnd"));
}

TEST_F(GameListsTest, AShelfBeginsAnewWithAnotherTag) {
  // The page is built for the layout that is set when the lobby loads, so this must come before
  // LoadLobby.
  VersionSetup::Version.UseLayout = VersionInfo::Layout::Layout_Mode2;
  LoadLobby();
  GameRecommendUnit& group = Group(0);
  auto& shelf = *ScrollViewItem::Around(group.ListGroup->Object());
  shelf.ScrollTo({300, 0});
  // Makes sure that the shelf has really moved. If it couldn't scroll, the 0 below would prove
  // nothing.
  ASSERT_EQ(shelf.Offset().x(), 300);
  TapOnPage(group.TagButtonList[1].Button.Get());
  EXPECT_EQ(shelf.Offset().x(), 0);
}

TEST_F(GameListsTest, WhatStandsBelowTheFirstGroupLeavesRoomForTheSpinner) {
  SceneObject* const groups = Screen.Load("assets/templates/lobby/games/RecommendedGames.qml");
  groups->setProperty("loading", true);
  // Checked first because with a height of 0 the next line would pass even without any room for
  // the spinner.
  EXPECT_GT(groups->implicitHeight(), 0);
  EXPECT_GE(groups->property("insetY").toDouble(), groups->implicitHeight());
}

TEST_F(GameListsTest, ATileFindsACoverOfEachKindAndKeepsNoOtherGames) {
  CommonMachineUnit& tile = Group(0).ListGroup->Tile(0);
  tile.SetData({.GameId = "1002", .GameCover = "/demo/games/10 02.png", .GameInfoType = RecommendType::API});
  EXPECT_TRUE(WaitUntil([&] { return tile.CoverImage->HasPicture(); }));
  // The given address was "10 02.png": the blank is taken out and the language is put before the
  // ending.
  EXPECT_EQ(tile.CoverImage->Url(), "/demo/games/1002_en_US.png");
  EXPECT_FALSE(tile.CollectButton->isVisible());
  // A cover whose address names no language serves all of them.
  tile.SetData({.GameId = "1004", .GameCover = "/demo/icons/gem.png"});
  EXPECT_TRUE(WaitUntil([&] { return tile.CoverImage->HasPicture(); }));
  EXPECT_EQ(tile.CoverImage->Url(), "/demo/icons/gem.png");
  // The tile is used again for another game, so the picture of the one before must go even when no
  // new cover is named.
  tile.SetData({.GameId = "1003"});
  EXPECT_FALSE(tile.CoverImage->HasPicture());
}

TEST_F(GameListsTest, ATileTellsItsNameUntilTheCoverDoes) {
  VersionSetup::Version.UseLayout = VersionInfo::Layout::Layout_Normal;
  LoadLobby();
  const QString titled = "/demo/games/1050_en_US.png";
  // Cuts the connection for the cover in the player's language, so the tile has to fall back on
  // the plain one.
  Break("/resources/common/demo/games/1050_en_US*", "close", true);
  CommonMachineUnit& tile = Group(0).ListGroup->Tile(0);
  const auto shows = [&](const QString& cover) {
    return tile.CoverImage->Url() == cover && tile.CoverImage->HasPicture();
  };
  const QuickTime quick;
  // The delay is far longer than the 5 seconds allowed below, so the name must appear while the
  // cover is still on its way.
  Break("/resources/common/demo/games/1049*", "delay", 60'000);
  tile.SetData({.GameId = "1049",
                .GameCover = "/demo/games/1049.png",
                .GameName = "Lantern Road",
                .Status = MachineStatusType::Maintain});
  EXPECT_LT(quick.SecondsUntil([&] { return tile.NameText->isVisible(); }), 5);
  Save("lobby/games/slow-cover");
  tile.SetData({.GameId = "1050", .GameCover = "/demo/games/1050.png", .GameName = "Carnival of the Sun"});
  ASSERT_LT(quick.SecondsUntil([&] { return shows("/demo/games/1050.png"); }), 60);
  // The plain cover has loaded, but the name stays beside it, since this picture doesn't tell it.
  EXPECT_TRUE(tile.NameText->isVisible());
  Save("lobby/games/plain-cover");
  Sandbox.ClearFaults();
  // Nothing is tapped here: the tile asks for the cover in the player's language again by itself,
  // and the name then gives way to it.
  EXPECT_LT(quick.SecondsUntil([&] { return shows(titled); }), 60);
  EXPECT_FALSE(tile.NameText->isVisible());
}

TEST_F(GameListsTest, AHeartFollowsWhatTheServerConfirmed) {
  // A new player has no favourites, so the first toggle is sure to add one.
  LogInAsNewPlayer();
  CommonMachineUnit& tile = Group(0).ListGroup->Tile(0);
  const auto toggle = [&] {
    TapOnPage(tile.CollectButton.Get());
    // The heart is busy until the server has answered. Reading its state earlier could give the
    // old one.
    EXPECT_TRUE(WaitUntil([&] { return !tile.CollectButton->IsBusy(); }));
    return tile.IsCollect();
  };
  EXPECT_TRUE(toggle());
  EXPECT_TRUE(Shows("Added to favourites"));
  // With the client's own record emptied, a heart on the reloaded page can come from the server
  // alone.
  GameCollectData::Instance().SetData({});
  LoadLobby();
  CommonMachineUnit& again = Group(0).ListGroup->Tile(0);
  ASSERT_TRUE(WaitUntil([&] { return again.IsCollect(); }));

  Refuse("/game-api/*");
  TapOnPage(again.CollectButton.Get());
  ASSERT_TRUE(WaitUntil([&] { return !again.CollectButton->IsBusy(); }));
  EXPECT_TRUE(again.IsCollect());
  EXPECT_TRUE(Shows("Try later"));
  // The code says 200 but success is false, which counts as a failure as well. The player gets a
  // general message instead of the Chinese description.
  Break("/game-api/*", "body", R"({"code": "200", "data": {"success": false, "description": "收藏失败"}})");
  TapOnPage(again.CollectButton.Get());
  EXPECT_TRUE(Shows("Something went wrong"));

  // The 99 added here and the one confirmed above make 100. The next heart is stopped by that
  // limit, whose message differs from the one for the fault still in force.
  for (int id = 0; id < 99; ++id) GameCollectData::Instance().AddData("GAME", QString::number(id));
  TapOnPage(Group(0).ListGroup->Tile(1).CollectButton.Get());
  EXPECT_TRUE(Shows("up to 100 favourites"));
}

TEST_F(GameListsTest, TheSearchPagesRepeatsAFailureAndGivesThePageBack) {
  LayOutNow(Screen.Window.contentItem());
  Screen.Finger.Tap(Home().LobbyGameCategoryList->SearchBtn.Get());
  // Waits until the search has moved to the top, so that the second tap falls on it.
  ASSERT_TRUE(WaitUntil([] { return Search().SearchInputField->mapToScene({}).y() < 100; }));
  Screen.Finger.TapAfter(100);
  EXPECT_TRUE(Search().SearchInputField->IsEditing()) << "the second tap has taken the keys away";
  Refuse(kGameList);
  Type("SearchInputField", "e");
  ASSERT_TRUE(WaitUntil([] { return Search().RetryBtn->isVisible(); }));
  Sandbox.ClearFaults();
  // The same word is asked again because the last answer was a failure.
  Type("SearchInputField", "e");
  ASSERT_TRUE(Finds(21));
  Type("SearchInputField", "e");
  TapOnPage(Search().LoadMoreBtn.Get());
  ASSERT_TRUE(Finds(42));
  // The refused request, its repetition and the second page make three. Typing the same word after
  // a success has asked nothing.
  EXPECT_EQ(Sandbox.RequestCount(kGameList), 3);

  Type("SearchInputField", "no such game");
  ASSERT_TRUE(Shows("No games found"));
  EXPECT_FALSE(Home().GameLists->isVisible());
  Type("SearchInputField", "");
  // An answer without data counts as no games found and not as a failure.
  Break(kGameList, "body", R"({"code": "200", "data": null})");
  Type("SearchInputField", "nothing");
  EXPECT_TRUE(Shows("No games found"));
  Sandbox.ClearFaults();
  Type("SearchInputField", "seven");
  ASSERT_TRUE(Finds(5));
  LayOutNow(Screen.Window.contentItem());
  Home().ScrollRect->ScrollTo({0, Search().Object()->y()});
  SaveWithPictures("lobby/search");

  TapOnPage(Search().CancelSearchBtn.Get());
  // Cancelling puts back what the search had replaced, the categories and the lists of games.
  EXPECT_TRUE(Home().LobbyGameCategoryList->IsEnabled() && Home().GameLists->isVisible());
  EXPECT_FALSE(Search().IsEnabled());
}

TEST_F(GameListsTest, ASearchThatFindsNothingLeavesNoGapBelowIt) {
  VersionSetup::Version.UseLayout = VersionInfo::Layout::Layout_Normal;
  LoadLobby();
  TapOnPage(Home().LobbyGameCategoryList->SearchBtn.Get());
  Type("SearchInputField", "no such game");
  ASSERT_TRUE(Shows("No games found"));
  LayOutNow(Screen.Window.contentItem());
  const QQuickItem& search = *Search().Object();
  // The distance from the lower edge of the search to the top of the widget below it. Room still
  // kept for results would push it past 100.
  EXPECT_LT(Screen.Find("JackpotRoot")->y() - search.y() - search.height(), 100);
}

TEST_F(GameListsTest, AListThatIsCoveredOpensInFront) {
  OpenList();
  Lobby().OpenQNAWnd();
  ASSERT_TRUE(Reaches("QNAWnd"));
  // The list is already open below the questions. It must come to the front with the new category
  // and not stay covered.
  OpenList("live");
  EXPECT_TRUE(WaitUntil([] { return !List().Games().empty(); }));
  EXPECT_EQ(List().Games().front().ApiTypeId, "live");
}

TEST_F(GameListsTest, TheListKeepsItsGamesWhenAPageFailsAndAsksItAgain) {
  OpenList();
  ASSERT_TRUE(Lists(42));
  Refuse(kGameList);
  // The button for more games stands after the last one, so the list is scrolled to its end first.
  List().GameList->SetNormalizedPosition({0, 0});
  Tap("MoreButton");
  ASSERT_TRUE(Shows(TextOf("ListLoadFailed")));
  EXPECT_EQ(List().Games().size(), 42U);
  Sandbox.ClearFaults();
  SaveWithPictures("lobby/game-list-more");
  Tap("MoreButton");
  // The page that failed is asked again: its 18 games join the 42 kept before.
  ASSERT_TRUE(Lists(60));
  // 60 games fit into 21 records, so a record holds a row of tiles and not a single game.
  EXPECT_EQ(List().GameList->DataList().size(), 21U);
}

TEST_F(GameListsTest, TheListFollowsItsFiltersAndKeepsTheSearchText) {
  Sandbox.Control("PUT", "game", JsonValue::Object({{"gameId", "1004"}, {"status", "MAINTAIN"}}));
  OpenList("slots", "11");
  ASSERT_TRUE(Lists(11));
  // The provider given on opening counts as a choice already made.
  EXPECT_TRUE(Shows("Provider (1)"));
  SaveWithPictures("lobby/game-list");

  Type("SearchInput", "wheel");
  ASSERT_TRUE(Shows("No games found"));
  Save("lobby/game-list-empty");
  Break(kGameList, "body", R"({"code": "200", "data": null})");
  Type("SearchInput", "wheels");
  EXPECT_TRUE(Shows("No games found"));
  Sandbox.ClearFaults();
  Type("SearchInput", "wheel");
  Choose("CategoryFilter", "Live");
  // The search text has outlived the change of category: these are the live games that match
  // "wheel".
  ASSERT_TRUE(Lists(3));
  Choose("ManufacturerFilter", "Demo Live(4)");
  // Choosing a provider needs this confirmation, which the category above did without. Of its 4
  // games one fits the search.
  Tap("SelectButton");
  ASSERT_TRUE(Lists(1));

  Lobby().OpenLobbyGameWnd({}, {}, {}, CategoryNavigationType::Trial);
  ASSERT_TRUE(Reaches("LobbyGameWnd"));
  // The window was open already and still holds the search text, which has to go before the full
  // first page of trials shows.
  Tap("ClearButton");
  ASSERT_TRUE(Lists(42));
  EXPECT_EQ(List().TitleText->Text(), "Free trial");
  EXPECT_EQ(Screen.Find("CollectButton"), nullptr);
  Tap("BackButton");
  // One step back is enough, as opening the list a second time hasn't put another window on top of
  // the first.
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

TEST_F(GameListsTest, TheStripOfTrialGamesIsForVisitorsAndLeadsToAllOfThem) {
  SceneObject* const object = Screen.Load("assets/templates/lobby/games/TrialStrip.qml");
  // Loaded on its own, the strip has no page around it to give it a width.
  object->setWidth(390);
  const auto strip = object->GetComponent<GameTrialPlay>();
  Await(strip->RefreshData());
  ASSERT_TRUE(strip->IsEnabled());
  EXPECT_EQ(strip->ScrollerView->GetNumberOfCells(), 4);
  strip->MoreButton->Clicked.Raise();
  EXPECT_TRUE(Reaches("LobbyGameWnd"));
  LogIn();
  // The strip is asked to refresh once more because, standing alone, it has no home page to do so
  // after the login.
  Await(strip->RefreshData());
  EXPECT_FALSE(strip->IsEnabled());
}
