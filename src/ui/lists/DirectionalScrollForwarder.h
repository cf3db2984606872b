#pragma once

// Put inside a scroll view, leaves to the view around it every drag that isn't more horizontal than vertical.
// A view that scrolls only horizontally does so by itself. Nothing in the client places it.

#include <QQuickItem>

#include "engine/scene/PointerTarget.h"

class DirectionalScrollForwarder : public QQuickItem {
  Q_OBJECT

 public:
  using QQuickItem::QQuickItem;

 protected:
  virtual bool RoutesToParent(const PointerEvent& event) const;
  void componentComplete() override;
};
