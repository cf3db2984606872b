/*
 * Walks through the tiles of the home page: first each tile is tapped and left again by the back
 * button, then their places are measured in six looks. Home() fetches the page from the lobby on
 * each call, so it also finds the page after LoadLobby.
 */
#include "lobby/LobbyHomeWnd.h"

#include "shell/lobby/LobbyScene.h"
#include "support/LobbyFixture.h"

namespace {

struct LobbyHomeWndTest : LobbyFixture {
  static LobbyHomeWnd& Home() { return *Lobby().GetLobbyComponent<LobbyHomeWnd>("LobbyHomeWnd"); }
};

}  // namespace

TEST_F(LobbyHomeWndTest, EveryTileOpensItsWindowUnderATitleAndLeadsBack) {
  EXPECT_EQ(Home().SiteNameText->Text(), "Aurum Demo");
  ASSERT_TRUE(WaitUntil([] { return Home().Logo->HasPicture(); }));
  // Grabbing renders a frame, so that the tiles have their places before they are tapped.
  Screen.Window.grabWindow();
  std::map<QString, ButtonItem*> tiles;
  // Tiles are keyed by the window they open. Two tiles with the same target would share an entry,
  // so a size of 9 also shows that the targets differ.
  for (ButtonItem* tile : Home().Tiles.All()) tiles[tile->property("opens").toString()] = tile;
  ASSERT_EQ(tiles.size(), 9U);
  for (const auto& [name, tile] : tiles) {
    Screen.Finger.Tap(tile);
    ASSERT_TRUE(Reaches(name)) << qPrintable(name);
    // A title equal to the key would mean that the window shows its internal name.
    EXPECT_NE(Screen.Find<TextItem>("TitleText")->Text(), name);
    Screen.Tap("BackButton");
    ASSERT_TRUE(Lobby().IsCurrentWnd("LobbyHomeWnd"));
  }
}

TEST_F(LobbyHomeWndTest, EveryTileIsInReachInEachLanguageSkinLayoutAndSize) {
  using enum VersionInfo::Languages;
  using enum VersionInfo::Skin;
  using enum VersionInfo::Layout;
  const struct {
    const char* Name;
    VersionInfo::Languages Language;
    VersionInfo::Skin Skin;
    VersionInfo::Layout Layout;
    QSize Size;
  } looks[] = {
      {"tablet", Lang_ID_ID, Skin_BlueBlack, Layout_Mode1, {820, 1180}},
      {"small-pt", Lang_pt_BR, Skin_GreenWhite, Layout_Mode2, {360, 640}},
      {"small-bn", Lang_BN_BD, Skin_PurpleBlack, Layout_Mode3, {360, 640}},
      {"hi", Lang_hi_IN, Skin_RedBlack, Layout_Normal, {390, 844}},
      {"th", Lang_th_TH, Skin_BlueBlack, Layout_Normal, {390, 844}},
      {"en", Lang_en_US, Skin_FluorescentBlack, Layout_Normal, {390, 844}},
  };
  for (const auto& look : looks) {
    Stage::UseLanguage(look.Language);
    Stage::UseSkin(look.Skin);
    VersionSetup::Version.UseLayout = look.Layout;
    Screen.Window.resize(look.Size);
    // Language, skin, layout and size are set first, so that the page is built with them.
    LoadLobby();
    Screen.Save(QString("lobby/home-") + look.Name);
    const QQuickItem* const service = Screen.Find("FBACustomService");
    ASSERT_TRUE(service);
    for (const ButtonItem* tile : Home().Tiles.All()) {
      // Both rectangles have to be in the tile's coordinates before they can be compared.
      EXPECT_FALSE(service->mapRectToItem(tile, service->boundingRect()).intersects(tile->boundingRect()))
          << look.Name;
      EXPECT_TRUE(QRectF({}, look.Size).contains(tile->mapRectToScene(tile->boundingRect()))) << look.Name;
      EXPECT_GE(std::min(tile->width(), tile->height()), 44) << look.Name;
    }
    Lobby().OpenPersonalWnd();
    ASSERT_TRUE(Reaches("PersonalWnd"));
    Screen.Save(QString("lobby/stand-in-") + look.Name);
  }
}
