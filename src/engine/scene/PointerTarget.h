#pragma once

// The interface of items that take presses and drags. C++ leads all of them, so that a drag can pass from a
// list to the list around it in the middle of a gesture.

#include <QPointF>
#include <QQuickItem>

struct PointerEvent {
  QPointF Position;  // in the window
  QPointF Pressed;   // where the gesture began
  QPointF Delta;     // since the event before
  int64_t Milliseconds = 0;
  // The innermost item under the press.
  QQuickItem* PressedItem = nullptr;

  QPointF Moved() const { return Position - Pressed; }
};

class PointerTarget {
 public:
  virtual ~PointerTarget() = default;

  // A press on the item or on something inside that takes no press itself.
  virtual bool TakesPress() const { return false; }
  // While this is true, the item itself takes every press inside it. So the tap that stops a moving list
  // presses no button.
  virtual bool CatchesPress() const { return false; }
  virtual void OnPress(const PointerEvent&) {}
  // The finger left, or a drag took the gesture over: no click follows.
  virtual void OnPressCancelled() {}
  virtual void OnRelease(const PointerEvent&) {}
  // The finger was lifted over the item that it had pressed.
  virtual void OnClick(const PointerEvent&) {}
  // A click sets something off. It then has to be meant for what the item is: see SeenButtons and Wishes.
  virtual bool ActsOnClick() const { return false; }

  // Asked from the innermost item outwards when the finger has moved far enough; the first that agrees gets
  // the drag. An item may hand it on later with PointerRouter::PassDrag.
  virtual bool TakesDrag(const PointerEvent&) { return false; }
  virtual void OnBeginDrag(const PointerEvent&) {}
  virtual void OnDrag(const PointerEvent&) {}
  virtual void OnEndDrag(const PointerEvent&) {}

  // Horizontal swipes that begin here are the item's own.
  virtual bool ScrollsHorizontally() const { return false; }

  // The mouse wheel or a touchpad, in pixels. False lets the item around it scroll.
  virtual bool OnScroll(const PointerEvent&, QPointF) { return false; }
};
