#pragma once

// This device's address at the push-messaging service.

#include <QString>

#include "core/common/Singleton.h"

class FcmManager : public Singleton<FcmManager> {
 public:
  // Empty until the service has delivered one; a desktop has no such service.
  QString FirebaseToken;
};
