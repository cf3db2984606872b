/*
 * Taps the button around it on the schedule of a Backoff while it is visible. Being shown plans a
 * tap, and each tap plans the next. On hiding, isTrying_ tells whether a tap came before: then the
 * schedule goes on if the button soon returns, otherwise it starts afresh.
 */
#include "ui/widgets/AutoRetry.h"

#include "engine/scene/ButtonItem.h"
#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(AutoRetry, "AutoRetry");

namespace {

// A button that stays hidden for longer has had success.
constexpr int64_t kLongestTryMilliseconds = 120'000;

}  // namespace

void AutoRetry::componentComplete() {
  QQuickItem::componentComplete();
  if (isVisible()) OnShown();
}

void AutoRetry::itemChange(ItemChange change, const ItemChangeData& value) {
  QQuickItem::itemChange(change, value);
  // Changes before completion are left to componentComplete, which plans the first tap itself.
  if (change == ItemVisibleHasChanged && isComponentComplete()) value.boolValue ? OnShown() : OnHidden();
}

void AutoRetry::OnShown() {
  const auto hiddenAt = std::exchange(hiddenAt_, std::nullopt);
  if (hiddenAt && Clock::Instance().Milliseconds() - *hiddenAt > kLongestTryMilliseconds) tries_.Reset();
  TapLater();
}

void AutoRetry::OnHidden() {
  if (std::exchange(isTrying_, false)) {
    hiddenAt_ = Clock::Instance().Milliseconds();
  } else {
    tries_.Reset();
  }
}

void AutoRetry::TapLater() {
  tries_.After([this] { Tap(); });
}

void AutoRetry::Tap() {
  auto* const button = qobject_cast<ButtonItem*>(parentItem());
  if (!button || !isVisible()) return;
  // Plans the next tap at once, in case that the button goes on showing.
  TapLater();
  // A button that can't be tapped now is passed over without counting as a try; the next tap is
  // already planned.
  if (!button->IsInteractable() || button->IsBusy()) return;
  isTrying_ = true;
  // A handler of Clicked may destroy the button, so it is looked at again before the signal.
  const QPointer<ButtonItem> kept(button);
  button->Clicked.Raise();
  if (kept) Q_EMIT kept->clicked();
}
