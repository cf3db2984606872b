/*
 * Moves a content box inside a clipping view, driven by presses, drags, the wheel and calls from
 * code. The state is one ScrollAxis for each direction and an optional glide, which takes
 * precedence over rolling and springing. Changes to it end in Apply, which places the content,
 * starts or ends the frames and tells of the move; a frame enters Step, which advances the state
 * and comes back to Apply. Halt has to run before a new move takes over, so that no old glide or
 * speed goes on beneath it.
 */
#include "engine/scene/ScrollViewItem.h"

#include "engine/scene/FingerTime.h"
#include "engine/scene/PointerRouter.h"

namespace {

// Slower content lets a tap through to its buttons.
constexpr double kCatchSpeed = 80;
constexpr double kRoomAround = 40;
constexpr double kRevealSeconds = 0.2;

}  // namespace

ScrollViewItem::ScrollViewItem(QQuickItem* parent) : SceneObject(parent), content_(new ContentBox(this)) {
  setClip(true);
  connect(content_, &ContentBox::ExtentChanged, this, &ScrollViewItem::UpdateLayout);
  connect(this, &ScrollViewItem::PaddingChanged, this, &ScrollViewItem::OnViewResized);
}

ScrollViewItem::~ScrollViewItem() {
  // The content outlives this body, and a late change of its extent must not reach a view that is
  // half gone.
  disconnect(content_, nullptr, this, nullptr);
}

ScrollViewItem* ScrollViewItem::Around(const QQuickItem* item) {
  return NearestItem<ScrollViewItem>(item->parentItem());
}

// Layout

void ScrollViewItem::SetHorizontal(bool horizontal) {
  horizontal_ = horizontal;
  OnViewResized();
}

void ScrollViewItem::SetVertical(bool vertical) {
  vertical_ = vertical;
  OnViewResized();
}

void ScrollViewItem::SetEndless(bool endless) {
  // Takes the directions as they stand at this call; a later change of direction doesn't update
  // the axes.
  x_.Endless = endless && IsHorizontal();
  y_.Endless = endless && IsVertical();
}

QSizeF ScrollViewItem::InnerSize() const {
  // Padding wider than the view gives zero, not a negative size: a width of 100 with a padding of
  // 60 would be -20.
  return QSizeF(width() - 2 * horizontalPadding_, height() - 2 * verticalPadding_).expandedTo({0, 0});
}

void ScrollViewItem::componentComplete() {
  SceneObject::componentComplete();
  OnViewResized();
  // The content has its width only now, and must be laid out at once: an opener may scroll before the first
  // frame.
  LayOutNow(content_);
}

void ScrollViewItem::geometryChange(const QRectF& now, const QRectF& before) {
  SceneObject::geometryChange(now, before);
  if (now.size() != before.size()) OnViewResized();
}

// Measures each size only where it is used: setting one may change the content and lead here again.
void ScrollViewItem::UpdateLayout() {
  if (!isComponentComplete() || IsDestroyed()) return;
  content_->setWidth(IsHorizontal() ? MeasureContent().width() : InnerSize().width());
  content_->setHeight(IsVertical() ? MeasureContent().height() : InnerSize().height());
  if (IsHorizontal()) setImplicitWidth(content_->width() + 2 * horizontalPadding_);
  if (IsVertical()) setImplicitHeight(content_->height() + 2 * verticalPadding_);
  // With content 500 high, a padding of 10 and a view of 400, the inner height is 380, the range
  // 120 and the implicit height 520.
  x_.Resize(content_->width(), InnerSize().width());
  y_.Resize(content_->height(), InnerSize().height());
  Q_EMIT LayoutChanged();
  Apply();
}

// Position

QPointF ScrollViewItem::NormalizedPosition() const {
  // An offset of 30 in a range of 120 gives a y of 0.75, and OffsetAt turns that back into 30. An
  // axis without a range reads as standing at its start.
  return {x_.Range > 0 ? x_.Offset / x_.Range : 0, y_.Range > 0 ? 1 - y_.Offset / y_.Range : 1};
}

QPointF ScrollViewItem::OffsetAt(QPointF position) const {
  return {position.x() * x_.Range, (1 - position.y()) * y_.Range};
}

QPointF ScrollViewItem::Velocity() const {
  if (dragging_) return -OnOwnAxes(finger_.At(Clock::Instance().Milliseconds()));
  return {x_.Velocity, y_.Velocity};
}

QPointF ScrollViewItem::OnOwnAxes(QPointF way) const {
  return {IsHorizontal() ? way.x() : 0, IsVertical() ? way.y() : 0};
}

bool ScrollViewItem::CanMove(QPointF by) const {
  return interactive_ && (x_.CanMove(by.x()) || y_.CanMove(by.y()));
}

// Moves by code

