#pragma once

// Covers as much of its parent as notches and rounded corners leave of the screen. It places itself.
//
//   SafeArea { Button { anchors.bottom: parent.bottom } }

#include <QMarginsF>
#include <QQuickItem>
#include <optional>

#include "engine/Event.h"

class SafeArea : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(bool conformX MEMBER conformX_ NOTIFY ConformChanged)
  Q_PROPERTY(bool conformY MEMBER conformY_ NOTIFY ConformChanged)

 public:
  explicit SafeArea(QQuickItem* parent = nullptr);

  // For tests: sets the margins of a screen with a notch. Without a value the screen's own count again.
  static void SetScreenMargins(std::optional<QMarginsF> margins);

 Q_SIGNALS:
  void ConformChanged();

 protected:
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  void Watch();
  void Refresh();

  bool conformX_ = false;
  bool conformY_ = true;
  std::unique_ptr<QObject> watcher_;  // the receiver of the signals of the present parent and window
  Subscription margins_;
};
