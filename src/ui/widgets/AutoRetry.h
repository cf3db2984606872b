#pragma once

// Lies in a button that loads again what has failed, and taps it from time to time as long as it shows. So a
// short outage leaves no page empty. What comes of it is told by the page alone.

#include <QQuickItem>

#include "engine/Backoff.h"

class ButtonItem;

class AutoRetry : public QQuickItem {
  Q_OBJECT

 public:
  using QQuickItem::QQuickItem;

 protected:
  void componentComplete() override;
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  void OnShown();
  void OnHidden();
  void TapLater();
  void Tap();

  Backoff tries_;
  // When the button was hidden by one of its own tries. Absent while it shows.
  std::optional<int64_t> hiddenAt_;
  bool isTrying_ = false;
};
