#pragma once

// The pace at which something that failed is tried again by itself: after 5 seconds, and each further time
// after twice the pause. Ends with its owner.

#include <algorithm>
#include <functional>

#include "engine/Clock.h"

class LaterTries {
 public:
  // In place of a try that is still to come. The action may find that it isn't the time.
  void After(std::function<void()> action) {
    constexpr int kFirstPauseMilliseconds = 5000;
    constexpr int kMostDoublings = 7;
    timer_ = Clock::Instance().After(kFirstPauseMilliseconds << std::min(tries_, kMostDoublings),
                                     [this, action = std::move(action)] {
                                       ++tries_;
                                       action();
                                     });
  }
  // The next pause is the first.
  void Reset() {
    tries_ = 0;
    timer_.Cancel();
  }

 private:
  int tries_ = 0;
  ClockTimer timer_;
};
