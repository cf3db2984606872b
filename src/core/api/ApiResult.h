#pragma once

// The envelope of every reply of the platform: result code, message, payload.

#include <QString>

#include "core/common/Ref.h"
#include "core/common/ServerWords.h"

template <class T>
struct ApiResult {
  QString Code;
  // A record payload may be missing (test it as a condition); a plain one or a list then has its default.
  Held<T> Data{};
  QString Message;

  static constexpr auto Fields() {
    return std::tuple(Field("code", &ApiResult::Code), Field("data", &ApiResult::Data, NullSkipped),
                      Field("message", &ApiResult::Message));
  }

  // The payload of a refusal may have any shape, so that it can't be read as a success's.
  static std::optional<ApiResult> ReadRefusal(const QByteArray& body) {
    const auto envelope = ::Json::TryRead<ApiResult<JsonValue>>(body);
    if (!envelope || envelope->Code.isEmpty() || envelope->IsSuccess()) return std::nullopt;
    return ApiResult{envelope->Code, {}, envelope->Message};
  }

  bool IsSuccess() const { return Code == QLatin1String("200"); }

  static ApiResult CreateCacheObj(Held<T> data) { return {QStringLiteral("200"), std::move(data), {}}; }

  // No text in Chinese reaches a player of another language: the notice shows the general text before the
  // "|".
  void AfterRead() {
    if (ServerWords::AreChinese(Message)) Message.prepend(ServerWords::kChineseMark);
  }
};

// The result of a service operation: the server's envelope, or null when the body held none.
template <class T>
using ApiReply = Ref<ApiResult<T>>;
