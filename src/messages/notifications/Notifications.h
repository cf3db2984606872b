#pragma once

// What the banner and the two popups share.

#include "services/news/PushNotificationService.h"

namespace Notifications {

// Switched on, begun and not over. One without an end is never live.
bool IsLive(const PushNotificationData& notification, SiteTime now);
// By the site's time.
std::vector<PushNotificationData> LiveOf(std::vector<PushNotificationData> notifications);

}  // namespace Notifications
