/*
 * Init reads the services file, chooses a platform and hands it to the Firebase service as well. A
 * sign-in then takes two steps: the platform gives an id token, and Firebase turns it into a user.
 * Failures in either step become a GoogleAuthResult, which is raised to the subscribers. Until
 * Init has found a platform, a sign-in ends with the answer that nothing is initialized.
 */
#include "app/google/GoogleSignInManager.h"

#include <QFile>

#include "app/google/GoogleServicesFile.h"
#include "core/assets/FilePathMgr.h"
#include "core/json/Json.h"
#include "engine/storage/AtomicFile.h"
#include "services/account/AccountService.h"
#include "ui/loading/LoadingScope.h"

namespace {

// The services file. None when it is missing or empty. A text that is no JSON reads as a file with nothing in
// it.
std::optional<JsonValue> LoadFirebaseSettingJson() {
  const QString path = FilePathMgr::GetGoogleServicePath();
  // A site without Google's sign-in ships no such file.
  if (!QFile::exists(path)) return std::nullopt;
  const auto text = AtomicFile::Read(path);
  if (!text) {
    Console::Error(QStringLiteral("❌ 無法載入 %1：the file can't be opened")
                       .arg(GoogleServicesFile::GoogleServicesAndroidFileName));
  }
  // A file that can't be opened and an empty one end alike, with none.
  if (!text || text->isEmpty()) {
    Console::Error("WebClientJson null or empty");
    return std::nullopt;
  }
  try {
    return Json::Read<JsonValue>(*text);
  } catch (const JsonError& error) {
    Console::Error(QStringLiteral("❌ 解析 WebClientJson 發生錯誤：") + error.what());
    // An empty value, unlike none, lets Init go on: the Firebase service is created, but it finds
    // no client and stays without a platform.
    return JsonValue();
  }
}

}  // namespace

void GoogleSignInManager::Init(std::shared_ptr<GooglePlatform> platform) {
  // The flag is set before anything can fail, so a later call doesn't try again even if the first
  // found no file.
  if (std::exchange(isInit_, true)) return;
  // Subscribed before the file is read, which is fine because SignOut checks for each service
  // separately.
  thirdLoginEnded_ = AccountService::ThirdLoginEnded.Subscribe(SignOut);
  const auto file = LoadFirebaseSettingJson();
  if (!file) return;
  WebClientID = GoogleServicesFile::WebClientID(*file);
  // A platform passed in takes precedence over what the file names. Both may be absent, and
  // InitializeFirebase accepts null.
  signInService_ = platform ? std::move(platform) : GooglePlatform::Find(*file);
  Console::Warning(QStringLiteral("GoogleSignInService init:") + (signInService_ ? "True" : "False"));
  firebaseAuthService_.emplace().InitializeFirebase(*file, signInService_);
}

bool GoogleSignInManager::IsUseGoogleAnalytics() const {
  if (!firebaseAuthService_) Console::Warning("FirebaseAuthService is null.");
  return firebaseAuthService_ && firebaseAuthService_->IsMatchApplicationIdentifier;
}

void GoogleSignInManager::SignIn() {
  if (!Instance().isSigningIn_) Forget("a Google sign-in", Instance().RunSignIn());
}

Task<> GoogleSignInManager::RunSignIn() {
  const LoadingScope loading;
  isSigningIn_ = true;
  const GoogleAuthResult result = co_await Authenticate();
  // Cleared before the event is raised, so a subscriber can start another sign-in from its
  // handler.
  isSigningIn_ = false;
  onAuthCompleted_.Raise(result);
}

Task<GoogleAuthResult> GoogleSignInManager::Authenticate() {
  if (!signInService_) {
    Console::Error("GoogleSignInService is not initialized.");
    co_return FirebaseAuthServiceManager::NotInitialized();
  }
  QString idToken;
  try {
    Console::Warning("GoogleSignInHelper startSignInWithGoogle");
    // Errors are caught here and returned as a result, so RunSignIn gets past its wait, clears the
    // flag and tells the subscribers.
    idToken = co_await signInService_->StartSignInWithGoogle(WebClientID);
  } catch (...) {
    const QString error = DescribeError(std::current_exception());
    Console::Warning("OnSignInFailed:" + error);
    co_return GoogleAuthResult{false, error, {}};
  }
  Console::Info("Google sign-in succeeded");
  // No check is needed: Init creates this service in the same pass that sets signInService_, which
  // was tested above.
  co_return co_await firebaseAuthService_->SignInWithGoogleToken(idToken);
}

void GoogleSignInManager::SignOut() {
  const GoogleSignInManager& manager = Instance();
  Console::Info("*** GoogleSignIn.DefaultInstance.SignOut");
  if (manager.signInService_) {
    manager.signInService_->SignOutOfGoogle();
    Console::Info("Google sign out called.");
  }
  // Signing out of Google doesn't end the Firebase session, so that is done separately.
  if (manager.firebaseAuthService_) manager.firebaseAuthService_->SignOut();
}

Subscription GoogleSignInManager::AddSignResultEvent(AuthCompleted::Handler callback) {
  return Instance().onAuthCompleted_.Subscribe(std::move(callback));
}
