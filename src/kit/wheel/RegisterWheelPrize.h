#pragma once

// What a visitor has won on the register wheel. The device keeps it until an account has redeemed it.

#include "services/activity/welcome/RegisterWheel.h"

namespace RegisterWheelPrize {

// Lets the server draw, and stores the prize on the device. Null after a refusal, of which the player is
// told.
Task<Ref<RegisterWheelAwardData>> Spin(Ref<RegisterWheelInfo> wheel);
// The slice that was won. Null when the wheel has no such slice.
Ref<RegisterWheelDetail> SliceOf(const RegisterWheelInfo& wheel, const RegisterWheelAwardData& award);

}  // namespace RegisterWheelPrize
