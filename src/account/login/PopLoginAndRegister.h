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

// What a new account is made of. Only one of the codes is given.
struct SignUpData {
  QString Username;
  QString Password;
  QString AccessToken;
  QString TokenVendor;
  QString SmsVerificationCode;
  QString MailVerificationCode;
  QString RegistrationType = QStringLiteral("1");
};

// What came of new credentials that were sent to be set, with the captcha for the login that follows.
struct SignUpOutcome : CheckVerificationData {
  // No answer came: the login shows whether they were set.
  bool IsInDoubt = false;
};

class PopLoginAndRegister : public BasePopup {
 public:
  using Operations = LoginOperation;

  PopLoginAndRegister();
  ~PopLoginAndRegister() override;

  // A player who is logged in gets the guest upgrade, or is led on at once.
  void SetData(Operations type, Action afterLoginAction, Action closeAction);

  // While a page fetches its first data, the overlay stands in its place.
  void OpenLoading();
  void OpenFinish();

  void OpenPopupLogin(const QString& account = {}, const QString& password = {});
  void OpenPopupRegister();
  void OpenPopForgetPassword();
  void OpenGuestUpgeade();
  // The page that is open stays.
  void OpenGoogleLogin();
  void CloseAllPop();

  // Whether the player has typed or sent something here.
  bool IsInUse() const;
  void NoteSending() { hasSent_ = true; }

  // Passes at once on a site without captchas. Never fails.
  // A second one tells why it is needed.
  static Task<CheckVerificationData> CheckVerification(const char* reasonKey = nullptr);

  // A login that succeeds runs the after-login action and closes the popup. One that fails gives none; the
  // player is told, unless `failed` sees to it.
  using LoginFailed = std::function<void(const ApiReply<LoginData>& reply)>;
  Task<Ref<LoginData>> NormalLogin(QString username, QString password, bool isRegisterAfter,
                                   QString captchaId, LoginFailed failed = TellFailure);
  // Makes the device's guest account first where there is none.
  Task<Ref<LoginData>> GuestLogin();
  // Logs the device's guest in again if his session has ended, and leaves the page as it is. True when he is
  // in; never makes an account.
  static Task<bool> ReturnAsGuest();
  Task<Ref<LoginData>> ThirdLogin(QString accessToken, QString tokenVendor, QString captchaId,
                                  LoginFailed failed = TellFailure);

  // What kept them from being done is told. Both go on with the first login.
  static Task<SignUpOutcome> Register(SignUpData data);
  static Task<SignUpOutcome> GuestToFormal(SignUpData data);
  static Task<SignUpOutcome> OutcomeOf(Task<ApiReply<bool>> call, QString captchaId);
  // Where it fails though the account is there, or may be, the login page offers it again.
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
