#pragma once

// Has all that has stayed empty ask anew from time to time while servers of the line give no answers. Once
// all of it has been answered, the error page goes by itself.

#include "engine/Backoff.h"

class Outage {
 public:
  static Outage& Current();

  // One of these two is called after each exchange with the line.
  void TakeMissingAnswer();
  void TakeAnswer();
  void Forget();
  // Whether all that was asked anew has had an answer.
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
