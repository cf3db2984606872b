#pragma once

// Turns a Google sign-in into a session. It stays out of sight unless no account is linked to the identity:
// then its form makes one.

#include "account/login/LoginPage.h"
#include "app/google/GoogleSignInManager.h"
#include "ui/inputs/PhoneCodeInputField.h"

class PopThirdLogin : public LoginPage {
 public:
  static constexpr QLatin1String TokenVendor{"GOOGLE"};

  Part<PhoneCodeInputField> PhoneCodeObj{this, "AccountField"};
  Part<InputFieldButton> PasswordField{this, "PasswordField"};

  // Whether the site wants Google logins, and the device has them.
  static bool IsOffered();
  // Starts the sign-in. Does nothing where Google logins aren't offered.
  void OpenGoogleLogin();

 protected:
  void OnCreate() override;
  void OnDestroy() override { signResult_.End(); }
  bool CanSubmit() const override;
  Task<> Submit() override;

 private:
  void OnGoogleSignInEvent(const GoogleAuthResult& result);
  Task<> StartTokenToServerGoogleLogin(FirebaseUser user);

  Subscription signResult_;
  QString accessToken_;
  QString phonecode_;
  QString password_;
};
