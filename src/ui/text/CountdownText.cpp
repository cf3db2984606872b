/*
 * Shows the ticks of a CountDown as the item's text and turns the item's visibility into the pause
 * of the count.
 */
#include "ui/text/CountdownText.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(CountdownText, "CountdownText");

void CountdownText::Start(CountDown::Deadline deadline, std::function<void()> endAction) {
  const auto show = [this](std::chrono::seconds left) {
    left_ = left;
    SetText(Format(left));
    Q_EMIT Ticked();
  };
  // Must come before SetPaused, which would otherwise let the old count tick once more when it
  // resumes.
  countDown_.Stop();
  countDown_.SetPaused(!isVisible());
  countDown_.Start(deadline, show, std::move(endAction));
}

void CountdownText::Stop() {
  countDown_.Stop();
  Q_EMIT Ticked();
}

void CountdownText::itemChange(ItemChange change, const ItemChangeData& value) {
  UITextString::itemChange(change, value);
  if (change == ItemVisibleHasChanged) countDown_.SetPaused(!value.boolValue);
}
