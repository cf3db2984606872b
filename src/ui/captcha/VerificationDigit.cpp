/*
 * Takes a typed answer to a picture captcha. SetData shows the picture, empties the field and
 * restarts the refresh clock; edits then decide whether the button can be pressed. The button and
 * the field's own submit both lead to Answered, which carries the captcha's id and the text. The
 * listener judges the answer and reports back through ShowResult.
 */
#include "ui/captcha/VerificationDigit.h"

#include "data/UserNotices.h"
#include "engine/Clock.h"
#include "localization/MessageLibrary.h"

REGISTER_COMPONENT(VerificationDigit);

void VerificationDigit::OnCreate() {
  VerificationPage::OnCreate();
  subscriptions_.push_back(ConfirmBtn->Clicked.Subscribe([this] { ClickConfirmBtn(); }));
  subscriptions_.push_back(
      DigitInputField->Submitted.Subscribe([this](const QString&) { ClickConfirmBtn(); }));
  subscriptions_.push_back(DigitInputField->ValueChanged.Subscribe(
      [this](const QString&) { ConfirmBtn->SetInteractable(IsComplete()); }));
}

bool VerificationDigit::SetData(const VerificationInitialData& data) {
  if (!SetBackground(data)) return false;
  if (const JsonValue& details = data.CaptchaData->Data; !details.IsNull())
    maxDigitLength_ = static_cast<int>(details["length"].ToInt64(-1));
  DigitInputField->SetCharacterLimit(maxDigitLength_);
  DigitInputField->SetText({});
  ConfirmBtn->SetInteractable(false);
  lastRefresh_ = Clock::Instance().Milliseconds();
  passedProperty_.Set(false);
  Object()->SetActive(true);
  DigitInputField->Activate();
  return true;
}

bool VerificationDigit::IsComplete() const {
  const qsizetype length = DigitInputField->Text().size();
  // With a length of 4, four characters are needed; at -1 or 0 one character is enough, but an
  // empty field is not.
  return maxDigitLength_ > 0 ? length == maxDigitLength_ : length > 0;
}

void VerificationDigit::ClickConfirmBtn() {
  // Submitting from the field bypasses the button's disabled state, so completeness is tested
  // again here.
  if (IsComplete() && !isLocked_) Answered.Raise({id_, DigitInputField->Text()});
}

void VerificationDigit::ClickRefreshBtn() {
  if (Clock::Instance().Milliseconds() - lastRefresh_ >= MinSampleIntervalMs) RefreshWanted.Raise();
}

void VerificationDigit::ShowResult(bool flag) {
  passedProperty_.Set(flag);
  if (!flag) UserNotices::Toast(MessageLibrary::GetTextString("VerificationDigitIncorrect"));
}
