#pragma once

// The beat of a movement that repeats (Pulse in QML): "phase" runs from 0 to 1 in "seconds", then rests at 0
// for "pause" seconds, and all that only while the parent is in sight.

#include "engine/scene/Sight.h"

class PulseItem : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(double seconds MEMBER seconds_)
  Q_PROPERTY(double pause MEMBER pause_)
  Q_PROPERTY(double phase MEMBER phase_ NOTIFY PhaseChanged)

 public:
  using QQuickItem::QQuickItem;

 Q_SIGNALS:
  void PhaseChanged();

 protected:
  // Begins the beat anew, at once.
  void Rewind();
  // As the phase leaves 0.
  virtual void OnBeat() {}

  void componentComplete() override;
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  void Restart();
  void ComeToRest();
  void Step(double passed);

  double seconds_ = 1;
  double pause_ = 0;
  double phase_ = 0;
  FramesInSight frames_;
  ClockTimer rest_;
};
