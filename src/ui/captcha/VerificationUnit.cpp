/*
 * Runs the captcha popup from the first fetch to closing. A fetched captcha is offered to the
 * slide and digit pages, and the one that accepts it is shown; its answer goes to the service, and
 * the result leads either to a new fetch or to the callback and the closing. The lock spans each
 * fetch and check, so that requests don't overlap. After each wait the code tests whether the
 * popup is still open, since the player may have left meanwhile.
 */
#include "ui/captcha/VerificationUnit.h"

#include "data/UserNotices.h"
#include "services/account/AccountService.h"
#include "ui/loading/UILoading.h"

REGISTER_COMPONENT(VerificationUnit);

namespace {

// Whoever opens the popup may cover the screen until the first captcha is there.
Task<> EndLoadingAfter(Task<> fetch) {
  // GetCaptchaAsync handles its own failures, so the overlay is also cancelled when the fetch
  // fails.
  co_await fetch;
  if (UILoading* const overlay = UILoading::Current()) overlay->Cancel();
}

}  // namespace

void VerificationUnit::OnCreate() {
  for (ButtonItem* button : {MaskBtn.Get(), CloseBtn.Get()})
    subscriptions_.push_back(button->Clicked.Subscribe([this] { ClickCloseBtn(); }));
  for (Event<>* wish :
       {&SlidePage->RefreshWanted, &DigitPage->RefreshWanted, &WordPage->RefreshWanted, &RetryBtn->Clicked})
    subscriptions_.push_back(wish->Subscribe([this] { Refresh(); }));

  const auto listenTo = [this](auto* page) {
    subscriptions_.push_back(
        page->Answered.Subscribe([this, page](const auto& answer) { VerificationCheck(page, answer); }));
  };
  listenTo(SlidePage.Get());
  listenTo(DigitPage.Get());
}

void VerificationUnit::SetData(std::function<void(const QString&)> callBackAction, const QString& reason,
                               std::function<void()> closeAction) {
  ReasonText->SetText(reason);
  callBackAction_ = std::move(callBackAction);
  closeAction_ = std::move(closeAction);
  Forget("fetching a puzzle", EndLoadingAfter(GetCaptchaAsync()));
}

void VerificationUnit::Refresh() {
  if (!isLock_) Forget("fetching a puzzle", GetCaptchaAsync());
}

Task<> VerificationUnit::GetCaptchaAsync() {
  SetLock(true);
  try {
    const auto reply = co_await AccountService::GetCaptchaAsync();
    if (!IsOpen()) co_return;
    // A reply without data becomes an empty captcha, which both pages refuse, so the notice with
    // the retry button appears.
    SetVerificationType(reply->Data ? *reply->Data : VerificationInitialData());
    SetLock(false);
  } catch (...) {
    Fail(std::current_exception());
  }
}

void VerificationUnit::SetVerificationType(const VerificationInitialData& captcha) {
  const auto offer = [&captcha](VerificationPage& page, VerificationType type) {
    // The type is compared before SetData, so a page is filled only with a captcha of its own
    // kind. A page that refuses is hidden, which also removes the captcha before.
    const bool shown = captcha.CaptchaData && captcha.CaptchaData->Type == type && page.SetData(captcha);
    page.Object()->SetActive(shown);
    return shown;
  };
  const bool slide = offer(*SlidePage, VerificationType::Slider);
  const bool digit = offer(*DigitPage, VerificationType::Digit);
  Unavailable->setVisible(!slide && !digit);
  if (!slide && !digit) Console::Error("a verification of an unknown kind or without its pictures");
  Loading->setVisible(false);
}

template <class Answer>
void VerificationUnit::VerificationCheck(VerificationPage* page, const Answer& answer) {
  if (isLock_) return;
  // The id is passed by value because the coroutine needs it after its waits, when the page's
  // answer may have changed.
  Forget("checking an answer", CheckCaptchaAsync(page, answer.id, AccountService::CheckCaptchaAsync(answer)));
}

Task<> VerificationUnit::CheckCaptchaAsync(VerificationPage* page, QString id, Task<ApiReply<bool>> check) {
  SetLock(true);
  try {
    const bool passed = (co_await check)->Data;
    if (!IsOpen()) co_return;
    page->ShowResult(passed);
    // Blocks closing while the success is in sight. It must be cleared before the ClickCloseBtn
    // below, which would otherwise do nothing.
    isPassing_ = passed;
    co_await Delay(WaitTime);
    isPassing_ = false;
    if (!IsOpen()) co_return;
    // The lock is still held from the check and is released only once the new captcha is shown, so
    // the old one can't be answered twice.
    if (!passed) co_return co_await GetCaptchaAsync();

    if (callBackAction_) callBackAction_(id);
    co_await Delay(WaitTime);
    ClickCloseBtn();
  } catch (...) {
    Fail(std::current_exception());
  }
}

void VerificationUnit::Fail(std::exception_ptr error) {
  // A player who has already left is not bothered with a notice; the error is only logged.
  if (!IsOpen()) return LogError("a closed verification", error);
  UserNotices::ShowFailure("a verification", error);
  ClickCloseBtn();
}

void VerificationUnit::SetLock(bool locked) {
  isLock_ = locked;
  SlidePage->SetLocked(locked);
  DigitPage->SetLocked(locked);
  RetryBtn->SetBusy(locked);
}

void VerificationUnit::ClickCloseBtn() {
  // A stray tap must not cost the player a captcha that he has just passed.
  if (!IsOpen() || isPassing_) return;
  // Set before the close action runs, so that a call back into this method returns at once. The
  // action is also moved out of its member, which keeps it from running twice.
  isClosed_ = true;
  WordPage->DelectWorldPoints();
  if (const auto close = std::exchange(closeAction_, {})) close();
}
