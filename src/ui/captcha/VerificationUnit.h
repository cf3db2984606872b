#pragma once

// The popup that proves a human to be at the controls: it fetches a captcha, shows it on the page of its
// kind, has the answer checked, and hands the id of a passed one to whoever logs in or registers with it.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "ui/captcha/VerificationDigit.h"
#include "ui/captcha/VerificationSlide.h"
#include "ui/captcha/VerificationWord.h"

class VerificationUnit : public SceneComponent {
 public:
  // Milliseconds for which a result stays in sight.
  static constexpr int WaitTime = 500;

  Part<ButtonItem> MaskBtn{this, "BackgroundButton"};
  Part<ButtonItem> CloseBtn{this, "CloseButton"};
  Part<VerificationSlide> SlidePage{this, "SlidePage"};
  Part<VerificationDigit> DigitPage{this, "DigitPage"};
  Part<VerificationWord> WordPage{this, "WordPage"};
  Part<TextItem> ReasonText{this, "ReasonText"};
  Part<QQuickItem> Loading{this, "Loading"};
  // Stands in for a captcha without its pictures, and for the word captcha, whose answer has no format.
  Part<QQuickItem> Unavailable{this, "Unavailable"};
  Part<ButtonItem> RetryBtn{this, "RetryBtn"};

  // callBackAction gets the id of the passed captcha. closeAction runs once however the popup ends: after
  // that, when the player leaves, or when the server fails, which he is told.
  void SetData(std::function<void(const QString& captchaId)> callBackAction, const QString& reason,
               std::function<void()> closeAction);
  void ClickCloseBtn();

 protected:
  void OnCreate() override;

 private:
  void Refresh();
  Task<> GetCaptchaAsync();
  void SetVerificationType(const VerificationInitialData& captcha);
  template <class Answer>
  void VerificationCheck(VerificationPage* page, const Answer& answer);
  Task<> CheckCaptchaAsync(VerificationPage* page, QString id, Task<ApiReply<bool>> check);
  void Fail(std::exception_ptr error);
  void SetLock(bool locked);
  bool IsOpen() const { return IsAlive() && !isClosed_; }

  std::function<void(const QString&)> callBackAction_;
  std::function<void()> closeAction_;
  bool isLock_ = false;
  bool isPassing_ = false;
  bool isClosed_ = false;
  std::vector<Subscription> subscriptions_;
};
