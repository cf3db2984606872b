#pragma once

// The part of a menu's group that folds open and shut. While it is open it follows the height of its entries;
// hiding it shuts it. Nothing in the client places it.

#include <QPointer>
#include <QQuickItem>

#include "engine/Tween.h"

class UIExpandSubContainer : public QQuickItem {
  Q_OBJECT
  // A fold takes 1 / animRate seconds.
  Q_PROPERTY(double animRate MEMBER AnimRate)
  Q_PROPERTY(bool expanded READ IsExpand NOTIFY ExpandChanged)
  Q_PROPERTY(bool canExpand READ IsCanExpaned NOTIFY EntriesChanged)

 public:
  using QQuickItem::QQuickItem;

  double AnimRate = 10;

  // The child named "UIExpandSubLayout", which holds the entries.
  QQuickItem* UIExpandSubLayoutRect() const { return layout_; }
  bool IsCanExpaned() const { return layout_ && !layout_->childItems().isEmpty(); }
  bool IsExpand() const { return isExpand_; }
  bool IsAnimPlaying() const { return fold_.IsRunning(); }

  void ExpandView(bool isExpand);
  void SwitchExpandView() { ExpandView(!isExpand_); }

 Q_SIGNALS:
  void ExpandChanged();
  void EntriesChanged();

 protected:
  void componentComplete() override;
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  void FollowEntries();
  void Fold();

  QPointer<QQuickItem> layout_;
  bool isExpand_ = false;
  Tween fold_;
};
