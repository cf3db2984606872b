/*
 * Times a press frame by frame and raises _onLongPress once the hold time is reached. OnPress
 * starts the frame subscription, Time adds to held_, and stopTiming ends the timing alone.
 * Release, leaving the button, hiding and loss of interactivity go through OnPressCancelled, which
 * also ends the press.
 */
#include "ui/floating/UIButtonLongPress.h"

#include "engine/scene/ItemRegistry.h"
#include "engine/scene/PointerRouter.h"

REGISTER_ITEM(UIButtonLongPress, "UIButtonLongPress");

UIButtonLongPress::~UIButtonLongPress() {
  // Listeners get their closing events even when the button is destroyed in the middle of a hold.
  UIButtonLongPress::OnPressCancelled();
}

void UIButtonLongPress::OnPress(const PointerEvent& event) {
  ButtonItem::OnPress(event);
  if (!IsPressed()) return;
  held_ = 0;
  timing_ = Clock::Instance().EachFrame([this](double seconds) { Time(seconds); });
  _onTimingStrat.Raise();
}

void UIButtonLongPress::Time(double seconds) {
  if (!IsInteractable()) return OnPressCancelled();
  held_ += seconds;
  Q_EMIT ProgressChanged();
  // With a hold time of 1, half a second reports 0.5; the frame that reaches the limit reports
  // exactly 1.
  if (held_ < fHoldTime) return _onTiming.Raise(Progress());
  _onTiming.Raise(1);
  _onLongPress.Raise();
  stopTiming();
}

void UIButtonLongPress::stopTiming() {
  if (!timing_) return;
  timing_.End();
  Q_EMIT ProgressChanged();
  _onTimingEnd.Raise(held_);
}

void UIButtonLongPress::OnPressCancelled() {
  // Without a press or a timing there is nothing to end, so repeated calls raise no events.
  if (!IsPressed() && !timing_) return;
  ButtonItem::OnPressCancelled();
  stopTiming();
  _onCancelLongPress.Raise();
}

// The button takes drags only to learn when the finger leaves it. A list around it may take them first.
void UIButtonLongPress::OnBeginDrag(const PointerEvent& event) {
  if (PointerRouter::PassDrag(this, event)) return OnPressCancelled();
  OnDrag(event);
}

void UIButtonLongPress::OnDrag(const PointerEvent& event) {
  if (!contains(mapFromScene(event.Position))) OnPressCancelled();
}

void UIButtonLongPress::itemChange(ItemChange change, const ItemChangeData& value) {
  ButtonItem::itemChange(change, value);
  if (change == ItemVisibleHasChanged && !value.boolValue) OnPressCancelled();
}
