#pragma once

// A simple movement of its parent (DotAnimation in QML): ScaleYoyo and UpDown go there and back for ever,
// Move goes there once. With "isMultiple" those of "multipleAnim" run together.

#include <QEasingCurve>

#include "ui/motion/MotionItem.h"

class DotAnimation : public MotionItem {
  Q_OBJECT
  Q_PROPERTY(Anim anim MEMBER anim)
  Q_PROPERTY(bool isMultiple MEMBER isMultiple)
  Q_PROPERTY(QList<int> multipleAnim MEMBER multipleAnim)
  Q_PROPERTY(double scaleAmount MEMBER scaleAmount)
  Q_PROPERTY(double tweenTime MEMBER tweenTime)
  Q_PROPERTY(QPointF moveAmount MEMBER moveAmount)
  Q_PROPERTY(double moveTime MEMBER moveTime)
  Q_PROPERTY(QPointF moveMAmount MEMBER moveMAmount)
  Q_PROPERTY(double moveMTime MEMBER moveMTime)

 public:
  enum Anim { ScaleYoyo, UpDown, Move };
  Q_ENUM(Anim)

  using MotionItem::MotionItem;

  Anim anim = ScaleYoyo;
  bool isMultiple = false;
  QList<int> multipleAnim;
  double scaleAmount = 1;
  double tweenTime = 1;
  QPointF moveAmount;
  double moveTime = 1;
  QPointF moveMAmount;
  double moveMTime = 1;

 protected:
  void Step(double seconds) override;

 private:
  bool Runs(Anim motion) const { return isMultiple ? multipleAnim.contains(motion) : anim == motion; }

  double elapsed_ = 0;
  QPointer<QQuickScale> scale_;
  QPointer<QQuickTranslate> place_;
};
