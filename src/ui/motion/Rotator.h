#pragma once

// Turns its parent about the parent's own axes (Rotator in QML), by "perSecond" degrees about x, y and z.
// Upwards is positive, so a positive z turns against the clock.

#include <QQuaternion>

#include "ui/motion/MotionItem.h"

class Rotator : public MotionItem {
  Q_OBJECT
  Q_PROPERTY(QVector3D perSecond MEMBER rotation_)

 public:
  using MotionItem::MotionItem;

 protected:
  void Step(double seconds) override { Turn(rotation_ * seconds); }
  void Turn(const QVector3D& degrees);

 private:
  QVector3D rotation_;
  QQuaternion turned_;
  QPointer<QQuickRotation> transform_;
};
