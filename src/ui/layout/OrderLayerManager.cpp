/*
 * Keeps a list of items and orders them by sibling position. Nothing here watches the siblings, so
 * a change among them shows after the next RefreshLayer.
 */
#include "ui/layout/OrderLayerManager.h"

#include "engine/scene/CanvasItem.h"

void OrderLayerManager::SetOrderLayerSorting(QQuickItem* object) {
  sorted_.emplace_back(object);
  RefreshLayer();
}

void OrderLayerManager::RefreshLayer() {
  std::erase_if(sorted_, [](const QPointer<QQuickItem>& object) { return !object || !object->parentItem(); });
  for (QQuickItem* object : sorted_) {
    const int place = static_cast<int>(object->parentItem()->childItems().indexOf(object));
    // With the defaults, the sibling at place 3 gets 10 + 3 * 4 = 22.
    const int order = BaseOrderLayout + place * BaseAddRange;
    auto* const canvas = qobject_cast<CanvasItem*>(object);
    canvas ? canvas->SetSortingOrder(order) : object->setZ(order);
  }
}
