#pragma once

#include "core/api/ApiResult.h"
#include "data/UserNotices.h"
#include "engine/Guard.h"
#include "engine/Task.h"

// The record of a reply that a panel of the jackpot stands on. None when the reply is unreadable or a
// refusal, which the player is told, or when there is no reply, which is logged.
template <class Record>
Task<Ref<Record>> PanelData(const char* place, Task<ApiReply<Record>> request) {
  try {
    const ApiReply<Record> reply = co_await request;
    if (!reply) {
      UserNotices::Toast(QStringLiteral("Lottery Info NULL"));
    } else if (UserNotices::Accepted(reply)) {
      co_return reply->Data;
    }
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return nullptr;
}
