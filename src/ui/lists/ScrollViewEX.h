#pragma once

// The scroll view of templates (ScrollView in QML): a screen can decide which drags it leaves to what lies
// around it.

#include "engine/scene/ScrollViewItem.h"

class ScrollViewEX : public ScrollViewItem {
  Q_OBJECT
  Q_PROPERTY(bool disableDragging MEMBER IsDisableDragging)

 public:
  using ScrollViewItem::ScrollViewItem;

  // Every drag, and the wheel, goes to the parent.
  bool IsDisableDragging = false;
  // Decides in place of the drag's direction.
  std::function<bool(const PointerEvent&)> CustomRouteToParent;

  bool NeedRouteToParent(const PointerEvent& event);
  bool TakesDrag(const PointerEvent& event) override;
  bool OnScroll(const PointerEvent& event, QPointF pixels) override;
};
