/*
 * Sizes the surrounding scroll view from its content. A layout change of the view asks for a
 * polish, which Qt Quick runs before the next frame, and the polish calls Resize if enableAuto is
 * set.
 */
#include "ui/layout/AutoScrollViewContentLayout.h"

#include "engine/scene/ItemRegistry.h"
#include "engine/scene/ScrollViewItem.h"

REGISTER_ITEM(AutoScrollViewContentLayout, "AutoScrollViewContentLayout");

void AutoScrollViewContentLayout::componentComplete() {
  QQuickItem::componentComplete();
  if (const ScrollViewItem* const view = ScrollViewItem::Around(this))
    connect(view, &ScrollViewItem::LayoutChanged, this, &QQuickItem::polish);
  polish();
}

void AutoScrollViewContentLayout::updatePolish() {
  if (EnableAuto) Resize();
}

void AutoScrollViewContentLayout::Resize() {
  ScrollViewItem* const view = ScrollViewItem::Around(this);
  if (!view) return;
  LayOutNow(view->Content());
  const QSizeF extent = view->Content()->Extent() + 2 * QSizeF(view->Padding().x(), view->Padding().y());
  // An axis that scrolls takes the view's implicit size; the other takes the extent with padding
  // on both sides, so 200 with padding 10 gives 220.
  const double width = view->IsHorizontal() ? view->implicitWidth() : extent.width();
  const double height = view->IsVertical() ? view->implicitHeight() : extent.height();
  if (EnableWidth) view->setWidth(MaxWidth > 0 ? std::min(width, MaxWidth) : width);
  if (EnableHeight) view->setHeight(std::min(height, MaxHeight > 0 ? MaxHeight : view->height()));
}
