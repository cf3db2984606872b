#pragma once

// The base of both notification popups. It follows their links.

#include "messages/news/InsideLinks.h"
#include "services/news/PushNotificationService.h"
#include "ui/BasePopup.h"

class NotificationPopup : public BasePopup {
 protected:
  // Starts to load the running activities, which only the links need: the text shows at once.
  void LoadActivities() { activities_ = links_->LoadActivities(); }
  // Follows the notification's link, and closes the popup if that has opened something.
  Task<> ClickLink(PushNotificationData notification);

 private:
  std::shared_ptr<InsideLinks> links_ = std::make_shared<InsideLinks>();
  std::optional<Task<>> activities_;
};
