#pragma once

// Lifts the letters of a text along a curve. Nothing in the client places it.
//
//   Label { CurvedTextEffect { curveForText: [Qt.point(0, 0), Qt.point(parent.width / 2, 12), Qt.point(1, 0)]
//   } }

#include "ui/effects/GraphicEffect.h"

class CurvedTextEffect : public GraphicEffect {
  Q_OBJECT
  // Points of distance and lift in pixels, from left to right. The last always lies at the text's right end.
  Q_PROPERTY(QVariantList curveForText MEMBER curveForText_ NOTIFY LookChanged)
  Q_PROPERTY(double curveMultiplier MEMBER curveMultiplier_ NOTIFY LookChanged)

 public:
  using GraphicEffect::GraphicEffect;

 protected:
  void Modify(std::vector<Shape>& shapes, const QRectF& graphic) const override;

 private:
  QVariantList curveForText_ = {QPointF(0, 0), QPointF(1, 10)};
  double curveMultiplier_ = 1;
};
