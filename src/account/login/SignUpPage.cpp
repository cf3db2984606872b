#include "account/login/SignUpPage.h"

#include "account/login/LoginRules.h"
#include "services/site/PublicConfig.h"
#include "shell/popups/DialogManager.h"

namespace {

void ShowWhileEditing(InputFieldButton& field, const Part<QQuickItem>& bubble) {
  field.ActivateInputAction = [&bubble] { bubble->setVisible(true); };
  field.EndInputAction = [&bubble] {
    if (bubble) bubble->setVisible(false);
  };
}

}  // namespace

void SignUpPage::OnCreate() {
  LoginPage::OnCreate();
  BindAccountField(*PhoneCodeObj, phoneText_);
  BindAccountField(*MailPhoneObj, mailPhoneText_);
  BindAccountField(*VCMailPhoneObj, receiverText_);
  BindField(*PasswordField, password_, LoginRules::CheckPassword, [this] { ShowRules(); });
  BindField(*CheckPasswordField, checkPassword_, LoginRules::CheckPassword, [this] { ShowRules(); });
  ShowWhileEditing(*PhoneCodeObj, RuleBubblePhoneObj);
  ShowWhileEditing(*MailPhoneObj, RuleBubblePhoneObj);
  ShowWhileEditing(*PasswordField, RuleBubblePasswordObj);
  ShowWhileEditing(*CheckPasswordField, CheckRuleBubblePasswordObj);
  BindToggle(RealPhoneNumberToggle, isRealPhoneNumber_);
  BindToggle(AgreeToggle, isAgreed_);
  BindLinks();
  MailPhoneObj->SwitchAction = [this] { InitCaptcha(); };
}

void SignUpPage::BindAccountField(InputFieldButton& field, QString& text) {
  const auto mayStand = [this](const QString& typed) {
    return !IsMailAccount() || LoginRules::CheckMailCode(typed);
  };
  BindField(field, text, mayStand, [this, &text] {
    phonecode_ = text;
    ShowRules();
  });
}

void SignUpPage::BindToggle(const Part<ButtonItem>& toggle, const Property<bool>& isOn) {
  OnTap(toggle, [this, &isOn] {
    isOn.Set(!isOn.Get());
    SetSubmitButtonEnable();
  });
}

void SignUpPage::BindLinks() {
  AgreeText->SetText(TextOf("PopRegisterAgree", {{"PrivacyPolicy", TextOf("PrivacyPolicyHeaderTitle")},
                                                 {"TermsOfUse", TextOf("TermsOfUseHeaderTitle")}}));
  Listen(AgreeText->OnHrefClick, [](const QString& code) {
    if (code == "PrivacyPolicy") UIGlobal::DialogManager().ShowPrivacyPolicy();
    if (code == "TermsOfUse") UIGlobal::DialogManager().ShowTermsOfUse();
  });
  Listen(RemindText->OnHrefClick, [this](const QString& code) {
    if (code != "CustomerService") return;
    UIGlobal::DialogManager().ShowCustomerService();
    Close();
  });
}

void SignUpPage::ResetForm(bool offersMail) {
  offersMail_ = offersMail;
  PhoneCodeObj->Object()->SetActive(!offersMail);
  MailPhoneObj->Object()->SetActive(offersMail);
  PhoneCodeObj->SetState(true);
  PhoneCodeObj->InputField->SetText({});
  MailPhoneObj->InputField->SetText({});
  InitCaptcha();
}

void SignUpPage::InitCaptcha() {
  const PublicConfig& site = LoginRules::Site();
  isUseCaptcha_ = site.IsRegisterSendSms || site.IsRegisterSendMail;
  const bool isMailCode = site.IsRegisterSendMail && (IsMailAccount() || !site.IsRegisterSendSms);
  const bool needsReceiver = isUseCaptcha_ && isMailCode != IsMailAccount();

  PasswordField->InputField->SetText({});
  CheckPasswordField->InputField->SetText({});
  VCMailPhoneObj->SwitchType(isMailCode);
  VCMailPhoneObj->Object()->SetActive(needsReceiver);
  CaptchaObj->Object()->SetActive(isUseCaptcha_);
  RemindText->setVisible(isUseCaptcha_);
  RealPhoneNumberToggle->setVisible(!IsMailAccount() || needsReceiver);
  CaptchaObj->SetData(PhoneCodeObj->AreaCode(),
                      (needsReceiver ? *VCMailPhoneObj : AccountField()).InputField.Get(),
                      isMailCode ? mailCode_ : smsCode_, SMS_WAIT_TIME);
  Prefill();
  ShowRules();
  SetSubmitButtonEnable();
}

void SignUpPage::ShowRules() {
  using namespace LoginRules;
  const QString account = AccountField().PhoneCode();
  RuleBubblePhone->SetText(IsMailAccount() ? TextOf("EmailAddressError") : PhoneCodeError());
  RuleBubblePhone->SetState(IsMailAccount() ? CheckSendMailCode(account) : CheckSendPhoneCode(account));
  RuleBubblePhoneFormat->Object()->SetActive(ShowsPhoneFormat());
  RuleBubblePhoneFormat->SetState(!account.isEmpty() && CheckSendPhoneFormat(account));
  RuleBubblePassword->SetState(CheckSendPassword(password_));
  CheckRuleBubblePassword->SetState(!checkPassword_.isEmpty() && checkPassword_ == password_);
}

bool SignUpPage::CanSubmit() const {
  return LoginRules::CheckCanSubmitLogin(phonecode_, password_) && password_ == checkPassword_ &&
         isAgreed_.Get() && (IsMailAccount() || isRealPhoneNumber_.Get());
}

void SignUpPage::TellWhatIsMissing() const {
  if (!LoginRules::CheckCanSubmitLogin(phonecode_, password_) || password_ != checkPassword_) return;
  if (!isAgreed_.Get()) return UserNotices::Toast(TextOf("NotAgreePrivacyPolicyError"));
  if (!IsMailAccount() && !isRealPhoneNumber_.Get())
    UserNotices::Toast(TextOf("NotRealPhoneNumberToggleError"));
}

Task<> SignUpPage::Submit() {
  const QString code = isUseCaptcha_ ? CaptchaObj->CaptchaText() : QStringLiteral("");
  if (isUseCaptcha_ && code.isEmpty()) co_return UserNotices::Toast(TextOf("SmsCaptchaNullError"));

  SignUpData data{.Username = phonecode_, .Password = password_};
  (IsMailAccount() ? data.MailVerificationCode : data.SmsVerificationCode) = code;
  if (IsMailAccount()) data.RegistrationType = "2";
  const LoadingScope loading;
  co_await SignUp(data);
}
