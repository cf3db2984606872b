/*
 * Sends verification codes by SMS or mail and runs the cool-down on the send button. SetData binds
 * the field to an account input, whose changes re-check the button and look up a stored cool-down.
 * A click awaits the matching sender, stores the expiry in SmsCaptchaManager and starts CountDown,
 * which reschedules itself until the time is over. The live count-down sits in waiting_, while the
 * stored record lets another instance pick it up. The static checks at the end apply the site's
 * phone rule and a mail pattern.
 */
#include "ui/inputs/SmsCaptcha.h"

#include <limits>

#include "core/common/LocalTime.h"
#include "data/AnswerOf.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/UserNotices.h"
#include "localization/MessageLibrary.h"
#include "services/account/AccountService.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(SmsCaptcha);

namespace {

using CaptchaType = SmsCaptcha::CaptchaType;

// The two maps also classify the types: the keys here are checked and sent as phone numbers, those
// below as mail addresses. A type in neither leaves the button disabled, so a new one needs an
// entry.
const std::map<CaptchaType, decltype(&AccountService::SendSmsVerifyCode)> kSmsSenders = {
    {CaptchaType::Withdraw_SmsVerifyCode, AccountService::SendWithdrawSmsVerifyCode},
    {CaptchaType::Generally_SmsVerifyCode, AccountService::SendSmsVerifyCode},
    {CaptchaType::Register_SmsVerifyCode, AccountService::SendRegisterSmsVerifyCode},
    {CaptchaType::SecurityCenter_SmsVerifyCode, AccountService::SendSecurityCenterVerifyCode},
    {CaptchaType::Activity_SmsVerifyCode, AccountService::SendActivityVerifyCode},
    {CaptchaType::GuestUpgrade_SmsVerifyCode, AccountService::SendGuestUpgradeSmsVerifyCode},
};
const std::map<CaptchaType, decltype(&AccountService::SendMailVerifyCode)> kMailSenders = {
    {CaptchaType::Generally_MailVerifyCode, AccountService::SendMailVerifyCode},
    {CaptchaType::Register_MailVerifyCode, AccountService::SendRegisterMailVerifyCode},
    {CaptchaType::GuestUpgrade_MailVerifyCode, AccountService::SendGuestUpgradeMailVerifyCode},
};

QString SentNotice(const SendSmsVerifyCodeModelData& sent) {
  if (!sent.countLimitEnabled) return MessageLibrary::GetTextString("CaptchaSendSuccess");
  // A count that comes as 9.0 reads 9.
  const Decimal times = sent.remainingCount.Truncate(0);
  // Relies on the order of SmsLimitType: values after Monthly have no period to name.
  if (sent.smsLimitType > SmsLimitType::Monthly)
    return MessageLibrary::GetTextString("CaptchaLimitSendSuccessForever", {{"Times", times}});
  const QString period =
      MessageLibrary::GetTextString(sent.smsLimitType == SmsLimitType::Daily ? "Daily" : "Monthly");
  return MessageLibrary::GetTextString("CaptchaLimitSendSuccess", {{"Day", period}, {"Times", times}});
}

std::runtime_error Refusal(const char* textKey) {
  return std::runtime_error(MessageLibrary::GetTextString(textKey).toStdString());
}

[[noreturn]] void FailUnanswered(bool wasNeverSent) {
  // A request that never left is reported as such; otherwise the message may be on its way, and
  // the player is told that the outcome is unknown.
  if (wasNeverSent) throw NoAnswer("no verification message was ordered", true);
  throw Refusal("CaptchaOutcomeUnknown");
}

// This and the next function give the notice for the player, and throw it when they fail.
Task<QString> SendSmsAsync(CaptchaType type, QString phone, QString areaCode) {
  const auto reply = co_await AnswerOf("a verification message", kSmsSenders.at(type)(phone, areaCode));
  if (!reply) FailUnanswered(reply.WasNeverSent);
  // Comes before the general failure check, so that this code gets its own text and not the
  // server's message.
  if (reply->Code == "SMS_SEND_LIMIT_EXCEED") throw Refusal("SmsSendLimitExceed");
  if (!reply->IsSuccess()) throw std::runtime_error(reply->Message.toStdString());
  // A successful reply can still say that nothing was sent.
  if (!reply->Data || !reply->Data->sendSuccess) throw Refusal("CaptchaNotSent");
  co_return SentNotice(*reply->Data);
}

Task<QString> SendMailAsync(CaptchaType type, QString address) {
  const auto reply = co_await AnswerOf("a verification message", kMailSenders.at(type)(address));
  if (!reply) FailUnanswered(reply.WasNeverSent);
  if (!reply->IsSuccess()) throw std::runtime_error(reply->Message.toStdString());
  if (!reply->Data) throw Refusal("CaptchaNotSent");
  co_return MessageLibrary::GetTextString("CaptchaSendSuccess");
}

PhonePattern SitePhonePattern() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  // A site without data or without a pattern falls back to a default-constructed PhonePattern.
  return site && site->PhonePattern ? *site->PhonePattern : PhonePattern();
}

}  // namespace

