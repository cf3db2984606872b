#include "services/activity/welcome/RegisterWheel.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<RegisterWheelAwardData>> RegisterWheelSpinAsync() {
  return Call(ApiPaths::RegisterWheelSpinUrl).Once().Get<RegisterWheelAwardData>();
}

Task<ApiReply<bool>> RegisterWheelRedeemAsync(const QString& prizeKey) {
  return Call(ApiPaths::RegisterWheelRedeemUrl).Once().Post<bool>(RegisterWheelRedeemRequest{prizeKey});
}

}  // namespace ActivityService
