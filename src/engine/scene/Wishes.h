#pragma once

// Wishes keep a double tap from ordering twice. The first tap on a button that orders, pays, joins, spins or
// claims counts at once; then this button is quiet until the taps on it have paused for a second. Others can
// be tapped meanwhile.
//
// Nobody says which buttons those are. What a tap starts carries its number across all waits, and the write
// that it sends marks the button.

#include <QPointF>

#include "engine/Cause.h"

class ButtonItem;

namespace Wishes {

constexpr int64_t kPauseMilliseconds = 1000;

// Whether a press counts. Ask before it is led to its item. A press on no button only prolongs the taps
// before it: they may fall on what covers a button while its order is out.
bool Takes(QPointF at, const ButtonItem* button = nullptr);

// Held while a tap's handler runs.
class Tap {
 public:
  explicit Tap(const ButtonItem& button);

 private:
  CauseScope scope_;
};

// Held while a window or a popup sets itself up: what it sends by itself wasn't ordered by the tap that led
// there.
class NotByTap {
 private:
  CauseScope scope_{{.Asked = Cause::Now().Asked}};
};

// Held while a write is on its way.
class Order {
 public:
  Order();
  ~Order();
  Order(const Order&) = delete;
  Order& operator=(const Order&) = delete;

 private:
  int tap_;
};

}  // namespace Wishes
