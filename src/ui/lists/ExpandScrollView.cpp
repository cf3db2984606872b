/*
 * Enlarges one object as its scroll view moves away from the start, and shrinks it when the view
 * comes back. OnValueChanged compares the scroll position with the thresholds and calls
 * SetExpanded, which animates the size. Vertical positions count down from 1 at the start,
 * horizontal ones up from 0.
 */
#include "ui/lists/ExpandScrollView.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(ExpandScrollView, "ExpandScrollView");

void ExpandScrollView::componentComplete() {
  QQuickItem::componentComplete();
  if (!ScrollView) return;
  if (!ScrollView->IsVertical() && !ScrollView->IsHorizontal())
    return Console::Warning(ScrollView->objectName() + " Is Not Vetical And Horizontal");
  moves_ = ScrollView->ValueChanged.Subscribe([this](QPointF position) { OnValueChanged(position); });
}

void ExpandScrollView::OnValueChanged(QPointF position) {
  if (!ExpandObj) return;
  // Taken once, before the first expansion, as the size to shrink back to.
  if (!originalOffset_) originalOffset_ = Along(ExpandObj->size());
  const double content = Along(ScrollView->Content()->size());
  if (content < *originalOffset_) return;
  const bool vertical = ScrollView->IsVertical();
  if (isExpand_) {
    const bool pulledBeyond = vertical ? position.y() >= ResizePercent : position.x() <= ResizePercent;
    const bool atStart = vertical ? position.y() >= 1 : position.x() <= 0;
    // Content shorter than the expanded size collapses at the start already, without a pull.
    if (pulledBeyond || (atStart && content < TargetExpandOffset)) SetExpanded(false);
  } else if (vertical ? position.y() <= ExpandPercent : position.x() >= ExpandPercent) {
    // Collapsing scrolls the view with interaction off; without this check those moves could
    // expand the object again.
    if (ScrollView->IsInteractive()) SetExpanded(true);
  }
}

void ExpandScrollView::SetExpanded(bool expand) {
  isExpand_ = expand;
  // Starts from the present size, so a resize that replaces a running one goes on without a jump.
  const auto step = [this, resize = resizes_.Begin(), from = Along(ExpandObj->size()),
                     to = expand ? TargetExpandOffset : *originalOffset_](double way) {
    if (!resize.IsLatest() || !ExpandObj || !ScrollView) return;
    const double size = std::lerp(from, to, way);
    ScrollView->IsVertical() ? ExpandObj->setHeight(size) : ExpandObj->setWidth(size);
    if (way == 1) ScrollView->SetInteractive(true);
  };
  if (!expand) {
    ScrollView->SetInteractive(false);
    ScrollView->ScrollTo({}, ExpandTime, Ease::OutQuad);
  }
  Forget("resizing a scroll view's object", Animate(ExpandTime, step, Ease::Linear));
}
