#pragma once

// Keeps the login alive on the server for as long as this object lives. The player never hears of it.

#include "engine/Clock.h"
#include "engine/Task.h"

class Heartbeat {
 public:
  static constexpr int PollingIntervals = 300'000;  // milliseconds

  Heartbeat() { Beat(); }

 private:
  void Beat();
  static Task<> Send();

  ClockTimer next_;
};
