#pragma once

// The brushes of the gradient effects. Each colour is multiplied with the graphic's own.

#include <QBrush>

namespace UIGradientUtils {

struct Corners {
  QColor TopLeft = Qt::white;
  QColor TopRight = Qt::white;
  QColor BottomRight = Qt::white;
  QColor BottomLeft = Qt::white;
};

// The cosine and the sine.
QPointF RotationDir(double angle);
// Makes the angle true in a rectangle that is no square.
QPointF CompensateAspectRatio(const QRectF& rect, QPointF dir);

// At the angle 0 the first colour lies at the top, at 90 on the right.
QBrush Linear(const QRectF& rect, QPointF dir, const QColor& color1, const QColor& color2, const QColor& own);
QBrush Bilinear(const QRectF& rect, const Corners& corners, const QColor& own);

}  // namespace UIGradientUtils
