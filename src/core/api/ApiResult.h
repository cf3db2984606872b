#pragma once

// The envelope of every reply of the platform: result code, message, payload.

#include "core/common/Ref.h"

#include <QString>

template <class T>
struct ApiResult {
  QString Code;
  // A record payload may be missing (test it as a condition); a plain one or a list then has its default.
  Held<T> Data{};
  QString Message;

  bool IsSuccess() const { return Code == QLatin1String("200"); }

  static ApiResult CreateCacheObj(Held<T> data) { return {QStringLiteral("200"), std::move(data), {}}; }
};

// What a service operation gives: the envelope, or nothing when the body held none.
template <class T>
using ApiReply = Ref<ApiResult<T>>;
