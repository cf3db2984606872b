#include "account/login/PopLoginAndRegister.h"

#include "account/login/LoginRules.h"
#include "account/login/PopForgetPassword.h"
#include "account/login/PopGuestUpGrade.h"
#include "account/login/PopLogin.h"
#include "account/login/PopRegister.h"
#include "account/login/PopThirdLogin.h"
#include "account/login/WelcomeRewards.h"
#include "app/tracking/UserTracking.h"
#include "core/common/LocalSettingData.h"
#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/FcmManager.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/RememberedLogin.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "engine/scene/BegunInput.h"
#include "engine/scene/TabOrder.h"
#include "engine/scene/TextFieldItem.h"
#include "services/account/AccountService.h"
#include "services/site/FCMService.h"
#include "shell/entry/PopupProcess.h"
#include "shell/popups/DialogManager.h"
#include "start/login/GuestAccount.h"

REGISTER_COMPONENT(PopLoginAndRegister);

void DialogManager::ShowPopLoginAndRegister(LoginOperation operation, Action afterLoginAction,
                                            Action closeAction) {
  if (operation == LoginOperation::Login && PopRegister::IsLeavingForBanner())
    operation = LoginOperation::Register;
  Show<PopLoginAndRegister>(PopLoginAndRegisterAssetsName, std::move(closeAction), operation,
                            std::move(afterLoginAction));
}

bool PlayerSession::IsPlayerLoggingIn() {
  const UIGlobal* const root = UIGlobal::Existing();
  const DialogManager* const dialogs = root ? root->FindUnit<DialogManager>() : nullptr;
  const SceneObject* const popup =
      dialogs ? dialogs->GetOpenDialogWnd(DialogManager::PopLoginAndRegisterAssetsName) : nullptr;
  const auto hub = popup ? popup->FindComponent<PopLoginAndRegister>() : nullptr;
  return hub && hub->IsInUse();
}

namespace {

constexpr int kCaptchaPollMilliseconds = 50;

// While the upgrade is open nobody tells a guest that his session has ended.
DialogManager::Action TellingOfLostSession(DialogManager::Action close) {
  return [close = std::move(close)] {
    close();
    if (PlayerInformation::Instance().IsLogin() || PreferenceData::IsNeverLogin()) return;
    UIGlobal::DialogManager().PlayerLoginErrorHandler(
        MessageLibrary::Localizer().GetString("401").value_or(QString()));
  };
}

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

// Since the last refusal: a server may begin to want a captcha, as after wrong passwords. The next tap waits
// for it, and the player can type meanwhile.
std::optional<Task<>> captchaSwitchReading;

void ReadCaptchaSwitchAnew() {
  captchaSwitchReading = Quietly(GetCaptchaConfigAsync);
}

// Goes with the captcha's callbacks: a popup that never opens, or is cleared away, calls neither.
struct CaptchaOutcome : Completion<CheckVerificationData> {
  ~CaptchaOutcome() {
    if (!IsDone()) PostToMain([open = Completion(*this)] { open.Set(); });
  }
};

Task<CheckVerificationData> AskForCaptcha(QString reason) {
  // One that was passed shows for a moment longer, and there is only one popup.
  while (UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopupVerificationUnitAssetsName))
    co_await Delay(kCaptchaPollMilliseconds);
  auto outcome = std::make_shared<CaptchaOutcome>();
  UIGlobal::DialogManager().ShowVerificationUnit(
      [outcome](const QString& id) { outcome->Set(CheckVerificationData{true, id}); },
      [outcome] { outcome->Set(); }, reason);
  // The popup alone holds on to it.
  const auto answered = std::exchange(outcome, nullptr)->GetTask();
  co_return co_await answered;
}

// The send gets the id of the passed captcha.
Task<SignUpOutcome> SignUpBehindCaptcha(std::function<Task<ApiReply<bool>>(const QString&)> send) {
  const CheckVerificationData verification = co_await PopLoginAndRegister::CheckVerification();
  if (!verification.IsSuccess) co_return SignUpOutcome();
  // The captcha has taken the caller's overlay away.
  const LoadingScope loading;
  co_return co_await PopLoginAndRegister::OutcomeOf(send(verification.Id), verification.Id);
}

bool IsIn(const ApiReply<LoginData>& reply) {
  return reply && reply->IsSuccess() && PlayerInformation::Instance().IsLogin();
}

