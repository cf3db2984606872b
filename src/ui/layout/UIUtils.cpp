/*
 * Moves items to other parents, and builds their paths by climbing the parent chain, prepending
 * names so that the root comes first.
 */
#include "ui/layout/UIUtils.h"

#include <QQuickItem>

void UIUtils::SetParentKeepWorldRect(QQuickItem& item, QQuickItem& parent) {
  item.setParentItem(&parent);
}

QString UIUtils::GetFullPath(const QQuickItem* item) {
  if (!item) return QStringLiteral("Transform is null");
  QStringList names;
  for (; item; item = item->parentItem()) {
    if (!item->objectName().isEmpty()) names.prepend(item->objectName());
  }
  return names.join(u'/');
}
