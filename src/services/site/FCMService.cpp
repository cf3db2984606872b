#include "services/site/FCMService.h"

#include "core/api/ApiPaths.h"
#include "core/common/DeviceUtils.h"
#include "services/ServiceCall.h"

namespace FCMService {
namespace {

struct DeviceFcmTokenRegisterRequestModle {
  QString DeviceFcmToken;
  QString DeviceNo;
  QString DeviceOs;

  static constexpr auto Fields() {
    using Self = DeviceFcmTokenRegisterRequestModle;
    return std::tuple(Field("deviceFcmToken", &Self::DeviceFcmToken),
                      Field("deviceNo", &Self::DeviceNo, NullSkipped),
                      Field("deviceOs", &Self::DeviceOs, NullSkipped));
  }
};

}  // namespace

Task<> DeviceFcmTokenRegisterRequest(QString token) {
  if (token.isEmpty()) co_return;
  DeviceFcmTokenRegisterRequestModle device;
  device.DeviceFcmToken = token;
  device.DeviceNo = DeviceUtils::GetDeviceIdMD5Hash();
  co_await ServiceCall(ApiPaths::DeviceFcmTokenRegisterRequest).PostWithoutEnvelope(device);
}

}  // namespace FCMService
