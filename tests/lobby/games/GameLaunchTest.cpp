/*
 * Follows a tap on a game to the link it asks for: a visitor gets the trial, a player the real
 * game, and a game without a trial goes through the login first. AsksFor reads the sandbox's
 * record of requests, and LogInThroughThePopup finishes a tap that has stopped at the login. A
 * record that stands for a provider opens the list of its games instead.
 */
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "lobby/HomeFixture.h"
#include "lobby/games/GameLaunch.h"
#include "lobby/games/LobbyGameWnd.h"
#include "shell/popups/DialogManager.h"

namespace {

// The fixture for tests of taps on games. It refuses every link into a game, since the requests for them tell
// what a tap has done.
struct GameLaunchTest : HomeFixture {
  static constexpr auto kReal = "/game-api/getGameLink.html";
  static constexpr auto kTrial = "/game-api/getTrialGameLink";

  GameLaunchTest() {
    Break(kReal, "body", "no answer");
    Break(kTrial, "body", "no answer");
  }

  [[nodiscard]] bool AsksFor(const char* path, const QString& gameId) {
    // The wait comes first because LastRequest needs a request to read. The count runs over the
    // whole test, so a path that was asked earlier passes at once and may still show the older
    // body.
    return WaitUntil([&] { return Sandbox.RequestCount(path) > 0; }) &&
           Sandbox.LastRequest(path)["body"].ToText().contains(gameId) &&
           Reaches(Lobby().GetCurrentWndName());
  }

  void LogInThroughThePopup() {
    // A failed ASSERT leaves this method but not the test that called it.
    ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
    Type("AccountField", "9000000001");
    Type("PasswordField", "demo1234");
    Screen.Find<ButtonItem>("SubmitButton")->Clicked.Raise();
  }
};

}  // namespace

TEST_F(GameLaunchTest, AVisitorTriesAGameThatAPlayerPlaysForReal) {
  TapOnPage(Group(0).ListGroup->Tile(0).UnitButton.Get());
  EXPECT_TRUE(AsksFor(kTrial, "1001"));
  EXPECT_TRUE(Shows("isn't responding"));
  EXPECT_EQ(Sandbox.RequestCount(kReal), 0);

  LogIn();
  TapOnPage(Group(0).ListGroup->Tile(1).UnitButton.Get());
  EXPECT_TRUE(AsksFor(kReal, "1003"));
  Break(kReal, "body", R"({"code": "500", "message": "游戏维护中"})");
  TapOnPage(Group(0).ListGroup->Tile(1).UnitButton.Get());
  // The player reads the client's own words here and not the server's message, which is in
  // Chinese.
  EXPECT_TRUE(Shows("This game can't be opened"));
}

TEST_F(GameLaunchTest, AGameWithoutTrialFollowsTheLogin) {
  // The games under the second tag have no trial. After the login the same game is asked for
  // without another tap.
  TapOnPage(Group(0).TagButtonList[1].Button.Get());
  TapOnPage(Group(0).ListGroup->Tile(0).UnitButton.Get());
  LogInThroughThePopup();
  EXPECT_TRUE(AsksFor(kReal, "1013"));
  EXPECT_EQ(Sandbox.RequestCount(kTrial), 0);
}

TEST_F(GameLaunchTest, SoDoesOneOfTheGameList) {
  Lobby().OpenLobbyGameWnd("live", {});
  ASSERT_TRUE(Reaches("LobbyGameWnd") && Shows("Grand Wheel"));
  Tap("CoverImage");
  LogInThroughThePopup();
  // Looks for the name of the field and not for a certain id, as it doesn't matter which game the
  // list puts first.
  EXPECT_TRUE(AsksFor(kReal, "gameId"));
}

TEST_F(GameLaunchTest, AProvidersTileLeadsToItsGames) {
  // The type API marks a provider, so there is no game to start. SupportTrial turns the list for
  // this visitor into the one titled "Free trial".
  GameLaunch::PlayOrBrowse(
      {.ApiId = "12", .ApiTypeId = "crash", .GameInfoType = RecommendType::API, .SupportTrial = true});
  ASSERT_TRUE(Reaches("LobbyGameWnd"));
  const auto& list = *Lobby().GetLobbyComponent<LobbyGameWnd>("LobbyGameWnd");
  EXPECT_EQ(list.TitleText->Text(), "Free trial");
  EXPECT_TRUE(WaitUntil([&] { return list.Games().size() == 4; }));
}
