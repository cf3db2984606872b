#pragma once

#include "data/DataOrToast.h"

// The record that a page of the jackpot shows, which is null if there is none. Without a successful reply it
// is absent: the player is told, and the log.
template <class T>
Task<std::optional<Held<T>>> PageRecord(const char* place, Task<ApiReply<T>> call) {
  const auto record = co_await ValueOrToast(place, std::move(call));
  if (!record) Console::Error(QStringLiteral("ApiResult IS NULL"));
  co_return record;
}
