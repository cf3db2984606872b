#include "account/login/PopLoginAndRegister.h"

#include "account/login/LoginRules.h"
#include "account/login/PopForgetPassword.h"
#include "account/login/PopGuestUpGrade.h"
#include "account/login/PopLogin.h"
#include "account/login/PopRegister.h"
#include "account/login/PopThirdLogin.h"
#include "account/login/WelcomeRewards.h"
#include "app/tracking/UserTracking.h"
#include "core/common/DeviceUtils.h"
#include "core/common/LocalSettingData.h"
#include "data/FcmManager.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "services/account/AccountService.h"
#include "services/site/FCMService.h"
#include "shell/entry/PopupProcess.h"
#include "shell/popups/DialogManager.h"

REGISTER_COMPONENT(PopLoginAndRegister);

void DialogManager::ShowPopLoginAndRegister(LoginOperation operation, Action afterLoginAction,
                                            Action closeAction) {
  Show<PopLoginAndRegister>(PopLoginAndRegisterAssetsName, std::move(closeAction), operation,
                            std::move(afterLoginAction));
}

namespace {

// After a failure the switch stays as it was.
Task<> GetCaptchaConfigAsync() {
  try {
    const auto reply = co_await AccountService::GetCaptchaConfigAsync();
    if (!reply || !reply->Data) co_return UserNotices::ToastRefusal(reply ? reply->Message : QString());
    if (const auto& site = LobbyGameListData::Instance().SiteData)
      site->CaptchaSwitch = reply->Data->IsCaptchaSwitch;
  } catch (...) {
    LogError("the captcha configuration", std::current_exception());
  }
}

// Goes with the captcha's callbacks: a popup that never opens, or is cleared away, calls neither.
struct CaptchaOutcome : Completion<CheckVerificationData> {
  ~CaptchaOutcome() {
    if (!IsDone()) PostToMain([open = Completion(*this)] { open.Set(); });
  }
};

Task<CheckVerificationData> AskForCaptcha() {
  const auto outcome = std::make_shared<CaptchaOutcome>();
  UIGlobal::DialogManager().ShowVerificationUnit(
      [outcome](const QString& id) { outcome->Set(CheckVerificationData{true, id}); },
      [outcome] { outcome->Set(); });
  return outcome->GetTask();
}

// The send gets the id of the passed captcha.
Task<CheckVerificationData> SignUpBehindCaptcha(SignUpData data,
                                                std::function<Task<ApiReply<bool>>(const QString&)> send) {
  CheckVerificationData outcome = co_await PopLoginAndRegister::CheckVerification();
  if (!outcome.IsSuccess) co_return outcome;
  // The captcha has taken the caller's overlay away.
  const LoadingScope loading;
  outcome.IsSuccess =
      co_await PopLoginAndRegister::AreSet(send(outcome.Id), data.Username, data.Password, outcome.Id);
  co_return outcome;
}

Task<Ref<LoginData>> LoginDataOf(Task<ApiReply<LoginData>> login) {
  const auto reply = co_await login;
  if (!UserNotices::Accepted(reply)) co_return nullptr;
  if (!reply->Data) UserNotices::ToastRefusal(reply->Message);
  co_return reply->Data;
}

// The next start prefers a stored sign-in, and one that outlived a lost session may be another player's.
void RememberLogin(const QString& username, const QString& password) {
  PreferenceData::SetLoginUserName(username);
  PreferenceData::SetLoginPassword(password);
  if (PreferenceData::GetThirdLoginType().isEmpty()) return;
  PreferenceData::SetThirdLoginType({});
  PreferenceData::SetThirdLoginToken({});
}

}  // namespace

