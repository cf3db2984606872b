#pragma once

// FcmManager keeps this device's address at the push-messaging service. Messages that come from there are
// only logged, because the screens listen to the push channel.

#include "core/common/Singleton.h"
#include "engine/PushMessaging.h"

class FcmManager : public Singleton<FcmManager> {
 public:
  static constexpr auto NotificationPermission = "android.permission.POST_NOTIFICATIONS";

  // Empty until the service has delivered one.
  QString FirebaseToken;

  // The first service that is given stays until the program ends. Without one this class does nothing.
  void Start(std::shared_ptr<PushMessaging> service);

  // Watches whether the player allows notifications, while the start scene shows and for ten seconds at most.
  // Nothing in the client calls it.
  Task<> ICheckPermissionRoutine(std::function<bool()> isStartScene);
  // Opens the application's page in the system's settings, on phones of brands that hide the permission for
  // notifications there. Nothing in the client calls it.
  void OpenAppInfoPage();

 private:
  Task<> CheckDependencies();
  void OnTokenReceived(const QString& token);
  static void OnMessageReceived(const PushMessaging::Message& message);

  std::shared_ptr<PushMessaging> service_;
  std::vector<Subscription> subscriptions_;
};
