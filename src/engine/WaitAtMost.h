#pragma once

#include "engine/Task.h"

// Ends with the task, and with its error if it has one; but when the time is up, without it. The task goes on
// all the same.
Task<> WaitAtMost(int milliseconds, Task<> task);

// For a task whose result is looked at later, if at all.
template <class T>
Task<> Ended(Task<T> task) {
  co_await task;
}
