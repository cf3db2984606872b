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

  // In place of a try that is still to come. The action may find that it isn't the time.
  void After(std::function<void()> action) {
    timer_ = Clock::Instance().After(pause_, [this, action = std::move(action)] {
      pause_ = std::min(2 * pause_, longest_);
      action();
    });
  }
  void Cancel() { timer_.Cancel(); }
  // The next pause is the first.
  void Reset() {
    pause_ = first_;
    timer_.Cancel();
  }

 private:
  const int64_t first_, longest_;
  int64_t pause_ = first_;
  ClockTimer timer_;
};
