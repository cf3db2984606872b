#pragma once

// The live ones of a list of notifications, one on each page, with a dot for each. Nothing in the client
// opens it.

#include "messages/notifications/NotificationPopup.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/lists/UnitGroup.h"

class NotificationPagePoint;

class PopPushNotification : public NotificationPopup {
 public:
  Part<ScrollerEX> PageEX{this, "Pages"};
  Part<ScrollViewItem> MenuScroller{this, "Points"};

  // The index counts the live ones; one outside them opens the first. An empty list closes it.
  void SetData(const std::vector<PushNotificationData>& datas, int index, Action backAction);

 private:
  void SelectPoint(int index);

  UnitGroup<NotificationPagePoint> points_{this, "PointTemplate"};
  Property<int> pageCount_{this, "pageCount"};
};
