#pragma once

#include "core/api/ApiResult.h"
#include "data/UserNotices.h"
#include "engine/Guard.h"
#include "engine/Task.h"

// The answer to a request of a jackpot's panel, be it a refusal, which the player is told. None when it is
// unreadable, which he is told too, and when there is none, which is logged.
template <class Record>
Task<ApiReply<Record>> PanelReply(const char* place, Task<ApiReply<Record>> request) {
  ApiReply<Record> reply;
  try {
    reply = co_await request;
    reply ? void(UserNotices::Accepted(reply)) : UserNotices::ToastFault(QStringLiteral("Lottery Info NULL"));
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return reply;
}

// The record that a panel stands on; none without a success.
template <class Record>
Task<Ref<Record>> PanelData(const char* place, Task<ApiReply<Record>> request) {
  const ApiReply<Record> reply = co_await PanelReply(place, std::move(request));
  co_return reply && reply->IsSuccess() ? reply->Data : nullptr;
}
