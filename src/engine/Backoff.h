#pragma once

// The pace at which something that failed is tried again by itself: each further time after twice the pause.
// Ends with its owner.

#include <algorithm>
#include <functional>

#include "engine/Clock.h"

class Backoff {
 public:
  explicit Backoff(int64_t firstMilliseconds = 5000, int64_t longestMilliseconds = 640'000)
      : first_(firstMilliseconds), longest_(longestMilliseconds) {}

  // Runs the action after the next pause, in place of a try that is still to come. The action itself checks
  // whether a try makes sense then.
  void After(std::function<void()> action) {
    timer_ = Clock::Instance().After(pause_, [this, action = std::move(action)] {
      pause_ = std::min(2 * pause_, longest_);
      action();
    });
  }
  void Cancel() { timer_.Cancel(); }
  // Ends the waiting for a try, and makes the next pause as short as the first one.
  void Reset() {
    pause_ = first_;
    timer_.Cancel();
  }

 private:
  const int64_t first_, longest_;
  int64_t pause_ = first_;
  ClockTimer timer_;
};
