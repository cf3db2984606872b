#pragma once

// Lets its parent float about its place (Floating in QML): round an ellipse, or without "simpleMode" straight
// from one to the next of a few random points. "speed" is in radians or in pixels a second.

#include "ui/motion/MotionItem.h"

class FloatingObject : public MotionItem {
  Q_OBJECT
  Q_PROPERTY(double radiusX MEMBER radiusX)
  Q_PROPERTY(double radiusY MEMBER radiusY)
  Q_PROPERTY(double speed MEMBER speed)
  Q_PROPERTY(int pointCount MEMBER pointCount)
  Q_PROPERTY(bool simpleMode MEMBER simpleMode)
  Q_PROPERTY(bool isFloating READ IsFloating WRITE SetFloating)

 public:
  using MotionItem::MotionItem;

  double radiusX = 1;
  double radiusY = 1;
  double speed = 1;
  int pointCount = 3;
  bool simpleMode = true;

  bool IsFloating() const { return isFloating_; }
  // Starts or ends the floating. Without it the parent stands in its place. Each start chooses new points.
  void SetFloating(bool enable);

 protected:
  void Restart() override;
  void Step(double seconds) override;

 private:
  void GeneratePoints();
  void MoveTo(QPointF place);

  QPointF place_;  // the parent's offset from its resting place
  std::vector<QPointF> points_;
  size_t currentIndex_ = 0;
  double timeCounter_ = 0;
  bool isFloating_ = true;
  QPointer<QQuickTranslate> transform_;
};
