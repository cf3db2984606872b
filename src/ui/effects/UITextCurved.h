#pragma once

// Lays the letters of a text around a circle, and makes the text as wide as the arc. The text's middle stays
// where it is; the circle's lies above it, or with `reverse` below. Nothing in the client places it.

#include "ui/effects/GraphicEffect.h"

class UITextCurved : public GraphicEffect {
  Q_OBJECT
  // The circle's radius. In pixels it is radius * scaleFactor.
  Q_PROPERTY(double radius MEMBER circleRadius_ NOTIFY LookChanged)
  Q_PROPERTY(double scaleFactor MEMBER scaleFactor_ NOTIFY LookChanged)
  Q_PROPERTY(double wrapAngle MEMBER wrapAngle_ NOTIFY LookChanged)
  Q_PROPERTY(bool reverse MEMBER reverse_ NOTIFY LookChanged)
  Q_PROPERTY(double circumference READ Circumference NOTIFY LookChanged)

 public:
  using GraphicEffect::GraphicEffect;

  double Circumference() const;

 protected:
  void componentComplete() override;
  void Modify(std::vector<Shape>& shapes, const QRectF& graphic) const override;

 private:
  double Pixels() const;
  void FitText();

  double circleRadius_ = 0.5;
  double scaleFactor_ = 100;
  double wrapAngle_ = 360;
  bool reverse_ = false;
};
