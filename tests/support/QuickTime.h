#pragma once

#include "engine/Clock.h"
#include "engine/scene/FingerTime.h"
#include "support/Wait.h"

// Makes the clock run ten times as fast while this object lives, so that time-outs for a silent server end
// soon.
class QuickTime {
 public:
  QuickTime() {
    // Taps are judged by a time of their own, since the clock jumps back at the end.
    FingerTime::Pass(0);
    Clock::Instance().SetManual(Clock::Instance().Now());
  }
  ~QuickTime() { Clock::Instance().SetReal(); }
  QuickTime(const QuickTime&) = delete;
  QuickTime& operator=(const QuickTime&) = delete;

  // Lets time pass until the condition holds, and returns the seconds that it took by the clock, 60 at most.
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
