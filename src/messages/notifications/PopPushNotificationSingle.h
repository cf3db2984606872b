#pragma once

// A popup with one notification at full length, and the button of its link.

#include "messages/notifications/NotificationPopup.h"

class PopPushNotificationSingle : public NotificationPopup {
 public:
  Part<TextItem> Text{this, "ContentText"};
  Part<ButtonItem> LinkBtn{this, "LinkButton"};

  // Shows the notification. If that is no longer live, the popup says only so.
  void SetData(const PushNotificationData& data, Action backAction);

 private:
  Property<bool> isLive_{this, "live"};
  Property<bool> hasLink_{this, "hasLink"};
};
