#pragma once

// The popup through which a player gets into an account. It shows one of its pages at a time, and carries out
// what they have in common: the captcha, the logins, the registration and the upgrade of a guest.

#include <optional>

#include "core/api/ApiResult.h"
#include "services/account/AccountModels.h"
#include "shell/OpenerTypes.h"
#include "ui/BasePopup.h"
#include "ui/loading/LoadingScope.h"

class LoginPage;

// What the player has filled in for a new account. Only one of the two verification codes is set.
struct SignUpData {
  QString Username;
  QString Password;
  QString AccessToken;
  QString TokenVendor;
  QString SmsVerificationCode;
  QString MailVerificationCode;
  QString RegistrationType = QStringLiteral("1");
};

// The outcome of a registration, an upgrade or a new password, with the captcha for the login that follows.
struct SignUpOutcome : CheckVerificationData {
  // No answer came, so only the login that follows shows whether the new credentials are valid.
  bool IsInDoubt = false;
};

class PopLoginAndRegister : public BasePopup {
 public:
  using Operations = LoginOperation;

  PopLoginAndRegister();
  ~PopLoginAndRegister() override;

  // Opens the popup on one of its pages. If the player is logged in and doesn't want the guest upgrade, it
  // runs afterLoginAction and closes at once.
  void SetData(Operations type, Action afterLoginAction, Action closeAction);

  // Show the loading overlay in place of a page while it fetches its first data, and then the page again.
  void OpenLoading();
  void OpenFinish();

  void OpenPopupLogin(const QString& account = {}, const QString& password = {});
  void OpenPopupRegister();
  void OpenPopForgetPassword();
  void OpenGuestUpgeade();
  // Starts a Google sign-in. The page that is open stays, unless the sign-in needs its own form.
  void OpenGoogleLogin();
  void CloseAllPop();

  // Whether the player has typed or sent something here.
  bool IsInUse() const;
  void NoteSending() { hasSent_ = true; }

  // Asks the player for a captcha, and passes at once on a site without captchas. Never fails. If he has to
  // solve a second one, `reasonKey` names the text that tells him why.
  static Task<CheckVerificationData> CheckVerification(const char* reasonKey = nullptr);

  // A login that succeeds runs afterLoginAction and closes the popup. One that fails returns null and calls
  // `failed`, which by default tells the player.
  using LoginFailed = std::function<void(const ApiReply<LoginData>& reply)>;
  Task<Ref<LoginData>> NormalLogin(QString username, QString password, bool isRegisterAfter,
                                   QString captchaId, LoginFailed failed = TellFailure);
  // Logs in the device's guest, whose account is made first if there is none.
  Task<Ref<LoginData>> GuestLogin();
  // Logs the device's guest in again if his session has ended, and leaves the page as it is. True when he is
  // logged in. Never makes an account.
  static Task<bool> ReturnAsGuest();
  Task<Ref<LoginData>> ThirdLogin(QString accessToken, QString tokenVendor, QString captchaId,
                                  LoginFailed failed = TellFailure);

  // Send a registration or a guest's upgrade, and tell the player of a refusal. FirstLogin takes the outcome.
  static Task<SignUpOutcome> Register(SignUpData data);
  static Task<SignUpOutcome> GuestToFormal(SignUpData data);
  static Task<SignUpOutcome> OutcomeOf(Task<ApiReply<bool>> call, QString captchaId);
  // Logs in with new credentials. If that fails although the account exists, or may exist, the login page
  // opens with them.
  Task<Ref<LoginData>> FirstLogin(SignUpData data, SignUpOutcome outcome, bool isRegisterAfter = true);

 protected:
  void OnDestroy() override { opening_.reset(); }

 private:
  struct Pages;

  Task<> OpenAsync(Operations type);
  void SwitchTo(LoginPage& page);
  static Task<Ref<LoginData>> LogInAsGuest(QString captchaId);
  Task<Ref<LoginData>> LogInAsUpgraded(QString captchaId);
  static void TellFailure(const ApiReply<LoginData>& reply);
  void OfferLogin(const SignUpData& data, const char* noticeKey);
  Task<> AfterLogin();
  void Finish();
  void LeadOn();
  void FollowOtherLogin();

  std::unique_ptr<Pages> pages_;
  Property<bool> isReady_{this, "ready"};
  std::optional<LoadingScope> opening_;
  Action afterLoginAction_;
  bool hasSent_ = false;
};
