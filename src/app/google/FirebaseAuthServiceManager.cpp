/*
 * Sets Firebase up from the services file and exchanges Google id tokens for users. The member
 * auth_ doubles as the sign of readiness: it is filled only at the end of a successful setup, and
 * signing in checks it first.
 */
#include "app/google/FirebaseAuthServiceManager.h"

#include <QCoreApplication>

#include "app/google/GoogleServicesFile.h"
#include "engine/Guard.h"

void FirebaseAuthServiceManager::InitializeFirebase(const JsonValue& servicesFile,
                                                    std::shared_ptr<GooglePlatform> platform) {
  if (!platform) return Console::Error(QStringLiteral("Firebase 依賴不可用: UnavailableOther"));
  const JsonValue* const client =
      GoogleServicesFile::FindClientByPackageName(servicesFile, QCoreApplication::applicationName());
  // Recorded before the options are checked. With no matching client the options come from the
  // file's first one, so signing in can work while this is false.
  IsMatchApplicationIdentifier = client != nullptr;
  const auto options = GoogleServicesFile::Options(servicesFile, client);
  if (!options) return;

  const QString name = GoogleServicesFile::GoogleServicesAndroidFileName;
  platform->CreateFirebaseApp(*options, name);
  Console::Info(
      QStringLiteral("Firebase app %1: AppId %2, ProjectId %3, DatabaseUrl %4, StorageBucket %5")
          .arg(name, options->AppId, options->ProjectId, options->DatabaseUrl, options->StorageBucket));
  // Comes last, so that an early return or a failure above leaves auth_ as it was.
  auth_ = std::move(platform);
}

Task<GoogleAuthResult> FirebaseAuthServiceManager::SignInWithGoogleToken(QString idToken) const {
  GoogleAuthResult result{false, QStringLiteral("Firebase 登入失敗"), {}};
  // This copy keeps the platform alive while the sign-in is awaited.
  const auto auth = auth_;
  if (!auth) co_return NotInitialized();
  try {
    // The result starts out as a failure and is turned into a success only after this wait. An
    // error is logged and leaves the prepared failure in place.
    result.User = co_await auth->SignInWithCredential(idToken);
    result.Success = true;
    result.Message = QStringLiteral("登入成功");
    Console::Info(QStringLiteral("Firebase 登入成功"));
  } catch (...) {
    Console::Error(QStringLiteral("Firebase 登入失敗: ") + DescribeError(std::current_exception()));
  }
  co_return result;
}

void FirebaseAuthServiceManager::SignOut() const {
  if (auth_) auth_->SignOutOfFirebase();
  Console::Info(QStringLiteral("Firebase 登出。"));
}

GoogleAuthResult FirebaseAuthServiceManager::NotInitialized() {
  Console::Error(QStringLiteral("FirebaseAuthService 未初始化。"));
  return {false, QStringLiteral("Firebase 未初始化"), {}};
}
