/*
 * Keeps timers and frame steps on one time line, which runs by itself or is moved by hand. Actions
 * wait in a map sorted by due time; Arm sets a single Qt timer for the earliest, and RunDue takes
 * out what is due and arms again. Frame steps run from RunFrame, which asks for another frame
 * while a subscriber is left. In manual mode neither Qt timer is started, and Advance and
 * StepFrame move things on.
 */
#include "engine/Clock.h"

#include <QDateTime>
#include <QElapsedTimer>
#include <QScopedValueRollback>
#include <QTimeZone>
#include <QTimer>

#include "engine/Unasked.h"

using std::chrono::milliseconds;
using std::chrono::seconds;

namespace {

constexpr int kFrameMilliseconds = 16;

}  // namespace

struct Clock::RealTimer {
  QElapsedTimer SinceStart;
  QTimer Due;
  QTimer Frame;
};

Clock& Clock::Instance() {
  static auto* const instance = new Clock;  // outlives every static that holds a timer
  return *instance;
}

Clock::Clock() : timer_(std::make_shared<RealTimer>()) {
  timer_->SinceStart.start();
  timer_->Due.setSingleShot(true);
  timer_->Due.setTimerType(Qt::PreciseTimer);
  timer_->Frame.setSingleShot(true);
  QObject::connect(&timer_->Due, &QTimer::timeout, [this] { RunDue(); });
  QObject::connect(&timer_->Frame, &QTimer::timeout, [this] { RunFrame(); });
}

int64_t Clock::Milliseconds() const {
  return manual_ ? manualMilliseconds_ : timer_->SinceStart.elapsed();
}

UtcTime Clock::Now() const {
  if (manual_) return manualStart_ + milliseconds(manualMilliseconds_);
  return std::chrono::time_point_cast<milliseconds>(std::chrono::system_clock::now());
}

seconds Clock::LocalOffset(UtcTime at) const {
  if (manual_) return manualOffset_;
  return seconds(QDateTime::fromMSecsSinceEpoch(at.time_since_epoch().count()).offsetFromUtc());
}

seconds Clock::StandardOffset() const {
  if (manual_) return manualOffset_;
  return seconds(QTimeZone::systemTimeZone().standardTimeOffset(QDateTime::currentDateTimeUtc()));
}

ClockTimer Clock::After(int64_t delay, std::function<void()> action) {
  // An action that is only put off to the next turn keeps its cause.
  if (delay <= 0) action = CauseScope::Kept(std::move(action));
  // The map and the ClockTimer share this function. Cancelling empties it but leaves the entry in
  // the map, and RunDue skips it when its moment comes.
  auto kept = std::make_shared<std::function<void()>>(std::move(action));
  due_.emplace(Milliseconds() + std::max<int64_t>(0, delay), kept);
  Arm();
  return ClockTimer(std::move(kept));
}

// Waits an hour at most: for an action two hours off the timer fires after 3'600'000 ms, RunDue
// finds nothing due and arms again. An overdue action gives 0.
void Clock::Arm() {
  if (manual_ || due_.empty()) return;
  timer_->Due.start(
      static_cast<int>(std::clamp<int64_t>(due_.begin()->first - Milliseconds(), 0, 3'600'000)));
}

void Clock::RunDue() {
  const Unasked unasked;
  const int64_t now = Milliseconds();
  while (!due_.empty() && due_.begin()->first <= now) {
    const auto action = due_.begin()->second;
    due_.erase(due_.begin());
    // The action is taken out first, because a timer that cancels itself while it runs must not destroy its
    // own function.
    if (const auto run = std::exchange(*action, nullptr)) Guarded("timer", run);
  }
  Arm();
}

Subscription Clock::EachFrame(std::function<void(double)> step) {
  // Without this, the first step after a pause would get the whole idle time as passed.
  if (!frameSteps_.HasSubscribers()) lastFrame_ = Milliseconds();
  auto subscription = frameSteps_.Subscribe(std::move(step));
  RequestFrame();
  return subscription;
}

void Clock::RequestFrame() {
  if (manual_) return;
  if (requestFrame_) {
    requestFrame_();
  } else if (!timer_->Frame.isActive()) {
    // Started only when idle, since a restart would put off the frame that is already coming.
    timer_->Frame.start(kFrameMilliseconds);
  }
}

void Clock::SetFrameSource(std::function<void()> requestFrame) {
  requestFrame_ = std::move(requestFrame);
  if (WantsFrames()) RequestFrame();
}

void Clock::RunFrame() {
  // A step that takes a picture of the window makes it draw in the middle of the frame.
  static bool isRunning = false;
  if (manual_ || isRunning || !WantsFrames()) return;
  const QScopedValueRollback running(isRunning, true);
  const Unasked unasked;
  const int64_t now = Milliseconds();
  const double passed = std::max<int64_t>(0, now - lastFrame_) / 1000.0;
  lastFrame_ = now;
  frameSteps_.Raise(passed);
  if (WantsFrames()) RequestFrame();
}

void Clock::SetManual(UtcTime now, seconds localOffset) {
  manual_ = true;
  manualMilliseconds_ = 0;
  manualStart_ = now;
  manualOffset_ = localOffset;
  // The waiting moments were counted on the other clock and mean nothing on this one.
  due_.clear();
}

void Clock::SetReal() {
  manual_ = false;
  due_.clear();
  lastFrame_ = Milliseconds();
}

// From 0, with timers at 100 and 300, Advance(200) runs the first at 100 and stops at 200. If that
// one sets another for 50 ms later, it still runs, at 150.
void Clock::Advance(int64_t delay) {
  const int64_t end = manualMilliseconds_ + delay;
  while (!due_.empty() && due_.begin()->first <= end) {
    manualMilliseconds_ = std::max(manualMilliseconds_, due_.begin()->first);
    RunDue();
  }
  manualMilliseconds_ = end;
}

void Clock::StepFrame(double passed) {
  Advance(static_cast<int64_t>(passed * 1000));
  const Unasked unasked;
  frameSteps_.Raise(passed);
}
