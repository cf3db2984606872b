#pragma once

#include "engine/Clock.h"
#include "engine/scene/FingerTime.h"
#include "support/Wait.h"

// The clock runs ten times as fast while this lives: a player's patience with a silent server ends soon.
class QuickTime {
 public:
  QuickTime() {
    // Taps are judged by a time that doesn't jump back with the clock.
    FingerTime::Pass(0);
    Clock::Instance().SetManual(Clock::Instance().Now());
  }
  ~QuickTime() { Clock::Instance().SetReal(); }
  QuickTime(const QuickTime&) = delete;
  QuickTime& operator=(const QuickTime&) = delete;

  // The clock's seconds until the condition holds, 60 at most.
  template <class Condition>
  double SecondsUntil(Condition condition) const {
    constexpr double kLimit = 60;
    constexpr double kFrame = 0.02;
    QElapsedTimer passed;
    passed.start();
    double seconds = 0;
    while (!condition() && seconds < kLimit) {
      TurnEventLoop();
      for (; seconds < passed.elapsed() / 100.0; seconds += kFrame) Clock::Instance().StepFrame(kFrame);
    }
    return seconds;
  }
};
