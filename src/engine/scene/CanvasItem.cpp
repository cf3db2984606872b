#include "engine/scene/CanvasItem.h"

namespace {

CanvasItem* CanvasAround(const QQuickItem* item) {
  for (QQuickItem* around = item->parentItem(); around; around = around->parentItem()) {
    if (auto* canvas = qobject_cast<CanvasItem*>(around)) return canvas;
  }
  return nullptr;
}

}  // namespace

void CanvasItem::SetSortingOrder(int order) {
  sortingOrder_ = order;
  Place();
}

void CanvasItem::Place() {
  const CanvasItem* const around = CanvasAround(this);
  setZ(sortingOrder_ - (around ? around->sortingOrder_ : 0));
}

void CanvasItem::itemChange(ItemChange change, const ItemChangeData& value) {
  SceneObject::itemChange(change, value);
  if (change == ItemParentHasChanged) Place();
}
