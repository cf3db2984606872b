/*
 * Waits a random time after the item is shown and then rewinds the pulse in animator. Each change
 * of visibility cancels the running timer, so an item hidden during the pause sets nothing off.
 */
#include "ui/motion/RandomPauseAnimation.h"

#include "engine/Console.h"
#include "engine/scene/ItemRegistry.h"
#include "ui/motion/RandomPause.h"

REGISTER_ITEM(RandomPauseAnimation, "RandomPause");

void RandomPauseAnimation::componentComplete() {
  QQuickItem::componentComplete();
  if (isVisible()) PauseAnimation();
}

void RandomPauseAnimation::itemChange(ItemChange change, const ItemChangeData& value) {
  QQuickItem::itemChange(change, value);
  // Before completion the pause times may not be set yet; componentComplete starts the first pause
  // itself.
  if (change != ItemVisibleHasChanged || !isComponentComplete()) return;
  pause_.Cancel();
  if (isVisible()) PauseAnimation();
}

void RandomPauseAnimation::PauseAnimation() {
  // The pulse may be destroyed before the time is up, so the timer holds it by QPointer.
  pause_ = Clock::Instance().After(RandomPauseMilliseconds(minPauseTime, maxPauseTime),
                                   [this, pulse = QPointer(animator)] {
                                     if (pulse) pulse->Rewind();
                                   });
}

void RandomPauseAnimation::OnAnimationEvent() {
  Console::Debug(QStringLiteral("動畫觸發ABC"));
}
