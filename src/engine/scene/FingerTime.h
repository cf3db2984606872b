#pragma once

// The time by which taps are judged.

#include "engine/Clock.h"

class FingerTime {
 public:
  static int64_t Now() { return byHand_ ? *byHand_ : Clock::Instance().Milliseconds(); }

  // For tests: moves this clock on. From the first call it passes only so.
  static void Pass(int64_t milliseconds) { byHand_ = Now() + milliseconds; }

 private:
  static inline std::optional<int64_t> byHand_;
};
