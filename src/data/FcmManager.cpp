/*
 * Connects the client to the push-messaging service: Start keeps the service, subscribes to its
 * tokens and messages and then has its dependencies checked. The other methods use the same
 * service and do nothing without it.
 */
#include "data/FcmManager.h"

namespace {

constexpr int kPermissionChecks = 20;
constexpr int kPermissionPauseMilliseconds = 500;

}  // namespace

void FcmManager::Start(std::shared_ptr<PushMessaging> service) {
  if (service_ || !service) return;
  service_ = std::move(service);
  // Subscribed before the check begins, so that a token which arrives during it isn't missed.
  subscriptions_ = {
      service_->TokenReceived.Subscribe([this](const QString& token) { OnTokenReceived(token); }),
      service_->MessageReceived.Subscribe(OnMessageReceived)};
  Forget("the push messaging", CheckDependencies());
}

Task<> FcmManager::CheckDependencies() {
  const QString status = co_await service_->CheckAndFixDependencies();
  if (status == u"Available") co_return Console::Info(QStringLiteral("✅ Firebase is ready."));
  Console::Error("❌ Could not resolve Firebase dependencies: " + status);
}

void FcmManager::OnTokenReceived(const QString& token) {
  FirebaseToken = token;
  Console::Info(QStringLiteral("A registration token has arrived"));
}

void FcmManager::OnMessageReceived(const PushMessaging::Message& message) {
  Console::Info("📩 Message received from: " + message.From);
  // A message may come without a notification part, and then only its sender is logged.
  if (!message.Notification) return;
  Console::Info("📲 Notification title: " + message.Notification->Title);
  Console::Info("📲 Notification body: " + message.Notification->Body);
}

Task<> FcmManager::ICheckPermissionRoutine(std::function<bool()> isStartScene) {
  // 20 checks with 500 ms before each make the ten seconds. The scene is looked at before each
  // pause, so one more check may follow after it has closed.
  for (int failed = 0; service_ && failed < kPermissionChecks && isStartScene(); ++failed) {
    co_await Delay(kPermissionPauseMilliseconds);
    if (service_->HasUserAuthorizedPermission(NotificationPermission))
      co_return Console::Info(QStringLiteral("使用者授權通知權限"));
  }
}

void FcmManager::OpenAppInfoPage() {
  if (!service_) return;
  const QString brand = service_->Brand().toLower();
  // The names are in lower case because the brand was lowered above.
  for (const char* name : {"xiaomi", "huawei", "vivo", "oppo"}) {
    if (brand.contains(QLatin1String(name))) return service_->OpenApplicationDetailsSettings();
  }
}