// He has asked for a login, which he has: his profile comes sooner or later.
Task<> RefreshPlayer() {
  return Attempt("the profile after a login",
                 [] { return PlayerInformation::Instance().RefreshPlayerInfoData(); });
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
  if (type == Operations::GuestUpgrade) closeAction = TellingOfLostSession(std::move(closeAction));
  BindClose([this, close = std::move(closeAction)] {
    for (const LoginPage* page : pages_->Switched()) {
      if (page->Object()->IsActive() && !PlayerInformation::Instance().IsLogin()) page->KeepTyped();
    }
    close();
  });
  afterLoginAction_ = std::move(afterLoginAction);
  if (type != Operations::GuestUpgrade) {
    if (PlayerInformation::Instance().IsLogin()) return LeadOn();
    Listen(PlayerInformation::Instance().LoginStateChange, [this] { FollowOtherLogin(); });
  }
  const auto hub = std::static_pointer_cast<PopLoginAndRegister>(shared_from_this());
  for (LoginPage* page : pages_->Switched()) page->Join(hub);
  pages_->PopThirdLogin->Join(hub);
  Run(OpenAsync(type));
}

Task<> PopLoginAndRegister::OpenAsync(Operations type) {
  const LoadingScope loading;
  co_await GetCaptchaConfigAsync();
  if (!IsAlive()) co_return;
  isReady_.Set(true);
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
  NoteSending();
  pages_->PopThirdLogin->OpenGoogleLogin();
}

void PopLoginAndRegister::CloseAllPop() {
  for (LoginPage* page : pages_->Switched()) page->Object()->SetActive(false);
}

bool PopLoginAndRegister::IsInUse() const {
  return hasSent_ || std::ranges::any_of(TabOrder::FieldsIn(Object()), &TextFieldItem::IsTyped);
}

// Logins

Task<CheckVerificationData> PopLoginAndRegister::CheckVerification(const char* reasonKey) {
  if (const auto reading = std::exchange(captchaSwitchReading, {})) {
    // Else he could close the popup, and the captcha would come without it.
    const LoadingScope loading;
    co_await WaitAtMost(kAsidePatienceMilliseconds, *reading);
  }
  if (!LoginRules::Site().CaptchaSwitch) co_return CheckVerificationData{true, {}};
  co_return co_await AskForCaptcha(reasonKey ? TextOf(reasonKey) : QString());
}

Task<Ref<LoginData>> PopLoginAndRegister::NormalLogin(QString username, QString password,
                                                      bool isRegisterAfter, QString captchaId,
                                                      LoginFailed failed) {
  const LoadingScope loading;
  const auto ask = [=] { return AccountService::NormalLogin(username, password, {}, {}, captchaId); };
  auto reply = co_await ask();
  // The server may close the connection on which it has just made the account. A login is harmless to repeat,
  // unless it has used up its captcha.
  if (!reply && isRegisterAfter && captchaId.isEmpty()) reply = co_await ask();
  if (!IsIn(reply)) {
    failed(reply);
    if (reply) ReadCaptchaSwitchAnew();
    co_return nullptr;
  }
  PopupProcess::MakeDue({PlayEventType::RememberMultipleAccount, PlayEventType::ResetPassword});
  RememberedLogin::OfMember(username, password);
  // Also where the first login had failed, and he logs in by himself.
  const bool isNew = isRegisterAfter || PreferenceData::IsWelcomeBonusDue(username);
  Forget("the wheels' prizes",
         isNew ? WelcomeRewards::AfterRegisterLogin() : WelcomeRewards::AfterMemberLogin());
  co_await AfterLogin();
  co_return reply->Data;
}

Task<Ref<LoginData>> PopLoginAndRegister::GuestLogin() {
  NoteSending();
  const CheckVerificationData verification = co_await CheckVerification();
  if (!verification.IsSuccess) co_return nullptr;
  const LoadingScope loading;
  const bool isMissing = co_await GuestAccount::IsMissing();
  if (isMissing && RememberedLogin::IsUpgradeInDoubt()) co_return co_await LogInAsUpgraded(verification.Id);
  if (isMissing) {
    const auto registration = co_await GuestAccount::Register();
    // After a lost answer the login shows whether there is one.
    if (!registration.IsUnknown() && !DoneOrToast(registration, {})) co_return nullptr;
  }
  const auto reply = co_await LogInAsGuest(verification.Id);
  if (!reply) co_return nullptr;
  GuestAccount::WelcomeIfNew();
  PopupProcess::MakeDue({PlayEventType::ResetPassword});
  RememberedLogin::OfGuest();
  co_await AfterLogin();
  co_return reply;
}

