#pragma once

// The Rectangle of all templates that import Scene. It is Qt's own, but where no graphics card draws, that
// one leaves the corners of a gradient jagged, and makes squares of the smallest dots.

#include <private/qquickrectangle_p.h>

class RectangleItem : public QQuickRectangle {
  Q_OBJECT

 public:
  using QQuickRectangle::QQuickRectangle;

 protected:
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) override;
  void itemChange(ItemChange change, const ItemChangeData& data) override;

 private:
  // Whether Qt would draw rough corners.
  bool IsRough();
  QImage Draw(double scale);
  const QQuickGradient* Colours() const { return qobject_cast<QQuickGradient*>(gradient().toQObject()); }
};
