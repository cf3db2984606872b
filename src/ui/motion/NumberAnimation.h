#pragma once

// Lets a label's percentage run to "targetValue" (PercentRoll in QML).

#include "ui/motion/MotionItem.h"

class NumberAnimation : public MotionItem {
  Q_OBJECT
  Q_PROPERTY(double targetValue MEMBER targetValue_ WRITE SetTargetValue)

 public:
  using MotionItem::MotionItem;

  void SetTargetValue(double percent);

 protected:
  void Restart() override;
  void Step(double seconds) override;

 private:
  double targetValue_ = 0;
  double currentValue_ = 0;
};
