/*
 * Keeps the share to which a shape is filled and signals only a real change.
 */
#include "ui/widgets/FillItem.h"

#include "engine/scene/ItemRegistry.h"
#include "ui/text/Money.h"

REGISTER_ITEM(FillItem, "FillItem");

void FillItem::SetValue(double value) {
  // NaN fails the comparison and becomes 0; 1.7 becomes 1.
  value = value > 0 ? std::min(value, 1.0) : 0.0;
  if (value == value_) return;
  value_ = value;
  Q_EMIT ValueChanged();
}

void FillItem::SetFill(const Decimal& part, const Decimal& whole) {
  SetValue(Money::Ratio(part, whole).ToDouble());
}
