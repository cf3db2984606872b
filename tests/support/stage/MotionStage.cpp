/*
 * Steps a manual clock in frames of 16 ms and moves one finger in time with them. Grab sets the
 * finger's position, Pull carries it on and LetGo or Fling releases it there, so Grab has to come
 * first.
 */
#include "support/stage/MotionStage.h"

namespace {

constexpr double kFrame = 0.016;
constexpr double kDragStart = 10;

}  // namespace

MotionStage::MotionStage() {
  Clock::Instance().SetManual(UtcTime());
}

MotionStage::~MotionStage() {
  Clock::Instance().SetReal();
}

void MotionStage::Pass(double seconds) {
  // 0.04 seconds pass as frames of 16, 16 and 8 ms. The small limit keeps a rounding remainder
  // from becoming a frame of its own.
  for (; seconds > 1e-9; seconds -= kFrame) Clock::Instance().StepFrame(std::min(kFrame, seconds));
}

void MotionStage::Settle() {
  int frames = 0;
  do {
    // 60 / 0.016 allows 3750 frames.
    if (++frames > 60 / kFrame) throw std::runtime_error("something never comes to rest");
    Pass(kFrame);
  } while (Clock::Instance().WantsFrames());
}

void MotionStage::Grab(QPointF at, QPointF direction) {
  Finger.Press(at);
  // The direction (3, 4) has length 5, so the finger moves by (6, 8), which is 10 long. The
  // direction must not be zero, as its length is the divisor.
  finger_ = at + direction * kDragStart / std::hypot(direction.x(), direction.y());
  Finger.Move(finger_);
}

void MotionStage::Pull(QPointF way, int frames) {
  const QPointF start = finger_;
  for (int frame = 1; frame <= frames; ++frame) {
    Pass(kFrame);
    finger_ = start + way * frame / frames;
    Finger.Move(finger_);
  }
}

void MotionStage::LetGo() {
  Pass(0.15);
  Finger.Release(finger_);
}

void MotionStage::Drag(QPointF from, QPointF way) {
  Grab(from, way);
  Pull(way);
  LetGo();
}

void MotionStage::Fling(QPointF from, QPointF way, int frames) {
  Grab(from, way);
  Pull(way, frames);
  // There is no rest before the release here, so the finger's speed carries over.
  Finger.Release(finger_);
}
