/*
 * Runs the login form: fills it, judges what is typed, sends it and offers the remembered
 * accounts. The bindings keep the typed text in two strings, and the rule notices, the bubble and
 * the submit check read these rather than the fields. SetData opens the form in two steps, because
 * the remembered password may arrive after the rest. Submit asks the hub for the captcha first and
 * for the login after it. Code that has waited compares the strings again before it touches the
 * form, so that a late answer doesn't overwrite newer typing.
 */
#include "account/login/PopLogin.h"

#include "account/login/LoginRules.h"
#include "account/login/PopThirdLogin.h"
#include "account/login/WelcomeRewards.h"
#include "core/common/DeviceUtils.h"
#include "data/DataOrLog.h"
#include "data/PreferenceData.h"
#include "data/RememberedLogin.h"
#include "services/account/AccountService.h"
#include "services/site/PublicConfig.h"
#include "shell/entry/PopupProcess.h"
#include "shell/popups/CustomerServiceController.h"

REGISTER_COMPONENT(PopLogin);

namespace {

// Marks a wrong field. A right one has its own colour again, as this runs at the end of an edit.
void ShowError(InputFieldButton& field, QQuickItem& rule, bool isWrong) {
  if (isWrong) field.SetFirstFrameImageColor("danger");
  rule.setVisible(isWrong);
}

}  // namespace

void PopLogin::OnCreate() {
  // This has to run before LoginPage's handler, which closes the popup.
  OnTap(CloseButton, [this] {
    if (account_.isEmpty() && password_.isEmpty()) RememberedLogin::ForgetMember(shownAccount_);
  });
  LoginPage::OnCreate();
  OnTap(RegisterButton, [this] { Hub()->OpenPopupRegister(); });
  OnTap(ForgetPasswordButton, &PopLogin::ClickForgetPasswordButton);
  if (!LoginRules::Site().IsShowForgotPwd) CustomerServiceController::HideWithoutPage(*ForgetPasswordButton);
  OnTap(GoogleButton, [this] { Hub()->OpenGoogleLogin(); });
  OnTap(GuestLoginBtn, &PopLogin::ClickGuestLoginBtn);

  const auto hideBubble = [this] { AccountBubble->Hide(); };
  BindField(*PhoneCodeObj, account_, [this] {
    account_.isEmpty() ? Run(ShowMemorizeAccountBubble()) : AccountBubble->Hide();
    // While the player types, the notice can only vanish. It appears in EndInputAction, so a
    // half-typed account isn't marked.
    if (!IsAccountWrong()) AccountRuleObj->setVisible(false);
  });
  Listen(PhoneCodeObj->InputField->Submitted, [hideBubble](const QString&) { hideBubble(); });
  // Marks a login sent from the password field itself, but only if the form can be sent. Submit
  // takes the mark back.
  Listen(PasswordField->InputField->Submitted, [this](const QString&) { isSentByKey_ = CanSubmit(); });
  BindPassword(*PasswordField, password_, [this] {
    if (!IsPasswordWrong()) PasswordRuleObj->setVisible(false);
  });
  PhoneCodeObj->ActivateInputAction = [this] { Run(ShowMemorizeAccountBubble()); };
  PasswordField->ActivateInputAction = hideBubble;
  PhoneCodeObj->EndInputAction = [this] {
    // The "@" picks the message: "anna@" gets the one for mail addresses, "12345" the one for
    // phone numbers.
    AccountRule->SetText(account_.contains('@') ? LoginRules::MailCodeError(account_)
                                                : LoginRules::PhoneCodeError());
    ShowError(*PhoneCodeObj, *AccountRuleObj, IsAccountWrong());
  };
  PasswordField->EndInputAction = [this] { ShowError(*PasswordField, *PasswordRuleObj, IsPasswordWrong()); };
}

void PopLogin::KeepTyped() const {
  RememberedLogin::KeepTyped({account_, password_});
}

Task<> PopLogin::SetData(QString account, QString password) {
  PhoneCodeObj->SetState(false);
  // The form is emptied before the waits below, so that it doesn't show an earlier account
  // meanwhile.
  Fill({}, {});
  shownAccount_.clear();
  AccountBubble->Hide();
  Hub()->OpenLoading();
  if (const auto typed = RememberedLogin::WhatWasTyped(); typed && account.isEmpty())
    std::tie(account, password) = std::tie(typed->Account, typed->Password);
  // Asked for here but awaited only at the end, so the form can open without it.
  const Task<QString> remembered = PreferenceData::GetLoginPassword();
  // The banners and the other logins are loaded at the first opening only.
  if (!std::exchange(isInit_, true)) {
    const Task<> banners = GetLoginPopUpCttCarouselAsync("login");
    co_await ShowOtherLogins();
    co_await banners;
  }
  const QString rememberedAccount = PreferenceData::GetLoginUserName();
  // The remembered password is of use only with its own account.
  const bool isRemembered = account.isEmpty() || account == rememberedAccount;
  Fill(isRemembered ? rememberedAccount : account, password);
  // Takes the bound text and not the wanted one, because the field may have refused that.
  shownAccount_ = account_;
  // The password can't be revealed, because whoever sees the form needn't be who has typed it.
  PasswordField->Eye->ShieldRemembered();
  Hub()->OpenFinish();
  PlaceLanguageMenu();
  if (!isRemembered || !password.isEmpty()) co_return;

  // The remembered password may come late, because its store may have to be unlocked first.
  const QString rememberedPassword = co_await remembered;
  // The player may have typed during the wait. The password is filled in only beside its own
  // account and into an empty field.
  if (account_ != rememberedAccount || !password_.isEmpty()) co_return;
  PasswordField->SetInputText(rememberedPassword);
  PasswordField->Eye->ShieldRemembered();
}

