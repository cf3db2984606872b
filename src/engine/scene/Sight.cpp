/*
 * Tells whether an item can be seen and runs a step only while it can. IsInSight climbs from the
 * item towards the root, narrowing its rectangle by each clipping ancestor and testing the
 * siblings drawn above, and looks for a popup last. FramesInSight polls that test: Look plans its
 * own next call and switches between Move and Rest until Stop.
 */
#include "engine/scene/Sight.h"

#include <QQuickWindow>

#include "engine/scene/CanvasItem.h"
#include "engine/scene/SceneManager.h"

namespace {

constexpr int kMillisecondsBetweenLooks = 250;
// How many levels lie between the root layer and its popups.
constexpr int kPopupDepth = 5;

QRectF SceneRect(const QQuickItem& item) {
  return item.mapRectToScene(item.boundingRect());
}

// Windows are canvases, a few levels below the layers that hold them.
bool Covers(const QQuickItem& item, const QRectF& area, int depth) {
  if (!item.isVisible() || item.opacity() < 1) return false;
  // A canvas that shields answers for its whole branch: its children are not asked, even if it
  // falls short of the area.
  if (const auto* const canvas = qobject_cast<const CanvasItem*>(&item))
    if (canvas->IsShield()) return SceneRect(item).contains(area);
  return depth > 0 && std::ranges::any_of(item.childItems(), [&](const QQuickItem* child) {
           return Covers(*child, area, depth - 1);
         });
}

// Unlike Covers, this ignores opacity, since a popup's ground may be see-through, and searches on
// inside a shield that is too small.
bool HoldsPopup(const QQuickItem& item, const QRectF& area, int depth) {
  if (!item.isVisible()) return false;
  const auto* const object = qobject_cast<const SceneObject*>(&item);
  if (object && object->IsShield() && SceneRect(item).contains(area)) return true;
  return depth > 0 && std::ranges::any_of(item.childItems(), [&](const QQuickItem* child) {
           return HoldsPopup(*child, area, depth - 1);
         });
}

// The scene stands still on the dimmed ground of a popup, which has the player's attention.
bool IsBehindPopup(const QQuickItem& item, const QRectF& area) {
  const QQuickItem* const popups = SceneManager::RootLayer();
  return popups && !popups->isAncestorOf(&item) && HoldsPopup(*popups, area, kPopupDepth);
}

}  // namespace

bool IsInSight(const QQuickItem& item) {
  const QQuickWindow* const window = item.window();
  if (!window || !item.isVisible() || window->visibility() == QWindow::Minimized) return false;
  QRectF area = SceneRect(item) & QRectF(QPointF(), window->size());
  for (const QQuickItem* step = &item; step->parentItem(); step = step->parentItem()) {
    if (step->clip()) area &= SceneRect(*step);
    if (area.isEmpty() || step->opacity() == 0) return false;
    bool isLater = false;
    for (const QQuickItem* sibling : step->parentItem()->childItems()) {
      // Siblings of equal z are drawn in list order, so only those after the step lie above it.
      const bool isAbove = sibling->z() > step->z() || (isLater && sibling->z() == step->z());
      if (isAbove && Covers(*sibling, area, 2)) return false;
      isLater |= sibling == step;
    }
  }
  return !IsBehindPopup(item, area);
}

void FramesInSight::Start(QQuickItem* item, std::function<void(double seconds)> step,
                          std::function<void()> lost) {
  item_ = item;
  step_ = std::move(step);
  lost_ = std::move(lost);
  Rest();
  Look();
}

void FramesInSight::Stop() {
  Rest();
  nextLook_.Cancel();
}

void FramesInSight::Look() {
  if (!item_) return Stop();
  if (!IsInSight(*item_)) {
    // Read before Rest clears it, so that lost_ runs once per loss and not at each look.
    const bool isLost = isMoving_;
    Rest();
    if (isLost && lost_) lost_();
  } else if (!isMoving_) {
    Move();
  }
  nextLook_ = Clock::Instance().After(kMillisecondsBetweenLooks, [this] { Look(); });
}

void FramesInSight::Move() {
  isMoving_ = true;
  if (pause_ == 0) {
    frames_ = Clock::Instance().EachFrame(step_);
  } else {
    StepAfterPause(Clock::Instance().Milliseconds());
  }
}

void FramesInSight::StepAfterPause(int64_t last) {
  // With a pause of 50, a start at 1020 waits 30 and steps at 1050; from 1050 it waits the full
  // 50, never 0.
  nextStep_ = Clock::Instance().After(pause_ - last % pause_, [this, last] {
    const int64_t now = Clock::Instance().Milliseconds();
    // Planned before the step runs, so that a step that calls Stop cancels this timer too.
    StepAfterPause(now);
    step_((now - last) / 1000.0);
  });
}

void FramesInSight::Rest() {
  isMoving_ = false;
  frames_.End();
  nextStep_.Cancel();
}
