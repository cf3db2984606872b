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
  // A visitor who closes the popup isn't greeted by it right after that.
  PopupProcess::EndTurn(PlayEventType::PopLogin);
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

// Wraps the close action of the guest upgrade: it then also tells a guest that his session has ended, which
// nobody does while the upgrade is open.
DialogManager::Action TellingOfLostSession(DialogManager::Action close) {
  return [close = std::move(close)] {
    close();
    if (PlayerInformation::Instance().IsLogin() || PreferenceData::IsNeverLogin()) return;
    UIGlobal::DialogManager().PlayerLoginErrorHandler(
        MessageLibrary::Localizer().GetString("401").value_or(QString()));
  };
}

// Asks the server whether the site wants captchas. After a failure the switch stays as it was.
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

// The reading of the captcha switch that began with the last refusal: a server may want a captcha after wrong
// passwords. The player can type meanwhile; his next tap waits for it.
std::optional<Task<>> captchaSwitchReading;

void ReadCaptchaSwitchAnew() {
  captchaSwitchReading = Quietly(GetCaptchaConfigAsync);
}

// The captcha popup's callbacks keep this alive. A popup that never opens, or is cleared away, calls neither
// of them: their end then counts as a captcha that wasn't passed.
struct CaptchaOutcome : Completion<CheckVerificationData> {
  ~CaptchaOutcome() {
    if (!IsDone()) PostToMain([open = Completion(*this)] { open.Set(); });
  }
};

Task<CheckVerificationData> AskForCaptcha(QString reason) {
  // Only one captcha popup can be open, and one that was passed stays for a moment longer.
  while (UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopupVerificationUnitAssetsName))
    co_await Delay(kCaptchaPollMilliseconds);
  auto outcome = std::make_shared<CaptchaOutcome>();
  UIGlobal::DialogManager().ShowVerificationUnit(
      [outcome](const QString& id) { outcome->Set(CheckVerificationData{true, id}); },
      [outcome] { outcome->Set(); }, reason);
  // From here on only the popup's callbacks keep the outcome alive.
  const auto answered = std::exchange(outcome, nullptr)->GetTask();
  co_return co_await answered;
}

// Lets the player pass a captcha, and then sends his new credentials with its id.
Task<SignUpOutcome> SignUpBehindCaptcha(std::function<Task<ApiReply<bool>>(const QString&)> send) {
  const CheckVerificationData verification = co_await PopLoginAndRegister::CheckVerification();
  if (!verification.IsSuccess) co_return SignUpOutcome();
  // The captcha popup has taken the caller's loading overlay away.
  const LoadingScope loading;
  co_return co_await PopLoginAndRegister::OutcomeOf(send(verification.Id), verification.Id);
}

bool IsIn(const ApiReply<LoginData>& reply) {
  return reply && reply->IsSuccess() && PlayerInformation::Instance().IsLogin();
}

