#pragma once

// Put inside a scroll view, gives the view its content's size. Without a maxHeight the view only shrinks.
// Nothing in the client places it.

#include <QQuickItem>

class AutoScrollViewContentLayout : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(bool enableAuto MEMBER EnableAuto)
  Q_PROPERTY(bool enableWidth MEMBER EnableWidth)
  Q_PROPERTY(bool enableHeight MEMBER EnableHeight)
  Q_PROPERTY(double maxWidth MEMBER MaxWidth)
  Q_PROPERTY(double maxHeight MEMBER MaxHeight)

 public:
  using QQuickItem::QQuickItem;

  // Resizes before every frame in which the content has changed.
  bool EnableAuto = false;
  bool EnableWidth = false;
  bool EnableHeight = false;
  // 0 is no bound.
  double MaxWidth = 0;
  double MaxHeight = 0;

  void Resize();

 protected:
  void componentComplete() override;
  void updatePolish() override;
};
