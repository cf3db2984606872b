#pragma once

// A text that runs from one amount to the next (CountUp in QML). The first is there at once, since a run from
// 0 would show what nobody has.

#include "core/numbers/Decimal.h"
#include "engine/Tween.h"
#include "ui/text/UITextString.h"

class CountUpItem : public UITextString {
  Q_OBJECT

 public:
  using Format = std::function<QString(const Decimal&)>;
  using UITextString::UITextString;

  // Out of sight, and without seconds, the new amount is there at once, too. It always ends on the newest.
  void CountTo(const Decimal& amount, Format format, double seconds = 0.5);

 private:
  std::optional<Decimal> shown_;
  Tween tween_;
};