// The guest has become a member without hearing of it. A new guest would have none of his money.
Task<Ref<LoginData>> PopLoginAndRegister::LogInAsUpgraded(QString captchaId) {
  const auto member = co_await RememberedLogin::Load();
  const SignUpData data{.Username = member.Username,
                        .Password = member.Passwords.empty() ? QString() : member.Passwords.front()};
  const LoginFailed failed = [=, this](const ApiReply<LoginData>& reply) {
    // He has been told, and may still choose a new guest.
    if (reply) RememberedLogin::OfGuest();
    OfferLogin(data, "SignUpAccountReady");
  };
  GuestAccount::TakeWelcomeAlong(data.Username);
  co_return co_await NormalLogin(data.Username, data.Password, true, captchaId, failed);
}

Task<bool> PopLoginAndRegister::ReturnAsGuest() {
  // The server may have ended it unnoticed.
  co_await RefreshPlayer();
  if (PlayerInformation::Instance().IsLogin()) co_return true;
  const CheckVerificationData verification = co_await CheckVerification("VerificationGuestAgain");
  if (!verification.IsSuccess) co_return false;
  const LoadingScope loading;
  const auto reply = co_await LogInAsGuest(verification.Id);
  if (reply) co_await RefreshPlayer();
  co_return bool(reply);
}

Task<Ref<LoginData>> PopLoginAndRegister::ThirdLogin(QString accessToken, QString tokenVendor,
                                                     QString captchaId, LoginFailed failed) {
  const LoadingScope loading;
  const auto reply = co_await AccountService::ThirdLogin(accessToken, tokenVendor, captchaId);
  if (!IsIn(reply)) {
    failed(reply);
    if (reply) ReadCaptchaSwitchAnew();
    co_return nullptr;
  }
  RememberedLogin::OfThirdParty(accessToken, tokenVendor);
  Forget("the wheels' prizes",
         WelcomeRewards::AfterRegisterLogin(PreferenceData::IsWelcomeBonusDue(PlayerSession::Name())));
  co_await RefreshPlayer();
  Finish();
  co_return reply->Data;
}

// None when it failed, which the player is told.
Task<Ref<LoginData>> PopLoginAndRegister::LogInAsGuest(QString captchaId) {
  ApiReply<LoginData> failure;
  for (const QString& password : GuestAccount::Passwords()) {
    const auto reply =
        co_await AccountService::NormalLogin(AccountService::GuestName(), password, {}, {}, captchaId);
    if (IsIn(reply)) {
      GuestAccount::KeepPassword(password);
      co_return reply->Data;
    }
    const bool isRefused = reply && !reply->IsSuccess();
    // The other password's refusal says less.
    if (!failure || !isRefused) failure = reply;
    if (!isRefused) break;
  }
  TellFailure(failure);
  if (failure) ReadCaptchaSwitchAnew();
  co_return nullptr;
}

void PopLoginAndRegister::TellFailure(const ApiReply<LoginData>& reply) {
  // A login is harmless to repeat, and a success that opens no session is none.
  if (!reply || reply->IsSuccess()) return UserNotices::ToastNoAnswer(true, {});
  UserNotices::ToastRefusal(reply->Message);
}

// The player is in: whatever fails from here on must not keep the popup open.
Task<> PopLoginAndRegister::AfterLogin() {
  Forget("registering for notifications", Attempt("registering for notifications", [] {
           return FCMService::DeviceFcmTokenRegisterRequest(FcmManager::Instance().FirebaseToken);
         }));
  Forget("the red dots after a login",
         Attempt("the red dots after a login", [] { return ActivityData::Instance().GetReddotInfoAsync(); }));
  co_await RefreshPlayer();
  Finish();
}

void PopLoginAndRegister::Finish() {
  UserTracking::Instance().UserLogin();
  LeadOn();
}

void PopLoginAndRegister::LeadOn() {
  if (const Action action = std::exchange(afterLoginAction_, {})) Guarded("the action after a login", action);
  Close();
}

