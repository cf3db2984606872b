/*
 * Redraws the example whenever the template's value changes, and once at creation so that it
 * starts out filled.
 */
#include "bonus_wallet/help/Demonstration.h"

#include "engine/Guard.h"

void Demonstration::OnCreate() {
  QObject::connect(way_.Get(), &FillItem::ValueChanged, Object(), [this] {
    if (IsAlive()) Guarded("playing an example", [this] { Show(way_->Value()); });
  });
  Show(way_->Value());
}

// From 123 to 999 at 0.1 of the way, 87.6 rounds up to 88, which gives 211.
int Demonstration::Between(int from, int to, double way) {
  return from + static_cast<int>(std::ceil((to - from) * way));
}
