#pragma once

// Put inside a horizontal scroll view, these settle which drags it keeps and which the view around it gets.
// Without one, a view keeps the drags along its own axis, those at exactly 45 degrees too.

#include <QQuickItem>

#include "engine/scene/PointerTarget.h"

// Keeps only what is more horizontal than vertical, whichever ways the view scrolls.
class DirectionalScrollForwarder : public QQuickItem {
  Q_OBJECT

 public:
  using QQuickItem::QQuickItem;

 protected:
  virtual bool RoutesToParent(const PointerEvent& event) const;
  void componentComplete() override;
};

// The same, but keeps every drag when nothing around the view scrolls vertically.
class StrictDirectionalScroll : public DirectionalScrollForwarder {
  Q_OBJECT

 public:
  using DirectionalScrollForwarder::DirectionalScrollForwarder;

 protected:
  bool RoutesToParent(const PointerEvent& event) const override;
};
