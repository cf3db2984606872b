#include "engine/scene/PointerRouter.h"

#include <QMouseEvent>
#include <QTouchEvent>
#include <QWheelEvent>

#include "engine/Guard.h"
#include "engine/scene/SceneObject.h"

namespace {

constexpr double kDragDistance = 8;

// Web pages and the like are told apart by what every such item of Qt's sets; plain text sets it for its
// links.
bool IsNative(const QQuickItem* item) {
  return item->acceptedMouseButtons() != Qt::NoButton && !item->inherits("QQuickText");
}

// A one-line field has no use for the wheel or a vertical drag, and a form must scroll from anywhere.
bool IsField(const QQuickItem* item) {
  return item && item->inherits("QQuickTextInput");
}

template <class Test>
QQuickItem* FirstAround(QQuickItem* item, const Test& test) {
  for (; item; item = item->parentItem()) {
    if (PointerTarget* const target = PointerRouter::AsTarget(item); target && test(*target)) return item;
    if (const auto* object = SceneObject::Of(item); object && object->IsShield()) return nullptr;
  }
  return nullptr;
}

QPointer<PointerRouter> activeRouter;

}  // namespace

// The web engine's items carry no type information: a cast on one of them would crash.
PointerTarget* PointerRouter::AsTarget(QQuickItem* item) {
  const QQuickItem* const parent = item ? item->parentItem() : nullptr;
  return parent && parent->inherits("QQuickWebEngineView") ? nullptr : dynamic_cast<PointerTarget*>(item);
}

PointerRouter::PointerRouter(QQuickWindow* window) : QObject(window), window_(window) {
  window->installEventFilter(this);
}

Event<const PointerEvent&>& PointerRouter::AnyPress() {
  static Event<const PointerEvent&> event;
  return event;
}

Event<const PointerEvent&>& PointerRouter::AnyRelease() {
  static Event<const PointerEvent&> event;
  return event;
}

bool PointerRouter::eventFilter(QObject* watched, QEvent* event) {
  if (watched != window_) return false;
  activeRouter = this;
  switch (event->type()) {
    case QEvent::MouseButtonDblClick:
      // It follows the second press, which has been led already.
      return !native_;
    case QEvent::MouseButtonPress: {
      const auto* mouse = static_cast<QMouseEvent*>(event);
      return mouse->button() == Qt::LeftButton && Press(mouse->position());
    }
    case QEvent::MouseMove:
      return Move(static_cast<QMouseEvent*>(event)->position());
    case QEvent::MouseButtonRelease: {
      const auto* mouse = static_cast<QMouseEvent*>(event);
      return mouse->button() == Qt::LeftButton && Release(mouse->position());
    }
    case QEvent::Wheel: {
      const auto* wheel = static_cast<QWheelEvent*>(event);
      const QPointF pixels =
          wheel->pixelDelta().isNull() ? QPointF(wheel->angleDelta()) / 2 : QPointF(wheel->pixelDelta());
      return Scroll(wheel->position(), pixels);
    }
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd: {
      // One finger plays; Qt's own items get the mouse events that Qt makes of it.
      const auto* touch = static_cast<QTouchEvent*>(event);
      if (touch->points().isEmpty()) return false;
      const QPointF position = touch->points().first().position();
      if (event->type() == QEvent::TouchBegin) return Press(position);
      if (event->type() == QEvent::TouchUpdate) return Move(position);
      return Release(position);
    }
    case QEvent::TouchCancel:
      Cancel();
      return !native_;
    default:
      return false;
  }
}

PointerEvent PointerRouter::EventAt(QPointF position) {
  PointerEvent event{position, pressedAt_, position - last_, Clock::Instance().Milliseconds(), hit_};
  last_ = position;
  return event;
}

QQuickItem* PointerRouter::Find(QQuickItem* item, QPointF scenePosition) const {
  if (!item->isVisible() || !item->isEnabled() || item->opacity() <= 0) return nullptr;
  const bool inside = item->contains(item->mapFromScene(scenePosition));
  if (item->clip() && !inside) return nullptr;
  // Drawn last lies on top.
  auto children = item->childItems();
  std::stable_sort(children.begin(), children.end(),
                   [](const auto* a, const auto* b) { return a->z() < b->z(); });
  for (auto child = children.rbegin(); child != children.rend(); ++child) {
    if (QQuickItem* const found = Find(*child, scenePosition)) return found;
  }
  if (!inside) return nullptr;
  const auto* object = SceneObject::Of(item);
  return AsTarget(item) || IsNative(item) || (object && object->IsShield()) ? item : nullptr;
}