struct PopLoginAndRegister::Pages {
  SceneComponent* Hub;
  Part<::PopLogin> PopLogin{Hub, "PopLogin"};
  Part<::PopRegister> PopRegister{Hub, "PopRegister"};
  Part<::PopForgetPassword> PopForgetPassword{Hub, "PopForgetPassword"};
  Part<::PopGuestUpGrade> PopGuestUpGrade{Hub, "PopGuestUpGrade"};
  Part<::PopThirdLogin> PopThirdLogin{Hub, "PopThirdLogin"};

  std::array<LoginPage*, 4> Switched() const {
    return {&*PopLogin, &*PopRegister, &*PopForgetPassword, &*PopGuestUpGrade};
  }
};

PopLoginAndRegister::PopLoginAndRegister() : pages_(new Pages{this}) {}
PopLoginAndRegister::~PopLoginAndRegister() = default;

// Opening and switching

void PopLoginAndRegister::SetData(Operations type, Action afterLoginAction, Action closeAction) {
  BindClose(std::move(closeAction));
  if (PlayerInformation::Instance().IsLogin() && type != Operations::GuestUpgrade) return Close();
  afterLoginAction_ = std::move(afterLoginAction);
  const auto hub = std::static_pointer_cast<PopLoginAndRegister>(shared_from_this());
  for (LoginPage* page : pages_->Switched()) page->Join(hub);
  pages_->PopThirdLogin->Join(hub);
  Run(OpenAsync(type));
}

Task<> PopLoginAndRegister::OpenAsync(Operations type) {
  const LoadingScope loading;
  co_await GetCaptchaConfigAsync();
  if (!IsAlive()) co_return;
  switch (type) {
    case Operations::Login:
      co_return OpenPopupLogin();
    case Operations::Register:
      co_return OpenPopupRegister();
    case Operations::ForgetPassword:
      co_return OpenPopForgetPassword();
    case Operations::GuestUpgrade:
      co_return OpenGuestUpgeade();
  }
}

void PopLoginAndRegister::OpenLoading() {
  isReady_.Set(false);
  opening_ = LoadingScope();
}

void PopLoginAndRegister::OpenFinish() {
  opening_.reset();
  isReady_.Set(true);
}

void PopLoginAndRegister::SwitchTo(LoginPage& page) {
  CloseAllPop();
  page.Object()->SetActive(true);
}

void PopLoginAndRegister::OpenPopupLogin(const QString& account, const QString& password) {
  SwitchTo(*pages_->PopLogin);
  Run(pages_->PopLogin->SetData(account, password));
}

void PopLoginAndRegister::OpenPopupRegister() {
  SwitchTo(*pages_->PopRegister);
  Run(pages_->PopRegister->SetData());
}

void PopLoginAndRegister::OpenPopForgetPassword() {
  SwitchTo(*pages_->PopForgetPassword);
  pages_->PopForgetPassword->SetData();
}

void PopLoginAndRegister::OpenGuestUpgeade() {
  SwitchTo(*pages_->PopGuestUpGrade);
  pages_->PopGuestUpGrade->SetData();
}

void PopLoginAndRegister::OpenGoogleLogin() {
  pages_->PopThirdLogin->OpenGoogleLogin();
}

void PopLoginAndRegister::CloseAllPop() {
  for (LoginPage* page : pages_->Switched()) page->Object()->SetActive(false);
}

// Logins

Task<CheckVerificationData> PopLoginAndRegister::CheckVerification() {
  if (!LoginRules::Site().CaptchaSwitch) co_return CheckVerificationData{true, {}};
  co_return co_await AskForCaptcha();
}

Task<Ref<LoginData>> PopLoginAndRegister::NormalLogin(QString username, QString password,
                                                      bool isRegisterAfter, QString captchaId) {
  const LoadingScope loading;
  const auto login = co_await LoginDataOf(AccountService::NormalLogin(username, password, {}, {}, captchaId));
  if (!login) co_return nullptr;
  PopupProcess::MakeDue({PlayEventType::RememberMultipleAccount, PlayEventType::ResetPassword});
  RememberLogin(username, password);
  AccountManager::UseAccount(username, password);
  if (isRegisterAfter) co_await WelcomeRewards::AfterRegisterLogin();
  co_await AfterLogin();
  co_return login;
}

