#pragma once

// Lets the picture that it lies in run through its frame (DriftingTexture in QML), without an end.

#include "ui/motion/MotionItem.h"

class OffsetRawImageXY : public MotionItem {
  Q_OBJECT
  Q_PROPERTY(double speedX MEMBER SpeedX)
  Q_PROPERTY(double speedY MEMBER SpeedY)
  Q_PROPERTY(double speedBase MEMBER Speedbas)

 public:
  using MotionItem::MotionItem;

  double SpeedX = 0;
  double SpeedY = 0;
  double Speedbas = 1;
  double Spbas = 0.05;  // makes a speed of 1 move by one picture in twenty seconds

 protected:
  void Step(double seconds) override;
};
