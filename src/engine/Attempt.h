#pragma once

#include "engine/Guard.h"
#include "engine/Task.h"

// Begins a call whose failure the player needn't hear of: Quietly(AccountService::GetAmountInfo)
template <class Start>
auto Quietly(Start start) {
  const Unasked unasked;
  return start();
}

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

// Runs work in the background that may well fail, such as a refresh. `start` begins it. Its error is only
// logged.
template <class Start>
Task<> Attempt(const char* place, Start start) {
  return attempt_detail::LogFailure(place, Quietly(std::move(start)));
}
