#pragma once

// GoogleSignInManager signs the player in with Google. It is set up once in a process, from the services file
// that is shipped with the program, and signs out when a login with it ends.

#include "app/google/FirebaseAuthServiceManager.h"
#include "core/common/Singleton.h"
#include "engine/Event.h"

class GoogleSignInManager : public Singleton<GoogleSignInManager> {
 public:
  using AuthCompleted = Event<const GoogleAuthResult&>;

  QString WebClientID;

  // Only the first call counts. Tests bring a platform of their own.
  void Init(std::shared_ptr<GooglePlatform> platform = nullptr);
  bool HasPlatform() const { return signInService_ != nullptr; }
  bool IsUseGoogleAnalytics() const;

  // Covers the screen until the subscribers have been told the outcome. Ignored while another sign-in runs.
  static void SignIn();
  static void SignOut();
  static Subscription AddSignResultEvent(AuthCompleted::Handler callback);

 private:
  Task<> RunSignIn();
  Task<GoogleAuthResult> Authenticate();

  bool isInit_ = false;
  bool isSigningIn_ = false;
  std::shared_ptr<GooglePlatform> signInService_;
  std::optional<FirebaseAuthServiceManager> firebaseAuthService_;
  AuthCompleted onAuthCompleted_;
  Subscription thirdLoginEnded_;
};