Task<Ref<LoginData>> PopLoginAndRegister::GuestLogin() {
  const CheckVerificationData verification = co_await CheckVerification();
  if (!verification.IsSuccess) co_return nullptr;
  const LoadingScope loading;
  const auto login = co_await LoginDataOf(AccountService::NormalLogin(
      AccountService::GuestName(), DeviceUtils::GetPreferredDeviceIdRaw(), {}, {}, verification.Id));
  if (!login) co_return nullptr;
  PopupProcess::MakeDue({PlayEventType::ResetPassword});
  RememberLogin({}, {});
  co_await AfterLogin();
  co_return login;
}

Task<Ref<LoginData>> PopLoginAndRegister::ThirdLogin(QString accessToken, QString tokenVendor,
                                                     QString captchaId) {
  const LoadingScope loading;
  const auto login = co_await LoginDataOf(AccountService::ThirdLogin(accessToken, tokenVendor, captchaId));
  if (!login) co_return nullptr;
  PreferenceData::SetThirdLoginToken(accessToken);
  PreferenceData::SetThirdLoginType(tokenVendor);
  co_await WelcomeRewards::AfterRegisterLogin();
  co_await PlayerInformation::Instance().RefreshPlayerInfoData();
  Finish();
  co_return login;
}

// The player is in: whatever fails from here on must not keep the popup open.
Task<> PopLoginAndRegister::AfterLogin() {
  Forget("registering for notifications",
         FCMService::DeviceFcmTokenRegisterRequest(FcmManager::Instance().FirebaseToken));
  co_await PlayerInformation::Instance().RefreshPlayerInfoData();
  try {
    co_await ActivityData::Instance().GetReddotInfoAsync();
  } catch (...) {
    LogError("the red dots after a login", std::current_exception());
  }
  Finish();
}

void PopLoginAndRegister::Finish() {
  UserTracking::Instance().UserLogin();
  if (const Action action = std::exchange(afterLoginAction_, {})) Guarded("the action after a login", action);
  Close();
}

// New accounts

Task<bool> PopLoginAndRegister::AreSet(Task<ApiReply<bool>> call, QString username, QString password,
                                       QString captchaId) {
  ApiReply<bool> reply;
  try {
    reply = co_await call;
  } catch (...) {
    LogError("the answer to new credentials", std::current_exception());
  }
  if (reply) {
    if (!UserNotices::Accepted(reply)) co_return false;
    if (!reply->Data) UserNotices::ToastRefusal(reply->Message);
    co_return reply->Data;
  }
  const auto login = co_await AccountService::NormalLogin(username, password, {}, {}, captchaId);
  if (login && login->IsSuccess() && login->Data) co_return true;
  UserNotices::ToastRefusal({});
  co_return false;
}

Task<CheckVerificationData> PopLoginAndRegister::Register(SignUpData data) {
  return SignUpBehindCaptcha(data, [data](const QString& captchaId) {
    const QString referrer = PreferenceData::ReferrerCode();
    return AccountService::Register(
        data.Username, data.Password, data.AccessToken, data.TokenVendor,
        referrer.isEmpty() ? QString() : referrer, LocalSettingData::Instance().AgentInfo.PromoCode,
        data.SmsVerificationCode, data.MailVerificationCode, data.RegistrationType, captchaId);
  });
}

Task<CheckVerificationData> PopLoginAndRegister::GuestToFormal(SignUpData data) {
  return SignUpBehindCaptcha(data, [data](const QString& captchaId) {
    return AccountService::GuestToFormal(data.Username, data.Password, data.SmsVerificationCode,
                                         data.MailVerificationCode, data.RegistrationType, {}, {}, captchaId);
  });
}
