#pragma once

// The one source of time: seconds, UTC, the device's offset, timers and frames. Tests switch it to manual and
// drive it by hand.

#include <chrono>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>

#include "engine/Event.h"

using UtcTime = std::chrono::sys_time<std::chrono::milliseconds>;
// A clock face in the site's time zone. It can't be subtracted from a UtcTime.
using SiteTime = std::chrono::local_time<std::chrono::milliseconds>;

// Cancels its action when it goes, unless detached.
class [[nodiscard]] ClockTimer {
 public:
  ClockTimer() = default;
  explicit ClockTimer(std::shared_ptr<std::function<void()>> action) : action_(std::move(action)) {}
  void Cancel() {
    if (action_) *action_ = nullptr;
    action_.reset();
  }
  void Detach() { action_.reset(); }
  ClockTimer(ClockTimer&&) = default;
  ClockTimer& operator=(ClockTimer&& other) noexcept {
    if (this != &other) {
      Cancel();
      action_ = std::move(other.action_);
    }
    return *this;
  }
  ~ClockTimer() { Cancel(); }

 private:
  std::shared_ptr<std::function<void()>> action_;
};

class Clock {
 public:
  static Clock& Instance();

  // Milliseconds since the program began; never jumps.
  int64_t Milliseconds() const;
  UtcTime Now() const;
  // How far the device's wall clock is ahead of UTC at that moment.
  std::chrono::seconds LocalOffset(UtcTime at) const;
  // How far the device's wall clock is ahead of UTC in winter, whatever the season.
  std::chrono::seconds StandardOffset() const;

  // The player doesn't wait for what a timer or a frame starts, see Unasked. A task's Delay goes on as it
  // was.
  ClockTimer After(int64_t milliseconds, std::function<void()> action);
  // Runs once per drawn frame with the seconds since the one before. Frames are drawn only while somebody
  // asks for them, so end the subscription when nothing moves any more.
  Subscription EachFrame(std::function<void(double seconds)> step);

  // For the window that draws: asks for frames while there are frame steps, and reports each.
  void SetFrameSource(std::function<void()> requestFrame);
  void RunFrame();
  bool WantsFrames() const { return frameSteps_.HasSubscribers(); }

  // The functions below are for tests, which set the time and move it on by hand.
  void SetManual(UtcTime now, std::chrono::seconds localOffset = std::chrono::seconds(0));
  void SetReal();
  bool IsManual() const { return manual_; }
  // Runs what falls due, in order, each at its own moment.
  void Advance(int64_t milliseconds);
  void StepFrame(double seconds = 1.0 / 60);

 private:
  Clock();
  void Arm();
  void RunDue();
  void RequestFrame();

  struct RealTimer;
  std::shared_ptr<RealTimer> timer_;
  std::multimap<int64_t, std::shared_ptr<std::function<void()>>> due_;
  Event<double> frameSteps_;
  std::function<void()> requestFrame_;
  int64_t lastFrame_ = -1;

  bool manual_ = false;
  int64_t manualMilliseconds_ = 0;
  UtcTime manualStart_;
  std::chrono::seconds manualOffset_{};
};
