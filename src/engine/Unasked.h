#pragma once

// Whether the player waits for what starts now. He waits for what his tap has started, until a write of it
// has been answered: what is read anew after that may fail without a word. So may whatever a push, a timer or
// a page's side request starts. A task stays what it was across its waits.
//
// While an object of this class lives, everything that starts is of its kind. Never hold one across a
// co_await.

#include "engine/Cause.h"

class [[nodiscard]] Unasked {
 public:
  explicit Unasked(Wish wish = Wish::None) : scope_({.Asked = wish, .Tap = Cause::Now().Tap}) {}

  // For what follows on something that has ended.
  static Unasked Afterwards() { return Unasked(std::max(Now(), Wish::Answered)); }

  // An action that runs later, and is still what it is now.
  template <class Action>
  static auto Kept(Action action) {
    return [action = std::move(action), wish = Now()] {
      const Unasked kept(wish);
      action();
    };
  }

  static Wish Now() { return Cause::Now().Asked; }
  static bool IsNow() { return Now() == Wish::None; }

 private:
  CauseScope scope_;
};
