/*
 * Gives the surrounding scroll view a rule that decides by a drag's direction whether the parent
 * view gets it.
 */
#include "ui/lists/DirectionalScrollForwarder.h"

#include "engine/scene/ItemRegistry.h"
#include "ui/lists/ScrollViewEX.h"

REGISTER_ITEM(DirectionalScrollForwarder, "DirectionalScrollForwarder");

void DirectionalScrollForwarder::componentComplete() {
  QQuickItem::componentComplete();
  auto* const own = qobject_cast<ScrollViewEX*>(ScrollViewItem::Around(this));
  if (!own) return;
  // The view keeps this function and may outlive the item; the answer is then false.
  own->CustomRouteToParent = [self = QPointer(this)](const PointerEvent& event) {
    return self && self->RoutesToParent(event);
  };
}

bool DirectionalScrollForwarder::RoutesToParent(const PointerEvent& event) const {
  // A tie goes to the parent, as with 5 across and 5 down.
  return std::abs(event.Moved().x()) <= std::abs(event.Moved().y());
}
