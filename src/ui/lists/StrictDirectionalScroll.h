#pragma once

// A forwarder that keeps every drag when nothing around the view scrolls vertically. Nothing in the client
// places it.

#include "ui/lists/DirectionalScrollForwarder.h"

class StrictDirectionalScroll : public DirectionalScrollForwarder {
  Q_OBJECT

 public:
  using DirectionalScrollForwarder::DirectionalScrollForwarder;

 protected:
  bool RoutesToParent(const PointerEvent& event) const override;
};
