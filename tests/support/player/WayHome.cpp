/*
 * Judges by the items in sight whether the home page is on top, and otherwise taps a button that
 * leads towards it. One call of TapBack() taps at most one button, so windows that lie over one
 * another take several calls, with IsThere() telling when to stop.
 */
#include "support/player/WayHome.h"

#include "engine/scene/ContentBox.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/look/Sight.h"
#include "support/player/Pointer.h"

namespace WayHome {
namespace {

// Names of buttons that lead back. Those of an earlier group are tapped before those of a later one.
const std::vector<QStringList> kWaysBack = {
    {"CloseButton", "CloseBtn", "SidebarCloseButton", "CancelBtn", "CancelButton", "BackButton"},
    {"ComfirmBtn", "TryAgainBtn"},
    {"MenuHome"},
    {"BackgroundButton", "BackgroundBtn", "DepositMoreBackdrop"},
};

// "MenuHome" also fits an item that has a direct child of that name; deeper descendants don't
// count.
bool IsNamed(const QQuickItem* item, const QStringList& names) {
  const auto fits = [&](const QQuickItem* one) { return names.contains(one->objectName()); };
  return fits(item) || (names.contains("MenuHome") && std::ranges::any_of(item->childItems(), fits));
}

}  // namespace

bool IsThere(QQuickWindow& window) {
  const LobbyScene* const lobby = LobbyScene::Instance();
  if (!lobby || !lobby->IsCurrentWnd("LobbyHomeWnd") || UIGlobal::DialogManager().DialogBoxCount() > 0)
    return false;
  return std::ranges::any_of(SeenItemsOf(window),
                             [](const SeenItem& seen) { return IsNamed(seen.Item, {"MenuHome"}); });
}

bool TapBack(QQuickWindow& window, const QString& exit) {
  LayOutNow(window.contentItem());
  const std::vector<SeenItem> seen = SeenItemsOf(window);
  std::vector<QStringList> ways = kWaysBack;
  // `exit` joins the first group, so it ranks with the close buttons.
  if (!exit.isEmpty()) ways.front() << exit;
  for (const QStringList& names : ways) {
    // The group outranks the position: a "CloseButton" further down is tapped before a
    // "ComfirmBtn" above it. Within a group the search runs from the last seen item to the first.
    for (auto one = seen.rbegin(); one != seen.rend(); ++one) {
      if (one->Text || !IsNamed(one->Item, names)) continue;
      Pointer(&window).Tap(FreestPointOf(one->Open));
      return true;
    }
  }
  return false;
}

// The region must not be empty, as the found rectangle is dereferenced. Of 100x10 and 30x40 the
// second wins, with 1200 against 1000.
QPointF FreestPointOf(const QRegion& region) {
  const auto area = [](const QRect& rect) { return rect.width() * rect.height(); };
  return std::ranges::max_element(region, {}, area)->center();
}

}  // namespace WayHome
