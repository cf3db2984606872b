#include "messages/notifications/Notifications.h"

#include "core/common/VersionInfo.h"
#include "data/LobbyGameListData.h"
#include "messages/news/NewsTexts.h"
#include "ui/text/TextExtensions.h"

bool Notifications::IsLive(const PushNotificationData& notification, SiteTime now) {
  return notification.Status && notification.DisplayStartTime() <= now && now < notification.DisplayEndTime();
}

std::vector<PushNotificationData> Notifications::LiveOf(std::vector<PushNotificationData> notifications) {
  const SiteTime now = LobbyGameListData::Instance().SiteNow();
  std::erase_if(notifications, [now](const PushNotificationData& each) { return !IsLive(each, now); });
  return notifications;
}

QString Notifications::PopupText(const PushNotificationData& notification) {
  using enum VersionInfo::Languages;
  const QString text = NewsTexts::Readable(notification.Content);
  const auto language = VersionSetup::Version.UseLanguage;
  return language == Lang_zh_CN || language == Lang_hi_IN ? TextExtensions::GetLegalUnicode(text) : text;
}
