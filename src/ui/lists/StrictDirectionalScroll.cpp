/*
 * Looks for a vertical scroll view beyond the one that holds this item, and only if it finds one
 * lets the base class judge the drag.
 */
#include "ui/lists/StrictDirectionalScroll.h"

#include "engine/scene/ItemRegistry.h"
#include "engine/scene/ScrollViewItem.h"

REGISTER_ITEM(StrictDirectionalScroll, "StrictDirectionalScroll");

bool StrictDirectionalScroll::RoutesToParent(const PointerEvent& event) const {
  const ScrollViewItem* outer = ScrollViewItem::Around(ScrollViewItem::Around(this));
  while (outer && !outer->IsVertical()) outer = ScrollViewItem::Around(outer);
  return outer && DirectionalScrollForwarder::RoutesToParent(event);
}
