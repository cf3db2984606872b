#pragma once

// Heartbeat keeps the login alive on the server for as long as it lives. The player never hears of it.

#include <QUrl>

#include "engine/Clock.h"
#include "engine/Task.h"

class Heartbeat {
 public:
  static constexpr int PollingIntervals = 300'000;  // milliseconds

  // `cookieAddress` is called at each beat and gives the address under which the line's cookies are kept.
  explicit Heartbeat(std::function<QUrl()> cookieAddress) : cookieAddress_(std::move(cookieAddress)) {
    Beat();
  }

 private:
  void Beat();
  static Task<> Send(QUrl cookieAddress);

  std::function<QUrl()> cookieAddress_;
  ClockTimer next_;
};