bool PointerRouter::Press(QPointF position) {
  if (down_) Cancel();
  hit_ = Find(window_->contentItem(), position);
  pressedAt_ = last_ = position;
  down_ = true;
  moved_ = false;
  native_ = hit_ && IsNative(hit_) && !AsTarget(hit_);
  const PointerEvent event = EventAt(position);
  AnyPress().Raise(event);
  if (native_) return false;
  // A tap beside a text field ends the typing.
  if (QQuickItem* const focus = window_->activeFocusItem();
      focus && focus != window_->contentItem() && focus != hit_ && !focus->isAncestorOf(hit_))
    focus->setFocus(false);
  pressed_ = FirstAround(hit_, [](const PointerTarget& target) { return target.CatchesPress(); });
  if (!pressed_)
    pressed_ = FirstAround(hit_, [](const PointerTarget& target) { return target.TakesPress(); });
  if (pressed_) Guarded("a press", [&] { AsTarget(pressed_)->OnPress(event); });
  return true;
}

bool PointerRouter::Move(QPointF position) {
  if (!down_) return false;
  if (native_ && !IsField(hit_)) return false;
  const PointerEvent event = EventAt(position);
  if (dragging_) {
    Guarded("a drag", [&] { AsTarget(dragging_)->OnDrag(event); });
  } else if (!moved_ && std::hypot(event.Moved().x(), event.Moved().y()) >= kDragDistance) {
    moved_ = true;
    if (!native_ || std::abs(event.Moved().y()) > std::abs(event.Moved().x())) StartDrag(hit_, event);
    if (native_ && dragging_) {
      native_ = false;
      if (hit_) hit_->ungrabMouse();
    }
  }
  return !native_;
}

void PointerRouter::StartDrag(QQuickItem* from, const PointerEvent& event) {
  dragging_ = FirstAround(from, [&](PointerTarget& target) { return target.TakesDrag(event); });
  if (!dragging_) return;
  if (QQuickItem* const pressed = pressed_; pressed && pressed != dragging_) {
    pressed_ = nullptr;
    Guarded("a cancelled press", [&] { AsTarget(pressed)->OnPressCancelled(); });
  }
  Guarded("the begin of a drag", [&] { AsTarget(dragging_)->OnBeginDrag(event); });
}

bool PointerRouter::PassDrag(QQuickItem* from, const PointerEvent& event) {
  PointerRouter* const router = activeRouter;
  if (!router || !router->down_ || router->dragging_ != from) return false;
  QQuickItem* const next =
      FirstAround(from->parentItem(), [&](PointerTarget& target) { return target.TakesDrag(event); });
  if (!next) return false;
  Guarded("the end of a drag", [&] { AsTarget(from)->OnEndDrag(event); });
  if (router->pressed_ == from) router->pressed_ = nullptr;
  router->dragging_ = next;
  Guarded("the begin of a drag", [&] { AsTarget(next)->OnBeginDrag(event); });
  return true;
}

void PointerRouter::CancelPressIn(const QQuickItem* item) {
  QQuickItem* const pressed = activeRouter ? activeRouter->pressed_.data() : nullptr;
  if (!pressed || !item->isAncestorOf(pressed)) return;
  activeRouter->pressed_ = nullptr;
  Guarded("a cancelled press", [&] { AsTarget(pressed)->OnPressCancelled(); });
}

bool PointerRouter::Release(QPointF position) {
  if (!down_) return false;
  down_ = false;
  const PointerEvent event = EventAt(position);
  AnyRelease().Raise(event);
  if (native_) return false;
  const QPointer<QQuickItem> pressed = std::exchange(pressed_, nullptr);
  if (QQuickItem* const dragging = dragging_) {
    dragging_ = nullptr;
    Guarded("the end of a drag", [&] { AsTarget(dragging)->OnEndDrag(event); });
  }
  if (!pressed) return true;
  Guarded("a release", [&] { AsTarget(pressed)->OnRelease(event); });
  const bool sameItem = pressed && pressed->contains(pressed->mapFromScene(position));
  if (sameItem) Guarded("a click", [&] { AsTarget(pressed)->OnClick(event); });
  return true;
}

void PointerRouter::Cancel() {
  down_ = false;
  const PointerEvent event = EventAt(last_);
  if (QQuickItem* const dragging = std::exchange(dragging_, nullptr)) {
    Guarded("the end of a drag", [&] { AsTarget(dragging)->OnEndDrag(event); });
  }
  if (QQuickItem* const pressed = std::exchange(pressed_, nullptr)) {
    Guarded("a cancelled press", [&] { AsTarget(pressed)->OnPressCancelled(); });
  }
}

bool PointerRouter::Scroll(QPointF position, QPointF pixels) {
  QQuickItem* const under = Find(window_->contentItem(), position);
  if (under && IsNative(under) && !AsTarget(under) && !IsField(under)) return false;
  const PointerEvent event{position, position, pixels, Clock::Instance().Milliseconds(), under};
  return FirstAround(under, [&](PointerTarget& target) { return target.OnScroll(event, pixels); }) != nullptr;
}
