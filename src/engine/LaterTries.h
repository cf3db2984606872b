#pragma once

// The pace at which something that failed is tried again by itself: after 5, 15 and 60 seconds, and then
// every minute. Ends with its owner.

#include <algorithm>
#include <array>
#include <functional>

#include "engine/Clock.h"

class LaterTries {
 public:
  // After a further failure; the action may find that it isn't the time.
  void After(std::function<void()> failedAction) {
    constexpr std::array kPauseMilliseconds{5000, 15'000, 60'000};
    const size_t pause = std::min(failures_++, kPauseMilliseconds.size() - 1);
    timer_ = Clock::Instance().After(kPauseMilliseconds[pause], std::move(failedAction));
  }
  // What comes next is the first failure.
  void Reset() {
    failures_ = 0;
    timer_.Cancel();
  }

 private:
  size_t failures_ = 0;
  ClockTimer timer_;
};
