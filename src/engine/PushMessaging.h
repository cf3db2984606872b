#pragma once

// The phone's side of notifications: its messaging service, the permission, and the application's page in the
// system's settings.

#include <QString>
#include <memory>
#include <optional>

#include "engine/Event.h"
#include "engine/Task.h"

class PushMessaging {
 public:
  struct Notification {
    QString Title;
    QString Body;
  };
  struct Message {
    QString From;
    std::optional<PushMessaging::Notification> Notification;
  };

  virtual ~PushMessaging() = default;
  // A desktop has none.
  static std::shared_ptr<PushMessaging> OfThisDevice() { return nullptr; }

  // Both events are raised on the main thread.
  Event<const QString&> TokenReceived;
  Event<const Message&> MessageReceived;

  // The name of the status: "Available" when all is well.
  virtual Task<QString> CheckAndFixDependencies() = 0;
  virtual bool HasUserAuthorizedPermission(const QString& permission) = 0;
  virtual QString Brand() = 0;
  virtual void OpenApplicationDetailsSettings() = 0;
};
