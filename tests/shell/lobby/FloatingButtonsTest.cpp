/*
 * Checks which rect holds the floating buttons and what a drag on one of them does. Their root
 * sits in the lobby's own rect while the home page is current and moves to the DialogManager's
 * rect once a window opens; loading the lobby anew brings it back.
 */
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "support/fixtures/LobbyFixture.h"

namespace {

using FloatingButtonsTest = LobbyFixture;

TEST_F(FloatingButtonsTest, HangInTheLobbyAtHomeAndAboveEveryOtherWindow) {
  DialogManager& dialogs = UIGlobal::DialogManager();
  QQuickItem& root = *dialogs.FloatingButtonsRoot;
  EXPECT_EQ(root.parentItem(), Lobby().LobbyFloatingRect.Get());
  dialogs.ShowAllFAB(false);
  EXPECT_FALSE(root.isVisible());
  dialogs.ShowAllFAB(true);

  Lobby().OpenPersonalWnd();
  ASSERT_TRUE(Reaches(LobbyWindows::PersonalWndAssets.AssetsName));
  EXPECT_EQ(root.parentItem(), dialogs.FloatingRect.Get());
  EXPECT_TRUE(root.isVisible());
  EXPECT_EQ(root.size(), QSizeF(390, 844));

  LoadLobby();
  EXPECT_EQ(root.parentItem(), Lobby().LobbyFloatingRect.Get());
}

TEST_F(FloatingButtonsTest, CarryingTheServiceButtonAcrossAWindowIsNoSwipeBack) {
  Lobby().OpenPersonalWnd();
  ASSERT_TRUE(Reaches(LobbyWindows::PersonalWndAssets.AssetsName));
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("FBACustomService"); }));
  const QQuickItem* const button = Screen.Find("FBACustomService");
  // A drag of 300 to the left has to leave the button at x 0, one to the right at 322. The window
  // must stay current after both, although each drag is a long horizontal swipe.
  for (const double way : {-300, 300}) {
    Swipe(button->mapToScene({30, 34}), {way, 0});
    EXPECT_TRUE(WaitUntil([&] { return button->x() == (way < 0 ? 0 : 322); }));
    EXPECT_TRUE(Lobby().IsCurrentWnd(LobbyWindows::PersonalWndAssets.AssetsName));
  }
  EXPECT_EQ(UIGlobal::DialogManager().DialogBoxCount(), 0);
}

}  // namespace
