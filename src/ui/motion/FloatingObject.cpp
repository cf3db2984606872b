/*
 * Keeps the parent's offset in place_ and writes it to a translation through MoveTo, in both
 * modes. Simple mode derives the offset from an angle that grows with time; the other walks
 * through points_ in a circle. SetFloating draws the points and Restart sets the frames going, or
 * puts the parent back when floating is off.
 */
#include "ui/motion/FloatingObject.h"

#include <QRandomGenerator>

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(FloatingObject, "Floating");

void FloatingObject::SetFloating(bool enable) {
  isFloating_ = enable;
  // componentComplete calls Restart later, when the template has set the radii and pointCount.
  if (!isComponentComplete()) return;
  if (enable) GeneratePoints();
  Restart();
}

void FloatingObject::GeneratePoints() {
  const auto between = [](double radius) {
    // Maps 0 to 1 onto -radius to radius: 0.75 with a radius of 8 gives 4.
    return radius * (2 * QRandomGenerator::global()->generateDouble() - 1);
  };
  // The first point is the resting place, so a pointCount of 3 adds two random ones.
  points_.assign(1, QPointF());
  for (int i = 1; i < pointCount; ++i) points_.emplace_back(between(radiusX), between(radiusY));
  currentIndex_ = 0;
}

void FloatingObject::Restart() {
  if (points_.empty()) GeneratePoints();
  MotionItem::Restart();
  if (isFloating_) return;
  // Has to follow the base's Restart, which starts the frames of a visible item again.
  Stop();
  MoveTo({});
}

void FloatingObject::Step(double seconds) {
  constexpr double kClose = 0.01;
  if (speed <= 0) return;
  if (simpleMode) {
    timeCounter_ += seconds * speed;
    return MoveTo({radiusX * std::cos(timeCounter_), -radiusY * std::sin(timeCounter_)});
  }
  if (points_.size() < 2) return;
  const QLineF way(place_, points_[currentIndex_]);
  const double step = speed * seconds;
  // Lands on the point when the step would reach or pass it. This also covers a length of 0, which
  // would otherwise be a divisor.
  MoveTo(way.length() <= step ? way.p2() : way.pointAt(step / way.length()));
  if (QLineF(place_, way.p2()).length() < kClose) currentIndex_ = (currentIndex_ + 1) % points_.size();
}

void FloatingObject::MoveTo(QPointF place) {
  place_ = place;
  QQuickTranslate& transform = Own(transform_);
  transform.setX(place.x());
  transform.setY(place.y());
}
