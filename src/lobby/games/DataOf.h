#pragma once

// For lists that a player didn't ask for and that so fail without a word to him.

#include "engine/Guard.h"
#include "services/ServiceCall.h"

// What a successful reply carries. Null for a refusal; null and a line in the log for no reply or no data.
template <class T>
Task<Ref<T>> DataOf(const char* operation, Task<ApiReply<T>> request) {
  try {
    const auto reply = co_await request;
    if (!reply || !reply->IsSuccess()) co_return nullptr;
    const Ref<T> data = reply->Data;
    if (!data) Console::Error(QStringLiteral("[Fail] %1 Data is null.").arg(operation));
    co_return data;
  } catch (...) {
    LogError(operation, std::current_exception());
  }
  co_return nullptr;
}

// Ends however the task does; its failure goes to the log.
inline Task<> Tolerating(const char* place, Task<> task) {
  try {
    co_await task;
  } catch (const ObjectGone&) {
  } catch (...) {
    LogError(place, std::current_exception());
  }
}
