#pragma once

// testGoogleLogin has buttons that sign in with Google and out again, apart from the login popup, and logs
// each outcome.

#include "app/google/GoogleSignInManager.h"
#include "ui/UIComponent.h"

class testGoogleLogin : public UIComponent {
 protected:
  void OnCreate() override;

 private:
  Part<ButtonItem> signInBtn_{this, "TestSignInBtn"};
  Part<ButtonItem> signOutBtn_{this, "TestSignOutBtn"};
  Subscription outcomes_;
};
