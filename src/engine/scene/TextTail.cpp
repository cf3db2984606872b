/*
 * Stacks the further parts of a long text below the head, and lays out only as many as scrolling
 * has brought near. Changes of the head, the scroll views around and the tail's own visibility
 * just call polish(). updatePolish then restyles and restacks the parts that exist, adds those now
 * needed and gives their total height to the head as bottom padding.
 */
#include "engine/scene/TextTail.h"

#include <QQuickWindow>

#include "engine/scene/ScrollViewItem.h"

TextTail::TextTail(TextItem* head, QStringList parts)
    : QQuickItem(head), head_(head), parts_(std::move(parts)) {
  const auto follow = [&](auto... changes) { (connect(head, changes, this, &QQuickItem::polish), ...); };
  follow(&QQuickText::contentSizeChanged, &QQuickText::fontChanged, &QQuickText::colorChanged,
         &QQuickText::lineHeightChanged, &QQuickText::horizontalAlignmentChanged, &QQuickItem::widthChanged);
  polish();
}

void TextTail::updatePolish() {
  // Without a window there is no height to measure by; itemChange asks again when one comes.
  if (!isVisible() || !window()) return;
  setY(head_->topPadding() + head_->contentHeight());
  qreal end = 0;
  const auto place = [&](TextItem* part) {
    part->setY(end);
    end += part->height();
  };
  for (TextItem* part : laidOut_) {
    Dress(*part);
    place(part);
  }
  // Texts are laid out one window's height ahead of what can be seen.
  const qreal needed = mapFromScene({0, 2.0 * window()->height()}).y();
  // In a window 800 high, a tail that begins at 300 needs parts down to 1600 - 300 = 1300.
  while (end < needed && std::ssize(laidOut_) < parts_.size()) {
    auto* const part = laidOut_.emplace_back(new TextItem(this));
    part->IsArticle = true;
    Dress(*part);
    part->SetMarkup({parts_[std::ssize(laidOut_) - 1]}, head_->textFormat());
    place(part);
  }
  setHeight(end);
  head_->setBottomPadding(end);
  Follow();
}

void TextTail::Follow() {
  moves_.clear();
  // With all parts laid out, scrolling changes nothing more, so no subscription is kept.
  if (std::ssize(laidOut_) == parts_.size()) return;
  for (ScrollViewItem* view = ScrollViewItem::Around(this); view; view = ScrollViewItem::Around(view))
    moves_.push_back(view->ValueChanged.Subscribe([this](QPointF) { polish(); }));
}

void TextTail::Dress(TextItem& part) const {
  part.setWidth(head_->width());
  part.setLeftPadding(head_->leftPadding());
  part.setRightPadding(head_->rightPadding());
  part.setWrapMode(head_->wrapMode());
  part.setHAlign(head_->hAlign());
  part.setLineHeight(head_->lineHeight());
  part.setFont(head_->font());
  part.setColor(head_->color());
}

void TextTail::itemChange(ItemChange change, const ItemChangeData& data) {
  QQuickItem::itemChange(change, data);
  if (change == ItemVisibleHasChanged || change == ItemSceneChange) polish();
}
