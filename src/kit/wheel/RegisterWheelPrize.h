#pragma once

// What a visitor has won on the register wheel. The device keeps it until an account has redeemed it.

#include "services/activity/welcome/RegisterWheel.h"

namespace RegisterWheelPrize {

// Has the server draw, and keeps the prize. None after a refusal, which the player is told.
Task<Ref<RegisterWheelAwardData>> Spin(Ref<RegisterWheelInfo> wheel);
// None when the wheel has no such slice.
Ref<RegisterWheelDetail> SliceOf(const RegisterWheelInfo& wheel, const RegisterWheelAwardData& award);

}  // namespace RegisterWheelPrize
