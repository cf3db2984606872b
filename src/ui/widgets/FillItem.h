#pragma once

// What a ProgressBar is, and any other shape that fills: its template draws "value", from 0 to 1.

#include <QQuickItem>

#include "core/numbers/Decimal.h"

class FillItem : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(double value READ Value WRITE SetValue NOTIFY ValueChanged)

 public:
  using QQuickItem::QQuickItem;

  double Value() const { return value_; }
  // What is no number is empty.
  void SetValue(double value);
  // Empty for a whole of 0.
  void SetFill(const Decimal& part, const Decimal& whole);

 Q_SIGNALS:
  void ValueChanged();

 private:
  double value_ = 0;
};
