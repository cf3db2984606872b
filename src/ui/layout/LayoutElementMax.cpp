/*
 * Turns the content's extent and the bounds into an implicit size. Changes of the content, the
 * bounds or the parent's size call Fit; in the other direction, geometryChange hands the item's
 * real size to the content box and the registered function.
 */
#include "ui/layout/LayoutElementMax.h"

#include "engine/Guard.h"
#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(LayoutElementMax, "LayoutElementMax");

namespace {

// The maximum is applied last and so beats the minimum: content 250 with least 100 and most 200
// gives 200.
double Bounded(double preferred, double content, double least, double most) {
  const double size = std::max(preferred >= 0 ? preferred : content, least);
  return most >= 0 ? std::min(size, most) : size;
}

}  // namespace

LayoutElementMax::LayoutElementMax(QQuickItem* parent) : QQuickItem(parent), content_(new ContentBox(this)) {
  connect(content_, &ContentBox::ExtentChanged, this, &LayoutElementMax::Fit);
  connect(this, &LayoutElementMax::BoundsChanged, this, &LayoutElementMax::Fit);
}

LayoutElementMax::~LayoutElementMax() {
  // content_ is a child that the base class deletes later, when the members that Fit reads are
  // gone, so its signals must not arrive any more.
  disconnect(content_, nullptr, this, nullptr);
}

void LayoutElementMax::componentComplete() {
  QQuickItem::componentComplete();
  if (parentItem()) {
    connect(parentItem(), &QQuickItem::widthChanged, this, &LayoutElementMax::Fit);
    connect(parentItem(), &QQuickItem::heightChanged, this, &LayoutElementMax::Fit);
  }
  Fit();
}

void LayoutElementMax::Fit() {
  // Bounds are set one by one while QML builds the item; componentComplete then makes the first
  // fit.
  if (!isComponentComplete()) return;
  const QSizeF around = parentItem() ? parentItem()->size() : QSizeF(0, 0);
  setImplicitWidth(Bounded(preferredWidth_, content_->Extent().width(),
                           autoMinWidthByParent_ ? around.width() : minWidth_, maxWidth_));
  setImplicitHeight(Bounded(preferredHeight_, content_->Extent().height(),
                            autoMinHeightByParent_ ? around.height() : minHeight_, maxHeight_));
}

void LayoutElementMax::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickItem::geometryChange(now, before);
  if (now.size() == before.size()) return;
  content_->setSize(size());
  if (const auto tell = sizeChanged_) Guarded("a change of size", [&] { tell(size()); });
}