Task<> PopLogin::ShowOtherLogins() {
  const auto guests = co_await DataOrLog("the guest switch", AccountService::IsShowGuestLoginAsync());
  // Without an answer from the server the guest login stays hidden.
  const bool offersGuest = guests && guests->showGuestLogin && DeviceUtils::KeepsEngineDeviceId();
  const bool offersGoogle = PopThirdLogin::IsOffered();
  GuestLoginBtn->setVisible(offersGuest);
  GoogleButton->setVisible(offersGoogle);
  OtherLoginArea->setVisible(offersGuest || offersGoogle);
}

void PopLogin::Fill(const QString& account, const QString& password) {
  // Each field is emptied first: if its checks refuse the new text, it must not keep that of another account.
  for (const auto& [field, text] : {std::pair<InputFieldButton*, QString>(&*PhoneCodeObj, account),
                                    std::pair(&*PasswordField, password)}) {
    field->InputField->SetText({});
    field->SetInputText(text);
  }
}

Task<> PopLogin::ShowMemorizeAccountBubble() {
  const QString account = account_;
  const auto list = co_await AccountManager::LoadAccounts();
  // The list is dropped if the player has left the field or changed the account while it was
  // loading.
  if (!PhoneCodeObj->InputField->IsEditing() || account != account_) co_return;
  const auto select = [this](const AccountManager::AccountInfo& chosen) {
    if (!chosen.Password.isEmpty()) AccountManager::UseAccount(chosen.Username, chosen.Password);
    Fill(chosen.Username, chosen.Password);
    PasswordField->Eye->ShieldRemembered();
  };
  const auto forget = [this](const AccountManager::AccountInfo& deleted) {
    RememberedLogin::ForgetMember(deleted.Username);
    // Upper and lower case count as the same: deleting "Anna" also empties a form that holds
    // "anna". Another account stays in the form.
    if (account_.compare(deleted.Username, Qt::CaseInsensitive) == 0) Fill({}, {});
  };
  AccountBubble->SetData(list, select, forget);
}

// An empty field isn't wrong, so it gets no mark. Whether the form can be sent is for CanSubmit to
// say.
bool PopLogin::IsAccountWrong() const {
  return !account_.isEmpty() && !LoginRules::CheckLoginName(account_);
}

bool PopLogin::IsPasswordWrong() const {
  return !password_.isEmpty() && !LoginRules::CheckSendPassword(password_);
}

bool PopLogin::CanSubmit() const {
  return LoginRules::CheckCanSubmitLogin(account_, password_);
}

Task<> PopLogin::Submit() {
  const auto hub = Hub();
  // Copies, so that the login uses what was sent even if the fields change during the captcha.
  const QString account = account_;
  const QString password = password_;
  const bool isByKey = std::exchange(isSentByKey_, false);
  const CheckVerificationData verification = co_await hub->CheckVerification();
  if (!verification.IsSuccess) co_return;
  // Holds the entry popups back, because the login bonus is shown before them.
  const auto greeting = PopupProcess::HoldBack();
  // The false says that no registration came just before, so the hub doesn't repeat a login that
  // got no reply.
  const auto login = co_await hub->NormalLogin(account, password, false, verification.Id);
  if (login) co_return Forget("the login bonus", WelcomeRewards::ShowLoginBonus());
  if (!isByKey) co_return;
  // After a failed login by key, the next typed character replaces the whole selected password.
  // After a tap the focus is left alone.
  PasswordField->InputField->Activate();
  PasswordField->InputField->selectAll();
}

void PopLogin::ClickForgetPasswordButton() {
  if (LoginRules::Site().IsShowForgotPwd) return Hub()->OpenPopForgetPassword();
  CustomerServiceController::OpenPopup(VersionSetup::Version.UseLanguage);
}

Task<> PopLogin::ClickGuestLoginBtn() {
  // The result isn't needed here, because the hub closes the popup itself after a success.
  co_await Hub()->GuestLogin();
}
