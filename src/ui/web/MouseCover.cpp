#include "ui/web/MouseCover.h"

#include <QQuickWindow>

MouseCover::MouseCover(WebViewItem* page) : QQuickItem(page), page_(page) {
  setZ(1);
  // The newest filter of a window hears first, so this one knows the device before the press is routed.
  if (window()) window()->installEventFilter(this);
}

bool MouseCover::contains(const QPointF& point) const {
  return isMouse_ && page_->IsTextPage() && page_->IsPageShown() && page_->contains(point);
}

bool MouseCover::eventFilter(QObject*, QEvent* event) {
  if (event->type() == QEvent::TouchBegin) isMouse_ = false;
  if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::Wheel) isMouse_ = true;
  return false;
}
