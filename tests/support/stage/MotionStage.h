#pragma once

// A stage whose time stands still until the test lets frames pass, for tests of dragging, flinging and
// motion.

#include "engine/Clock.h"
#include "support/stage/Stage.h"

class MotionStage : public Stage {
 public:
  MotionStage();
  ~MotionStage();

  static void Pass(double seconds);
  // Lets frames pass until nothing asks for one. Throws when that takes a minute.
  static void Settle();

  // The finger comes down and moves just far enough for a drag in that direction to begin.
  void Grab(QPointF at, QPointF direction);
  // Moves the finger on, one step a frame.
  void Pull(QPointF way, int frames = 10);
  // Lifts the finger after a rest, so that the content doesn't roll on.
  void LetGo();
  // Both move the content by exactly that distance. After a fling it rolls on.
  void Drag(QPointF from, QPointF way);
  void Fling(QPointF from, QPointF way, int frames = 4);

 private:
  QPointF finger_;
};
