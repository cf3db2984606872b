#pragma once

// The item behind a ProgressBar and any other shape that fills. Its template draws "value", from 0 to 1.

#include <QQuickItem>

#include "core/numbers/Decimal.h"

class FillItem : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(double value READ Value WRITE SetValue NOTIFY ValueChanged)

 public:
  using QQuickItem::QQuickItem;

  double Value() const { return value_; }
  // Sets how far the shape is filled. A value that is no number empties it.
  void SetValue(double value);
  // Fills the shape by the share of a part in the whole. A whole of 0 empties it.
  void SetFill(const Decimal& part, const Decimal& whole);

 Q_SIGNALS:
  void ValueChanged();

 private:
  double value_ = 0;
};
