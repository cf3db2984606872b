/*
 * Lets a player enter a phone number and its code, verifies them, and settles the reward. SetData
 * chooses the phone or the mail field, connects the inputs and then waits a limited time for the
 * award text. Changes to the contact or the code lead to ShowSubmitBtn, which works out the button
 * and the verified state anew. SendVerifyPhone verifies, pays, and brings the profile up to date,
 * in that order.
 */
#include "account/security/SecurityCenterPhoneEmailWnd.h"

#include "account/BindReward.h"
#include "account/PhoneProof.h"
#include "account/login/LoginRules.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "engine/WaitAtMost.h"
#include "services/PlayerSession.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/CustomerServiceController.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(SecurityCenterPhoneEmailWnd);

namespace {

QString PhoneLengthHint() {
  // The largest int stands for no limit; the hint then is the general text instead of one about
  // the length.
  const bool hasLimit = SmsCaptcha::GetPhoneCodeCount().Max != std::numeric_limits<int>::max();
  return hasLimit ? LoginRules::PhoneCodeError() : TextOf("PopLoginPhoneCode");
}

}  // namespace

void LobbyScene::OpenSecurityCenterPhoneEmailWnd(bool isPhone, Action closeAction) {
  ShowWnd<SecurityCenterPhoneEmailWnd>(LobbyWindows::SecurityCenterPhoneEmailWndAssets,
                                       std::move(closeAction), isPhone);
}

Task<> SecurityCenterPhoneEmailWnd::SetData(bool isPhone, Action backAction) {
  BindBack(std::move(backAction));
  const auto player = PlayerInformation::Instance().PlayerData();
  if (!player) co_return Close();
  // Must come before SetUpFields, because ContactField picks the field by it.
  isPhone_.Set(isPhone);
  SetUpFields(*player);
  OnTap(RemindTextBtn, [] { CustomerServiceController::OpenPopup(); });
  CustomerServiceController::HideWithoutPage(*RemindTextBtn);
  OnTap(EditBtn, &SecurityCenterPhoneEmailWnd::SendVerifyPhone);
  for (TextFieldItem* field : {PhoneFieldButton->InputField.Get(), CaptchaObj->CaptchaInput.Get()})
    Listen(field->Submitted, [this](const QString&) { EditBtn->Click(); });
  ShowSubmitBtn();

  const LoadingScope loading;
  // The window is already usable here. The limit ends the wait, not the request, so a late reply
  // still fills in the award.
  co_await WaitAtMost(kAsidePatienceMilliseconds, ShowAward());
}

Task<> SecurityCenterPhoneEmailWnd::ShowAward() {
  // Kept in a member because SendVerifyPhone hands it to PhoneProof::Reward. It is null until a
  // reply has come.
  playerBonusData_ = co_await BindReward::Conditions();
  if (!IsAlive()) co_return;
  awardText_.Set(
      BindReward::Tag(playerBonusData_, isPhone_.Get() ? TaskRewardType::PHONE : TaskRewardType::EMAIL));
}

InputFieldButton& SecurityCenterPhoneEmailWnd::ContactField() const {
  return isPhone_.Get() ? *PhoneFieldButton : *EmailFieldButton;
}

void SecurityCenterPhoneEmailWnd::SetUpFields(const PlayerInfoData& player) {
  const bool isPhone = isPhone_.Get();
  TextFieldItem& input = *ContactField().InputField;
  PhoneFieldButton->SetState(true);
  PhoneFieldButton->InputField->SetPlaceholder(PhoneLengthHint());
  input.SetText(isPhone ? player.Phone : player.Email);
  // An error appears when the input ends, not during typing. Typing can only remove the message,
  // as soon as the text is well formed.
  ContactField().EndInputAction = [this] { ShowError(!IsWellFormed()); };
  Listen(input.ValueChanged, [this](const QString&) {
    if (IsWellFormed()) ErrorText->SetText({});
    ShowSubmitBtn();
  });

  const auto& site = LobbyGameListData::Instance().SiteData;
  // A phone number needs a code on every site, a mail address only where the site sends mails.
  // Missing site data counts as no.
  takesCode_.Set(isPhone || (site && site->IsRegisterSendMail));
  CaptchaObj->SetData(
      PhoneFieldButton->AreaCode(), &input,
      isPhone ? SmsCaptchaType::SecurityCenter_SmsVerifyCode : SmsCaptchaType::Generally_MailVerifyCode,
      SmsCaptcha::SMS_WAIT_TIME);
  Listen(CaptchaObj->CaptchaInput->ValueChanged, [this](const QString&) { ShowSubmitBtn(); });
}

void SecurityCenterPhoneEmailWnd::ShowError(bool isWrong) {
  ContactField().SetFirstFrameImageColor(isWrong ? "danger" : "line");
  const auto whatIsWrong = [this] {
    return isPhone_.Get() ? PhoneLengthHint() : LoginRules::MailCodeError(ContactField().InputField->Text());
  };
  ErrorText->SetText(isWrong ? whatIsWrong() : QString());
}

bool SecurityCenterPhoneEmailWnd::IsWellFormed() const {
  const QString text = ContactField().InputField->Text();
  // Empty text is not well formed, so leaving the field empty shows the error too.
  return !text.isEmpty() &&
         (isPhone_.Get() ? SmsCaptcha::CheckPhoneCode(text) : SmsCaptcha::CheckSendMailCode(text));
}

void SecurityCenterPhoneEmailWnd::ShowSubmitBtn() {
  const auto& player = PlayerInformation::Instance().PlayerData();
  isVerified_.Set(player && (isPhone_.Get() ? player->IsValidPhone : player->IsValidMail));
  // Depends on the number as well as the code, so a change to either has to call this again.
  EditBtn->SetInteractable(isPhone_.Get() && IsWellFormed() && !CaptchaObj->CaptchaText().isEmpty());
}

Task<> SecurityCenterPhoneEmailWnd::SendVerifyPhone() {
  const PlayerSession::Ticket session;
  LoadingScope loading;
  // Read before the first wait, so that the number stored in the profile below is the one that was
  // verified, even if the field changes meanwhile.
  const QString phone = PhoneFieldButton->PhoneCode();
  const bool isVerified = co_await PhoneProof::Verify(phone, CaptchaObj->CaptchaText());
  // After a change of session the reward and the profile would belong to another login.
  if (!isVerified || !session.IsCurrent()) co_return;

  co_await PhoneProof::Reward(playerBonusData_);
  // Ended by hand, so that the loading display doesn't last through the refresh of the profile.
  loading.End();

  PlayerInformation& information = PlayerInformation::Instance();
  co_await WaitAtMost(kAsidePatienceMilliseconds, information.RefreshPlayerInfoData());
  // The phone is verified even if the fresh profile, which would say so, didn't come.
  if (const auto& player = information.PlayerData(); player && session.IsCurrent() && !player->IsValidPhone) {
    // Filled in only while the profile still calls the phone unverified; a fresh profile that says
    // otherwise is left alone.
    player->Phone = phone;
    player->IsValidPhone = true;
  }
  ShowSubmitBtn();
}
