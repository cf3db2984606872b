#pragma once

// Colours the plate, picture or text that it lies in by a colour key; for keys that come from data. An
// unknown key leaves the colour. Nothing in the client places it.
//
//   Picture { source: "star.png"; UIImageColor { colorKey: "a01" } }

#include <QQuickItem>

class UIImageColor : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QString colorKey READ ColorKey WRITE SetColorKey)

 public:
  using QQuickItem::QQuickItem;

  QString ColorKey() const { return colorKey_; }
  void SetColorKey(const QString& key);
  void SetImageColor();

 protected:
  void componentComplete() override;

 private:
  QString colorKey_;
};
