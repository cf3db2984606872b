#pragma once

// How long the main thread may work through a queue before the next frame gets its turn. This is the
// processor's time, which no test drives.

#include <QElapsedTimer>

class TimeSlice {
 public:
  TimeSlice() { passed_.start(); }
  bool IsOver() const { return passed_.hasExpired(kMilliseconds); }

 private:
  static constexpr int kMilliseconds = 2;

  QElapsedTimer passed_;
};
