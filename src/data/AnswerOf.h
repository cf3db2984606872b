#pragma once

#include "core/api/ApiResult.h"
#include "engine/Guard.h"
#include "engine/Task.h"

// The answer, be it a refusal. Null when none came, which is only logged, or one without a code, which says
// nothing of what was done.
template <class T>
Task<ApiReply<T>> AnswerOf(const char* place, Task<ApiReply<T>> call) {
  try {
    const ApiReply<T> reply = co_await call;
    if (reply && !reply->Code.isEmpty()) co_return reply;
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return ApiReply<T>();
}