void SmsCaptcha::OnCreate() {
  InputFieldButton::OnCreate();
  clicked_ = CaptchaButton->Clicked.Subscribe(
      [this] { Forget("a verification message", ClickSendCaptchaButton()); });
  codeEnded_ = CaptchaInput->EndEdit.Subscribe([this](const QString&) {
    // Runs from a copy, so the action may call SetData and replace inputEndAction_ under way.
    if (const auto ended = inputEndAction_; ended && IsAlive()) ended();
  });
  SetCaptchaButtonEnable();
  CountDown();
}

void SmsCaptcha::SetData(const QString& areaCode, TextFieldItem* contentInput, CaptchaType type, int waitTime,
                         std::function<void()> inputEndAction) {
  areaCode_ = areaCode;
  contentInput_ = contentInput;
  type_ = type;
  waitTime_ = waitTime;
  CaptchaInput->SetText({});
  inputEndAction_ = std::move(inputEndAction);

  const auto follow = [this] {
    SetCaptchaButtonEnable();
    CheckCaptchaInfo();
  };
  // The old input must stop driving this button, also when the new one is null.
  contentChanged_.End();
  // The bind drops the text that ValueChanged passes, as follow takes no argument.
  if (contentInput) contentChanged_ = contentInput->ValueChanged.Subscribe(std::bind(follow));
  // Brings the button up to date at once, for a text that was filled in before the binding.
  follow();
}

void SmsCaptcha::SetCaptchaButtonEnable() {
  const bool valid =
      contentInput_ && ((kSmsSenders.contains(type_) && CheckPhoneCode(contentInput_->Text())) ||
                        (kMailSenders.contains(type_) && CheckSendMailCode(contentInput_->Text())));
  CaptchaButton->setVisible(valid);
  DisableCaptchaButton->setVisible(!valid);
}

Task<> SmsCaptcha::ClickSendCaptchaButton() {
  // isSending_ covers the time until the answer, before any cool-down exists, so a second click
  // orders no second message.
  if (IsWaitingSms() || isSending_ || !contentInput_) co_return;
  const QString account = contentInput_->Text();
  if (account.isEmpty()) co_return UserNotices::Toast(MessageLibrary::GetTextString("AccountNullError"));
  // The cursor moves to the code now, and not when the answer comes: by then the player may be typing
  // elsewhere.
  CaptchaInput->Activate();

  // The cool-down belongs to what was sent, whatever becomes of the fields and the screen meanwhile.
  const QString user = CoolDownUser();
  const CaptchaType type = type_;
  const std::chrono::seconds waitTime(waitTime_);
  const LoadingScope loading;
  isSending_ = true;
  try {
    const QString notice = co_await (kSmsSenders.contains(type) ? SendSmsAsync(type, account, areaCode_)
                                                                : SendMailAsync(type, account));
    // Stored even if this field has moved on, so that the cool-down is found when the same user
    // and type come back.
    SmsCaptchaManager::UseSmsCaptcha(user, type, LocalTime::ToTicks(LocalTime::Now() + waitTime));
    UserNotices::ToastSuccess(notice);
    // Starts the visible count-down only if the field still stands for the same user and type. A
    // disabled field catches up through OnEnable.
    if (IsEnabled() && contentInput_ && type == type_ && user == CoolDownUser())
      ResetSendCaptchaButton(static_cast<int>(waitTime.count()));
  } catch (...) {
    UserNotices::ShowFailure("a verification message", std::current_exception());
  }
  // Reached after a failure too, since the catch above lets nothing out; otherwise the button
  // would stay dead.
  isSending_ = false;
}

