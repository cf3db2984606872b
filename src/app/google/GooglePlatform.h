#pragma once

// What GoogleSignInManager needs of Google's sign-in and of Firebase Authentication. A desktop has neither:
// there the only platform is the sandbox's test identity, which the services file has to name.

#include <QString>
#include <functional>
#include <memory>

#include "engine/Task.h"

class JsonValue;

struct FirebaseOptions {
  QString ApiKey;
  QString AppId;
  QString ProjectId;
  QString DatabaseUrl;
  QString StorageBucket;
};

struct FirebaseUser {
  // The identity token, without forcing a refresh.
  std::function<Task<QString>()> TokenAsync;
};

// Its tasks end on the main thread, and fail with a text that says why.
class GooglePlatform {
 public:
  virtual ~GooglePlatform() = default;

  // The platform of this device, null where there is none.
  static std::shared_ptr<GooglePlatform> Find(const JsonValue& servicesFile);

  // Lets the player choose an account, and gives its id token.
  virtual Task<QString> StartSignInWithGoogle(QString webClientId) = 0;
  virtual void SignOutOfGoogle() = 0;

  // Sets Firebase up with its authentication, and with the collection of analytics switched on.
  virtual void CreateFirebaseApp(const FirebaseOptions& options, const QString& name) = 0;
  virtual Task<FirebaseUser> SignInWithCredential(QString idToken) = 0;
  virtual void SignOutOfFirebase() = 0;
};
