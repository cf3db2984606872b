#pragma once

// A popup with a page for each live notification, and a dot for each page. Nothing in the client opens it.

#include "messages/notifications/NotificationPopup.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/lists/UnitGroup.h"

class NotificationPagePoint;

class PopPushNotification : public NotificationPopup {
 public:
  Part<ScrollerEX> PageEX{this, "Pages"};
  Part<ScrollViewItem> MenuScroller{this, "Points"};

  // The index counts only live notifications. The first one opens when there is none at that index. An empty
  // list closes the popup.
  void SetData(const std::vector<PushNotificationData>& datas, int index, Action backAction);

 private:
  void SelectPoint(int index);

  UnitGroup<NotificationPagePoint> points_{this, "PointTemplate"};
  Property<int> pageCount_{this, "pageCount"};
};