// A signed-in player has one cool-down per type whatever number is typed; without a player name
// the account text is the key. In that case contentInput_ must not be null.
QString SmsCaptcha::CoolDownUser() const {
  const QString player = PlayerSession::Name();
  return player.isEmpty() ? contentInput_->Text() : player;
}

void SmsCaptcha::CheckCaptchaInfo() {
  if (!IsEnabled() || !contentInput_) return;
  const auto info = SmsCaptchaManager::GetSmsCaptcha(CoolDownUser(), type_);
  const int64_t left = info ? (LocalTime::FromTicks(info->Expiration) - LocalTime::Now()).count() : 0;
  // A device clock that was put back locks nobody out for hours.
  if (left > 0) return ResetSendCaptchaButton(static_cast<int>(std::min<int64_t>(left / 1000, waitTime_)));
  // Cleared before CountDown, which would otherwise take the count-down for finished and delete
  // its stored record, though it may belong to another account.
  waiting_.reset();
  CountDown();
}

void SmsCaptcha::ResetSendCaptchaButton(int waitSecond) {
  waiting_ = {CoolDownUser(), Clock::Instance().Milliseconds() + waitSecond * 1000LL};
  CountDown();
}

void SmsCaptcha::CountDown() {
  // CountDown is also called from outside its own timer, so the pending one is dropped to keep a
  // single chain.
  nextSecond_.Cancel();
  const int64_t left = waiting_ ? waiting_->EndsAt - Clock::Instance().Milliseconds() : 0;
  if (left > 0) {
    // Rounds up, and wakes at the next change of the number: with 2500 ms left it shows 3 and
    // waits 500 ms, then shows 2 with 2000 ms left. The label thus never reads 0 while waiting.
    const int64_t seconds = (left + 999) / 1000;
    nextSecond_ = Clock::Instance().After(left - (seconds - 1) * 1000, [this] { CountDown(); });
    return ShowButton(QString::number(seconds) + " S");
  }
  // The exchange empties waiting_ before ShowButton reads it, so the button comes back enabled,
  // and the stored record is deleted only once.
  if (const auto ended = std::exchange(waiting_, {})) SmsCaptchaManager::DeleteSmsCaptcha(ended->User, type_);
  ShowButton(MessageLibrary::GetTextString("CaptchaSend"));
}

// Takes its state from waiting_, so callers must update that first.
void SmsCaptcha::ShowButton(const QString& label) {
  CaptchaButton->SetInteractable(!IsWaitingSms());
  CaptchaButtonText->SetText(label);
  MessageLibrary::SetGraphicColor(CaptchaButtonImage.Get(), IsWaitingSms() ? "a13" : "b02");
  MessageLibrary::SetTextColor(CaptchaButtonText.Get(), IsWaitingSms() ? "a14" : "a19");
}

bool SmsCaptcha::CheckPhoneCode(const QString& code) {
  static QRegularExpression rule;
  // The compiled rule is kept between calls and rebuilt only when the site's pattern changes, so
  // an unreadable pattern is logged once and not at each keystroke.
  if (const QString pattern = SitePhonePattern().Regex; pattern != rule.pattern()) {
    rule.setPattern(pattern);
    if (!rule.isValid()) Console::Error("the site's phone pattern can't be read: " + rule.errorString());
  }
  // An unreadable pattern doesn't lock players out: digits and length still decide.
  return (!rule.isValid() || rule.match(code).hasMatch()) && HasPhoneLength(code);
}

bool SmsCaptcha::HasPhoneLength(const QString& code) {
  const auto [min, max] = GetPhoneCodeCount();
  return min <= code.size() && code.size() <= max &&
         std::ranges::all_of(code, [](QChar letter) { return letter.isDigit(); });
}

SmsCaptcha::Lengths SmsCaptcha::GetPhoneCodeCount() {
  const PhonePattern pattern = SitePhonePattern();
  // A maximum of 0 or less means no upper limit.
  return {pattern.MinLength, pattern.MaxLength > 0 ? pattern.MaxLength : std::numeric_limits<int>::max()};
}

bool SmsCaptcha::CheckSendMailCode(const QString& code) {
  static const QRegularExpression rule(R"(^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$)");
  return code.size() <= LONGEST_MAIL_ADDRESS && rule.match(code).hasMatch();
}
