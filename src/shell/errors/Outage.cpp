#include "shell/errors/Outage.h"

#include "data/AskAgain.h"
#include "shell/popups/DialogManager.h"

namespace {

// A missing answer belongs to another outage if it comes later than this after the last asking. A read gives
// up after 45 s.
constexpr int64_t kForgottenMilliseconds = 50'000;
// How long after the first answer the outage is over, unless another answer goes missing until then.
constexpr int kRecoveryMilliseconds = 3000;

}  // namespace

Outage& Outage::Current() {
  static auto* const outage = new Outage;
  return *outage;
}

void Outage::TakeMissingAnswer() {
  isOver_ = false;
  if (isAskingDue_) return;
  const int64_t now = Clock::Instance().Milliseconds();
  if (now - std::exchange(lastAt_, now) > kForgottenMilliseconds) Forget();
  isAskingDue_ = true;
  tries_.After([this] { Ask(); });
}

void Outage::Ask() {
  isAskingDue_ = false;
  awaitsAnswer_ = true;
  recovery_.Cancel();
  lastAt_ = Clock::Instance().Milliseconds();
  AskAgain().Raise();
}

void Outage::TakeAnswer() {
  if (!std::exchange(awaitsAnswer_, false)) return;
  recovery_ = Clock::Instance().After(kRecoveryMilliseconds, [this] {
    isOver_ = !isAskingDue_;
    if (isOver_) UIGlobal::DialogManager().LeaveHttpErrorStatusWnd();
  });
}

void Outage::Forget() {
  tries_.Reset();
  recovery_.Cancel();
  isAskingDue_ = awaitsAnswer_ = false;
}
