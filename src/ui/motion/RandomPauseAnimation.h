#pragma once

// Begins the movement "animator" anew some time after it was shown (RandomPause in QML), so that neighbours
// with the same movement don't move in step.

#include "ui/motion/PulseItem.h"

class RandomPauseAnimation : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(PulseItem* animator MEMBER animator)
  Q_PROPERTY(double minPauseTime MEMBER minPauseTime)
  Q_PROPERTY(double maxPauseTime MEMBER maxPauseTime)

 public:
  using QQuickItem::QQuickItem;

  PulseItem* animator = nullptr;
  double minPauseTime = 0.5;
  double maxPauseTime = 2;

  void PauseAnimation();
  // Called by an animation at a moment that it reports itself.
  Q_INVOKABLE void OnAnimationEvent();

 protected:
  void componentComplete() override;
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  ClockTimer pause_;
};
