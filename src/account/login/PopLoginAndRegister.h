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

class PopLoginAndRegister : public BasePopup {
 public:
  using Operations = LoginOperation;

  PopLoginAndRegister();
  ~PopLoginAndRegister() override;

  // A player who is logged in gets the guest upgrade or nothing.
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

  // Passes at once on a site without captchas. Never fails.
  static Task<CheckVerificationData> CheckVerification();

  // A login that succeeds runs the after-login action and closes the popup. One that is refused says so and
  // gives none.
  Task<Ref<LoginData>> NormalLogin(QString username, QString password, bool isRegisterAfter,
                                   QString captchaId);
  Task<Ref<LoginData>> GuestLogin();
  Task<Ref<LoginData>> ThirdLogin(QString accessToken, QString tokenVendor, QString captchaId);

  // Whether the server has set these credentials. If not, the player is told. Where the answer is lost, a
  // login with them finds out.
  static Task<bool> AreSet(Task<ApiReply<bool>> call, QString username, QString password, QString captchaId);

  // Both give the captcha's id for the login that follows. What kept them from being done is told.
  static Task<CheckVerificationData> Register(SignUpData data);
  static Task<CheckVerificationData> GuestToFormal(SignUpData data);

 protected:
  void OnDestroy() override { opening_.reset(); }

 private:
  struct Pages;

  Task<> OpenAsync(Operations type);
  void SwitchTo(LoginPage& page);
  Task<> AfterLogin();
  void Finish();

  std::unique_ptr<Pages> pages_;
  Property<bool> isReady_{this, "ready"};
  std::optional<LoadingScope> opening_;
  Action afterLoginAction_;
};
