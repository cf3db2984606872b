#pragma once

// The beat of a movement that repeats (Pulse in QML): "phase" runs from 0 to 1 in "seconds", then rests at 0
// for "pause" seconds, and all that only while the parent is in sight.

#include "ui/motion/MotionItem.h"

class PulseItem : public MotionItem {
  Q_OBJECT
  Q_PROPERTY(double seconds MEMBER seconds_)
  Q_PROPERTY(double pause MEMBER pause_)
  Q_PROPERTY(double phase MEMBER phase_ NOTIFY PhaseChanged)

 public:
  using MotionItem::MotionItem;

  // Begins the beat anew, at once.
  void Rewind();

 Q_SIGNALS:
  void PhaseChanged();

 protected:
  // Called at the beginning of each pulse.
  virtual void OnBeat() {}

  void Restart() override;
  void Step(double passed) override;
  void ComeToRest() override;

 private:
  double seconds_ = 1;
  double pause_ = 0;
  double phase_ = 0;
  ClockTimer rest_;
};
