#pragma once

// The frame of every service operation: create, fill, send, read the envelope.
//
//   Task<ApiReply<PlayerInfoData>> AccountService::GetPlayerInfoAsync() {
//     return ServiceCall::Cached<PlayerInfoData>(PlayerInfoCacheKey, [] {
//       const auto call = ServiceCall::Create(ApiPaths::GetPlayerInfo);
//       call->Request().AddQuery("type", 1);
//       return ServiceCall::Read<PlayerInfoData>(call->Get());
//     });
//   }

#include "core/api/ApiOperation.h"
#include "core/api/ApiPaths.h"
#include "core/api/ApiResult.h"

namespace ServiceCall {

// How the error of an aborted exchange begins; the path follows.
inline constexpr const char* ApiFetchError = "api fetch error ";
inline constexpr const char* ApiOperationError = "apiOperation error ";
inline constexpr const char* ApiError = "api error : ";

// An operation with the common headers.
ApiOperation::Pointer Create(const QString& path);

void RequireResponse(const ApiOperation& sent, const char* failure);

// Reads on a worker thread. No envelope in an empty body; an unreadable one is an error.
template <class T>
Task<ApiReply<T>> Read(ApiOperation::Pointer sent, const char* failure = ApiFetchError) {
  co_await sent;
  RequireResponse(*sent, failure);
  co_return co_await sent->Response()->template JsonAsync<ApiResult<T>>();
}

// Reads at once. No envelope in an empty or an unreadable body.
template <class T>
Task<ApiReply<T>> ReadHere(ApiOperation::Pointer sent, const char* failure = ApiFetchError) {
  co_await sent;
  RequireResponse(*sent, failure);
  co_return sent->Response()->template Json<ApiResult<T>>();
}

}  // namespace ServiceCall
