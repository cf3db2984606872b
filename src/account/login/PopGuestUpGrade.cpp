#include "account/login/PopGuestUpGrade.h"

#include "account/LogoutQuestion.h"
#include "account/login/LoginRules.h"
#include "app/tracking/UserTracking.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "services/account/AccountService.h"
#include "services/site/PublicConfig.h"
#include "shell/popups/DialogManager.h"

REGISTER_COMPONENT(PopGuestUpGrade);

void PopGuestUpGrade::OnCreate() {
  SignUpPage::OnCreate();
  OnTap(LoginButton, &PopGuestUpGrade::ClickLoginButton);
}

Task<> PopGuestUpGrade::SetData() {
  const auto profile = PlayerInformation::Instance().PlayerData();
  const bool isPhoneVerified = profile && profile->IsValidPhone;
  isOfThisDevice_ = PlayerSession::Name() == AccountService::GuestName();
  ResetForm(LoginRules::Site().IsMail && !isPhoneVerified);
  // The account's field empties the form once more when it starts.
  co_await Delay(0);
  FillInWhatWasKept();
  // A number that was verified since the form was closed takes the place of what was typed. A code that went
  // to the typed one is of no use for it.
  const QString typed = phonecode_;
  if (isPhoneVerified) PhoneCodeObj->SetInputText(profile->Phone);
  const bool hasReceiver = VCMailPhoneObj->Object()->IsActive() && !VCMailPhoneObj->PhoneCode().isEmpty();
  if (phonecode_ != typed && !hasReceiver) CaptchaObj->InputField->SetText({});
  PhoneCodeObj->InputField->SetReadOnly(isPhoneVerified);
}

void PopGuestUpGrade::Prefill() {
  const auto profile = PlayerInformation::Instance().PlayerData();
  if (!profile) return;
  for (MailPhoneInputField* field : {&*MailPhoneObj, &*VCMailPhoneObj}) {
    if (field->Object()->IsActive())
      field->SetInputText(field->IsSelectMail() ? profile->Email : profile->Phone);
  }
}

bool PopGuestUpGrade::ShowsPhoneFormat() const {
  return !IsMailAccount() && VersionSetup::Version.UseLanguage != VersionInfo::Languages::Lang_pt_BR;
}

QString PopGuestUpGrade::CountryCode() const {
  return LobbyGameListData::Instance().AreaCode();
}

bool PopGuestUpGrade::CanSubmit() const {
  return SignUpPage::CanSubmit() &&
         (!ShowsPhoneFormat() || LoginRules::CheckSendPhoneFormat(AccountField().PhoneCode()));
}

Task<> PopGuestUpGrade::SignUp(SignUpData data) {
  const auto hub = Hub();
  if (isOfThisDevice_ && !co_await hub->ReturnAsGuest()) co_return;
  const SignUpOutcome upgraded = co_await hub->GuestToFormal(data);
  const auto login = co_await hub->FirstLogin(data, upgraded);
  if (!login) co_return;
  UserTracking::Instance().UserRegistrationComplete();
  UserNotices::ToastSuccess(TextOf("GuestToFormalSuccess"));
}

// Logs the guest out first, because the login page doesn't open for a player who is logged in.
void PopGuestUpGrade::ClickLoginButton() {
  LogoutQuestion::Ask(LogoutQuestion::Advice::None, [hub = std::weak_ptr(Hub())] {
    if (const auto upgrade = hub.lock()) upgrade->Close();
    UIGlobal::DialogManager().ShowPopLogin();
  });
}
