#pragma once

#include "engine/Guard.h"
#include "engine/Task.h"

namespace attempt_detail {

template <class T>
Task<> LogFailure(const char* place, Task<T> work) {
  try {
    co_await work;
  } catch (...) {
    LogError(place, std::current_exception());
  }
}

}  // namespace attempt_detail

// For work in the background that may well fail, such as a refresh: its error is logged, is no mistake, and
// isn't shown. `start` begins it: Attempt("the red dots", [&] { return
// ActivityData::Instance().GetReddotInfoAsync(); })
template <class Start>
Task<> Attempt(const char* place, Start start) {
  const Unasked unasked;
  return attempt_detail::LogFailure(place, start());
}
