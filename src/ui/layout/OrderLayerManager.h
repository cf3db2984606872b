#pragma once

// Gives popups sorting orders of their own, by their places among their siblings.

#include <QPointer>
#include <QQuickItem>
#include <vector>

class OrderLayerManager {
 public:
  int BaseOrderLayout = 10;
  int BaseAddRange = 4;

  void SetOrderLayerSorting(QQuickItem* object);
  void RefreshLayer();

 private:
  std::vector<QPointer<QQuickItem>> sorted_;
};
