/*
 * Puts a switch and an optional callback before the base view's handling of drags and the wheel.
 */
#include "ui/lists/ScrollViewEX.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(ScrollViewEX, "ScrollViewEX");

bool ScrollViewEX::NeedRouteToParent(const PointerEvent& event) {
  // The base version is named outright, since the override of TakesDrag would call back here
  // without end.
  return CustomRouteToParent ? CustomRouteToParent(event) : !ScrollViewItem::TakesDrag(event);
}

bool ScrollViewEX::TakesDrag(const PointerEvent& event) {
  return IsInteractive() && !IsDisableDragging && !NeedRouteToParent(event);
}

bool ScrollViewEX::OnScroll(const PointerEvent& event, QPointF pixels) {
  return !IsDisableDragging && ScrollViewItem::OnScroll(event, pixels);
}
