/*
 * Connects two buttons to the Google sign-in and sign-out, and logs the results for as long as the
 * component holds its subscription in outcomes_.
 */
#include "developer/testGoogleLogin.h"

REGISTER_COMPONENT(testGoogleLogin);

void testGoogleLogin::OnCreate() {
  OnTap(signInBtn_, GoogleSignInManager::SignIn);
  OnTap(signOutBtn_, GoogleSignInManager::SignOut);
  outcomes_ = GoogleSignInManager::AddSignResultEvent([](const GoogleAuthResult& result) {
    Console::Info(
        QStringLiteral("The Google sign-in: success:%1 message:%2")
            .arg(result.Success ? QStringLiteral("True") : QStringLiteral("False"), result.Message));
  });
}
