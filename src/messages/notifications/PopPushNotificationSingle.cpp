/*
 * Fills the popup with one notification if that is live at the moment of opening; otherwise its
 * text and link stay unset.
 */
#include "messages/notifications/PopPushNotificationSingle.h"

#include "data/LobbyGameListData.h"
#include "messages/news/NewsTexts.h"
#include "messages/notifications/Notifications.h"
#include "shell/popups/DialogManager.h"

REGISTER_COMPONENT(PopPushNotificationSingle);

void DialogManager::PopPushNotificationSingle(const PushNotificationData& data, Action closeAction) {
  // The leading colons name the class; without them the name would mean this method.
  Show<::PopPushNotificationSingle>(PopPushNotificationSingleAssetsName, std::move(closeAction), data);
}

void PopPushNotificationSingle::SetData(const PushNotificationData& data, Action backAction) {
  BindClose(std::move(backAction));
  if (!Notifications::IsLive(data, LobbyGameListData::Instance().SiteNow())) return;
  isLive_.Set(true);
  Text->SetText(NewsTexts::Readable(data.Content));
  hasLink_.Set(data.LinkType != PushNotificationLinkType::None);
  // The notification is copied, because the reference may not outlast SetData.
  OnTap(LinkBtn, [this, data] { return ClickLink(data); });
  LoadActivities();
}
