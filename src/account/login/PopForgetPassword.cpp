/*
 * Resets a password with a code for a phone number or mail address. SetData picks the account
 * field and empties the form, changes of text update the marks and the submit button, and Submit
 * sends the request. A reset that succeeded leads either back to the login form or straight on to
 * a login, and the remembered login is updated on the way.
 */
#include "account/login/PopForgetPassword.h"

#include "account/login/LoginRules.h"
#include "data/RememberedLogin.h"
#include "services/account/AccountService.h"
#include "services/site/PublicConfig.h"
#include "shell/popups/CustomerServiceController.h"

REGISTER_COMPONENT(PopForgetPassword);

void PopForgetPassword::OnCreate() {
  LoginPage::OnCreate();
  for (InputFieldButton* field : std::initializer_list<InputFieldButton*>{
           &*PhoneCodeObj, &*MailPhoneObj, &*PasswordField, &*CheckPasswordField})
    field->IsSwitchFrameColor = false;
  const auto mark = [this] { ShowMarks(); };
  // Both account fields write to one value, so the checks needn't know which is shown.
  BindField(*PhoneCodeObj, accountNumber_, mark);
  BindField(*MailPhoneObj, accountNumber_, mark);
  BindPassword(*PasswordField, password_, mark);
  BindPassword(*CheckPasswordField, checkPassword_, mark);
  SubmitByEnter(*CaptchaObj);
  // The kind of code has to follow when this field switches between mail and phone.
  MailPhoneObj->SwitchAction = [this] { SetCaptcha(); };

  const auto askForHelp = [] { CustomerServiceController::OpenPopup(VersionSetup::Version.UseLanguage); };
  OnTap(UserEmailNoPhoneButton, askForHelp);
  OnTap(RemindBtn, askForHelp);
  CustomerServiceController::HideWithoutPage(*RemindBtn);
  OnTap(LoginButton, [this] { Hub()->OpenPopupLogin(); });
}

void PopForgetPassword::ShowMarks() {
  const auto mark = [](InputFieldButton& field, const QString& value, bool isRight) {
    field.SetFirstFrameImageColor(value.isEmpty() ? field.NotSelectKey : isRight ? "success" : "danger");
  };
  const bool isAccount = LoginRules::CheckSendAccount(accountNumber_);
  const bool isPassword = LoginRules::CheckSendPassword(password_);
  mark(*PhoneCodeObj, accountNumber_, isAccount);
  mark(*MailPhoneObj, accountNumber_, isAccount);
  AccountRule->SetText(IsByMail() ? LoginRules::MailCodeError(accountNumber_) : LoginRules::PhoneCodeError());
  AccountRule->Object()->SetActive(!accountNumber_.isEmpty() && !isAccount);
  mark(*PasswordField, password_, isPassword);
  // The repeat is right only beside a valid first password: abc123 and abc124 give danger, though
  // CanSubmit still lets them be sent.
  mark(*CheckPasswordField, checkPassword_, isPassword && checkPassword_ == password_);
}

void PopForgetPassword::SetData() {
  const PublicConfig& site = LoginRules::Site();
  // Mail needs both switches. With IsMail alone the phone field is shown, and a button to customer
  // service if that has a page.
  offersMail_ = site.IsMail && site.IsMailServer;
  PhoneCodeObj->Object()->SetActive(!offersMail_);
  MailPhoneObj->Object()->SetActive(offersMail_);
  UserEmailNoPhoneButton->setVisible(site.IsMail && !site.IsMailServer &&
                                     CustomerServiceController::HasPage());
  DescriptionText->SetTextKey(offersMail_ ? "PopForgetPasswordMailRemind" : "PopForgetPasswordRemind");
  for (const InputFieldButton* field : std::initializer_list<InputFieldButton*>{
           &*PhoneCodeObj, &*MailPhoneObj, &*PasswordField, &*CheckPasswordField})
    field->InputField->SetText({});
  // Comes after the choice of field, since the captcha is tied to the one in use.
  SetCaptcha();
  ShowMarks();
}

void PopForgetPassword::SetCaptcha() {
  using enum SmsCaptchaType;
  CaptchaObj->SetData(
      PhoneCodeObj->AreaCode(), (offersMail_ ? *MailPhoneObj : *PhoneCodeObj).InputField.Get(),
      IsByMail() ? Generally_MailVerifyCode : Generally_SmsVerifyCode, SmsCaptcha::SMS_WAIT_TIME);
}

// Doesn't compare the two passwords, because the server does.
bool PopForgetPassword::CanSubmit() const {
  return LoginRules::CheckCanSignUp(accountNumber_, password_) &&
         LoginRules::CheckSendPassword(checkPassword_);
}

Task<> PopForgetPassword::Submit() {
  const auto hub = Hub();
  // Copied, because the fields may change during the wait and the login has to use what was sent.
  const QString account = accountNumber_;
  const QString password = password_;
  const QString code = CaptchaObj->CaptchaText();
  // CanSubmit doesn't look at the code, so its absence is caught here.
  if (code.isEmpty()) co_return UserNotices::Toast(TextOf("SmsCaptchaNullError"));

  const LoadingScope loading;
  const auto reset = IsByMail() ? AccountService::MailResetPassword(password, checkPassword_)
                                : AccountService::ResetPassword(account, password, checkPassword_, code);
  const SignUpOutcome outcome = co_await PopLoginAndRegister::OutcomeOf(reset, {});
  const bool isReset = outcome.IsSuccess && !outcome.IsInDoubt;
  // In doubt, either password may be the valid one, so the new one isn't stored as changed.
  if (outcome.IsInDoubt) RememberedLogin::PutInDoubt(account, password);
  if (isReset) RememberedLogin::ChangePassword(account, password);
  if (isReset && LoginRules::Site().CaptchaSwitch) {
    UserNotices::ToastSuccess(TextOf("PopForgetPasswordSuccess"));
    co_return hub->OpenPopupLogin(account, password);
  }
  // Refusals and doubts come here as well as successes; the outcome tells them apart.
  co_await hub->FirstLogin({.Username = account, .Password = password}, outcome, false);
}