// Fetches the profile after a login. A failure is only logged, because the player is logged in all the same.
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
  const bool isGuests = type == Operations::GuestUpgrade;
  if (isGuests) closeAction = TellingOfLostSession(std::move(closeAction));
  BindClose([this, isGuests, session = PlayerSession::Ticket(), close = std::move(closeAction)] {
    // A refused request begins a visitor's session anew, and he is still the same.
    const bool isStillHis = isGuests ? session.IsCurrent() : !PlayerInformation::Instance().IsLogin();
    for (const LoginPage* page : pages_->Switched()) {
      if (page->Object()->IsActive() && isStillHis) page->KeepTyped();
    }
    close();
  });
  afterLoginAction_ = std::move(afterLoginAction);
  if (!isGuests) {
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
  Run(pages_->PopGuestUpGrade->SetData());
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
    // The overlay keeps the player from closing the popup, or the captcha would appear without it.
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
  // The server may close the connection on which it has just made the account, so a login without a reply is
  // repeated. With a captcha it isn't, because the first try may have used that up.
  if (!reply && isRegisterAfter && captchaId.isEmpty()) reply = co_await ask();
  if (!IsIn(reply)) {
    failed(reply);
    if (reply) ReadCaptchaSwitchAnew();
    co_return nullptr;
  }
  PopupProcess::MakeDue({PlayEventType::RememberMultipleAccount, PlayEventType::ResetPassword});
  // An account is still new if its first login failed and the player has now logged in by himself.
  const bool isUpgraded =
      RememberedLogin::IsUpgradeInDoubt() && PreferenceData::GetLoginUserName() == username;
  const bool isNew = isRegisterAfter || isUpgraded || PreferenceData::IsWelcomeBonusDue(username);
  RememberedLogin::OfMember(username, password);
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
    // If the answer was lost, the login shows whether there is an account.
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

// Logs in as the member that the guest has become, by an upgrade whose answer was lost. A new guest account
// would have none of his money.
Task<Ref<LoginData>> PopLoginAndRegister::LogInAsUpgraded(QString captchaId) {
  const auto member = co_await RememberedLogin::Load();
  const SignUpData data{.Username = member.Username,
                        .Password = member.Passwords.empty() ? QString() : member.Passwords.front()};
  const LoginFailed failed = [=, this](const ApiReply<LoginData>& reply) {
    // After this refusal the player's next tap on the guest login makes a new guest account.
    if (AccountService::RefusesCredentials(reply)) RememberedLogin::OfGuest();
    OfferLogin(data, "SignUpAccountReady");
  };
  GuestAccount::TakeWelcomeAlong(data.Username);
  co_return co_await NormalLogin(data.Username, data.Password, true, captchaId, failed);
}

Task<bool> PopLoginAndRegister::ReturnAsGuest() {
  // The server may have ended the session unnoticed. Reading the profile shows it.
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

// Tries the guest account's possible passwords. Null when none opens it, of which the player has been told.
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
    // The refusal of the first password is told, because that of the second says less.
    if (!failure || !isRefused) failure = reply;
    if (!isRefused) break;
  }
  TellFailure(failure);
  if (failure) ReadCaptchaSwitchAnew();
  co_return nullptr;
}

void PopLoginAndRegister::TellFailure(const ApiReply<LoginData>& reply) {
  // A success that opens no session counts as no answer. The player may simply try again.
  if (!reply || reply->IsSuccess()) return UserNotices::ToastNoAnswer(true, {});
  UserNotices::ToastRefusal(reply->Message);
}

// The player is logged in: whatever fails from here on must not keep the popup open.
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

// Closes the popup when the automatic login succeeds after it has opened, unless the player has begun to use
// it. If he only wanted to log in, the device's guest isn't what he meant, and the popup stays.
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
  // The login that follows needs a second captcha, because the first may have been used up.
  co_return SignUpOutcome{co_await CheckVerification("VerificationNoAnswer"), true};
}

Task<Ref<LoginData>> PopLoginAndRegister::FirstLogin(SignUpData data, SignUpOutcome outcome,
                                                     bool isRegisterAfter) {
  if (!outcome.IsSuccess) {
    if (outcome.IsInDoubt) OfferLogin(data, "SignUpOutcomeUnknown");
    co_return nullptr;
  }
  const LoginFailed failed = [=, this](const ApiReply<LoginData>& reply) {
    if (outcome.IsInDoubt && AccountService::RefusesCredentials(reply))
      return UserNotices::Toast(TextOf("SignUpNotDone"));
    OfferLogin(data, outcome.IsInDoubt ? "SignUpOutcomeUnknown" : "SignUpAccountReady");
  };
  if (!data.AccessToken.isEmpty())
    co_return co_await ThirdLogin(data.AccessToken, data.TokenVendor, outcome.Id, failed);
  co_return co_await NormalLogin(data.Username, data.Password, isRegisterAfter, outcome.Id, failed);
}

void PopLoginAndRegister::OfferLogin(const SignUpData& data, const char* noticeKey) {
  // The guest may have become a member, which a fresh profile shows.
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
    // Restores the login that was remembered before: none, a member's, or that of an earlier upgrade that may
    // have gone through. Only with a name is the password awaited, because its store may be locked.
    RememberedLogin::OfUpgrade(name, name.isEmpty() ? QString() : co_await password);
    PreferenceData::SetIsGuestLogin(wasGuests);
  }
  co_return outcome;
}
