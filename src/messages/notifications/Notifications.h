#pragma once

// Picks the notifications that the banner and the two popups may show.

#include "services/news/PushNotificationService.h"

namespace Notifications {

// A live notification is switched on, has begun and isn't over. One without an end is never live.
bool IsLive(const PushNotificationData& notification, SiteTime now);
// Those of the notifications that are live now, by the site's time.
std::vector<PushNotificationData> LiveOf(std::vector<PushNotificationData> notifications);

}  // namespace Notifications
