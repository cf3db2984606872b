#pragma once

// The field for a verification code, with the button that has one sent to the phone number or mail address
// of another field. After a send the button counts down, and goes on doing so on the next screen and after a
// restart. It checks no code. Its template is CodeField.
//
//   CaptchaObj->SetData(Phone->AreaCode(), Phone->InputField.Get(), CaptchaType::Register_SmsVerifyCode, 300,
//                       [this] { ShowSubmitBtn(); });

#include "data/SmsCaptchaManager.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "ui/inputs/InputFieldButton.h"

class SmsCaptcha : public InputFieldButton {
 public:
  using CaptchaType = SmsCaptchaType;
  struct Lengths {
    int Min;
    int Max;
  };

  Part<TextFieldItem> CaptchaInput{this, "InputField"};
  Part<ButtonItem> CaptchaButton{this, "CaptchaButton"};
  Part<QQuickItem> CaptchaButtonImage{this, "CaptchaButtonImage"};
  Part<TextItem> CaptchaButtonText{this, "CaptchaButtonText"};
  // Stands in the button's place while there is nobody to send to.
  Part<QQuickItem> DisableCaptchaButton{this, "DisableCaptchaButton"};

  // How many seconds must pass before another code can be sent.
  static constexpr int SMS_WAIT_TIME = 300;
  static constexpr int LONGEST_MAIL_ADDRESS = 36;

  // Empties the code. From now on button and count-down follow the text of contentInput by themselves.
  // waitTime is in seconds.
  void SetData(const QString& areaCode, TextFieldItem* contentInput, CaptchaType type, int waitTime,
               std::function<void()> inputEndAction = {});

  QString CaptchaText() const { return CaptchaInput->Text(); }
  bool IsWaitingSms() const { return waiting_.has_value(); }

  void SetCaptchaButtonEnable();
  // Goes on with the count-down of the present account, or ends that of another.
  void CheckCaptchaInfo();
  // Never fails: what goes wrong is shown.
  Task<> ClickSendCaptchaButton();

  // The site's rule for phone numbers. Without one, any number of any length will do.
  static bool CheckPhoneCode(const QString& code);
  // Whether the number has only digits and the right length, whatever the site's pattern says.
  static bool HasPhoneLength(const QString& code);
  static Lengths GetPhoneCodeCount();
  static bool CheckSendMailCode(const QString& code);

 protected:
  void OnCreate() override;
  void OnEnable() override { CheckCaptchaInfo(); }
  void OnDisable() override { nextSecond_.Cancel(); }

 private:
  struct CoolDown {
    QString User;
    int64_t EndsAt;  // by Clock::Milliseconds
  };

  QString CoolDownUser() const;
  void ResetSendCaptchaButton(int waitSecond);
  void CountDown();
  void ShowButton(const QString& label);

  QString areaCode_;
  QPointer<TextFieldItem> contentInput_;
  CaptchaType type_{};
  int waitTime_ = 5;
  std::function<void()> inputEndAction_;
  bool isSending_ = false;
  std::optional<CoolDown> waiting_;
  ClockTimer nextSecond_;
  Subscription clicked_, codeEnded_, contentChanged_;
};
