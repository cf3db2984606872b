#include "engine/scene/SeenButtons.h"

#include <QLineF>
#include <QQuickWindow>
#include <unordered_map>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/CanvasItem.h"
#include "engine/scene/FingerTime.h"
#include "engine/scene/ScrollViewItem.h"

namespace SeenButtons {
namespace {

constexpr double kFingerWidth = 40;
// A server takes longer.
constexpr int64_t kAtOnceMilliseconds = 100;

// A button at one place on the screen, as the player has seen it.
struct Sight {
  size_t Name = 0;
  // The item that the button moves with: the content of a list, a panel, a window.
  const QQuickItem* Page = nullptr;
  const QQuickItem* Popup = nullptr;
  // The window around the button. Null in a popup.
  const QQuickItem* Window = nullptr;
  QPointF OnPage;
  QRectF Place;  // in the window's coordinates
  int64_t Since = 0;
  int64_t Until = 0;
  int Look = 0;
  // The button appeared because of a click, so the player expects it there.
  bool IsExpected = false;
};

// The keys may point to buttons that are gone. They are only compared.
std::unordered_map<const ButtonItem*, Sight> shown;
// Sights of buttons that went or moved a moment ago.
std::vector<Sight> gone;
int looks = 0;
std::optional<int64_t> lastClick;
QPointer<const QQuickItem> lastClicked;

bool FillsWindow(const QQuickItem& item) {
  const QQuickWindow* const window = item.window();
  return window && item.width() >= window->width() && item.height() >= window->height();
}

// The window or the popup that holds the item: nothing below it is in reach.
const SceneObject* CoverAround(const QQuickItem& item) {
  for (QQuickItem* around = item.parentItem(); around; around = around->parentItem()) {
    const auto* const object = SceneObject::Of(around);
    if (object && object->IsShield() && FillsWindow(*object)) return object;
  }
  return nullptr;
}

const QQuickItem* PopupAround(const QQuickItem& item) {
  const SceneObject* const cover = CoverAround(item);
  return qobject_cast<const CanvasItem*>(cover) ? nullptr : cover;
}

const QQuickItem* PageAround(const QQuickItem& item) {
  for (QQuickItem* around = item.parentItem(); around; around = around->parentItem()) {
    const auto* const object = SceneObject::Of(around);
    if (qobject_cast<ContentBox*>(around) || (object && object->IsShield())) return around;
  }
  return nullptr;
}

bool WaitsForPause(const QQuickItem& item) {
  for (QQuickItem* around = item.parentItem(); around; around = around->parentItem()) {
    if (around->property("waitsForPause").toBool()) return true;
  }
  return false;
}

// A popup may load out of sight, before it takes any press.
bool IsInSight(const ButtonItem& button) {
  if (!button.isVisible() || !button.window()) return false;
  const QQuickItem* item = &button;
  while (item && item->opacity() > 0) item = item->parentItem();
  return !item;
}

void Place(Sight& sight, const ButtonItem& button) {
  QPointF way;
  sight.OnPage = {};
  for (const QQuickItem* item = &button; item; item = item->parentItem()) {
    if (item == sight.Page) sight.OnPage = way;
    way += item->position();
  }
  if (!sight.Page) sight.OnPage = way;
  sight.Place = QRectF(way, button.size());
}

void Leave(Sight sight, int64_t now) {
  sight.Until = now;
  gone.push_back(sight);
}

void LookAt(const ButtonItem& button, int64_t now) {
  const auto [found, isNew] = shown.try_emplace(&button);
  Sight& sight = found->second;
  if (!isNew) {
    const Sight before = sight;
    Place(sight, button);
    sight.Look = looks;
    if (sight.OnPage == before.OnPage && sight.Name == button.Name()) return;
    Leave(before, now);
  }
  sight = {.Name = button.Name(),
           .Page = PageAround(button),
           .Popup = PopupAround(button),
           .Window = qobject_cast<const CanvasItem*>(CoverAround(button)),
           .Since = now,
           .Look = looks,
           .IsExpected = lastClick && now - *lastClick <= kAtOnceMilliseconds};
  Place(sight, button);
}

bool HasOpenedSince(const QQuickItem* popup, int64_t then) {
  const auto wasThere = [&](const Sight& sight) { return sight.Popup == popup && sight.Since <= then; };
  return std::ranges::none_of(gone, wasThere) && std::ranges::none_of(shown | std::views::values, wasThere);
}

bool HasScrolledSince(const QQuickItem& item, int64_t then,
                      int64_t (ScrollViewItem::*movedAt)() const = &ScrollViewItem::MovedAt) {
  for (const ScrollViewItem* view = ScrollViewItem::Around(&item); view;
       view = ScrollViewItem::Around(view)) {
    if ((view->*movedAt)() > then) return true;
  }
  return false;
}

}  // namespace

void Look() {
  const int64_t now = FingerTime::Now();
  std::erase_if(gone, [&](const Sight& sight) { return sight.Until <= now - kSightMilliseconds; });
  ++looks;
  for (const ButtonItem* button : ButtonItem::All()) {
    if (IsInSight(*button)) LookAt(*button, now);
  }
  std::erase_if(shown, [&](const auto& entry) {
    const bool isGone = entry.second.Look != looks;
    if (isGone) Leave(entry.second, now);
    return isGone;
  });
}

void NoteClick(const QQuickItem& clicked) {
  lastClick = FingerTime::Now();
  lastClicked = &clicked;
}

bool MayClick(const QQuickItem& pressed, QPointF at, QPointF before, int64_t came, int64_t pause) {
  Look();
  const int64_t then = FingerTime::Now() - kSightMilliseconds;
  const QQuickItem* const popup = PopupAround(pressed);
  if (popup && HasOpenedSince(popup, then)) return false;
  const auto found = shown.find(qobject_cast<const ButtonItem*>(&pressed));
  if (found == shown.end()) return true;
  const Sight& own = found->second;
  if (WaitsForPause(pressed)) return std::min(pause, came - own.Since) >= kPauseMilliseconds;
  const bool isNew = own.Since > then;

  // An item that fills the window, such as the ground of a popup, has no place that could be missed. There it
  // matters only whether the finger has stayed where it was.
  const bool hasStayed = QLineF(at, before).length() < kFingerWidth;
  const auto lay = [&](const Sight& sight) {
    return sight.Since <= then && sight.Place.contains(at) &&
           (hasStayed || sight.Place.width() < pressed.window()->width() ||
            sight.Place.height() < pressed.window()->height());
  };
  bool isReplacement = false;
  for (const Sight& sight : gone) {
    if (!lay(sight)) continue;
    // The same button, built anew.
    if (sight.Name == own.Name) return true;
    // What lay on the page below this popup was out of reach, but a button of another popup has covered this
    // one. So has a button of another window, unless the player has tapped elsewhere before.
    isReplacement |= sight.Popup != popup
                         ? sight.Popup != nullptr
                         : isNew || (hasStayed && sight.Window && sight.Window != own.Window);
  }
  // The tap before has scrolled this button under the finger.
  if (hasStayed && lastClicked != &pressed && HasScrolledSince(pressed, then, &ScrollViewItem::MovedByTapAt))
    return false;
  if (!isNew) return !isReplacement;
  if (own.IsExpected && !hasStayed) return true;
  isReplacement |= std::ranges::any_of(shown | std::views::values, [&](const Sight& sight) {
    return &sight != &own && sight.Popup == popup && lay(sight);
  });
  return !isReplacement || HasScrolledSince(pressed, then);
}

}  // namespace SeenButtons
