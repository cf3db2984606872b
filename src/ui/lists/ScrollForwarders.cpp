/*
 * Once complete, a forwarder installs itself as the routing callback of the scroll view around it,
 * and RoutesToParent then judges each drag by how far it has moved.
 */
#include "ui/lists/ScrollForwarders.h"

#include "engine/scene/ItemRegistry.h"
#include "ui/lists/ScrollViewEX.h"

REGISTER_ITEM(DirectionalScrollForwarder, "DirectionalScrollForwarder");
REGISTER_ITEM(StrictDirectionalScroll, "StrictDirectionalScroll");

void DirectionalScrollForwarder::componentComplete() {
  QQuickItem::componentComplete();
  auto* const own = qobject_cast<ScrollViewEX*>(ScrollViewItem::Around(this));
  if (!own) return;
  // The view may outlive the forwarder; the drag then stays with the view.
  own->CustomRouteToParent = [self = QPointer(this)](const PointerEvent& event) {
    return self && self->RoutesToParent(event);
  };
}

bool DirectionalScrollForwarder::RoutesToParent(const PointerEvent& event) const {
  // A tie goes to the parent: 5 across and 5 down is routed.
  return std::abs(event.Moved().x()) <= std::abs(event.Moved().y());
}

bool StrictDirectionalScroll::RoutesToParent(const PointerEvent& event) const {
  const ScrollViewItem* outer = ScrollViewItem::Around(ScrollViewItem::Around(this));
  while (outer && !outer->IsVertical()) outer = ScrollViewItem::Around(outer);
  return outer && DirectionalScrollForwarder::RoutesToParent(event);
}
