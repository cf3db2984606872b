/*
 * Turns the sorting order of each canvas into a z value, anew when the order or the parent
 * changes.
 */
#include "engine/scene/CanvasItem.h"

CanvasItem* CanvasItem::Around(const QQuickItem* item) {
  return NearestItem<CanvasItem>(item->parentItem());
}

std::vector<CanvasItem*> CanvasItem::AllIn(QQuickItem* root) {
  std::vector<CanvasItem*> canvases;
  if (auto* canvas = qobject_cast<CanvasItem*>(root)) canvases.push_back(canvas);
  for (QQuickItem* child : root->childItems()) std::ranges::copy(AllIn(child), std::back_inserter(canvases));
  return canvases;
}

void CanvasItem::SetSortingOrder(int order) {
  sortingOrder_ = order;
  Place();
}

void CanvasItem::Place() {
  const CanvasItem* const around = Around(this);
  // Qt counts z within the parent, so the outer order is taken off: 12 inside a canvas of 10 gives
  // 2.
  setZ(sortingOrder_ - (around ? around->sortingOrder_ : 0));
}

void CanvasItem::itemChange(ItemChange change, const ItemChangeData& value) {
  SceneObject::itemChange(change, value);
  if (change == ItemParentHasChanged) Place();
}
