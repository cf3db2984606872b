#pragma once

// Turns its parent about one axis (AutoRotate in QML) by "speed" degrees a second, which may fall off with
// time.

#include <QEasingCurve>

#include "ui/motion/Rotator.h"

class ArtistAutoRotate : public Rotator {
  Q_OBJECT
  Q_PROPERTY(QVector3D direction MEMBER Direction)
  Q_PROPERTY(double speed MEMBER Speed)
  Q_PROPERTY(FalloffType falloff MEMBER Falloff)
  // The part of the speed that is taken away, as a curve over one second that repeats. It counts with
  // CustomCurve.
  Q_PROPERTY(QEasingCurve customFalloffCurve MEMBER CustomFalloffCurve)

 public:
  enum FalloffType { Constant, Linear, Exponential, CustomCurve };
  Q_ENUM(FalloffType)

  using Rotator::Rotator;

  QVector3D Direction{0, 0, 1};
  double Speed = 100;
  FalloffType Falloff = Constant;
  QEasingCurve CustomFalloffCurve;

 protected:
  void Step(double seconds) override;

 private:
  double Factor() const;

  double elapsedTime_ = 0;
};