void ScrollViewItem::ScrollTo(QPointF offset, double seconds, Ease ease, std::function<void()> ended) {
  Halt();
  const QPointF target(x_.Clamped(offset.x()), y_.Clamped(offset.y()));
  // A hidden view jumps instead of gliding. A jump is a glide of zero seconds: StepGlide(0)
  // arrives at once and runs `ended` before this returns.
  const bool glides = seconds > 0 && isVisible() && target != Offset();
  glide_ = Glide{Offset(), target, glides ? seconds : 0, ease, std::move(ended)};
  if (glides) return Apply();
  StepGlide(0);
}

void ScrollViewItem::Reveal(const QQuickItem& item) {
  const QRectF place =
      item.mapRectToItem(content_, item.boundingRect()).adjusted(0, -kRoomAround, 0, kRoomAround);
  // An item from 500 to 560 becomes 460 to 600 with its room; a view of 300 at offset 0 then
  // scrolls to 300, where the end just fits. When the item is larger than the view, its beginning
  // wins.
  const auto nearest = [](double offset, double begin, double end, double room) {
    return std::min(begin, std::max(offset, end - room));
  };
  ScrollTo({nearest(Offset().x(), place.left(), place.right(), InnerSize().width()),
            nearest(Offset().y(), place.top(), place.bottom(), InnerSize().height())},
           kRevealSeconds);
}

void ScrollViewItem::SetVelocity(QPointF velocity) {
  Halt();
  x_.Velocity = OnOwnAxes(velocity).x();
  y_.Velocity = OnOwnAxes(velocity).y();
  Apply();
}

void ScrollViewItem::ShiftOffset(QPointF by) {
  x_.Offset += by.x();
  y_.Offset += by.y();
  // Both ends of a glide shift along, so the way still to go stays the same: 900 on its way to
  // 1000, shifted by -600, becomes 300 on its way to 400.
  if (glide_) {
    glide_->From += by;
    glide_->To += by;
  }
  Apply();
}

// Moves by the player

bool ScrollViewItem::CatchesPress() const {
  return interactive_ && !glide_ && x_.Overshoot() == 0 && y_.Overshoot() == 0 &&
         std::hypot(x_.Velocity, y_.Velocity) > kCatchSpeed;
}

void ScrollViewItem::OnPress(const PointerEvent&) {
  // Set before the stop, whose Apply would otherwise ask for frames and spring stretched content
  // back under the finger.
  held_ = true;
  StopMovement();
}

void ScrollViewItem::OnPressCancelled() {
  held_ = false;
  Apply();
}

void ScrollViewItem::OnRelease(const PointerEvent&) {
  OnPressCancelled();
}

bool ScrollViewItem::TakesDrag(const PointerEvent& event) {
  const double across = std::abs(event.Moved().x());
  const double down = std::abs(event.Moved().y());
  return interactive_ && ((IsHorizontal() && across >= down) || (IsVertical() && down >= across));
}

void ScrollViewItem::OnBeginDrag(const PointerEvent& event) {
  Halt();
  dragging_ = true;
  finger_.Clear();
  finger_.Add(event.Position, event.Milliseconds);
  Apply();
  DragBegan.Raise(event);
}

void ScrollViewItem::OnDrag(const PointerEvent& event) {
  finger_.Add(event.Position, event.Milliseconds);
  const QPointF by = -OnOwnAxes(event.Delta);
  // Code may have started a glide during the drag; the finger then moves nothing until it is over.
  // HandOver stands last because it may pass the drag on.
  if (!interactive_ || glide_ || HandOver(event, by)) return;
  movedAt_ = FingerTime::Now();
  x_.Pull(by.x());
  y_.Pull(by.y());
  Apply();
}

bool ScrollViewItem::HandOver(const PointerEvent& event, QPointF by) {
  if (CanMove(by)) return false;
  ScrollViewItem* outer = Around(this);
  while (outer && !outer->CanMove(by)) outer = Around(outer);
  if (!outer) return false;
  // The rest of the drag goes to the list around this one. That judges a drag by its whole way, but only the
  // last step is still left to do.
  PointerEvent rest = event;
  // `by` is the step reversed, so this is where the finger was before it: at 200 after a step of
  // -15, the drag counts as pressed at 215. Movement across this view's axes is dropped.
  rest.Pressed = event.Position + by;
  finger_.Clear();
  return PointerRouter::PassDrag(this, rest);
}

void ScrollViewItem::OnEndDrag(const PointerEvent& event) {
  // Read before dragging_ is cleared, because Velocity() asks the finger only during a drag.
  const QPointF velocity = interactive_ ? Velocity() : QPointF();
  dragging_ = held_ = false;
  if (!glide_) {
    x_.Velocity = velocity.x();
    y_.Velocity = velocity.y();
  }
  DragEnded.Raise(event);
  // Comes after the event, so a listener can still replace the fling with a move of its own before
  // frames are asked for.
  Apply();
}

