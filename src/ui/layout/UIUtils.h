#pragma once

#include <QString>

class QQuickItem;

namespace UIUtils {

// The item keeps the place and the size that it had in its old parent. Who owns it doesn't change.
void SetParentKeepWorldRect(QQuickItem& item, QQuickItem& parent);

// The names from the root down, for log lines: "Lobby/Bar/Button". Items without a name are left out.
QString GetFullPath(const QQuickItem* item);

}  // namespace UIUtils
