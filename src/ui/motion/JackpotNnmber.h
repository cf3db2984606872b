#pragma once

// A reel that shows one digit of the jackpot (JackpotReel in QML). "place" is where the reel stands: 7.5 is
// half way from 7 to 8, and after 9 comes 0.

#include <QQuickItem>

#include "engine/Task.h"
#include "engine/scene/Sight.h"

class JackpotNnmber : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(double place READ Place WRITE SetPlace NOTIFY PlaceChanged)

 public:
  using QQuickItem::QQuickItem;

  int WaitTimeShowEnd = 2;  // seconds
  int WaitRange = 1;

  double Place() const { return place_; }
  void SetPlace(double place);

  // Shows the digit at once.
  void InitialSetting(int digit);
  // Rolls for a while and stops at the digit. The task ends then.
  Task<> SetData(int end);

 Q_SIGNALS:
  void PlaceChanged();

 private:
  void Roll(double from, double distance, double seconds);

  double place_ = 0;
  FramesInSight frames_;
};
