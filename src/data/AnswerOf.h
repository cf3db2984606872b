#pragma once

#include "core/api/ApiResult.h"
#include "engine/Guard.h"
#include "engine/Task.h"
#include "services/ServiceCall.h"

// How a call has ended, which a page must know of every write: done, refused, unknown or never sent. An
// Answer is the server's reply, also a refusal. It is null when no reply came, or one without a code, which
// doesn't tell what was done.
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
