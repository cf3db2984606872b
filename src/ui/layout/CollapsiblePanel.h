#pragma once

// A panel that folds open and shut. Its template draws by `expanded` and by `openHeight`, the part of the
// content's height that shows.

#include <functional>

#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "engine/scene/ButtonItem.h"

class CollapsiblePanel : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(ButtonItem* toggleButton MEMBER toggleButton_)
  Q_PROPERTY(QQuickItem* contentArea MEMBER contentArea_)
  Q_PROPERTY(double duration MEMBER duration_)
  Q_PROPERTY(bool expanded READ IsExpanded NOTIFY FoldChanged)
  Q_PROPERTY(double openHeight READ OpenHeight NOTIFY FoldChanged)

 public:
  using QQuickItem::QQuickItem;

  // Runs after every click, also after one that comes during a fold and changes nothing.
  void SetData(std::function<void()> callback) { callback_ = std::move(callback); }
  // Ignored during a fold.
  void SetExpanded(bool expand);
  void OnClickButton();
  Task<> AnimateAsync(bool expand);

  bool IsExpanded() const { return isExpanded_; }
  double OpenHeight() const { return contentArea_ ? std::round(open_ * contentArea_->height()) : 0; }

 Q_SIGNALS:
  void FoldChanged();

 protected:
  void componentComplete() override;

 private:
  QPointer<ButtonItem> toggleButton_;
  QPointer<QQuickItem> contentArea_;
  double duration_ = 0.25;
  double open_ = 0;
  bool isExpanded_ = false;
  bool isAnimating_ = false;
  std::function<void()> callback_;
  LatestCall folds_;
  Subscription clicks_;
};
