#pragma once

// Grows an object when a scroll view is scrolled away from its start, and shrinks it again when the view is
// pulled beyond the start: `ExpandScrollView { scrollView: page; expandObj: sheet; targetExpandOffset: 600
// }`. Nothing in the client places it.

#include "engine/LatestCall.h"
#include "engine/scene/ScrollViewItem.h"

class ExpandScrollView : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(ScrollViewItem* scrollView MEMBER ScrollView)
  Q_PROPERTY(QQuickItem* expandObj MEMBER ExpandObj)
  Q_PROPERTY(double targetExpandOffset MEMBER TargetExpandOffset)
  Q_PROPERTY(double expandPercent MEMBER ExpandPercent)
  Q_PROPERTY(double resizePercent MEMBER ResizePercent)
  Q_PROPERTY(double expandTime MEMBER ExpandTime)

 public:
  using QQuickItem::QQuickItem;

  QPointer<ScrollViewItem> ScrollView;
  QPointer<QQuickItem> ExpandObj;
  // The grown size.
  double TargetExpandOffset = 0;
  // Normalised positions.
  double ExpandPercent = 0.95;
  double ResizePercent = 1.02;
  double ExpandTime = 0.5;

  bool IsExpand() const { return isExpand_; }

 protected:
  void componentComplete() override;

 private:
  void OnValueChanged(QPointF position);
  void SetExpanded(bool expand);
  double Along(QSizeF size) const { return ScrollView->IsVertical() ? size.height() : size.width(); }

  std::optional<double> originalOffset_;
  bool isExpand_ = false;
  LatestCall resizes_;
  Subscription moves_;
};
