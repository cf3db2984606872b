#pragma once

// While servers of the line give no answers, what has stayed empty asks anew from time to time. Once all of
// it has been answered, the error page goes by itself.

#include "engine/Backoff.h"

class Outage {
 public:
  static Outage& Current();

  // After each exchange with the line.
  void TakeMissingAnswer();
  void TakeAnswer();
  void Forget();
  // All that was asked anew has had an answer.
  bool IsOver() const { return isOver_; }

 private:
  Outage() = default;
  void Ask();

  Backoff tries_;
  ClockTimer recovery_;
  int64_t lastAt_ = 0;
  bool isAskingDue_ = false;
  bool awaitsAnswer_ = false;
  bool isOver_ = false;
};
