/*
 * Runs the form that registering and upgrading a guest share, and leaves the sending to the
 * derived page's SignUp. The bound fields keep their texts in members, and CanSubmit and Submit
 * work from those. InitCaptcha lays the form out for the kind of account and the codes that the
 * site sends, so ResetForm ends with it and a switch between phone and mail runs it again. What a
 * closed form held outlives the page in a variable of its own, until the next opening takes it.
 */
#include "account/login/SignUpPage.h"

#include "account/login/LoginRules.h"
#include "services/PlayerSession.h"
#include "services/site/PublicConfig.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"

namespace {

// What the form held when it was closed. It is filled in again at the next opening, and then forgotten.
struct ClosedForm {
  SignUpPage::Filled Fields;
  // Taken when the form is kept, so that it can be told at the next opening whether that session
  // still lasts.
  PlayerSession::Ticket Session;
};
std::optional<ClosedForm> closedForm;

}  // namespace

void SignUpPage::OnCreate() {
  LoginPage::OnCreate();
  BindAccountField(*PhoneCodeObj, phoneText_);
  BindAccountField(*MailPhoneObj, mailPhoneText_);
  BindAccountField(*VCMailPhoneObj, receiverText_);
  BindPassword(*PasswordField, password_, [this] { ShowRules(); });
  BindPassword(*CheckPasswordField, checkPassword_, [this] { ShowRules(); });
  SubmitByEnter(*CaptchaObj);
  for (InputFieldButton* field : std::initializer_list<InputFieldButton*>{
           &*PhoneCodeObj, &*MailPhoneObj, &*PasswordField, &*CheckPasswordField})
    field->ActivateInputAction = field->EndInputAction = [this] { ShowRuleBubbles(); };
  BindToggle(RealPhoneNumberToggle, isRealPhoneNumber_);
  BindToggle(AgreeToggle, isAgreed_);
  BindLinks();
  MailPhoneObj->SwitchAction = [this] { InitCaptcha(); };
}

void SignUpPage::BindAccountField(InputFieldButton& field, QString& text) {
  BindField(field, text, [this, &text] {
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
    CloseButton->Click();
  });
}

void SignUpPage::ResetForm(bool offersMail) {
  // Set first, because IsMailAccount and AccountField read it, also within InitCaptcha below.
  offersMail_ = offersMail;
  PhoneCodeObj->Object()->SetActive(!offersMail);
  MailPhoneObj->Object()->SetActive(offersMail);
  PhoneCodeObj->SetState(true);
  PhoneCodeObj->InputField->SetText({});
  MailPhoneObj->InputField->SetText({});
  InitCaptcha();
}

// The order is that of the texts in Filled. WhatIsFilledIn writes and FillIn reads them by
// position, so index 3 is the code, and 4 and 5 are the passwords.
std::array<TextFieldItem*, 6> SignUpPage::Fields() const {
  return {PhoneCodeObj->InputField.Get(),   MailPhoneObj->InputField.Get(),
          VCMailPhoneObj->InputField.Get(), CaptchaObj->InputField.Get(),
          PasswordField->InputField.Get(),  CheckPasswordField->InputField.Get()};
}

SignUpPage::Filled SignUpPage::WhatIsFilledIn() const {
  Filled filled{IsMailAccount(), {}, phonecode_, isRealPhoneNumber_.Get(), isAgreed_.Get()};
  for (const TextFieldItem* field : Fields()) filled.Texts << field->Text();
  return filled;
}

void SignUpPage::FillIn(const Filled& filled) {
  // Comes before the texts, because SwitchAction runs InitCaptcha, which empties both passwords.
  if (IsMailAccount() != filled.IsByMail) MailPhoneObj->SwitchType(filled.IsByMail);
  qsizetype index = 0;
  for (TextFieldItem* field : Fields()) field->SetText(filled.Texts[index++]);
  // Set after the texts, so that the callbacks of the account fields can't overwrite it.
  phonecode_ = filled.Account;
  // The passwords can't be revealed, because whoever opens the form needn't be who has typed them.
  PasswordField->Eye->ShieldRemembered();
  CheckPasswordField->Eye->ShieldRemembered();
  isRealPhoneNumber_.Set(filled.IsRealPhoneNumber);
  isAgreed_.Set(filled.IsAgreed);
  SetSubmitButtonEnable();
}

void SignUpPage::KeepTyped() const {
  closedForm = ClosedForm{WhatIsFilledIn(), {}};
}

void SignUpPage::FillInWhatWasKept() {
  // The exchange empties the variable even if the session has changed, so an outdated form is
  // dropped and not kept for later.
  if (const auto closed = std::exchange(closedForm, {}); closed && closed->Session.IsCurrent())
    FillIn(closed->Fields);
}

