/*
 * Keeps the state of each overlay and the list of those alive. Spinner mode goes from Hidden to
 * Spinner; black mode goes through Covering, Covered and Closing, moved on by the callbacks given
 * to ScreenTransition. Cancel may come in any state, and its callbacks wait in a queue until Hide
 * runs them. The back swipe and the floating layer depend on all overlays together, so they are
 * told anew whenever one is entered into a state or destroyed.
 */
#include "ui/loading/UILoading.h"

#include <QQuickWindow>

#include "ui/SwipeBackGesture.h"
#include "ui/floating/FloatingLayer.h"

namespace {

// A time-out is counted in ticks, so that a second asked for lasts 1.485 s.
constexpr double kTicksPerSecond = 45;
constexpr int64_t kTickMilliseconds = 33;

std::vector<UILoading*> overlays;  // oldest first

void TellWhetherCovered() {
  const bool covered = std::ranges::any_of(overlays, &UILoading::IsShow);
  if (SwipeBackGesture* const swipe = SwipeBackGesture::Current()) swipe->IsOpenUILoading = covered;
  (covered ? FloatingLayer::Hide : FloatingLayer::Release)(FloatingLayer::Reason::Loading);
}

}  // namespace

REGISTER_COMPONENT(UILoading);

std::shared_ptr<UILoading> UILoading::CreateUniversal(QQuickItem* parent) {
  return Scene::Make<UILoading>(QUrl(QStringLiteral("qrc:/BuiltIn/UniversalLoading.qml")), parent);
}

UILoading* UILoading::Current() {
  const auto shown = std::ranges::find_if(overlays, &UILoading::IsShow);
  if (shown != overlays.end()) return *shown;
  return overlays.empty() ? nullptr : overlays.back();
}

void UILoading::OnCreate() {
  overlays.push_back(this);
  if (ScreenTransitionAnim)
    ScreenTransitionAnim->SetData([this] { GlobalPreviousEnd(); }, [this] { Hide(); });
  Enter(State::Hidden);
}

void UILoading::OnDestroy() {
  timeout_.Cancel();
  // Outdates the tickets of scopes that are still alive, so that their end leaves this overlay
  // alone.
  holds_.Drop();
  state_ = State::Hidden;
  std::erase(overlays, this);
  TellWhetherCovered();
}

void UILoading::Enter(State state) {
  state_ = state;
  if (GlobalLoading) GlobalLoading->setVisible(state == State::Spinner);
  if (ScreenTransitionAnim) ScreenTransitionAnim->Object()->SetActive(IsShow() && state != State::Spinner);
  Object()->SetActive(IsShow());
  TellWhetherCovered();
}

void UILoading::Show(double second) {
  if (!GlobalLoading || IsShow()) return;
  SetTimeout(second, true);
  Enter(State::Spinner);
}

void UILoading::DelayCancel(double delayTm) {
  SetTimeout(delayTm, false);
}

void UILoading::SetTimeout(double seconds, bool withCallback) {
  const auto ticks = static_cast<int64_t>(seconds * kTicksPerSecond);
  // 0.02 s gives 0.9, which the cast cuts to 0 ticks. As with 0, a time-out that is running stops
  // and no new one starts.
  if (ticks < 1) return timeout_.Cancel();
  timeout_ = Clock::Instance().After(ticks * kTickMilliseconds, [this, withCallback] {
    Cancel(withCallback ? OnTimeoutCallback : nullptr);
  });
}

void UILoading::ShowBlackMode() {
  if (!ScreenTransitionAnim || IsShow()) return;
  // Taking the picture draws a frame, whose steps may use the overlay themselves.
  QQuickWindow* const window = Object()->window();
  const QImage screen = BlackMaskImage && window && window->isExposed() ? window->grabWindow() : QImage();
  // The overlay may have been destroyed or shown during that frame, so both are checked again
  // before the state changes.
  if (!IsAlive() || IsShow()) return;
  if (BlackMaskImage) BlackMaskImage->SetImage(screen);
  SetBlackMask(1);
  Enter(State::Covering);
  ScreenTransitionAnim->PlayerAnimator();
}

void UILoading::SetBlackMask(float alpha) {
  if (BlackMaskImage) BlackMaskImage->setOpacity(alpha);
}

void UILoading::Cancel(OnCallbackFunc callBack) {
  holds_.Drop();
  // Without this a later Hold would join the scopes that have just lost their say, and nothing
  // would cancel at its end.
  hold_.reset();
  timeout_.Cancel();
  // A null callback is queued as well, because GlobalPreviousEnd takes a queue that isn't empty as
  // the sign to close. So a Cancel during Covering lets the wipe finish covering first, and one
  // during Closing is served by the Hide that is already due.
  cancelCallBacks_.push_back(std::move(callBack));
  if (state_ == State::Covered) {
    CloseBlackMode();
  } else if (state_ == State::Hidden || state_ == State::Spinner) {
    Hide();
  }
}

void UILoading::GlobalPreviousEnd() {
  state_ = State::Covered;
  if (!cancelCallBacks_.empty()) CloseBlackMode();
}

void UILoading::CloseBlackMode() {
  state_ = State::Closing;
  if (BlackMaskImage) BlackMaskImage->SetImage(QImage());
  ScreenTransitionAnim->StopAnimator();
}

void UILoading::Hide() {
  // The queue is emptied before any callback runs, since one of them may show or cancel the
  // overlay again. An entry left behind would close the next wipe as soon as it had covered.
  const auto callBacks = std::exchange(cancelCallBacks_, {});
  // A scope that began while the wipe was on its way out still waits for something.
  if (IsAlive()) Enter(hold_.expired() ? State::Hidden : State::Spinner);
  for (const auto& callBack : callBacks) {
    if (callBack) Guarded("the end of the loading overlay", callBack);
  }
}

std::shared_ptr<void> UILoading::Hold() {
  if (auto hold = hold_.lock()) return hold;
  // This pointer doesn't own the overlay. Its deleter runs when the last scope lets go, and
  // cancels only if no Cancel has come since the ticket was drawn.
  std::shared_ptr<void> hold(this, [ticket = holds_.Begin()](UILoading* overlay) {
    if (ticket.IsLatest()) overlay->Cancel();
  });
  hold_ = hold;
  return hold;
}
