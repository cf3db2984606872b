#pragma once

// An area that tells when an item's rectangle enters it. Whoever moves the item asks it to look.

#include <QQuickItem>
#include <functional>

class UITriggerRelay : public QQuickItem {
  Q_OBJECT

 public:
  using Action = std::function<void(QQuickItem& collider)>;
  using QQuickItem::QQuickItem;

  void SetTriggerEnterAction(Action action) { triggerEnterAction_ = std::move(action); }
  void Sense(QQuickItem& collider);

 private:
  Action triggerEnterAction_;
  bool isInside_ = false;
};
