#pragma once

#include "core/api/ApiResult.h"
#include "engine/Guard.h"
#include "engine/Task.h"
#include "services/ServiceCall.h"

// What came of a call of which the page must know how it ended, as of each write: done, refused, unknown, or
// never sent. It is the reply, be it a refusal, and null when none came, or one without a code, which says
// nothing of what was done.
template <class T>
struct Answer : ApiReply<T> {
  // No server was reached: nothing was done, and it may be tried again.
  bool WasNeverSent = false;

  bool IsUnknown() const { return !*this && !WasNeverSent; }
};

template <class T>
Task<Answer<T>> AnswerOf(const char* place, Task<ApiReply<T>> call) {
  Answer<T> answer;
  try {
    ApiReply<T> reply = co_await call;
    if (reply && !reply->Code.isEmpty()) static_cast<ApiReply<T>&>(answer) = std::move(reply);
  } catch (const NoAnswer& error) {
    answer.WasNeverSent = error.WasNeverSent;
    LogError(place, std::current_exception());
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return answer;
}
