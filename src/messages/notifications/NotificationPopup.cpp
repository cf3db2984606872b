/*
 * Waits for the activities only when the link leads to one, then closes the popup if following the
 * link has opened something.
 */
#include "messages/notifications/NotificationPopup.h"

#include "ui/loading/LoadingScope.h"

Task<> NotificationPopup::ClickLink(PushNotificationData notification) {
  using enum PushNotificationLinkType;
  if (notification.LinkType == None) co_return;
  if (notification.LinkType == Activity && activities_ && !activities_->IsDone()) {
    const LoadingScope loading;
    co_await *activities_;
  }
  // The popup may have gone during the wait.
  if (!IsAlive()) co_return;
  const LinkTarget2 target = notification.LinkType == Deposit   ? LinkTarget2::Deposit
                             : notification.LinkType == Jackpot ? LinkTarget2::Jackpot
                                                                : LinkTarget2::Activity;
  if (links_->Follow(target, notification.ActivityType, notification.ActivityId)) Close();
}
