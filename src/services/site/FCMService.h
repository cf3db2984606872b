#pragma once

// Tells the platform where notifications for this player go.

#include "engine/Task.h"

namespace FCMService {

// Started after every login. Sends nothing without a token, and doesn't mind what the reply says.
Task<> DeviceFcmTokenRegisterRequest(QString token);

}  // namespace FCMService
