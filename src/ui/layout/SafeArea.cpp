/*
 * Fits the item into its parent minus the screen's safe margins. Watch binds to the present parent
 * and window and runs again when either changes; their size and orientation signals, the conform
 * flags and SetScreenMargins lead to Refresh, which computes the rectangle anew.
 */
#include "ui/layout/SafeArea.h"

#include <qpa/qplatformwindow.h>

#include <QQuickWindow>

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(SafeArea, "SafeArea");

namespace {

std::optional<QMarginsF> givenMargins;
Event<> marginsGiven;

QMarginsF MarginsOf(const QWindow& window) {
  if (givenMargins) return *givenMargins;
  if (!window.handle()) return {};
  // The platform window answers in native pixels: 132 at a ratio of 3 are 44 units.
  return QMarginsF(window.handle()->safeAreaMargins()) / window.devicePixelRatio();
}

}  // namespace

SafeArea::SafeArea(QQuickItem* parent) : QQuickItem(parent) {
  connect(this, &SafeArea::ConformChanged, this, &SafeArea::Refresh);
  margins_ = marginsGiven.Subscribe([this] { Refresh(); });
  // A parent passed to the base constructor is set before this class's itemChange can be called,
  // so it is picked up here.
  Watch();
}

void SafeArea::SetScreenMargins(std::optional<QMarginsF> margins) {
  givenMargins = margins;
  marginsGiven.Raise();
}

void SafeArea::itemChange(ItemChange change, const ItemChangeData& value) {
  QQuickItem::itemChange(change, value);
  if (change == ItemParentHasChanged || change == ItemSceneChange) Watch();
}

void SafeArea::Watch() {
  // Replacing the receiver destroys the old one, and Qt drops its connections to the former parent
  // and window.
  watcher_ = std::make_unique<QObject>();
  if (!parentItem() || !window()) return;
  const auto refresh = [this] { Refresh(); };
  connect(parentItem(), &QQuickItem::widthChanged, watcher_.get(), refresh);
  connect(parentItem(), &QQuickItem::heightChanged, watcher_.get(), refresh);
  connect(window(), &QWindow::widthChanged, watcher_.get(), refresh);
  connect(window(), &QWindow::heightChanged, watcher_.get(), refresh);
  connect(window(), &QWindow::contentOrientationChanged, watcher_.get(), refresh);
  Refresh();
}

void SafeArea::Refresh() {
  if (!parentItem() || !window() || window()->size().isEmpty()) return;
  const QMarginsF margins = MarginsOf(*window());
  // Margins shrink with the parent's share of the window: 40 at the left become 20 for a parent
  // half as wide. A factor of 0 ignores them on that axis.
  const double across = conformX_ ? parentItem()->width() / window()->width() : 0;
  const double down = conformY_ ? parentItem()->height() / window()->height() : 0;
  const QRectF area = QRectF({}, parentItem()->size())
                          .adjusted(margins.left() * across, margins.top() * down, -margins.right() * across,
                                    -margins.bottom() * down);
  // Margins larger than the parent leave the last geometry in place.
  if (area.x() < 0 || area.y() < 0 || area.width() < 0 || area.height() < 0) return;
  setPosition(area.topLeft());
  setSize(area.size());
}
