#pragma once

// The base of both notification popups: their links.

#include "messages/news/InsideLinks.h"
#include "services/news/PushNotificationService.h"
#include "ui/BasePopup.h"

class NotificationPopup : public BasePopup {
 protected:
  // Learns which activities are running; the text needn't wait for that.
  void LoadActivities() { activities_ = links_->LoadActivities(); }
  // Closes the popup if it has opened something.
  Task<> ClickLink(PushNotificationData notification);

 private:
  std::shared_ptr<InsideLinks> links_ = std::make_shared<InsideLinks>();
  std::optional<Task<>> activities_;
};
