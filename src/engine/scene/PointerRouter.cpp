#include "engine/scene/PointerRouter.h"

#include <QMouseEvent>
#include <QTouchEvent>
#include <QWheelEvent>

#include "engine/Console.h"
#include "engine/Guard.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/FingerTime.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SeenButtons.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/Wishes.h"

namespace {

constexpr double kDragDistance = 8;
// A finger that goes further taps nothing, also when nothing takes its drag: it may be the back gesture.
constexpr double kTapDistance = 30;
// No press waits for so long: the window system's clock has begun anew.
constexpr int64_t kClockJump = 60'000;
constexpr int kLongestTap = 3000;
constexpr int kLiftLookMilliseconds = 50;

// Web pages and the like are told apart by what every such item of Qt's sets; plain text sets it for its
// links.
bool IsNative(QQuickItem* item) {
  return item && item->acceptedMouseButtons() != Qt::NoButton && !item->inherits("QQuickText") &&
         !PointerRouter::AsTarget(item);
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

// The web engine shows a page's lists in windows of their own, which may open under the finger.
class OtherWindows : public QObject {
 public:
  OtherWindows(PointerRouter* router, const QObject* own, std::function<void()> onTouched)
      : QObject(router), own_(own), onTouched_(std::move(onTouched)) {
    qApp->installEventFilter(this);
  }

 protected:
  bool eventFilter(QObject* watched, QEvent* event) override {
    if (!watched->isWindowType() || watched == own_) return false;
    switch (event->type()) {
      case QEvent::MouseButtonPress:
      case QEvent::TouchBegin:
      case QEvent::TouchUpdate:
      case QEvent::Hide:
        onTouched_();
        break;
      default:
        break;
    }
    return false;
  }

 private:
  const QObject* own_;
  std::function<void()> onTouched_;
};

}  // namespace

// The web engine's items carry no type information: a cast on one of them would crash.
PointerTarget* PointerRouter::AsTarget(QQuickItem* item) {
  const QQuickItem* const parent = item ? item->parentItem() : nullptr;
  return parent && parent->inherits("QQuickWebEngineView") ? nullptr : dynamic_cast<PointerTarget*>(item);
}

PointerRouter::PointerRouter(QQuickWindow* window) : QObject(window), window_(window) {
  window->installEventFilter(this);
  new OtherWindows(this, window, [this] { pressedWhen_ = FingerTime::Now(); });
  connect(window, &QQuickWindow::afterAnimating, this, [] { SeenButtons::Look(); });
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
      // A double click follows the second press, which has been handled already.
      return !native_;
    case QEvent::MouseButtonPress:
    case QEvent::MouseMove:
    case QEvent::MouseButtonRelease:
      return OnMouse(*static_cast<QMouseEvent*>(event));
    case QEvent::Wheel: {
      const auto* wheel = static_cast<QWheelEvent*>(event);
      const QPointF pixels =
          wheel->pixelDelta().isNull() ? QPointF(wheel->angleDelta()) / 2 : QPointF(wheel->pixelDelta());
      return Scroll(wheel->position(), pixels);
    }
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
      return OnTouch(*static_cast<QTouchEvent*>(event));
    case QEvent::TouchCancel:
      Cancel();
      return !native_;
    default:
      return false;
  }
}

bool PointerRouter::OnMouse(const QMouseEvent& event) {
  // Qt makes mouse events of a touch that its own items leave alone.
  if (finger_) return !native_;
  if (event.type() == QEvent::MouseMove) {
    // The release went to another window.
    if (down_ && !event.buttons().testFlag(Qt::LeftButton)) Cancel();
    return Move(event.position());
  }
  if (event.button() != Qt::LeftButton) return false;
  return event.type() == QEvent::MouseButtonPress ? Press(event.position(), event.timestamp())
                                                  : Release(event.position());
}

