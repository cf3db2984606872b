#pragma once

#include "core/api/ApiResult.h"
#include "data/UserNotices.h"
#include "engine/Console.h"
#include "engine/Task.h"

// The data of a successful reply; else no record or an empty list. A refusal is shown, an error is logged.
template <class T>
Task<Held<T>> DataOrNone(Task<ApiReply<T>> call) {
  try {
    const ApiReply<T> reply = co_await call;
    if (UserNotices::Accepted(reply)) co_return reply->Data;
  } catch (const std::exception& error) {
    Console::Error(QString::fromUtf8(error.what()));
  }
  co_return Held<T>();
}
