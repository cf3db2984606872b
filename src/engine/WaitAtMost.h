#pragma once

#include "engine/Task.h"

// Ends with the task, and with its error if it has one; but when the time is up, without it. The task goes on
// all the same.
Task<> WaitAtMost(int milliseconds, Task<> task);

// Turns a task with a result into one without, as WaitAtMost takes it. Once that has ended, the result can be
// read from the first one.
template <class T>
Task<> Ended(Task<T> task) {
  co_await task;
}

// The result, or an empty one when the time is up.
template <class T>
Task<T> ResultWithin(int milliseconds, Task<T> task) {
  co_await WaitAtMost(milliseconds, Ended(task));
  co_return task.IsDone() ? task.Result() : T();
}

// How long a job waits for something that it can do without.
constexpr int kAsidePatienceMilliseconds = 4000;
