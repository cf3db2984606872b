#pragma once

// Lies over a page inside a scroll view. The page reports a finger's drags itself, but would swallow those of
// a mouse and its wheel: the cover takes them for the scroll view and hands the page only the clicks.

#include "engine/scene/PointerTarget.h"
#include "engine/web/WebViewItem.h"

class MouseCover : public QQuickItem, public PointerTarget {
 public:
  explicit MouseCover(WebViewItem* page);

  bool contains(const QPointF& point) const override;
  bool TakesPress() const override { return true; }
  void OnClick(const PointerEvent& event) override { page_->ClickPage(event.Position); }

 protected:
  bool eventFilter(QObject* watched, QEvent* event) override;

 private:
  WebViewItem* page_;
  bool isMouse_ = true;
};
