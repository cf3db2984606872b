#pragma once

#include "core/api/ApiResult.h"
#include "data/UserNotices.h"
#include "engine/Guard.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"

// The record of a reply, for what a page can do without. None after a refusal, which the player is told,
// after a failure, which is logged, and when the player has changed meanwhile.
template <class Record>
Task<Ref<Record>> DataOrToast(const char* place, Task<ApiReply<Record>> call) {
  const PlayerSession::Ticket session;
  try {
    const ApiReply<Record> reply = co_await call;
    if (session.IsCurrent() && UserNotices::Accepted(reply)) co_return reply->Data;
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return nullptr;
}
