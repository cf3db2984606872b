/*
 * Runs the register page, from laying out its form to greeting the player who has registered.
 * SetData prepares the form for an opening, and SignUpPage checks the input before it hands it to
 * SignUp. There the register wheel gets its turn, the registration is sent and the first login
 * made, in that order. The bonuses follow only if that login succeeds.
 */
#include "account/login/PopRegister.h"

#include "account/login/LoginRules.h"
#include "account/login/PopThirdLogin.h"
#include "account/login/WelcomeRewards.h"
#include "app/tracking/UserTracking.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/site/PublicConfig.h"
#include "shell/entry/PopupProcess.h"

REGISTER_COMPONENT(PopRegister);

namespace {

bool isLeavingForBanner = false;

Task<> SwitchAutoAllocationOn() {
  try {
    co_await ActivityService::EditAutoAllocationAsync(true, true);
  } catch (...) {
    LogError("switching the automatic allocation on", std::current_exception());
  }
}

}  // namespace

bool PopRegister::IsLeavingForBanner() {
  return isLeavingForBanner;
}

void PopRegister::LeaveForBanner() {
  // The flag is up while SignUpPage::LeaveForBanner runs. The posted call takes it down again, so
  // that a later request for a login isn't taken for the banner's.
  isLeavingForBanner = true;
  PostToMain([] { isLeavingForBanner = false; });
  SignUpPage::LeaveForBanner();
}

void PopRegister::OnCreate() {
  SignUpPage::OnCreate();
  OnTap(LoginButton, &PopRegister::ClickLoginButton);
  OnTap(GoogleButton, [this] { Hub()->OpenGoogleLogin(); });
}

Task<> PopRegister::SetData() {
  GoogleButton->setVisible(PopThirdLogin::IsOffered());
  ResetForm(LoginRules::Site().IsMail);
  Run(ShowBonus());
  // Only the first opening fetches the banners. The flag is set before the wait, so an opening
  // during the fetch doesn't start a second one.
  if (!std::exchange(isInit_, true)) {
    Hub()->OpenLoading();
    co_await GetLoginPopUpCttCarouselAsync("register");
    Hub()->OpenFinish();
  }
  // Has to follow ResetForm, which would empty the fields again.
  FillInWhatWasKept();
  PlaceLanguageMenu();
}

Task<> PopRegister::ShowBonus() {
  const QString bonus = co_await WelcomeRewards::PromisedBonus();
  AddBonusText->SetText(bonus);
}

Task<> PopRegister::SignUp(SignUpData data) {
  // After the first wait only the popup and the copied data are used, not the page's members.
  const auto hub = Hub();
  co_await WelcomeRewards::LoginTaskRegisterWheelAutoSpinAsync();
  const SignUpOutcome registered = co_await hub->Register(data);
  // Holds the entry popups back, because the welcome bonuses are shown before them.
  const auto greeting = PopupProcess::HoldBack();
  const auto login = co_await hub->FirstLogin(data, registered);
  if (!login) co_return;
  Forget("a new player's allocation", SwitchAutoAllocationOn());
  UserTracking::Instance().UserRegistrationComplete();
  Forget("the welcome bonuses", WelcomeRewards::ShowRegisterAndLoginBonus(data.Username));
}

// Takes the typed phone number and password along to the login page, for a player who finds that he has an
// account already.
void PopRegister::ClickLoginButton() {
  const QString phone = AccountField().PhoneCode();
  // A mail account, or a phone number that fails the check, takes neither account nor password
  // along.
  if (IsMailAccount() || !SmsCaptcha::CheckPhoneCode(phone)) return Hub()->OpenPopupLogin();
  Hub()->OpenPopupLogin(phone, password_);
}