// Only one finger counts, from its press to its release. Others that land meanwhile only begin the pause
// between taps anew.
bool PointerRouter::OnTouch(const QTouchEvent& event) {
  if (event.type() == QEvent::TouchBegin) finger_.reset();
  for (const QEventPoint& point : event.points()) {
    if (!finger_ && point.state() == QEventPoint::Pressed) {
      Press(point.position(), event.timestamp());
      finger_ = point.id();
    } else if (point.state() == QEventPoint::Pressed) {
      pressedWhen_ = FingerTime::Now();
    } else if (finger_ == point.id() && point.state() == QEventPoint::Updated) {
      Move(point.position());
    } else if (finger_ == point.id() && point.state() == QEventPoint::Released) {
      finger_.reset();
      Release(point.position());
    }
  }
  return !native_;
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
  // The item that is drawn last lies on top.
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

// When the finger came, by FingerTime. Events wait while the client is busy, so their own time stamps count;
// the event that has waited least tells how far the two clocks are apart.
int64_t PointerRouter::CameAt(uint64_t timestamp) {
  const int64_t now = FingerTime::Now();
  if (timestamp == 0) return now;
  const int64_t offset = now - static_cast<int64_t>(timestamp);
  if (!clockOffset_ || std::abs(offset - *clockOffset_) > kClockJump) {
    clockOffset_ = offset;
    // This press may have waited in the queue, so no pause before it can be measured.
    pressedWhen_ = now;
  }
  clockOffset_ = std::min(*clockOffset_, offset);
  return static_cast<int64_t>(timestamp) + *clockOffset_;
}

bool PointerRouter::Press(QPointF position, uint64_t timestamp) {
  if (down_) Cancel();
  hit_ = Find(window_->contentItem(), position);
  const QPointF before = std::exchange(pressedAt_, position);
  const int64_t came = CameAt(timestamp);
  const int64_t pause = came - std::exchange(pressedWhen_, came);
  last_ = position;
  down_ = true;
  native_ = IsNative(hit_);
  endedTyping_ = false;
  const PointerEvent event = EventAt(position);
  AnyPress().Raise(event);
  if (native_) return false;
  // A tap beside a text field ends the typing.
  if (QQuickItem* const focus = window_->activeFocusItem();
      focus && focus != window_->contentItem() && focus != hit_ && !focus->isAncestorOf(hit_)) {
    endedTyping_ = qobject_cast<TextFieldItem*>(focus);
    // The second tap on a button that leads into the field belongs to the first.
    const bool isSecond =
        pause < SeenButtons::kPauseMilliseconds && QLineF(position, before).length() < kTapDistance;
    if (!endedTyping_ || !isSecond) focus->setFocus(false);
  }
  pressed_ = FirstAround(hit_, [](const PointerTarget& target) { return target.CatchesPress(); });
  if (!pressed_)
    pressed_ = FirstAround(hit_, [](const PointerTarget& target) { return target.TakesPress(); });
  if (pressed_) pressedOn_ = pressed_->mapFromScene(position);
  const bool acts = pressed_ && AsTarget(pressed_)->ActsOnClick();
  const bool isWanted = Wishes::Takes(position, acts ? qobject_cast<ButtonItem*>(pressed_) : nullptr);
  mayClick_ = !acts || (SeenButtons::MayClick(*pressed_, position, before, came, pause) && isWanted);
  if (!mayClick_) Console::Debug(QStringLiteral("too quick a tap: ") + pressed_->objectName());
  if (pressed_) Guarded("a press", [&] { AsTarget(pressed_)->OnPress(event); });
  return true;
}

bool PointerRouter::Move(QPointF position) {
  if (!down_ || native_) return false;
  const PointerEvent event = EventAt(position);
  const double way = std::hypot(event.Moved().x(), event.Moved().y());
  if (dragging_) {
    Guarded("a drag", [&] { AsTarget(dragging_)->OnDrag(event); });
  } else if (way >= kDragDistance) {
    // The items are asked on every move until one agrees, because a thumb often sets out askew.
    dragging_ = FirstAround(hit_, [&](PointerTarget& target) { return target.TakesDrag(event); });
    if (dragging_ ? pressed_ != dragging_ : way > kTapDistance) CancelPress();
    if (dragging_) Guarded("the begin of a drag", [&] { AsTarget(dragging_)->OnBeginDrag(event); });
  }
  return true;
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
  if (activeRouter && item->isAncestorOf(activeRouter->pressed_)) activeRouter->CancelPress();
}

bool PointerRouter::IsPressed() {
  return activeRouter && activeRouter->down_;
}

Task<> PointerRouter::UntilLifted() {
  for (int waited = 0; IsPressed() && waited < kLongestTap; waited += kLiftLookMilliseconds)
    co_await Delay(kLiftLookMilliseconds);
}

void PointerRouter::CancelPress() {
  if (QQuickItem* const pressed = std::exchange(pressed_, nullptr))
    Guarded("a cancelled press", [&] { AsTarget(pressed)->OnPressCancelled(); });
}

bool PointerRouter::Release(QPointF position) {
  if (!down_) return false;
  down_ = false;
  PointerEvent event = EventAt(position);
  AnyRelease().Raise(event);
  if (native_) return false;
  const QPointer<QQuickItem> pressed = std::exchange(pressed_, nullptr);
  if (QQuickItem* const dragging = dragging_) {
    dragging_ = nullptr;
    Guarded("the end of a drag", [&] { AsTarget(dragging)->OnEndDrag(event); });
  } else if (pressed) {
    // The press may have moved the pressed item: it may have ended the typing in a field, below which a
    // warning then takes its room.
    event.Position = pressed->mapToScene(pressedOn_) + event.Moved();
  }
  if (!pressed) return true;
  Guarded("a release", [&] { AsTarget(pressed)->OnRelease(event); });
  // The pressed item may have been hidden, disabled or covered since the press.
  const QQuickItem* const under = Find(window_->contentItem(), event.Position);
  if (!mayClick_ || !pressed || (under != pressed && !pressed->isAncestorOf(under))) return true;
  SeenButtons::NoteClick(*pressed);
  Guarded("a click", [&] { AsTarget(pressed)->OnClick(event); });
  return true;
}

void PointerRouter::Cancel() {
  down_ = false;
  finger_.reset();
  const PointerEvent event = EventAt(last_);
  if (QQuickItem* const dragging = std::exchange(dragging_, nullptr)) {
    Guarded("the end of a drag", [&] { AsTarget(dragging)->OnEndDrag(event); });
  }
  CancelPress();
}

bool PointerRouter::Scroll(QPointF position, QPointF pixels) {
  QQuickItem* const under = Find(window_->contentItem(), position);
  if (IsNative(under)) return false;
  const PointerEvent event{position, position, pixels, Clock::Instance().Milliseconds(), under};
  return FirstAround(under, [&](PointerTarget& target) { return target.OnScroll(event, pixels); }) != nullptr;
}
