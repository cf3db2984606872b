#pragma once

// One notification at full length, with the button of its link.

#include "messages/notifications/NotificationPopup.h"

class PopPushNotificationSingle : public NotificationPopup {
 public:
  Part<TextItem> Text{this, "ContentText"};
  Part<ButtonItem> LinkBtn{this, "LinkButton"};

  // Of one that is no longer live it says just that.
  void SetData(const PushNotificationData& data, Action backAction);

 private:
  Property<bool> isLive_{this, "live"};
  Property<bool> hasLink_{this, "hasLink"};
};
