/*
 * Leads a Google sign-in either to a login or to a form for a new account. The sign-in's result
 * arrives as an event, and the server is then asked whether an account is linked to its token. A
 * linked account is logged in at once. Otherwise the form opens, and Submit registers the typed
 * phone number and password together with the token kept in accessToken_, then logs in.
 */
#include "account/login/PopThirdLogin.h"

#include "account/login/LoginRules.h"
#include "account/login/WelcomeRewards.h"
#include "app/tracking/UserTracking.h"
#include "services/account/AccountService.h"
#include "services/site/PublicConfig.h"
#include "shell/entry/PopupProcess.h"

REGISTER_COMPONENT(PopThirdLogin);

void PopThirdLogin::OnCreate() {
  LoginPage::OnCreate();
  BindField(*PhoneCodeObj, phonecode_);
  BindPassword(*PasswordField, password_);
}

bool PopThirdLogin::IsOffered() {
  return LoginRules::Site().GoogleLogin && GoogleSignInManager::Instance().HasPlatform();
}

void PopThirdLogin::OpenGoogleLogin() {
  Console::Warning("Open Google Login");
  if (!IsOffered()) return;
  // Subscribed before SignIn, so that a result that comes at once isn't missed. The callback
  // refers to this page, so OnDestroy ends the subscription.
  signResult_ = GoogleSignInManager::AddSignResultEvent(
      [this](const GoogleAuthResult& result) { OnGoogleSignInEvent(result); });
  GoogleSignInManager::SignIn();
}

void PopThirdLogin::OnGoogleSignInEvent(const GoogleAuthResult& result) {
  Console::Warning(QStringLiteral("*** OnGoogleSignInEvent: success:") + (result.Success ? "True" : "False"));
  if (result.Success) return Run(LogFailure(StartTokenToServerGoogleLogin(*result.User)));
  Console::Warning("b ResponseCallback:False ErrorMsg:" + result.Message);
  UserNotices::Toast(TextOf("PopThirdLoginFailed"));
}

Task<> PopThirdLogin::StartTokenToServerGoogleLogin(FirebaseUser user) {
  const auto hub = Hub();
  const LoadingScope loading;
  // Holds the entry popups back, because the login's bonuses are shown before them.
  const auto greeting = PopupProcess::HoldBack();
  accessToken_ = co_await user.TokenAsync();
  const auto isLinked = co_await AccountService::ThirdCheck(accessToken_, TokenVendor);
  // The page may have been destroyed during the two waits, and the steps below use its members.
  if (!IsAlive() || !UserNotices::Accepted(isLinked)) co_return;
  if (isLinked->Data) {
    if (co_await hub->ThirdLogin(accessToken_, TokenVendor, {}))
      Forget("the login bonus", WelcomeRewards::ShowLoginBonus());
    co_return;
  }
  // The page that is open closes first, because the popup shows one page at a time.
  hub->CloseAllPop();
  PhoneCodeObj->SetState(false);
  Object()->SetActive(true);
}

// The form has no repeated password, code or confirmations, so the account and the password decide
// alone.
bool PopThirdLogin::CanSubmit() const {
  return LoginRules::CheckCanSignUp(phonecode_, password_);
}

Task<> PopThirdLogin::Submit() {
  const auto hub = Hub();
  const SignUpData data{
      .Username = phonecode_, .Password = password_, .AccessToken = accessToken_, .TokenVendor = TokenVendor};
  const LoadingScope loading;
  const auto greeting = PopupProcess::HoldBack();
  co_await WelcomeRewards::LoginTaskRegisterWheelAutoSpinAsync();
  const SignUpOutcome registered = co_await hub->Register(data);
  const auto login = co_await hub->FirstLogin(data, registered);
  if (!login) co_return;
  UserTracking::Instance().UserRegistrationComplete();
  Forget("the welcome bonuses", WelcomeRewards::ShowRegisterAndLoginBonus(data.Username));
}
