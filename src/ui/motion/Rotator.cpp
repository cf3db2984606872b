/*
 * Gathers all turns in one quaternion and shows the sum as a single axis and angle, about the
 * parent's middle.
 */
#include "ui/motion/Rotator.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(Rotator, "Rotator");

void Rotator::Turn(const QVector3D& degrees) {
  // Downwards is positive on the screen.
  const QVector3D onScreen(-degrees.x(), degrees.y(), -degrees.z());
  // Multiplying on the right turns about the parent's own axes as they now stand; on the left it
  // would be the fixed ones.
  turned_ *= QQuaternion::fromAxisAndAngle(onScreen.normalized(), onScreen.length());
  QVector3D axis;
  float angle = 0;
  turned_.getAxisAndAngle(&axis, &angle);
  QQuickRotation& transform = Own(transform_);
  transform.setOrigin(Middle());
  transform.setAxis(axis);
  transform.setAngle(angle);
}
