#include "account/security/SecurityCenterPhoneEmailWnd.h"

#include "account/BindReward.h"
#include "core/cache/CacheFactory.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "engine/Guard.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/CustomerServiceController.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(SecurityCenterPhoneEmailWnd);

namespace {

constexpr int SMS_WAIT_TIME = 300;
constexpr int kLongestEmailAddress = 36;

bool HasPhoneLimit() {
  return SmsCaptcha::GetPhoneCodeCount().Max != std::numeric_limits<int>::max();
}

QString PhoneLengthHint() {
  const auto [min, max] = SmsCaptcha::GetPhoneCodeCount();
  if (!HasPhoneLimit()) return TextOf("PopLoginPhoneCode");
  return min == max ? TextOf("PopLoginPhoneCodeInput", {{"PopLoginPhoneCode", min}})
                    : TextOf("PopLoginPhoneCodeError", {{"Min", min}, {"Max", max}});
}

Task<bool> SendVerifyPlayerPhoneAsync(QString phone, QString code) {
  try {
    const auto reply = co_await AccountService::VerifyPlayerPhone(phone, code);
    if (!UserNotices::Accepted(reply)) co_return false;
    if (reply->Data) co_return true;
    UserNotices::Toast(TextOf("BindFailed"));
  } catch (...) {
    LogError("the verification of a phone number", std::current_exception());
    UserNotices::Toast(TextOf("ServiceConnenctFail"));
  }
  co_return false;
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
  isPhone_.Set(isPhone);
  SetUpFields(*player);
  OnTap(RemindTextBtn, [] { CustomerServiceController::OpenPopup(); });
  OnTap(EditBtn, &SecurityCenterPhoneEmailWnd::SendVerifyPhone);
  ShowSubmitBtn();

  const LoadingScope loading;
  playerBonusData_ = co_await BindReward::Conditions();
  awardText_.Set(BindReward::Tag(playerBonusData_, isPhone ? TaskRewardType::PHONE : TaskRewardType::EMAIL));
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
  if (!isPhone || HasPhoneLimit())
    input.SetCharacterLimit(isPhone ? SmsCaptcha::GetPhoneCodeCount().Max : kLongestEmailAddress);
  ContactField().EndInputAction = [this] { ShowError(!IsWellFormed()); };
  Listen(input.ValueChanged, [this](const QString&) {
    if (IsWellFormed()) ErrorText->SetText({});
    ShowSubmitBtn();
  });

  const auto& site = LobbyGameListData::Instance().SiteData;
  takesCode_.Set(isPhone || (site && site->IsRegisterSendMail));
  CaptchaObj->SetData(
      PhoneFieldButton->AreaCode(), &input,
      isPhone ? SmsCaptchaType::SecurityCenter_SmsVerifyCode : SmsCaptchaType::Generally_MailVerifyCode,
      SMS_WAIT_TIME);
  Listen(CaptchaObj->CaptchaInput->ValueChanged, [this](const QString&) { ShowSubmitBtn(); });
}

void SecurityCenterPhoneEmailWnd::ShowError(bool isWrong) {
  ContactField().SetFirstFrameImageColor(isWrong ? "danger" : "line");
  ErrorText->SetText(!isWrong ? QString() : isPhone_.Get() ? PhoneLengthHint() : TextOf("EmailAddressError"));
}

bool SecurityCenterPhoneEmailWnd::IsWellFormed() const {
  const QString text = ContactField().InputField->Text();
  return !text.isEmpty() &&
         (isPhone_.Get() ? SmsCaptcha::CheckPhoneCode(text) : SmsCaptcha::CheckSendMailCode(text));
}

void SecurityCenterPhoneEmailWnd::ShowSubmitBtn() {
  const auto& player = PlayerInformation::Instance().PlayerData();
  isVerified_.Set(player && (isPhone_.Get() ? player->IsValidPhone : player->IsValidMail));
  EditBtn->SetInteractable(isPhone_.Get() && IsWellFormed() && !CaptchaObj->CaptchaText().isEmpty());
}

Task<> SecurityCenterPhoneEmailWnd::SendVerifyPhone() {
  const PlayerSession::Ticket session;
  const LoadingScope loading;
  const QString phone = PhoneFieldButton->PhoneCode();
  const bool isVerified = co_await SendVerifyPlayerPhoneAsync(phone, CaptchaObj->CaptchaText());
  if (!isVerified || !session.IsCurrent()) co_return;

  const bool isPaid = BindReward::IsOpen(playerBonusData_, TaskRewardType::PHONE) &&
                      co_await BindReward::Claim(TaskRewardType::PHONE);
  if (!isPaid) UserNotices::Toast(TextOf("BindSuccessful"));

  PlayerInformation& information = PlayerInformation::Instance();
  CacheFactory::GetInstance(CacheProvider::Memory)
      .RemoveCache(QStringList{AccountService::PlayerInfoCacheKey});
  co_await information.RefreshPlayerInfoData();
  // The phone is verified also when the fresh profile didn't come.
  if (const auto& player = information.PlayerData(); player && session.IsCurrent() && !player->IsValidPhone) {
    player->Phone = phone;
    player->IsValidPhone = true;
  }
  ShowSubmitBtn();
}
