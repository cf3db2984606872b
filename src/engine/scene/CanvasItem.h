#pragma once

// An object with a drawing order of its own among everything on the screen. A canvas inside another one is
// drawn with it; its order then counts from the outer one's.

#include "engine/scene/SceneObject.h"

class CanvasItem : public SceneObject {
  Q_OBJECT
  Q_PROPERTY(int sortingOrder READ SortingOrder WRITE SetSortingOrder)

 public:
  using SceneObject::SceneObject;

  // The nearest one around the item, the item itself not counted.
  static CanvasItem* Around(const QQuickItem* item);
  // All canvases from the root on, also hidden ones, each before those that lie in it.
  static std::vector<CanvasItem*> AllIn(QQuickItem* root);

  int SortingOrder() const { return sortingOrder_; }
  void SetSortingOrder(int order);

 protected:
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  void Place();

  int sortingOrder_ = 0;
};
