/*
 * Builds the brushes in a small fixed space, a unit square or a picture of 19 x 19 pixels, and
 * lets the brush's transform stretch them over the rectangle. Colours are mixed and multiplied as
 * four channels from 0 to 1.
 */
#include "ui/effects/UIGradientUtils.h"

#include <QImage>
#include <QVector2D>
#include <QVector4D>
#include <QtMath>

namespace {

QVector4D Channels(const QColor& color) {
  return {color.redF(), color.greenF(), color.blueF(), color.alphaF()};
}

QColor ToColor(const QVector4D& channels) {
  // The rim pixels of Bilinear lie at -1/16 and 17/16 of the way, where mixing can leave the range
  // that QColor accepts.
  const auto at = [&](int channel) { return std::clamp(channels[channel], 0.F, 1.F); };
  return QColor::fromRgbF(at(0), at(1), at(2), at(3));
}

QVector4D Mix(const QVector4D& from, const QVector4D& to, float way) {
  return from + (to - from) * way;
}

}  // namespace

QPointF UIGradientUtils::RotationDir(double angle) {
  return {std::cos(qDegreesToRadians(angle)), std::sin(qDegreesToRadians(angle))};
}

QPointF UIGradientUtils::CompensateAspectRatio(const QRectF& rect, QPointF dir) {
  // Avoids dividing by a width of zero.
  if (rect.isEmpty()) return dir;
  // In 200 x 100 the direction for 45 degrees becomes (0.447, 0.894); stretched, that is 45
  // degrees again.
  return QVector2D(QPointF(dir.x() * rect.height() / rect.width(), dir.y())).normalized().toPointF();
}

QBrush UIGradientUtils::Linear(const QRectF& rect, QPointF dir, const QColor& color1, const QColor& color2,
                               const QColor& own) {
  // The gradient is computed in a square of size 1, which is then stretched over the rectangle.
  const QPointF middle(0.5, 0.5);
  // dir runs along the lines of equal colour, so the gradient runs across it. At 0 it starts at
  // (0.5, 0), at 90 at (1, 0.5). Its ends lie half a side from the middle; corners further out
  // keep the end colour.
  const QPointF half = QPointF(dir.y(), -dir.x()) / 2;
  QLinearGradient gradient(middle + half, middle - half);
  gradient.setColorAt(0, ToColor(Channels(color1) * Channels(own)));
  gradient.setColorAt(1, ToColor(Channels(color2) * Channels(own)));
  QBrush brush(gradient);
  brush.setTransform(QTransform::fromTranslate(rect.x(), rect.y()).scale(rect.width(), rect.height()));
  return brush;
}

QBrush UIGradientUtils::Bilinear(const QRectF& rect, const Corners& corners, const QColor& own) {
  // A small picture that is stretched. A rim of one pixel keeps its repetition away from the edges.
  constexpr int kSteps = 16;
  QImage picture(kSteps + 3, kSteps + 3, QImage::Format_ARGB32);
  const auto wayTo = [](int pixel) { return static_cast<float>(pixel - 1) / kSteps; };
  for (int y = 0; y < picture.height(); ++y) {
    const QVector4D left = Mix(Channels(corners.TopLeft), Channels(corners.BottomLeft), wayTo(y));
    const QVector4D right = Mix(Channels(corners.TopRight), Channels(corners.BottomRight), wayTo(y));
    for (int x = 0; x < picture.width(); ++x)
      picture.setPixelColor(x, y, ToColor(Mix(left, right, wayTo(x)) * Channels(own)));
  }
  QBrush brush(picture);
  // The last call acts first. The centre of pixel 1, at 1.5, lands on the left edge and that of
  // pixel 17 on the right; in a width of 160, pixel 9 lands at 80, half way.
  brush.setTransform(QTransform::fromTranslate(rect.x(), rect.y())
                         .scale(rect.width() / kSteps, rect.height() / kSteps)
                         .translate(-1.5, -1.5));
  return brush;
}
