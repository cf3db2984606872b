#pragma once

// A text that runs up or down to an amount (CountUp in QML). It always ends on the newest amount, exactly.

#include "core/common/Decimal.h"
#include "engine/Tween.h"
#include "ui/text/UITextString.h"

class CountUpItem : public UITextString {
  Q_OBJECT

 public:
  using Format = std::function<QString(const Decimal&)>;
  using UITextString::UITextString;

  // From the amount that is shown, at first 0. Out of sight, and without seconds, it is there at once.
  void CountTo(const Decimal& amount, Format format, double seconds = 0.8);

 private:
  Decimal shown_;
  Tween tween_;
};
