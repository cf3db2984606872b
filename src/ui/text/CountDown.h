#pragma once

// Counts down to a moment, one tick a second. Every tick reads the clock anew, so it is right also after the
// program stood still or the site's time zone changed. For a text that shows it, see CountdownText.

#include <QString>
#include <functional>
#include <variant>

#include "core/common/LocalTime.h"
#include "engine/LatestCall.h"

class CountDown {
 public:
  // A time on the site's clock or on the device's, or a moment.
  using Deadline = std::variant<SiteTime, DeviceTime, UtcTime>;
  // A second that has begun counts, so zero means that the time is up.
  using Tick = std::function<void(std::chrono::seconds left)>;

  // The first tick comes inside the call. The end action runs once, after the tick with zero; for a deadline
  // that has passed already it doesn't run, so that it may load and start again without going in circles.
  void Start(Deadline deadline, Tick tick, std::function<void()> endAction = {});
  void Stop();
  bool IsRunning() const { return isRunning_; }
  // While it is paused nothing ticks or ends; afterwards it catches up.
  void SetPaused(bool isPaused);

  // "30:00:00": the hours count on beyond a day.
  static QString Format(std::chrono::seconds left);
  // Converts a time stamp of the server.
  static UtcTime AtUnixMilliseconds(int64_t timestamp) {
    return UtcTime(std::chrono::milliseconds(timestamp));
  }

 private:
  std::chrono::milliseconds Left() const;
  void TickAndWait();
  void Step();

  Deadline deadline_;
  Tick tick_;
  std::function<void()> endAction_;
  bool isRunning_ = false;
  bool isPaused_ = false;
  ClockTimer timer_;
  LatestCall runs_;
};
