#pragma once

// Moves a value over time: step gets the way done, from 0 to 1 and eased, once a frame and at the end
// exactly 1.

#include <functional>
#include <memory>

#include "engine/Event.h"
#include "engine/Task.h"

enum class Ease { Linear, Out, OutQuad, OutQuint, InOut, InOutQuint, OutBack };

double Eased(Ease ease, double way);

// Ends when the way is done. An error of a step ends it with that error, so a movement on an object that is
// gone stops by itself.
Task<> Animate(double seconds, std::function<void(double)> step, Ease ease = Ease::Out);

// A movement that belongs to its owner: it stops when the owner goes or starts the next one.
class Tween {
 public:
  Tween() = default;
  Tween(const Tween&) = delete;
  Tween& operator=(const Tween&) = delete;

  // With 0 seconds the last step is made inside the call. The last step may start the next movement.
  void Start(double seconds, std::function<void(double)> step, Ease ease = Ease::Out);
  void Stop() { frames_.End(); }
  bool IsRunning() const { return static_cast<bool>(frames_); }

 private:
  Subscription frames_;
};
