/*
 * Sets the text's width to the arc's length, then wraps the outlines around the circle. FitText
 * runs again at each LookChanged.
 */
#include "ui/effects/UITextCurved.h"

#include <numbers>

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(UITextCurved, "UITextCurved");

double UITextCurved::Pixels() const {
  // Keeps the radius above zero, as Modify divides by it.
  const auto positive = [](double value) { return value > 0 ? value : 0.001; };
  return positive(circleRadius_) * positive(scaleFactor_);
}

double UITextCurved::Circumference() const {
  return 2 * std::numbers::pi * Pixels();
}

void UITextCurved::componentComplete() {
  GraphicEffect::componentComplete();
  connect(this, &GraphicEffect::LookChanged, this, &UITextCurved::FitText);
  FitText();
}

void UITextCurved::FitText() {
  // By default the radius is 50 pixels, so a wrapAngle of 180 gives a width of 157.
  if (Text()) parentItem()->setWidth(Circumference() * wrapAngle_ / 360);
}

void UITextCurved::Modify(std::vector<Shape>& shapes, const QRectF& graphic) const {
  // How far below the text's middle the circle's lies.
  const double radius = reverse_ ? Pixels() : -Pixels();
  MovePoints(shapes, [&](QPointF point) {
    const QPointF flat = point - graphic.center();
    // The distance from the middle becomes arc length. At radius 50 without reverse, a point 78.5
    // to the right turns a quarter and lands at (50, -50) from the middle.
    const double angle = flat.x() / radius;
    return graphic.center() + QPointF(0, radius) +
           (radius - flat.y()) * QPointF(std::sin(angle), -std::cos(angle));
  });
}
