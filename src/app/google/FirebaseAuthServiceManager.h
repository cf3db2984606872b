#pragma once

// FirebaseAuthServiceManager turns a Google id token into a signed-in Firebase user.

#include <optional>

#include "app/google/GooglePlatform.h"

// How a sign-in ended.
struct GoogleAuthResult {
  bool Success = false;
  QString Message;
  std::optional<FirebaseUser> User;
};

class FirebaseAuthServiceManager {
 public:
  // Whether the services file has a client for this very application.
  bool IsMatchApplicationIdentifier = false;

  // Without a platform, or with a file that lacks what is needed, every sign-in fails from then on.
  void InitializeFirebase(const JsonValue& servicesFile, std::shared_ptr<GooglePlatform> platform);
  // Never fails.
  Task<GoogleAuthResult> SignInWithGoogleToken(QString idToken) const;
  void SignOut() const;

  static GoogleAuthResult NotInitialized();

 private:
  std::shared_ptr<GooglePlatform> auth_;
};
