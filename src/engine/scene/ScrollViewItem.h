#pragma once

// A view onto content that is larger than itself: dragged, flung, elastic at its ends, moved by the wheel.
// What a template puts into it is the content; along a scrolling axis that is as large as it reaches, across
// it as large as the view. The view's implicit size is the content's, so `height: Math.min(implicitHeight,
// 400)` scrolls only when it has to.
//
// A drag across the axis belongs to what lies around the view. One that reaches an end goes on with the
// scroll view around it, if that can move.

#include "engine/Event.h"
#include "engine/Tween.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/FingerSpeed.h"
#include "engine/scene/PointerTarget.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/ScrollAxis.h"

class ScrollViewItem : public SceneObject, public PointerTarget {
  Q_OBJECT
  Q_PROPERTY(QQmlListProperty<QObject> content READ ContentData)
  Q_CLASSINFO("DefaultProperty", "content")
  // A view scrolls vertically, unless it is horizontal; set both for both.
  Q_PROPERTY(bool horizontal READ IsHorizontal WRITE SetHorizontal NOTIFY LayoutChanged)
  Q_PROPERTY(bool vertical READ IsVertical WRITE SetVertical NOTIFY LayoutChanged)
  Q_PROPERTY(double horizontalPadding MEMBER horizontalPadding_ NOTIFY PaddingChanged)
  Q_PROPERTY(double verticalPadding MEMBER verticalPadding_ NOTIFY PaddingChanged)
  // False keeps the player from scrolling; code still can.
  Q_PROPERTY(bool interactive READ IsInteractive WRITE SetInteractive)
  Q_PROPERTY(bool elastic READ IsElastic WRITE SetElastic)
  Q_PROPERTY(bool scrolling READ IsScrolling NOTIFY ActivityChanged)
  Q_PROPERTY(QPointF offset READ Offset NOTIFY OffsetChanged)
  Q_PROPERTY(QPointF range READ Range NOTIFY LayoutChanged)

 public:
  explicit ScrollViewItem(QQuickItem* parent = nullptr);
  ~ScrollViewItem() override;

  // The nearest one around the item, the item itself not counted.
  static ScrollViewItem* Around(const QQuickItem* item);

  // Raised after every move, with the normalised position.
  Event<QPointF> ValueChanged;
  // True when a drag, a glide or a turn of the wheel begins, false when the content has come to rest.
  Event<bool> ScrollingChanged;
  Event<const PointerEvent&> DragBegan;
  Event<const PointerEvent&> DragEnded;

  // When the content last moved while the player could see it, by FingerTime.
  int64_t MovedAt() const { return movedAt_; }
  // When a tap on a button last moved the content, by FingerTime.
  int64_t MovedByTapAt() const { return movedByTapAt_; }

  // The parent for what code makes.
  ContentBox* Content() const { return content_; }
  QPointF Padding() const { return {horizontalPadding_, verticalPadding_}; }
  // The view less its padding.
  QSizeF InnerSize() const;

  bool IsHorizontal() const { return horizontal_; }
  bool IsVertical() const { return vertical_.value_or(!horizontal_); }
  void SetHorizontal(bool horizontal);
  void SetVertical(bool vertical);
  bool IsInteractive() const { return interactive_; }
  void SetInteractive(bool interactive) { interactive_ = interactive; }
  bool IsElastic() const { return y_.Elastic; }
  void SetElastic(bool elastic) { x_.Elastic = y_.Elastic = elastic; }

  // Pixels scrolled from the left and from the top, and the most that they can be.
  QPointF Offset() const { return {x_.Offset, y_.Offset}; }
  QPointF Range() const { return {x_.Range, y_.Range}; }
  // x is 0 at the left and 1 at the right, y is 1 at the top and 0 at the bottom; beyond while stretched.
  QPointF NormalizedPosition() const;
  QPointF OffsetAt(QPointF normalizedPosition) const;
  // The speed of the offset, in pixels a second.
  QPointF Velocity() const;
  bool IsScrolling() const { return scrolling_; }
  bool IsDragging() const { return dragging_; }

  // Scrolls at once, or as a glide if it is given seconds, and never beyond the ends. `ended` runs on
  // arrival, and also when the player or another move cuts the glide short.
  void ScrollTo(QPointF offset, double seconds = 0, Ease ease = Ease::Out, std::function<void()> ended = {});
  // Scrolls no further than it takes to show the item, with some room above and below.
  void Reveal(const QQuickItem& item);
  void SetNormalizedPosition(QPointF position) { ScrollTo(OffsetAt(position)); }
  // Lets the content roll on by itself, as after a fling.
  void SetVelocity(QPointF velocity);
  void StopMovement() { SetVelocity({}); }

  bool CatchesPress() const override;
  void OnPress(const PointerEvent& event) override;
  void OnPressCancelled() override;
  void OnRelease(const PointerEvent& event) override;
  bool TakesDrag(const PointerEvent& event) override;
  void OnBeginDrag(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent& event) override;
  bool ScrollsHorizontally() const override { return horizontal_; }
  bool OnScroll(const PointerEvent& event, QPointF pixels) override;

 Q_SIGNALS:
  void LayoutChanged();
  void PaddingChanged();
  void ActivityChanged();
  void OffsetChanged();

 protected:
  virtual QSizeF MeasureContent() const { return content_->Extent(); }
  virtual void OnViewResized() { UpdateLayout(); }
  // Lets a derived list follow a move before anybody else hears of it.
  virtual void OnMoved() {}

  void UpdateLayout();
  // Endless content has no ends to stop at.
  void SetEndless(bool endless);
  // Renames the place where endless content stands; what is under way goes on.
  void ShiftOffset(QPointF by);

  void componentComplete() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  struct Glide {
    QPointF From;
    QPointF To;
    double Seconds = 0;
    Ease Easing = Ease::Out;
    std::function<void()> Ended;
    double Passed = 0;
    bool IsOfTap = Cause::Now().Tap != 0;
  };

  QQmlListProperty<QObject> ContentData() { return content_->Data(); }
  QPointF OnOwnAxes(QPointF way) const;
  bool CanMove(QPointF by) const;
  bool HandOver(const PointerEvent& event, QPointF by);
  void Step(double seconds);
  void StepGlide(double seconds);
  void Halt();
  void Apply();
  void SetScrolling(bool scrolling);

  ContentBox* content_;
  ScrollAxis x_;
  ScrollAxis y_;
  bool horizontal_ = false;
  std::optional<bool> vertical_;
  double horizontalPadding_ = 0;
  double verticalPadding_ = 0;
  bool interactive_ = true;

  FingerSpeed finger_;
  std::optional<Glide> glide_;
  Subscription frames_;
  QPointF applied_;
  int64_t movedAt_ = std::numeric_limits<int64_t>::min();
  int64_t movedByTapAt_ = std::numeric_limits<int64_t>::min();
  bool held_ = false;
  bool dragging_ = false;
  bool scrolling_ = false;
};
