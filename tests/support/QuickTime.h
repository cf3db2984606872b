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
    // On a busy machine one turn of the event loop may take long, and the server's answers come only with the
    // next ones.
    constexpr double kMostInATurn = 0.1;
    QElapsedTimer turn;
    turn.start();
    double seconds = 0;
    double due = 0;
    while (!condition() && seconds < kLimit) {
      TurnEventLoop();
      // Most turns take less than a millisecond.
      due += std::min(turn.nsecsElapsed() / 1e8, kMostInATurn);
      turn.start();
      for (; seconds < due; seconds += kFrame) Clock::Instance().StepFrame(kFrame);
    }
    return seconds;
  }
  void Pass(int64_t milliseconds) const {
    const int64_t end = Clock::Instance().Milliseconds() + milliseconds;
    SecondsUntil([end] { return Clock::Instance().Milliseconds() >= end; });
  }
};
