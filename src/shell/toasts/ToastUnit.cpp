/*
 * Fills a toast line and runs its fades as tasks that the owner awaits in turn, Appear before
 * Disappear.
 */
#include "shell/toasts/ToastUnit.h"

#include "engine/Tween.h"

REGISTER_COMPONENT(ToastUnit);

namespace {

constexpr double kFadeDuration = 0.4;

}  // namespace

void ToastUnit::SetData(const ToastData& data) {
  WaitTime = data.WaitTime;
  ToastText->SetText(data.NoticeStr);
  markedProperty_.Set(data.ExclamationMark);
  Object()->setOpacity(0);
}

// Overwrites the unit's text and opacity, so it is meant for a unit that is not on show.
double ToastUnit::ComputeHeight(const ToastData& data) {
  SetData(data);
  return Object()->height();
}

Task<> ToastUnit::Appear() {
  // Started before the fade, so the two overlap: with a WaitTime of 1, 0.4 seconds fade and 0.6
  // remain.
  const auto stay = Delay(qRound(WaitTime * 1000));
  co_await FadeTo(1, std::min(kFadeDuration, WaitTime));
  co_await stay;
}

Task<> ToastUnit::Disappear() {
  co_await FadeTo(0, kFadeDuration);
  EndAnim = true;
}

Task<> ToastUnit::FadeTo(double opacity, double seconds) {
  return Animate(seconds, [this, opacity](double way) {
    // Starts from the opposite end, so opacity must be 0 or 1.
    if (IsAlive()) Object()->setOpacity(std::lerp(1 - opacity, opacity, way));
  });
}
