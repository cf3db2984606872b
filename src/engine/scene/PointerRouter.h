#pragma once

// Leads a window's presses, drags and scrolls to the items that take them. Items of Qt's own that need their
// events as they are (web pages) get them untouched.

#include <QObject>
#include <QPointer>
#include <QQuickWindow>
#include <optional>

#include "engine/Clock.h"
#include "engine/Task.h"
#include "engine/scene/PointerTarget.h"

class PointerRouter : public QObject {
 public:
  explicit PointerRouter(QQuickWindow* window);

  // Null for an item that takes neither presses nor drags.
  static PointerTarget* AsTarget(QQuickItem* item);

  // The gesture that is under way goes on with the next item around `from` that takes it. False when none
  // does.
  static bool PassDrag(QQuickItem* from, const PointerEvent& event);

  // A press on something inside the item ends without a click: what it shows is about to change.
  static void CancelPressIn(const QQuickItem* item);

  // Whether a finger is on the screen.
  static bool IsPressed();
  // Waits until no finger is down. Await it before fresh figures make buttons anew, or a tap would be lost.
  // Ends after some seconds in any case, because a release may never come.
  static Task<> UntilLifted();

  // Whether the latest press has ended the typing in a text field. A tap beside a form then only ends the
  // typing, and doesn't close the form.
  static bool EndedTyping() { return endedTyping_; }

  // Every press and release anywhere, before the items get it: what closes on a tap outside listens here.
  static Event<const PointerEvent&>& AnyPress();
  static Event<const PointerEvent&>& AnyRelease();

 protected:
  bool eventFilter(QObject* watched, QEvent* event) override;

 private:
  bool OnMouse(const QMouseEvent& event);
  bool OnTouch(const QTouchEvent& event);
  bool Press(QPointF position, uint64_t timestamp);
  bool Move(QPointF position);
  bool Release(QPointF position);
  void Cancel();
  void CancelPress();
  int64_t CameAt(uint64_t timestamp);
  bool Scroll(QPointF position, QPointF pixels);
  PointerEvent EventAt(QPointF position);
  QQuickItem* Find(QQuickItem* root, QPointF scenePosition) const;

  static inline bool endedTyping_ = false;

  QQuickWindow* window_;
  QPointer<QQuickItem> hit_;
  QPointer<QQuickItem> pressed_;
  QPointer<QQuickItem> dragging_;
  QPointF pressedAt_;
  int64_t pressedWhen_ = 0;
  // The offset between the window system's clock and FingerTime.
  std::optional<int64_t> clockOffset_;
  QPointF pressedOn_;  // in the pressed item's coordinates
  QPointF last_;
  // The touch point that plays.
  std::optional<int> finger_;
  bool down_ = false;
  bool mayClick_ = true;
  bool native_ = false;
};
