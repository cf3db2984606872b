#pragma once

// The captcha whose characters are typed.

#include "engine/scene/Property.h"
#include "engine/scene/TextFieldItem.h"
#include "ui/captcha/VerificationPage.h"

class VerificationDigit : public VerificationPage {
 public:
  // How long a picture must have been shown before the player can ask for another.
  static constexpr int64_t MinSampleIntervalMs = 1000;

  Part<TextFieldItem> DigitInputField{this, "DigitInputField"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};

  Event<const CaptchaDigitData&> Answered;

  bool SetData(const VerificationInitialData& data) override;
  void ShowResult(bool flag) override;

 protected:
  void OnCreate() override;
  void ClickRefreshBtn() override;

 private:
  bool IsComplete() const;
  void ClickConfirmBtn();

  int maxDigitLength_ = -1;  // unknown: an answer of any length will do
  int64_t lastRefresh_ = 0;
  Property<bool> passedProperty_{this, "passed"};
};
