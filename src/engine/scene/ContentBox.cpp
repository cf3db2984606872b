/*
 * Measures the children anew on each call of Extent, and signals when the result may have changed.
 * For that, itemChange listens to the place, size and visibility of each child.
 */
#include "engine/scene/ContentBox.h"

#include <private/qquickitem_p.h>

ContentBox::ContentBox(QQuickItem* owner) : QQuickItem(owner) {}

QQmlListProperty<QObject> ContentBox::Data() {
  return QQuickItemPrivate::get(this)->data();
}

QSizeF ContentBox::Extent() const {
  // Starts at zero, so children left of or above the origin add nothing. One at x 30 with width 50
  // reaches to 80.
  QSizeF extent(0, 0);
  for (QQuickItem* child : childItems()) {
    // A child counts unless it is hidden itself, so that the size is right also while the whole window is
    // hidden.
    if (!QQuickItemPrivate::get(child)->explicitVisible) continue;
    extent = extent.expandedTo({child->x() + child->width(), child->y() + child->height()});
  }
  return extent;
}

void ContentBox::itemChange(ItemChange change, const ItemChangeData& value) {
  QQuickItem::itemChange(change, value);
  if (change == ItemChildAddedChange) {
    for (const auto changed : {&QQuickItem::xChanged, &QQuickItem::yChanged, &QQuickItem::widthChanged,
                               &QQuickItem::heightChanged, &QQuickItem::visibleChanged}) {
      connect(value.item, changed, this, &ContentBox::ExtentChanged);
    }
  } else if (change == ItemChildRemovedChange) {
    // A child that has moved elsewhere would otherwise go on signalling for this box.
    disconnect(value.item, nullptr, this, nullptr);
  } else {
    return;
  }
  Q_EMIT ExtentChanged();
}

void LayOutNow(QQuickItem* root) {
  // Children go first, because an outer positioner needs the final sizes of the inner ones.
  for (QQuickItem* child : root->childItems()) LayOutNow(child);
  if (root->inherits("QQuickBasePositioner")) root->ensurePolished();
}
