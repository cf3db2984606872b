#pragma once

#include "core/api/ApiResult.h"
#include "data/UserNotices.h"
#include "engine/Guard.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"

// DataOrToast for a reply that holds a list or a figure instead of a record.
template <class Value>
Task<std::optional<Value>> ValueOrToast(const char* place, Task<ApiReply<Value>> call) {
  const PlayerSession::Ticket session;
  try {
    const ApiReply<Value> reply = co_await call;
    if (session.IsCurrent() && UserNotices::Accepted(reply)) co_return reply->Data;
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return std::nullopt;
}
