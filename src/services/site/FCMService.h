#pragma once

// Tells the platform where notifications for this player go.

#include "engine/Task.h"

namespace FCMService {

// Call it after every login. It sends nothing without a token, and ignores what the reply says.
Task<> DeviceFcmTokenRegisterRequest(QString token);

}  // namespace FCMService
