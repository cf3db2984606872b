#pragma once

// What the conversions tracker would ask of the platform, which has no endpoints for it: neither call gives a
// task to wait for.

#include "core/api/ApiResult.h"
#include "engine/Task.h"

struct PixelUserTrackInfo {
  QString EventTrackingId;
  QString EventPlatform;
  QString Token;
  QString ApiVersion;

  static constexpr auto Fields() {
    using Self = PixelUserTrackInfo;
    return std::tuple(Field("eventTrackingId", &Self::EventTrackingId),
                      Field("eventPlatform", &Self::EventPlatform), Field("token", &Self::Token),
                      Field("apiVersion", &Self::ApiVersion));
  }
};

namespace UserTrackingService {

inline std::optional<Task<ApiReply<JsonValue>>> BindUserToTrackingId() {
  return std::nullopt;
}
inline std::optional<Task<ApiReply<PixelUserTrackInfo>>> GetUserEventTrackingId() {
  return std::nullopt;
}

}  // namespace UserTrackingService
