/*
 * Takes a phone number and a code, has PhoneProof check them, then asks for the reward and closes.
 * Phonecode mirrors the number field; OnPhoneCodeChanged updates it and resets the code field and
 * the submit button along with it. BackAction separates giving up from success: ClickCloseBtn runs
 * it, while ClickSubmitBtn clears it once the phone is proved.
 */
#include "account/phone_verification/PopupPhoneVerification.h"

#include "account/PhoneProof.h"
#include "account/login/LoginRules.h"
#include "data/PlayerInformation.h"
#include "services/PlayerSession.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

namespace {

constexpr int kShortestNumber = 9;
constexpr int kLongestNumber = 12;
constexpr int kLongestTakaNumber = 10;

}  // namespace

REGISTER_COMPONENT(PopupPhoneVerification);

void DialogManager::ShowPopupPhoneVerification(SmsCaptchaType captchaType, Action backAction,
                                               Action closeAction) {
  Show<PopupPhoneVerification>(PopupPhoneVerificationAssetsName, std::move(closeAction), captchaType,
                               std::move(backAction));
}

// Checks the form and only the upper length: 10 digits where the currency sign is ৳, else 12.
// CheckSendPhoneCode adds the minimum of 9. A number of 8 digits that fits the format therefore
// passes here and keeps the submit button possible, but no code can be sent to it.
bool PopupPhoneVerification::CheckPhoneCode(const QString& code) {
  return LoginRules::CheckSendPhoneFormat(code) && !code.isEmpty() &&
         std::ranges::all_of(code, [](QChar letter) { return letter.isDigit(); }) &&
         code.size() <= (Money::Sign() == u"৳" ? kLongestTakaNumber : kLongestNumber);
}

bool PopupPhoneVerification::CheckSendPhoneCode(const QString& code) {
  return CheckPhoneCode(code) && code.size() >= kShortestNumber;
}

void PopupPhoneVerification::OnCreate() {
  Listen(PhoneCodeObj->PhoneCodeInput->ValueChanged,
         [this](const QString& value) { OnPhoneCodeChanged(value); });
  Listen(CaptchaObj->CaptchaInput->ValueChanged, [this](const QString&) { ShowSubmitBtn(); });
  PhoneCodeObj->EndInputAction = [this] { OnPhoneCodeEndEdit(); };
  OnTap(SubmitBtn, &PopupPhoneVerification::ClickSubmitBtn);
  // Submitting either field acts as a click on the button, so both ways take the same path.
  for (TextFieldItem* field : {PhoneCodeObj->PhoneCodeInput.Get(), CaptchaObj->CaptchaInput.Get()})
    Listen(field->Submitted, [this](const QString&) { SubmitBtn->Click(); });
  OnTap(RemindTextBtn, [] { CustomerServiceController::OpenPopup(); });
  CustomerServiceController::HideWithoutPage(*RemindTextBtn);
}

void PopupPhoneVerification::SetData(SmsCaptchaType captchaType, Action backAction, Action closeAction) {
  BindClose(std::move(closeAction), Background::Stays);
  BackAction = std::move(backAction);
  captchaType_ = captchaType;
  const auto& player = PlayerInformation::Instance().PlayerData();
  Phonecode = player ? player->Phone : QString();
  PhoneCodeObj->SetState(true);
  // Set without a notification, because the next line calls the handler itself. It must run even
  // for an empty number, to set up the code field and the button.
  PhoneCodeObj->PhoneCodeInput->SetTextWithoutNotify(Phonecode);
  OnPhoneCodeChanged(Phonecode);
  // An empty field isn't marked as wrong before the player has typed anything.
  if (!Phonecode.isEmpty()) OnPhoneCodeEndEdit();
}

void PopupPhoneVerification::ClickCloseBtn() {
  // The action is taken out before it runs, so closing again can't run it twice.
  if (const Action back = std::exchange(BackAction, {})) back();
  Close();
}

// Empties the code at each change of the phone number, because a code belongs to one number.
void PopupPhoneVerification::OnPhoneCodeChanged(const QString& value) {
  TextFieldItem* const input = PhoneCodeObj->PhoneCodeInput.Get();
  Phonecode = value;
  PhoneError->setVisible(false);
  // A null input stands for a number to which no code may be sent.
  CaptchaObj->SetData(PhoneCodeObj->AreaCode(), CheckSendPhoneCode(value) ? input : nullptr, captchaType_,
                      SmsCaptcha::SMS_WAIT_TIME);
  ShowSubmitBtn();
}

void PopupPhoneVerification::OnPhoneCodeEndEdit() {
  const bool isGood = CheckSendPhoneCode(Phonecode);
  PhoneCodeObj->SetFirstFrameImageColor(isGood ? "success" : "danger");
  PhoneError->setVisible(!isGood);
}

void PopupPhoneVerification::ShowSubmitBtn() {
  SubmitBtn->SetInteractable(CheckPhoneCode(Phonecode) && !CaptchaObj->CaptchaText().isEmpty());
}

Task<> PopupPhoneVerification::ClickSubmitBtn() {
  const PlayerSession::Ticket session;
  const bool isVerified = co_await PhoneProof::Verify(Phonecode, CaptchaObj->CaptchaText());
  if (!isVerified) co_return;
  // The phone is proved, so closing the popup no longer counts as giving up.
  BackAction = nullptr;
  // If the session changed during the check, the reward and the profile would concern another
  // player, so the popup just closes.
  if (!session.IsCurrent()) co_return Close();
  co_await PhoneProof::Reward();
  // Not awaited, so the popup closes without waiting for the profile.
  Forget("the profile with its phone", PlayerInformation::Instance().RefreshPlayerInfoData());
  Close();
}
