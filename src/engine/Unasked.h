#pragma once

// What a push, a timer or a page's side request starts isn't waited for by the player: its failures are
// logged and not shown. While an object of this class lives, everything that starts is of that kind, and
// tasks stay it across their waits. Never hold one across a co_await.

#include "engine/Cause.h"

class Unasked {
 public:
  explicit Unasked(bool isUnasked = true) : scope_({.IsUnasked = isUnasked, .Tap = Cause::Now().Tap}) {}

  static bool IsNow() { return Cause::Now().IsUnasked; }

 private:
  CauseScope scope_;
};
