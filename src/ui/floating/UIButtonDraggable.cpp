/*
 * Carries the object under the finger and docks it at a side when the press ends. Button events
 * run Press, Drag and Release; after a move, Release calls Snap, which glides to a dock and starts
 * the wait for Rest. The shared state is dock_: a glide aims at it and Park restores it when the
 * parent's width changes, while a drag or SetLocation clears it. Subclasses can join in through
 * Body, OnDragAfter and Rest.
 */
#include "ui/floating/UIButtonDraggable.h"

#include <QQmlProperty>

#include "engine/Console.h"
#include "ui/SwipeBackGesture.h"

REGISTER_COMPONENT(UIButtonDraggable);

namespace {

constexpr double kSnapSeconds = 0.3;
constexpr int kAwakeMilliseconds = 6000;

void HoldBackGesture(bool isHeld) {
  if (SwipeBackGesture* const gesture = SwipeBackGesture::Current()) gesture->IsOpenUIBtnDrag = isHeld;
}

}  // namespace

void UIButtonDraggable::OnCreate() {
  CarryBy(*ButtonComponent);
  // CarryBy handles drags that can no longer click; this handles those that still can. So the
  // object's own button follows the finger from the first step, while other carrying buttons move
  // it only past the threshold.
  subscriptions_.push_back(ButtonComponent->Dragged.Subscribe([this](const PointerEvent& event) {
    if (ButtonComponent->IsCanClick()) Drag(event, true);
  }));
  subscriptions_.push_back(ButtonComponent->Clicked.Subscribe([this] {
    // The copy keeps the action alive if it calls SetClick while it runs.
    if (const auto action = onClcikAction_) action();
  }));
  // Each axis is corrected by itself: the place that the template sets may not have followed the other one
  // yet.
  QObject::connect(Object()->parentItem(), &QQuickItem::widthChanged, &connections_, [this] { Park(); });
  // As the context object, connections_ ends both connections when the component is destroyed.
  QObject::connect(Object()->parentItem(), &QQuickItem::heightChanged, &connections_, [this] {
    if (IsAlive()) KeepInside();
  });
}

void UIButtonDraggable::OnDisable() {
  // Release may start a glide, so it comes before Stop. Park then puts the object straight at the
  // dock that the glide was heading for.
  Release();
  snap_.Stop();
  Park();
}

UIButtonDraggable& UIButtonDraggable::SetClick(std::function<void()> action) {
  onClcikAction_ = std::move(action);
  return *this;
}

UIButtonDraggable& UIButtonDraggable::SetIcon(const Sprite& sprite) {
  if (Icon) {
    Icon->SetSource(sprite.Url);
  } else {
    Console::Error(QStringLiteral("UIButtonDraggable - SetIcon. ErrorMsg:  is null."));
  }
  return *this;
}

UIButtonDraggable& UIButtonDraggable::SetLocation(const QQuickItem& location) {
  // The glide must stop before dock_ is cleared: it reads dock_ at each step, and XOf would place
  // None like Right.
  snap_.Stop();
  dock_ = Dock::None;
  Write("x", location.x());
  Write("y", location.y());
  return *this;
}

void UIButtonDraggable::CarryBy(DraggableButtonItem& button) {
  subscriptions_.push_back(button.Pressed.Subscribe([this](const PointerEvent& event) { Press(event); }));
  subscriptions_.push_back(button.Dragged.Subscribe([this, &button](const PointerEvent& event) {
    if (!button.IsCanClick()) Drag(event, false);
  }));
  subscriptions_.push_back(button.Released.Subscribe([this] { Release(); }));
}

void UIButtonDraggable::Press(const PointerEvent& event) {
  isDragging_ = true;
  HoldBackGesture(true);
  // Drag subtracts this offset, so the point that was touched stays under the finger.
  pointerOffset_ = Object()->mapFromScene(event.Position);
}

