/*
 * Folds by moving its own implicit height between 0 and the height of the layout child. ExpandView
 * sets the wanted state and starts Fold; a layout that changes its height reports through
 * FollowEntries, and hiding the item shuts it through itemChange.
 */
#include "ui/menus/UIExpandSubContainer.h"

#include "engine/scene/ContentBox.h"
#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(UIExpandSubContainer, "UIExpandSubContainer");

void UIExpandSubContainer::componentComplete() {
  QQuickItem::componentComplete();
  layout_ = findChild<QQuickItem*>(QStringLiteral("UIExpandSubLayout"), Qt::FindDirectChildrenOnly);
  if (!layout_) return;
  layout_->setVisible(false);
  connect(layout_, &QQuickItem::heightChanged, this, &UIExpandSubContainer::FollowEntries);
  connect(layout_, &QQuickItem::childrenChanged, this, &UIExpandSubContainer::EntriesChanged);
}

void UIExpandSubContainer::itemChange(ItemChange change, const ItemChangeData& value) {
  QQuickItem::itemChange(change, value);
  if (change == ItemVisibleHasChanged && !value.boolValue) ExpandView(false);
}

void UIExpandSubContainer::ExpandView(bool isExpand) {
  if (!layout_) return;
  if (isExpand) {
    layout_->setVisible(true);
    // Fold aims at the layout's height, so the entries are laid out first.
    LayOutNow(layout_);
  }
  isExpand_ = isExpand;
  Q_EMIT ExpandChanged();
  Fold();
}

void UIExpandSubContainer::FollowEntries() {
  if (!isExpand_) return;
  if (layout_->height() <= 0) return ExpandView(false);
  // A running fold reads the height at each step and needs no restart.
  if (!fold_.IsRunning()) Fold();
}

void UIExpandSubContainer::Fold() {
  // Starting from the present height avoids a jump: shut at 120 on the way to 200, it goes from
  // 120 to 0.
  const auto step = [this, from = implicitHeight()](double way) {
    // The entries may grow on the way, when a group among them unfolds.
    setImplicitHeight(std::lerp(from, isExpand_ ? layout_->height() : 0.0, way));
    if (way == 1) layout_->setVisible(isExpand_);
  };
  fold_.Start(isVisible() && AnimRate > 0 ? 1 / AnimRate : 0, step, Ease::Linear);
}
