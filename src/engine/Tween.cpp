/*
 * Moves values along with the frames of the Clock, in two ways. Animate keeps its state in a
 * shared Movement, which StepOnce advances until it ends the task. Tween::Start keeps only a
 * subscription in its owner, and nothing but the last step tells of the end.
 */
#include "engine/Tween.h"

#include <algorithm>
#include <cmath>

#include "engine/Clock.h"

namespace {

struct Movement {
  std::function<void(double)> Step;
  double Seconds = 0;
  double Passed = 0;
  Ease Easing = Ease::Out;
  Completion<> Done;
  Subscription Frames;
};

void StepOnce(const std::shared_ptr<Movement>& movement, double passed) {
  movement->Passed += passed;
  // With 0.2 of 0.5 seconds passed the way is 0.4, which Ease::Out turns into 0.784. A length of 0
  // counts as the end, which also avoids a division by zero.
  const double way = movement->Seconds <= 0 ? 1 : std::min(1.0, movement->Passed / movement->Seconds);
  try {
    movement->Step(way >= 1 ? 1 : Eased(movement->Easing, way));
  } catch (...) {
    movement->Frames.End();
    return movement->Done.Fail(std::current_exception());
  }
  if (way < 1) return;
  // The frames end first, since Set resumes those who wait inside this call.
  movement->Frames.End();
  movement->Done.Set();
}

}  // namespace

double Eased(Ease ease, double way) {
  const double left = 1 - way;
  switch (ease) {
    case Ease::Linear:
      return way;
    case Ease::Out:
      return 1 - left * left * left;
    case Ease::OutQuad:
      return 1 - left * left;
    case Ease::OutQuint:
      return 1 - std::pow(left, 5);
    case Ease::InOut:
      return way < 0.5 ? 4 * way * way * way : 1 - 4 * left * left * left;
    case Ease::InOutQuint:
      return way < 0.5 ? 16 * std::pow(way, 5) : 1 - 16 * std::pow(left, 5);
    case Ease::OutBack:
      // Goes past 1 and comes back: halfway it gives about 1.088.
      return 1 - left * left * (2.70158 * left - 1.70158);
  }
  return way;
}

Task<> Animate(double seconds, std::function<void(double)> step, Ease ease) {
  const auto movement = std::make_shared<Movement>();
  movement->Step = std::move(step);
  movement->Seconds = seconds;
  movement->Easing = ease;
  if (seconds <= 0) {
    StepOnce(movement, 0);
  } else {
    // The movement holds its subscription, and the subscription's handler holds the movement until the end.
    movement->Frames = Clock::Instance().EachFrame([movement](double passed) { StepOnce(movement, passed); });
  }
  return movement->Done.GetTask();
}

void Tween::Start(double seconds, std::function<void(double)> step, Ease ease) {
  Stop();
  if (seconds <= 0) return step(1);
  frames_ = Clock::Instance().EachFrame([=, this, way = 0.0](double passed) mutable {
    way += passed / seconds;
    if (way < 1) return step(Eased(ease, way));
    // Stopping after the last step would end a movement which that step has just started.
    Stop();
    step(1);
  });
}
