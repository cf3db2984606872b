#pragma once

#include "core/api/ApiResult.h"
#include "engine/Guard.h"
#include "engine/Task.h"
#include "services/Paging.h"

// For what a screen can do without: the record of a successful reply, else null and a line in the log.
template <class T>
Task<Ref<T>> DataOrLog(const char* operation, Task<ApiReply<T>> call) {
  try {
    const ApiReply<T> reply = co_await call;
    if (!reply || !reply->IsSuccess()) co_return nullptr;
    const Ref<T> data = reply->Data;
    if (!data) Console::Error(QStringLiteral("[Fail] %1 Data is null.").arg(operation));
    if constexpr (IsList<T>) {
      if (!data) co_return T();
    }
    co_return data;
  } catch (...) {
    LogError(operation, std::current_exception());
  }
  co_return nullptr;
}
