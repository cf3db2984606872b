#pragma once

// Unasked marks work that the player doesn't wait for, so that it may fail without a word: what a push, a
// timer, a scroll or a page's side request starts, and what is read anew after a write has been answered. He
// does wait for all else that his tap has started. A task keeps its mark across its waits.
//
// While an Unasked lives, everything that starts bears its mark. Never hold one across a co_await.

#include <algorithm>

#include "engine/Cause.h"

class [[nodiscard]] Unasked {
 public:
  explicit Unasked(Asked asked = Asked::Never) : scope_({.Asked = asked, .Tap = Cause::Now().Tap}) {}

  // Marks what is read anew after a write: the player has had his answer, and hears only of further writes.
  static Unasked Afterwards() { return Unasked(std::max(Now(), Asked::Answered)); }

  static Asked Now() { return Cause::Now().Asked; }
  static bool IsNow() { return Now() == Asked::Never; }

 private:
  CauseScope scope_;
};
