/*
 * The task and a timer race to end one Completion, and whichever comes first lets the waiting
 * coroutine go on.
 */
#include "engine/WaitAtMost.h"

#include "engine/Clock.h"
#include "engine/Guard.h"

namespace {

Task<> Tell(Completion<> ended, Task<> task) {
  try {
    co_await task;
    ended.Set();
  } catch (...) {
    // Fail does nothing once the time is up, so the error is logged here.
    if (ended.IsDone()) LogError("what was no longer waited for", std::current_exception());
    ended.Fail(std::current_exception());
  }
}

}  // namespace

Task<> WaitAtMost(int milliseconds, Task<> task) {
  const Completion<> ended;
  (void)Tell(ended, std::move(task));
  const ClockTimer patience = Clock::Instance().After(milliseconds, [ended] { ended.Set(); });
  co_await ended.GetTask();
}
