#pragma once

#include "core/api/ApiResult.h"
#include "data/UserNotices.h"
#include "engine/Guard.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"

// The data of a successful reply. No record, or an empty list, after a refusal, which the player is told,
// after a failure, which is only logged, and when the player has changed meanwhile.
template <class T>
Task<Held<T>> DataOrToast(const char* place, Task<ApiReply<T>> call) {
  const PlayerSession::Ticket session;
  try {
    const ApiReply<T> reply = co_await call;
    if (session.IsCurrent() && UserNotices::Accepted(reply)) co_return reply->Data;
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return Held<T>();
}
