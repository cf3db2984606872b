#pragma once

#include "engine/Guard.h"
#include "engine/Task.h"

// For work in the background that may well fail, such as a refresh: its error is logged and is no mistake.
inline Task<> Attempt(const char* place, Task<> work) {
  try {
    co_await work;
  } catch (...) {
    LogError(place, std::current_exception());
  }
}
