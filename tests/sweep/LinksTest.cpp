// Tests that no link of the home page is dead, even where an operator has filled in its target carelessly.

#include <QScopeGuard>

#include "engine/OutsideAddress.h"
#include "engine/scene/ButtonItem.h"
#include "support/player/WayHome.h"
#include "sweep/SweepStage.h"

namespace Sweep {
namespace {

// The buttons that lead away from the home page: banners, shortcuts, games and their groups, and links to
// other sites.
const QStringList kLinks{"CategoryButton", "LinkButton", "ShortcutButton",
                         "TriggerZone",    "UnitBtn",    "UnitButton"};
constexpr int kMostOfAKind = 5;

struct HomeLinks : SweepStage {
  ButtonItem* Next() {
    const QQuickItem* const home = Lobby().GetLobbyObject("LobbyHomeWnd");
    for (ButtonItem* button : ButtonItem::All()) {
      const bool isOffered = kLinks.contains(button->objectName()) && button->isVisible() &&
                             button->IsInteractable() && home->isAncestorOf(button);
      if (!isOffered || !seen_.insert(button->Name()).second) continue;
      if (++kinds_[button->objectName()] <= kMostOfAKind) return button;
    }
    return nullptr;
  }

 private:
  std::set<size_t> seen_;
  std::map<QString, int> kinds_;
};

}  // namespace

TEST_F(HomeLinks, LeadSomewhereOnAnUntidySite) {
  int opened = 0;
  OutsideAddress::SetLauncher([&](const QUrl&) { return ++opened; });
  const auto restore = qScopeGuard([] { OutsideAddress::SetLauncher({}); });
  Sandbox.Control("PUT", "untidy", JsonValue::Object({{"on", true}}));
  Become(Player::Demo);
  LoadLobby();
  ASSERT_TRUE(Rests());
  while (ButtonItem* const button = Next()) {
    SCOPED_TRACE(button->objectName().toStdString());
    ScrollTo(button);
    const int before = opened;
    Screen.Finger.Tap(button);
    EXPECT_TRUE(WaitUntil([&] { return !WayHome::IsThere(Screen.Window) || opened > before; }, 3000));
    ASSERT_TRUE(LeadsHome({}));
  }
}

}  // namespace Sweep