void SignUpPage::InitCaptcha() {
  const PublicConfig& site = LoginRules::Site();
  isUseCaptcha_ = site.IsRegisterSendSms || site.IsRegisterSendMail;
  // A phone account gets its code by mail only if the site sends no SMS. On a site with mail codes
  // alone, isMailCode and needsReceiver are then both true, and the form asks for a mail address
  // as well. On a site with both kinds they are both false, and the SMS goes to the account's own
  // number.
  const bool isMailCode = site.IsRegisterSendMail && (IsMailAccount() || !site.IsRegisterSendSms);
  const bool needsReceiver = isUseCaptcha_ && isMailCode != IsMailAccount();

  PasswordField->InputField->SetText({});
  CheckPasswordField->InputField->SetText({});
  VCMailPhoneObj->SwitchType(isMailCode);
  VCMailPhoneObj->Object()->SetActive(needsReceiver);
  CaptchaObj->Object()->SetActive(isUseCaptcha_);
  RemindText->setVisible(isUseCaptcha_ && CustomerServiceController::HasPage());
  RealPhoneNumberToggle->setVisible(!IsMailAccount() || needsReceiver);
  CaptchaObj->SetData(CountryCode(), (needsReceiver ? *VCMailPhoneObj : AccountField()).InputField.Get(),
                      isMailCode ? mailCode_ : smsCode_, SmsCaptcha::SMS_WAIT_TIME);
  // Runs after the layout and before the rules, so that these already judge what has been filled
  // in.
  Prefill();
  ShowRules();
  ShowRuleBubbles();
  SetSubmitButtonEnable();
}

// Judges the account field's own text, because phonecode_ may hold the code receiver's.
bool SignUpPage::IsAccountRight() const {
  const QString account = AccountField().PhoneCode();
  return IsMailAccount() ? LoginRules::CheckSendMailCode(account) : LoginRules::CheckSendPhoneCode(account);
}

void SignUpPage::ShowRules() {
  using namespace LoginRules;
  RuleBubblePhone->SetText(IsMailAccount() ? MailCodeError(AccountField().PhoneCode()) : PhoneCodeError());
  RuleBubblePhone->SetState(IsAccountRight());
  RuleBubblePhoneFormat->Object()->SetActive(ShowsPhoneFormat());
  RuleBubblePhoneFormat->SetState(IsAccountRight() && CheckSendPhoneFormat(AccountField().PhoneCode()));
  RuleBubblePassword->SetState(CheckSendPassword(password_));
  // Two empty passwords are equal, but an empty repetition doesn't count as a fulfilled rule.
  CheckRuleBubblePassword->SetState(!checkPassword_.isEmpty() && checkPassword_ == password_);
}

// A field shows its rules while it is edited, and for as long as it breaks them.
void SignUpPage::ShowRuleBubbles() {
  // An edit also ends when the page is destroyed, and then its parts are gone.
  if (!RuleBubblePhoneObj) return;
  const auto show = [](InputFieldButton& field, const Part<QQuickItem>& bubble, bool isRight) {
    const bool isEditing = field.InputField->IsEditing();
    // An empty field isn't called wrong. With a password typed and its repetition still empty, the
    // repetition's bubble stays hidden until that field is edited.
    const bool isWrong = !isRight && !field.InputField->Text().isEmpty();
    bubble->setVisible(isEditing || isWrong);
    if (!isEditing) field.SetFirstFrameImageColor(isWrong ? "danger" : field.NotSelectKey);
  };
  const bool fitsPattern =
      !ShowsPhoneFormat() || LoginRules::CheckSendPhoneFormat(AccountField().PhoneCode());
  show(AccountField(), RuleBubblePhoneObj, IsAccountRight() && fitsPattern);
  show(*PasswordField, RuleBubblePasswordObj, LoginRules::CheckSendPassword(password_));
  show(*CheckPasswordField, CheckRuleBubblePasswordObj, checkPassword_ == password_);
}

bool SignUpPage::CanSubmit() const {
  return LoginRules::CheckCanSignUp(phonecode_, password_) && password_ == checkPassword_ &&
         isAgreed_.Get() && (IsMailAccount() || isRealPhoneNumber_.Get());
}

// Says nothing while the account or the passwords are wrong. If both confirmations are missing,
// only the notice about the agreement appears.
void SignUpPage::TellWhatIsMissing() const {
  if (!LoginRules::CheckCanSignUp(phonecode_, password_) || password_ != checkPassword_) return;
  if (!isAgreed_.Get()) return UserNotices::Toast(TextOf("NotAgreePrivacyPolicyError"));
  if (!IsMailAccount() && !isRealPhoneNumber_.Get())
    UserNotices::Toast(TextOf("NotRealPhoneNumberToggleError"));
}

Task<> SignUpPage::Submit() {
  const QString code = isUseCaptcha_ ? CaptchaObj->CaptchaText() : QStringLiteral("");
  // CanSubmit doesn't look at the code, so a missing one is caught here, before anything is sent.
  if (isUseCaptcha_ && code.isEmpty()) co_return UserNotices::Toast(TextOf("SmsCaptchaNullError"));

  SignUpData data{.Username = phonecode_, .Password = password_};
  (IsMailAccount() ? data.MailVerificationCode : data.SmsVerificationCode) = code;
  // Replaces the default of SignUpData, which stays "1" for a phone account.
  if (IsMailAccount()) data.RegistrationType = "2";
  const LoadingScope loading;
  co_await SignUp(data);
}
