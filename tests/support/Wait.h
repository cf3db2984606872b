#pragma once

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QEventLoop>

#include "engine/Task.h"

// Handles all waiting events. If there are none, it waits for a moment without using the processor.
void TurnEventLoop();

// Runs the event loop until the condition holds. False when it doesn't within the limit.
template <class Condition>
bool WaitUntil(Condition condition, int limitMilliseconds = 10'000) {
  QElapsedTimer passed;
  passed.start();
  while (!condition()) {
    if (passed.elapsed() > limitMilliseconds) return false;
    TurnEventLoop();
  }
  return true;
}

// Runs the event loop until the task has ended and returns its result.
template <class T>
T Await(const Task<T>& task, int limitMilliseconds = 10'000) {
  if (!WaitUntil([&] { return task.IsDone(); }, limitMilliseconds))
    throw std::runtime_error("the task did not end");
  return task.Result();
}