bool ScrollViewItem::OnScroll(const PointerEvent&, QPointF pixels) {
  const QPointF by = -OnOwnAxes(pixels);
  if (!CanMove(by)) return false;
  movedAt_ = FingerTime::Now();
  // A jump needs no frames, so the Apply within ScrollTo reports rest again. Without this line a
  // turn of the wheel would raise no ScrollingChanged.
  SetScrolling(true);
  ScrollTo(Offset() + by);
  return true;
}

// Frames

void ScrollViewItem::Step(double seconds) {
  movedAt_ = FingerTime::Now();
  if (glide_) return StepGlide(seconds);
  x_.Step(seconds);
  y_.Step(seconds);
  Apply();
}

void ScrollViewItem::StepGlide(double seconds) {
  glide_->Passed += seconds;
  const bool arrived = glide_->Passed >= glide_->Seconds;
  // Arrival takes the target itself, which also keeps a jump from dividing by its zero seconds.
  const QPointF at = arrived ? glide_->To
                             : glide_->From + (glide_->To - glide_->From) *
                                                  Eased(glide_->Easing, glide_->Passed / glide_->Seconds);
  if (glide_->IsOfTap && at != Offset()) movedByTapAt_ = FingerTime::Now();
  for (const auto& [axis, offset] : {std::pair(&x_, at.x()), std::pair(&y_, at.y())}) {
    // The speed follows from the step: 8 pixels in 0.016 seconds are 500 a second. It is zero on
    // arrival, or the content would roll on.
    const double before = std::exchange(axis->Offset, axis->Clamped(offset));
    axis->Velocity = arrived || seconds <= 0 ? 0 : (axis->Offset - before) / seconds;
  }
  // The glide is cleared before Apply, so that its frames can end, and `ended` runs last, when it
  // may start another move.
  const auto ended = arrived ? std::exchange(glide_, {})->Ended : nullptr;
  Apply();
  if (ended) Guarded("the end of a glide", ended);
}

// Whoever waits for the glide hears of its end later, so that it can't start a move inside this one.
void ScrollViewItem::Halt() {
  x_.Velocity = y_.Velocity = 0;
  const auto glide = std::exchange(glide_, {});
  if (!glide || !glide->Ended) return;
  const auto tell = [view = QPointer(this), ended = glide->Ended] {
    if (view && !view->IsDestroyed()) ended();
  };
  Clock::Instance().After(0, tell).Detach();
}

void ScrollViewItem::itemChange(ItemChange change, const ItemChangeData& value) {
  SceneObject::itemChange(change, value);
  if (change != ItemVisibleHasChanged || value.boolValue || !frames_) return;
  if (IsDestroyed()) return frames_.End();
  // Nothing is left half done out of sight: a step of its full length finishes a glide, and
  // otherwise the content stops, pulled back within its ends.
  glide_ ? StepGlide(glide_->Seconds) : ScrollTo(Offset());
}

// Shows the state, asks for frames while it changes by itself, and tells of it.
void ScrollViewItem::Apply() {
  if (IsDestroyed()) return frames_.End();
  // Content that is stretched or still has speed needs frames, but not while a finger holds it.
  const bool rolls = !held_ && !dragging_ && !(x_.IsResting() && y_.IsResting());
  if (!glide_ && !rolls) {
    frames_.End();
  } else if (!frames_) {
    frames_ = Clock::Instance().EachFrame([this](double seconds) { Step(seconds); });
  }
  // The content moves by whole pixels. Texts would shimmer otherwise.
  const double pixel = window() ? window()->devicePixelRatio() : 1;
  // Only the shown position is rounded; the offset keeps its fraction. Without padding, 10.3 at a
  // pixel ratio of 1.5 is -15.45 device pixels, rounded to -15 and shown at -10.
  content_->setPosition({std::round((horizontalPadding_ - x_.Offset) * pixel) / pixel,
                         std::round((verticalPadding_ - y_.Offset) * pixel) / pixel});
  if (dragging_ || frames_) SetScrolling(true);
  // applied_ is updated before anybody is told, so a listener that scrolls again causes a report
  // of its own move only.
  if (std::exchange(applied_, Offset()) != Offset()) {
    // Nobody waits for what comes into sight.
    const Unasked unasked;
    OnMoved();
    Q_EMIT OffsetChanged();
    ValueChanged.Raise(NormalizedPosition());
  }
  // Asked after the events, since a listener may have started a new move; scrolling thus reads as
  // true while a move by drag or frames is reported.
  if (!dragging_ && !frames_) SetScrolling(false);
}

void ScrollViewItem::SetScrolling(bool scrolling) {
  if (std::exchange(scrolling_, scrolling) == scrolling) return;
  Q_EMIT ActivityChanged();
  ScrollingChanged.Raise(scrolling);
}
