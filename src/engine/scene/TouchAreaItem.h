#pragma once

// Follows a finger from its press to its release, wherever it moves meanwhile. Positions are in the window.

#include "engine/Event.h"
#include "engine/scene/PointerTarget.h"

class TouchAreaItem : public QQuickItem, public PointerTarget {
  Q_OBJECT

 public:
  explicit TouchAreaItem(QQuickItem* parent = nullptr) : QQuickItem(parent) {}

  Event<QPointF> Pressed;
  Event<QPointF> Dragged;
  // Each press ends with exactly one of these two events.
  Event<QPointF> Released;
  Event<> Cancelled;

  // Whether drags belong to this area. If not, they go to the list around it and to the back gesture, and
  // cancel the press.
  void SetTakesDrags(bool takes) { takesDrags_ = takes; }

  bool TakesPress() const override { return true; }
  void OnPress(const PointerEvent& event) override { Pressed.Raise(event.Position); }
  void OnPressCancelled() override { Cancelled.Raise(); }
  void OnRelease(const PointerEvent& event) override { Released.Raise(event.Position); }
  bool TakesDrag(const PointerEvent&) override { return takesDrags_; }
  void OnBeginDrag(const PointerEvent& event) override { OnDrag(event); }
  void OnDrag(const PointerEvent& event) override { Dragged.Raise(event.Position); }
  bool ScrollsHorizontally() const override { return takesDrags_; }

 private:
  bool takesDrags_ = true;
};
