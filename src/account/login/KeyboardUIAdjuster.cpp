/*
 * Follows the platform's keyboard signal and animates one number, the lift. Opening raises the
 * panel at once, while closing starts a timer that looks again before lowering it. The flag
 * movedUp_ keeps repeated signals from starting the same rise twice.
 */
#include "account/login/KeyboardUIAdjuster.h"

#include <QGuiApplication>
#include <QInputMethod>

namespace {

std::optional<bool> standInKeyboard;

bool IsKeyboardVisible() {
  return standInKeyboard.value_or(QGuiApplication::inputMethod()->isVisible());
}

}  // namespace

void KeyboardUIAdjuster::SetKeyboardVisible(std::optional<bool> isVisible) {
  standInKeyboard = isVisible;
  Q_EMIT QGuiApplication::inputMethod()->visibleChanged();
}

void KeyboardUIAdjuster::OnCreate() {
  const auto follow = WhileHere([this] {
    if (IsEnabled()) Guarded("following the keyboard", [this] { FollowKeyboard(); });
  });
  QObject::connect(QGuiApplication::inputMethod(), &QInputMethod::visibleChanged, Object(), follow);
}

void KeyboardUIAdjuster::OnDisable() {
  closeRoutine_.reset();
  tween_.Stop();
  movedUp_ = false;
  if (IsAlive()) lift_.Set(0);
}

void KeyboardUIAdjuster::FollowKeyboard() {
  if (IsKeyboardVisible()) return MoveUIUp();
  if (movedUp_ && !closeRoutine_)
    closeRoutine_ = Clock::Instance().After(qRound(CloseDelay * 1000), [this] { DelayedClose(); });
}

void KeyboardUIAdjuster::MoveUIUp() {
  if (std::exchange(movedUp_, true)) return;
  const double from = lift_.Get();
  // The panel's y plus its present lift is its resting place, even halfway down: y 150 with lift
  // 100 gives 250, so a distance of 400 becomes 250.
  MoveUpDistance = std::clamp(uiRoot_->y() + from, 0.0, MoveUpDistance);
  tween_.Start(MoveUpDuration, [this, from](double way) { lift_.Set(std::lerp(from, MoveUpDistance, way)); });
}

void KeyboardUIAdjuster::DelayedClose() {
  // A keyboard that came back during the delay keeps the panel up.
  if (!IsKeyboardVisible()) MoveUIDown();
  // Detached first, because this runs in the timer's own callback.
  if (closeRoutine_) closeRoutine_->Detach();
  closeRoutine_.reset();
}

void KeyboardUIAdjuster::MoveUIDown() {
  movedUp_ = false;
  tween_.Start(
      MoveUpDuration, [this, from = lift_.Get()](double way) { lift_.Set(from * (1 - way * way * way)); },
      Ease::Linear);
}
