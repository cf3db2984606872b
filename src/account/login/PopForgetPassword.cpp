#include "account/login/PopForgetPassword.h"

#include "account/login/LoginRules.h"
#include "services/account/AccountService.h"
#include "services/site/PublicConfig.h"
#include "shell/popups/CustomerServiceController.h"

REGISTER_COMPONENT(PopForgetPassword);

void PopForgetPassword::OnCreate() {
  using namespace LoginRules;
  LoginPage::OnCreate();
  BindMarkedField(*PhoneCodeObj, accountNumber_, CheckPhoneMailCode, CheckSendAccount);
  BindMarkedField(*MailPhoneObj, accountNumber_, CheckPhoneMailCode, CheckSendAccount);
  BindMarkedField(*PasswordField, password_, CheckPassword, CheckSendPassword);
  BindMarkedField(*CheckPasswordField, checkPassword_, CheckPassword, CheckSendPassword);
  MailPhoneObj->SwitchAction = [this] { SetCaptcha(); };

  const auto askForHelp = [] { CustomerServiceController::OpenPopup(VersionSetup::Version.UseLanguage); };
  OnTap(UserEmailNoPhoneButton, askForHelp);
  OnTap(RemindBtn, askForHelp);
  OnTap(LoginButton, [this] { Hub()->OpenPopupLogin(); });
}

void PopForgetPassword::BindMarkedField(InputFieldButton& field, QString& value,
                                        bool (*mayStand)(const QString&), bool (*isRight)(const QString&)) {
  field.IsSwitchFrameColor = false;
  BindField(field, value, mayStand, [&field, &value, isRight] {
    field.SetFirstFrameImageColor(value.isEmpty()  ? field.NotSelectKey
                                  : isRight(value) ? "success"
                                                   : "danger");
  });
}

void PopForgetPassword::SetData() {
  const PublicConfig& site = LoginRules::Site();
  offersMail_ = site.IsMail && site.IsMailServer;
  PhoneCodeObj->Object()->SetActive(!offersMail_);
  MailPhoneObj->Object()->SetActive(offersMail_);
  UserEmailNoPhoneButton->setVisible(site.IsMail && !site.IsMailServer);
  DescriptionText->SetTextKey(offersMail_ ? "PopForgetPasswordMailRemind" : "PopForgetPasswordRemind");
  for (const InputFieldButton* field : std::initializer_list<InputFieldButton*>{
           &*PhoneCodeObj, &*MailPhoneObj, &*PasswordField, &*CheckPasswordField})
    field->InputField->SetText({});
  SetCaptcha();
}

void PopForgetPassword::SetCaptcha() {
  using enum SmsCaptchaType;
  CaptchaObj->SetData(PhoneCodeObj->AreaCode(),
                      (offersMail_ ? *MailPhoneObj : *PhoneCodeObj).InputField.Get(),
                      IsByMail() ? Generally_MailVerifyCode : Generally_SmsVerifyCode, SMS_WAIT_TIME);
}

// Whether the two passwords are equal is the server's to say.
bool PopForgetPassword::CanSubmit() const {
  return LoginRules::CheckCanSubmitLogin(accountNumber_, password_) &&
         LoginRules::CheckSendPassword(checkPassword_);
}

Task<> PopForgetPassword::Submit() {
  const auto hub = Hub();
  const QString account = accountNumber_;
  const QString password = password_;
  const QString code = CaptchaObj->CaptchaText();
  if (code.isEmpty()) co_return UserNotices::Toast(TextOf("SmsCaptchaNullError"));

  const LoadingScope loading;
  const auto reset = IsByMail() ? AccountService::MailResetPassword(password, checkPassword_)
                                : AccountService::ResetPassword(account, password, checkPassword_, code);
  const auto reply = co_await reset;
  if (!IsDone(reply)) co_return;
  if (LoginRules::Site().CaptchaSwitch) {
    UserNotices::Toast(TextOf("PopForgetPasswordSuccess"));
    co_return hub->OpenPopupLogin();
  }
  co_await hub->NormalLogin(account, password, false, {});
}