// The automatic login may be slower than the player, who then has what he came for. Only who wants no more
// than to log in doesn't mean the device's guest.
void PopLoginAndRegister::FollowOtherLogin() {
  const PlayerInformation& player = PlayerInformation::Instance();
  if (!player.IsLogin() || IsInUse() || HasBegunInput(*Object())) return;
  if (afterLoginAction_ || !player.IsGuest()) LeadOn();
}

// New accounts

Task<SignUpOutcome> PopLoginAndRegister::OutcomeOf(Task<ApiReply<bool>> call, QString captchaId) {
  const auto answer = co_await AnswerOf("new credentials", call);
  if (!answer.IsUnknown()) {
    const bool isDone = DoneOrToast(answer, {});
    if (answer && !isDone) ReadCaptchaSwitchAnew();
    co_return SignUpOutcome{{isDone, captchaId}};
  }
  // The captcha may have been used up.
  co_return SignUpOutcome{co_await CheckVerification("VerificationNoAnswer"), true};
}

Task<Ref<LoginData>> PopLoginAndRegister::FirstLogin(SignUpData data, SignUpOutcome outcome,
                                                     bool isRegisterAfter) {
  if (!outcome.IsSuccess) {
    if (outcome.IsInDoubt) OfferLogin(data, "SignUpOutcomeUnknown");
    co_return nullptr;
  }
  const LoginFailed failed = [=, this](const ApiReply<LoginData>& reply) {
    if (outcome.IsInDoubt && reply) return UserNotices::Toast(TextOf("SignUpNotDone"));
    OfferLogin(data, outcome.IsInDoubt ? "SignUpOutcomeUnknown" : "SignUpAccountReady");
  };
  if (!data.AccessToken.isEmpty())
    co_return co_await ThirdLogin(data.AccessToken, data.TokenVendor, outcome.Id, failed);
  co_return co_await NormalLogin(data.Username, data.Password, isRegisterAfter, outcome.Id, failed);
}

void PopLoginAndRegister::OfferLogin(const SignUpData& data, const char* noticeKey) {
  // A guest may be one no longer.
  if (PlayerInformation::Instance().IsLogin())
    Forget("the profile after an upgrade", Attempt("the profile after an upgrade", RefreshBalance));
  if (IsAlive()) OpenPopupLogin(data.Username, data.Password);
  UserNotices::Toast(TextOf(noticeKey));
}

Task<SignUpOutcome> PopLoginAndRegister::Register(SignUpData data) {
  const SignUpOutcome outcome = co_await SignUpBehindCaptcha([data](const QString& captchaId) {
    const QString referrer = PreferenceData::ReferrerCode();
    return AccountService::Register(
        data.Username, data.Password, data.AccessToken, data.TokenVendor,
        referrer.isEmpty() ? QString() : referrer, LocalSettingData::Instance().AgentInfo.PromoCode,
        data.SmsVerificationCode, data.MailVerificationCode, data.RegistrationType, captchaId);
  });
  if (outcome.IsSuccess || outcome.IsInDoubt) PreferenceData::SetIsWelcomeBonusDue(data.Username, true);
  co_return outcome;
}

Task<SignUpOutcome> PopLoginAndRegister::GuestToFormal(SignUpData data) {
  const bool wasGuests = PreferenceData::IsGuestLogin();
  const QString name = PreferenceData::GetLoginUserName();
  const Task<QString> password = PreferenceData::GetLoginPassword();
  const SignUpOutcome outcome = co_await SignUpBehindCaptcha([data](const QString& captchaId) {
    RememberedLogin::OfUpgrade(data.Username, data.Password);
    return AccountService::GuestToFormal(data.Username, data.Password, data.SmsVerificationCode,
                                         data.MailVerificationCode, data.RegistrationType, {}, {}, captchaId);
  });
  if (outcome.IsSuccess || outcome.IsInDoubt) {
    GuestAccount::TakeWelcomeAlong(data.Username);
  } else if (PreferenceData::GetLoginUserName() == data.Username) {
    // None, a member for whom the guest stands in, or an earlier upgrade that may have gone through. The
    // password's store may be locked, so it is asked only where there is one.
    RememberedLogin::OfUpgrade(name, name.isEmpty() ? QString() : co_await password);
    PreferenceData::SetIsGuestLogin(wasGuests);
  }
  co_return outcome;
}
