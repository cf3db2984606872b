/*
 * Waits until the item is complete and visible, lets the frames and then the seconds of its delays
 * pass, and asks for its template once.
 */
#include "ui/widgets/UIPrefabSheet.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(UIPrefabSheet, "UIPrefabSheet");

void UIPrefabSheet::componentComplete() {
  QQuickItem::componentComplete();
  StartOnceShown();
}

void UIPrefabSheet::itemChange(ItemChange change, const ItemChangeData& value) {
  QQuickItem::itemChange(change, value);
  if (change == ItemVisibleHasChanged) StartOnceShown();
}

void UIPrefabSheet::StartOnceShown() {
  // The exchange stands last, so a call that comes too early doesn't use up the one start.
  if (isComponentComplete() && isVisible() && !std::exchange(isStarted_, true)) WaitFrames();
}

// With delayFrames at 2, the first call and the next frame's call each subscribe again, and the
// third call starts the timer.
void UIPrefabSheet::WaitFrames() {
  frame_.End();
  if (delayFrames_-- > 0) {
    frame_ = Clock::Instance().EachFrame([this](double) { WaitFrames(); });
    return;
  }
  delay_ = Clock::Instance().After(static_cast<int64_t>(delaySeconds_ * 1000), [this] {
    Forget("UIPrefabSheet", LoadInstantiate(target_ ? target_.data() : this, prefabSheetKey_.trimmed()));
  });
}
