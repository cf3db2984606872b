/*
 * Ties the frames to the item's life: they start once the template is complete, and each change of
 * visibility stops them and starts them anew if the item is visible.
 */
#include "ui/motion/MotionItem.h"

void MotionItem::componentComplete() {
  QQuickItem::componentComplete();
  Restart();
}

void MotionItem::itemChange(ItemChange change, const ItemChangeData& value) {
  QQuickItem::itemChange(change, value);
  // Visibility can change while the template is loading, before the properties that Step needs are
  // set.
  if (change == ItemVisibleHasChanged && isComponentComplete()) Restart();
}

void MotionItem::Restart() {
  frames_.Stop();
  if (!isVisible()) return;
  frames_.Start(parentItem(), [this](double seconds) { Step(seconds); }, [this] { ComeToRest(); });
}

QVector3D MotionItem::Middle() const {
  return {static_cast<float>(parentItem()->width() / 2), static_cast<float>(parentItem()->height() / 2), 0};
}
