/*
 * Keeps the last overlap result, so the enter action runs once per entry and not while the item
 * stays inside.
 */
#include "ui/floating/UITriggerRelay.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(UITriggerRelay, "UITriggerRelay");

void UITriggerRelay::Sense(QQuickItem& collider) {
  const bool isInside = boundingRect().intersects(mapRectFromItem(&collider, collider.boundingRect()));
  if (!std::exchange(isInside_, isInside) && isInside && triggerEnterAction_) triggerEnterAction_(collider);
}