void UIButtonDraggable::Drag(const PointerEvent& event, bool isCanClick) {
  if (!isDragging_) return;
  snap_.Stop();
  wasMoved_ = true;
  dock_ = Dock::None;
  // The part that the finger held may have been folded away. The rest of the button then moves under the
  // finger.
  pointerOffset_.setY(std::clamp(pointerOffset_.y(), Body().top(), Body().bottom()));
  const QPointF place = Object()->parentItem()->mapFromScene(event.Position) - pointerOffset_;
  Write("x", std::max(std::min(place.x(), XOf(Dock::RightOutside)), XOf(Dock::LeftOutside)));
  Write("y", place.y());
  // The hook may change what Body() returns, so KeepInside has to come after it.
  if (!isCanClick) OnDragAfter();
  KeepInside();
}

void UIButtonDraggable::Release() {
  if (!std::exchange(isDragging_, false)) return;
  HoldBackGesture(false);
  // A press without a drag leaves the object where it is, and starts no wait for rest.
  if (std::exchange(wasMoved_, false) && Object()->parentItem()) Snap();
}

// With a width of 60 in a parent of 400, right is 340. Letting go at 350 docks at RightOutside, at
// -5 at LeftOutside, at 200 at Right, and at exactly 170 at Left.
void UIButtonDraggable::Snap() {
  const double from = Object()->x();
  const double right = XOf(Dock::Right);
  GlideTo(from > right       ? Dock::RightOutside
          : from < 0         ? Dock::LeftOutside
          : from > right / 2 ? Dock::Right
                             : Dock::Left);
  AwaitRest();
}

void UIButtonDraggable::AwaitRest() {
  rest_ = Clock::Instance().After(kAwakeMilliseconds, [this] {
    // A press under way puts the rest off by another full wait, so the object doesn't glide from
    // under the finger.
    if (IsAlive()) isDragging_ ? AwaitRest() : Rest();
  });
}

// An object with no dock, or already half outside, stays put. The first glide changes dock_ to
// LeftOutside, so the second test can't match after it.
void UIButtonDraggable::Rest() {
  if (dock_ == Dock::Left) GlideTo(Dock::LeftOutside);
  if (dock_ == Dock::Right) GlideTo(Dock::RightOutside);
}

void UIButtonDraggable::GlideTo(Dock dock) {
  const double from = Object()->x();
  dock_ = dock;
  // The target is worked out anew at each step, so a parent resized during the glide still gets
  // the right end point.
  const auto step = [this, from](double way) { Write("x", std::lerp(from, XOf(dock_), way)); };
  snap_.Start(kSnapSeconds, step, Ease::InOutQuint);
}

// For a width of 60 in a parent of 400: LeftOutside is -30, Left 0, Right 340 and RightOutside
// 370.
double UIButtonDraggable::XOf(Dock dock) const {
  const double width = Object()->width();
  const bool isLeft = dock == Dock::Left || dock == Dock::LeftOutside;
  const double outside = dock == Dock::LeftOutside || dock == Dock::RightOutside ? width / 2 : 0;
  return isLeft ? -outside : Object()->parentItem()->width() - width + outside;
}

void UIButtonDraggable::Park() {
  // Without a width for the parent, the right-hand places would come out negative.
  if (!IsAlive() || !Object()->parentItem() || Object()->parentItem()->width() <= 0) return;
  if (dock_ != Dock::None) return Write("x", XOf(dock_));
  if (Object()->x() > XOf(Dock::RightOutside)) Write("x", XOf(Dock::RightOutside));
}

void UIButtonDraggable::KeepInside() {
  const QQuickItem* const parent = Object()->parentItem();
  if (!parent || parent->height() <= 0) return;
  // The outer max lets the top win when the body is taller than the parent, where std::clamp would
  // be undefined. A body from -40 to 100 in a parent 600 high keeps y between 40 and 500.
  const double y = std::max(std::min(Object()->y(), parent->height() - Body().bottom()), -Body().top());
  if (y != Object()->y()) Write("y", y);
}

// Writes the coordinate through QML, which ends for good the binding that the template gave it.
void UIButtonDraggable::Write(const char* coordinate, double value) {
  QQmlProperty::write(Object(), QLatin1String(coordinate), value);
}
