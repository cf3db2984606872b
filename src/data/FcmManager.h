#pragma once

// This device's address at the push-messaging service. Its messages are only logged: the screens listen to
// the push channel.

#include "core/common/Singleton.h"
#include "engine/PushMessaging.h"

class FcmManager : public Singleton<FcmManager> {
 public:
  static constexpr auto NotificationPermission = "android.permission.POST_NOTIFICATIONS";

  // Empty until the service has delivered one.
  QString FirebaseToken;

  // The first service stays for the process. Without one nothing here does anything.
  void Start(std::shared_ptr<PushMessaging> service);

  // Watches for the permission while the start scene shows, for ten seconds at most.
  Task<> ICheckPermissionRoutine(std::function<bool()> isStartScene);
  // Only on the brands that hide the permission there.
  void OpenAppInfoPage();

 private:
  Task<> CheckDependencies();
  void OnTokenReceived(const QString& token);
  static void OnMessageReceived(const PushMessaging::Message& message);

  std::shared_ptr<PushMessaging> service_;
  std::vector<Subscription> subscriptions_;
};
