/*
 * Drops the notifications that aren't live, measuring a whole list against one reading of the
 * site's clock.
 */
#include "messages/notifications/Notifications.h"

#include "data/LobbyGameListData.h"

bool Notifications::IsLive(const PushNotificationData& notification, SiteTime now) {
  // A notification shown from 10:00 to 12:00 is over at exactly 12:00.
  return notification.Status && notification.DisplayStartTime() <= now && now < notification.DisplayEndTime();
}

std::vector<PushNotificationData> Notifications::LiveOf(std::vector<PushNotificationData> notifications) {
  const SiteTime now = LobbyGameListData::Instance().SiteNow();
  std::erase_if(notifications, [now](const PushNotificationData& each) { return !IsLive(each, now); });
  return notifications;
}
