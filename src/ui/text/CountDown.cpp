/*
 * Ticks at once and then by a timer that is set anew for each tick: TickAndWait reports the time
 * left and sets the timer, Step goes on or ends the count. Both ask runs_ after a tick whether the
 * count is still theirs, since the tick may have stopped or replaced it.
 */
#include "ui/text/CountDown.h"

#include "data/LobbyGameListData.h"

using namespace std::chrono_literals;

void CountDown::Start(Deadline deadline, Tick tick, std::function<void()> endAction) {
  Stop();
  deadline_ = deadline;
  if (Left() == 0ms) return tick(0s);
  tick_ = std::move(tick);
  endAction_ = std::move(endAction);
  isRunning_ = true;
  TickAndWait();
}

void CountDown::Stop() {
  isRunning_ = false;
  tick_ = nullptr;
  endAction_ = nullptr;
  timer_.Cancel();
  runs_.Drop();
}

void CountDown::SetPaused(bool isPaused) {
  if (std::exchange(isPaused_, isPaused) == isPaused) return;
  timer_.Cancel();
  if (isRunning_ && !isPaused) TickAndWait();
}

std::chrono::milliseconds CountDown::Left() const {
  const auto until = [](auto end, auto now) { return end > now ? end - now : 0ms; };
  const UtcTime now = Clock::Instance().Now();
  if (const auto* const moment = std::get_if<UtcTime>(&deadline_)) return until(*moment, now);
  if (const auto* const time = std::get_if<DeviceTime>(&deadline_)) return until(*time, LocalTime::Now());
  return until(std::get<SiteTime>(deadline_), LobbyGameListData::Instance().ChangeTimeZoneToDateTime(now));
}

void CountDown::TickAndWait() {
  const auto run = runs_.Begin();
  const auto left = Left();
  // A copy, since a tick may stop the count or destroy it.
  Guarded("a tick of a count-down",
          [tick = tick_, left] { tick(std::chrono::ceil<std::chrono::seconds>(left)); });
  if (!run.IsLatest() || isPaused_) return;
  // Wakes when the rounded-up second changes. With 2500 ms left the tick says 3 and the wait is
  // 2499 % 1000 + 1 = 500 ms; with 3000 ms left it is 1000 ms.
  const auto untilNextSecond = left == 0ms ? 0ms : (left - 1ms) % 1s + 1ms;
  timer_ = Clock::Instance().After(untilNextSecond.count(), [this] { Step(); });
}

void CountDown::Step() {
  if (Left() > 0ms) return TickAndWait();
  const auto tick = std::move(tick_);
  const auto endAction = std::move(endAction_);
  // Stop clears the callbacks, so they were moved out before. It comes ahead of the calls so that
  // either may start a new count; a tick that does so drops the old end action.
  Stop();
  const auto run = runs_.Begin();
  tick(0s);
  if (endAction && run.IsLatest()) endAction();
}

QString CountDown::Format(std::chrono::seconds left) {
  const int64_t seconds = std::max<int64_t>(left.count(), 0);
  const auto two = [](int64_t part) { return QString::number(part).rightJustified(2, u'0'); };
  return two(seconds / 3600) + u':' + two(seconds / 60 % 60) + u':' + two(seconds % 60);
}
