#pragma once

// Whether the player waits for what starts now. He waits for what his tap has started, until a write of it
// has been answered: what is read anew after that may fail without a word. So may whatever a push, a timer, a
// scroll or a page's side request starts. A task stays what it was across its waits.
//
// While an object of this class lives, everything that starts is of its kind. Never hold one across a
// co_await.

#include <algorithm>

#include "engine/Cause.h"

class [[nodiscard]] Unasked {
 public:
  explicit Unasked(Asked asked = Asked::Never) : scope_({.Asked = asked, .Tap = Cause::Now().Tap}) {}

  // For what follows on something that has ended.
  static Unasked Afterwards() { return Unasked(std::max(Now(), Asked::Answered)); }

  static Asked Now() { return Cause::Now().Asked; }
  static bool IsNow() { return Now() == Asked::Never; }

 private:
  CauseScope scope_;
};
