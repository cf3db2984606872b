#pragma once

#include "core/api/ApiResult.h"
#include "engine/Guard.h"
#include "engine/Task.h"
#include "services/Paging.h"

// The data of a successful reply, for what a screen can do without. After a failure they are null, and only
// the log tells of it.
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
